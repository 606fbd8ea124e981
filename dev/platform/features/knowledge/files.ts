/*
 * Supplies the knowledge feature with sample file records and with the pages of one small training
 * package. The records are copied into the platform's files when knowledge is seeded; the pages
 * are served by name from a route of that feature. `packageItems` is the package's table of
 * contents, and its addresses lead to the keys of `packagePages`.
 */
import type { CloudFile } from '../files'

/**
 * Title and body go in as they are, so the body may contain markup.
 */
const page = (
  title: string,
  body: string,
) => `<!doctype html><html lang="zh"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{padding:16px;font:16px/1.8 sans-serif;color:#222}h1{font-size:22px}a{color:#2468f2}</style><h1>${title}</h1>${body}`

/**
 * The extension is what follows the last dot: "陈列.练习.zip" gives "zip". Values in `more` replace
 * the defaults.
 */
const file = (id: string, filename: string, url: string, more: Partial<CloudFile> = {}): CloudFile => ({
  id,
  filename,
  url,
  extention: filename.split('.').pop()!,
  contentType: 'application/octet-stream',
  size: 2048,
  ...more,
})

export const packageFile = '8839'

/** Files as they were handed in. `translateId` names the PDF that was made of one. */
export const knowledgeFiles: CloudFile[] = [
  file('8832', '考勤与休假制度.docx', 'study-files/leave-policy.docx', { translateId: '8811' }),
  file('8834', '福利一览表.xlsx', 'study-files/benefits.xlsx', {
    translateId: '8812',
    webPath: 'study-files/benefits.xlsx',
  }),
  file('8835', '商品知识.pptx', 'study-files/security.zip', { translateId: '8812' }),
  file('8837', '说明.txt', 'study-files/security.zip', { translateId: '8811' }),
  file('8838', '资料.wps', 'study-files/security.zip', { translateId: '8812' }),
  file(packageFile, '陈列.练习.zip', 'packages/display.training.zip', { translateFlag: 1 }),
  // Not converted yet.
  file('8842', '刚刚上传的制度.docx', 'study-files/leave-policy.docx'),
  file('8849', '刚刚上传的练习.zip', 'packages/new.zip'),
]

/** A package of three pages; the first entry is a chapter without a page of its own. */
export const packageItems = [
  { parentId: '0', id: '9521', title: '陈列基础', href: '', scormtype: 'asset' },
  {
    parentId: '9521',
    id: '9522',
    title: '找出货架上的问题',
    href: 'shelf.html?step=1&mode=read#top',
    scormtype: 'sco',
  },
  { parentId: '9521', id: '9523', title: '端架怎么选品', href: 'end-cap.html', scormtype: 'asset' },
  { parentId: '0', id: '9524', title: '橱窗自查', href: 'window.html', scormtype: 'asset' },
]

/**
 * Keys are bare file names. The entry "shelf.html?step=1&mode=read#top" still finds "shelf.html",
 * because query and fragment are not part of the route's `:page`. The links between the pages are
 * relative and need all of them under one path.
 */
export const packagePages: Record<string, string> = {
  'shelf.html': page(
    '找出货架上的问题',
    '<p>价签朝外、前排补满、黄金位放主推。</p><p><a href="end-cap.html">下一步：端架怎么选品</a></p>',
  ),
  'end-cap.html': page('端架怎么选品', '<p>一个端架只讲一件事。</p><p><a href="window.html">下一步：橱窗自查</a></p>'),
  'window.html': page('橱窗自查', '<p>三米外看得清主题吗？</p>'),
}
