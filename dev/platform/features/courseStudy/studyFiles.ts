/*
 * Makes and serves the documents and SCORM lesson pages of the course sections, together with a
 * page that frames a lesson. Documents listed in `made` are built by code when first needed and
 * kept in one module-wide cache, so the size told by `fileInfo` and the bytes sent by the route
 * come from the same buffer. Documents in `stored` have their type and size written down, and
 * their records point to a different folder from the one served here. SCORM lessons are found by
 * the `href` of their item.
 */
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { FileInfo } from '../../../../src/apis/course-study/types'
import { zip } from '../../../documents/zip'
import { drawPicture } from '../../pictures'
import { refuse, type Router } from '../../platform'

/**
 * Both arguments go in as HTML, not as text, and the title is used twice: for the tab and for the
 * heading.
 */
const page = (
  title: string,
  body: string,
) => `<!doctype html><html lang="zh"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{max-width:640px;margin:auto;padding:16px;font:16px/1.8 sans-serif;color:#222}h1{font-size:22px}table{width:100%;border-collapse:collapse}td,th{padding:8px;border:1px solid #ddd;text-align:left}a{color:#2468f2}</style><h1>${title}</h1>${body}`

/** A PDF of more than 20 MiB: a small one, with as many comments as it takes, and its end once more. */
function pictureBook() {
  // Resolved against this module's own address, so the working directory of the process doesn't
  // matter.
  const small = readFileSync(fileURLToPath(new URL('../../../documents/store-handbook.pdf', import.meta.url)))
  // The number after `startxref` is the byte offset of the cross-reference data. It stays right
  // because the padding is appended behind the original bytes and moves none of them. The handbook
  // has to end in this form, or the match is null and this throws.
  const start = /startxref\s+(\d+)\s+%%EOF\s*$/.exec(small.subarray(-200).toString('latin1'))![1]
  // A line that starts with `%` is a comment in a PDF. Each one here is 1 + 1022 + 1 = 1024 bytes,
  // and 21 × 1024 of them make 21 MiB. The ending is repeated because readers look for `startxref`
  // near the end of a file.
  return Buffer.concat([
    small,
    Buffer.from('\n'),
    Buffer.from(`%${'-'.repeat(1022)}\n`.repeat(21 * 1024)),
    Buffer.from(`startxref\n${start}\n%%EOF\n`),
  ])
}

/**
 * A Word file is a zip of parts: the relationship's target and the override's part name must both
 * keep matching the path of `word/document.xml`.
 */
const word = () =>
  zip({
    '[Content_Types].xml':
      '<?xml version="1.0"?><Types xmlns="http://schemas.openxmlformats.org/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/word/document.xml" ContentType="application/vnd.openxmlformats-officedocument.wordprocessingml.document.main+xml"/></Types>',
    '_rels/.rels':
      '<?xml version="1.0"?><Relationships xmlns="http://schemas.openxmlformats.org/package/2006/relationships"><Relationship Id="r1" Type="http://schemas.openxmlformats.org/officeDocument/2006/relationships/officeDocument" Target="word/document.xml"/></Relationships>',
    'word/document.xml':
      '<?xml version="1.0"?><w:document xmlns:w="http://schemas.openxmlformats.org/wordprocessingml/2006/main"><w:body><w:p><w:r><w:t>考勤与休假制度</w:t></w:r></w:p></w:body></w:document>',
  })

export const servicePage = page(
  '员工服务',
  '<p>工牌补办、餐卡充值、宿舍报修都在这里办理。</p><p>服务时间：工作日 9:00 至 18:00</p>',
)

/**
 * Every entry has a function instead of its content, so loading the module builds none of these
 * files.
 */
const made = {
  'picture-book.pdf': { type: 'application/pdf', read: pictureBook },
  'leave-policy.docx': { type: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document', read: word },
  'organization.svg': { type: 'image/svg+xml', read: () => Buffer.from(drawPicture('组织架构')) },
  /** A table as the office viewer shows it. */
  'benefits.xlsx': {
    type: 'text/html',
    read: () =>
      Buffer.from(
        page(
          '福利一览表',
          '<table><tr><th>项目<th>标准<tr><td>工作餐<td>每天 25 元<tr><td>通勤补贴<td>每月 200 元<tr><td>年度体检<td>每年一次<tr><td>生日假<td>半天</table>',
        ),
      ),
  },
  'service.html': { type: 'text/html', read: () => Buffer.from(servicePage) },
  'security.zip': { type: 'application/zip', read: () => Buffer.alloc(2048) },
} as const

/**
 * A document named here gets this `translateId` and a `translateFlag` of 1; the others get
 * undefined and 0.
 */
const pdfOf = { 'leave-policy.docx': '8811' } as Record<string, string>
const stored = {
  'store-handbook.pdf': ['application/pdf', 340_122],
  'shelf-stories.epub': ['application/epub+zip', 8_000],
} as const
const cache = new Map<string, Buffer>()
/**
 * `Map.set` returns the map, so the chained `get` gives back the buffer just stored. Callers share
 * that buffer and mustn't write to it.
 */
const contentOf = (name: keyof typeof made) => cache.get(name) ?? cache.set(name, made[name].read()).get(name)!

/** The file record of a section's document. */
export function fileInfo(id: string, name: string): FileInfo {
  const extention = name.split('.').pop()!
  // Asking for the record of a made document builds the document, since its size is the real
  // length. The name has to be in one of the two tables: spreading an undefined entry throws.
  const [contentType, size, folder] =
    name in made
      ? [made[name as keyof typeof made].type, contentOf(name as keyof typeof made).length, 'study-files']
      : [...stored[name as keyof typeof stored], 'documents']
  return {
    id,
    filename: name,
    path: `${folder}/${name}`,
    configId: 'default',
    extention,
    contentType,
    size,
    translateId: pdfOf[name],
    translateFlag: pdfOf[name] ? 1 : 0,
  }
}

/** The package that SCORM sections open: two pages, and an address outside the package's own records. */
export const scormItems = (attachmentId: string) => [
  { parentId: '0', id: '9501', title: '识别钓鱼邮件', href: 'mail.html', attachmentId, scormtype: 'sco' },
  { parentId: '0', id: '9502', title: '保护好你的密码', href: 'password.html', attachmentId, scormtype: 'asset' },
]

/**
 * The keys must equal the `href` values of `scormItems`.
 */
const lessons: Record<string, string> = {
  'mail.html': page('识别钓鱼邮件', '<p>先看发件人，再看链接，最后才看附件。</p><p>拿不准的邮件，转给信息安全组。</p>'),
  'password.html': page('保护好你的密码', '<p>一个系统一个密码；离开座位先锁屏。</p>'),
}

export function fileRoutes(api: Router) {
  api.get('/files/study-files/:name', (request, response, next) => {
    const name = request.params.name as keyof typeof made
    if (!(name in made)) return next()
    const content = contentOf(name)
    // This is an array only if the header could be read and satisfied; otherwise the whole content
    // goes out with status 200. Of several ranges, the first is served.
    const ranges = request.range(content.length)
    const range = Array.isArray(ranges) ? ranges[0] : undefined
    // Both ends of a range are inclusive, hence the `+ 1` in `subarray`: `bytes=0-99` of the
    // 2048-byte zip sends 100 bytes, labelled `bytes 0-99/2048`.
    if (range) response.status(206).set('Content-Range', `bytes ${range.start}-${range.end}/${content.length}`)
    response
      .type(made[name].type)
      .set('Accept-Ranges', 'bytes')
      .send(range ? content.subarray(range.start, range.end + 1) : content)
  })
  api.get('/files/scorm-file/*path', ({ params: { path } }, response, next) => {
    // The wildcard arrives as a list of path segments and the last one decides, so the folders
    // before `mail.html` make no difference.
    const lesson = lessons[String(path.at(-1))]
    if (lesson) response.type('html').send(lesson)
    else next()
  })
  // The pages that play a package tell it who learns; here they only frame it.
  api.get(['/files/scorm_api.jsp', '/files/url_api.jsp'], ({ query }, response) => {
    const address = String(query.scoUrl ?? '')
    if (!/^(\/|https?:\/\/)/.test(address)) refuse(400, 400, 'no page')
    // The characters `&`, `"` and `<` become numeric entities, so the address can't end the `src`
    // attribute early: `?a=1&b=2` is written as `?a=1&#38;b=2`, which the browser reads back as
    // the original.
    response
      .type('html')
      .send(
        `<!doctype html><meta name="viewport" content="width=device-width"><style>html,body,iframe{width:100%;height:100%;margin:0;border:0}</style><iframe src="${address.replace(/[&"<]/g, character => `&#${character.charCodeAt(0)};`)}"></iframe>`,
      )
  })
}
