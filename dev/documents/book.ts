/*
 * Builds a small EPUB in memory from the fixed chapters below. The one chapter list drives the
 * manifest, the spine, the table of contents and the XHTML files, and each of them derives the
 * names c1, c2 and so on from the index, so adding a chapter means adding an entry. The parts meet
 * as a record of path to content, which zip packs in its written order.
 */
import { drawPicture } from '../platform/pictures'
import { zip } from './zip'

const chapters = [
  [
    '第一章 货架会说话',
    '顾客走进门店的前七秒，谁都没有开口，货架却已经说完了开场白。颜色、高度、留白，每一样都在告诉他：这里有没有我要的东西。',
    '老陈做陈列二十年，他的第一条经验是先站到门外。站在门外看不见的，顾客也看不见。',
  ],
  [
    '第二章 黄金位置',
    '视线平齐、伸手可及的那一格，一天能被看见三千次。它不该留给最贵的，也不该留给最多的，而该留给今天最想说的。',
    '把主推款放在转角，把搭配款放在它的右手边。多数人用右手拿东西。',
  ],
  [
    '第三章 一件一件讲',
    '不要介绍商品，要介绍一个早晨：下着小雨，孩子要上学，你需要一件不用打伞的外套。',
    '故事讲完了，价格才有意义。',
  ],
  ['第四章 留白', '满，是仓库；空，是展厅。店在两者之间。', '每拿掉一件，剩下的那几件就更贵一点。'],
  [
    '第五章 灯光与时间',
    '早上的灯要冷，晚上的灯要暖。顾客在镜子里看到的是自己的脸色，不是衣服的颜色。',
    '打烊前半小时，把橱窗重新摆一遍。明天第一个路过的人，会以为你昨晚没有睡。',
  ],
  ['第六章 写给新来的你', '先学会看，再学会说，最后学会不说。', '祝你的货架每天都有新故事。'],
] as const

/**
 * Ampersands go first; in the other order, the ampersand of a freshly written &lt; would be
 * escaped again.
 */
const escape = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')
/**
 * The body goes in as markup and must already be well-formed XML; only the title is escaped here.
 */
const page = (title: string, body: string) =>
  `<?xml version="1.0" encoding="UTF-8"?><html xmlns="http://www.w3.org/1999/xhtml"><head><title>${escape(title)}</title><link rel="stylesheet" href="book.css"/></head><body>${body}</body></html>`

/** An e-book. Its last chapter brings a script along, as some do; readers must not run it. */
export function makeBook(): Buffer {
  const items = chapters
    .map((_, index) => `<item id="c${index + 1}" href="c${index + 1}.xhtml" media-type="application/xhtml+xml"/>`)
    .join('')
  // Pairs of path and page, ready for Object.fromEntries. Index 0 is falsy, so the first chapter
  // alone gets the picture. The paragraphs are repeated eight times, which turns two of them into
  // sixteen.
  const texts = chapters.map(([title, ...paragraphs], index) => [
    `OEBPS/c${index + 1}.xhtml`,
    page(
      title,
      `<h1>${title}</h1>${index ? '' : '<img src="shelf.svg" alt=""/>'}${Array.from({ length: 8 }, () => paragraphs.map(text => `<p>${text}</p>`).join('')).join('')}${index === chapters.length - 1 ? '<script>parent.bookScriptRan = true</script>' : ''}`,
    ),
  ])
  // EPUB wants mimetype as the first entry, uncompressed, so it must stay on top; container.xml
  // then leads readers to book.opf, whose links are relative to OEBPS.
  return zip({
    mimetype: 'application/epub+zip',
    'META-INF/container.xml':
      '<?xml version="1.0"?><container version="1.0" xmlns="urn:oasis:names:tc:opendocument:xmlns:container"><rootfiles><rootfile full-path="OEBPS/book.opf" media-type="application/oebps-package+xml"/></rootfiles></container>',
    'OEBPS/book.opf': `<?xml version="1.0" encoding="UTF-8"?><package xmlns="http://www.idpf.org/2007/opf" version="3.0" unique-identifier="id"><metadata xmlns:dc="http://purl.org/dc/elements/1.1/"><dc:identifier id="id">shelf-stories</dc:identifier><dc:title>把货架讲成故事</dc:title><dc:language>zh</dc:language><dc:creator>培训中心</dc:creator><meta property="dcterms:modified">2026-01-05T00:00:00Z</meta></metadata><manifest><item id="nav" href="nav.xhtml" media-type="application/xhtml+xml" properties="nav"/><item id="css" href="book.css" media-type="text/css"/><item id="shelf" href="shelf.svg" media-type="image/svg+xml"/>${items}</manifest><spine>${chapters.map((_, index) => `<itemref idref="c${index + 1}"/>`).join('')}</spine></package>`,
    'OEBPS/nav.xhtml': `<?xml version="1.0" encoding="UTF-8"?><html xmlns="http://www.w3.org/1999/xhtml" xmlns:epub="http://www.idpf.org/2007/ops"><head><title>目录</title></head><body><nav epub:type="toc"><ol>${chapters.map(([title], index) => `<li><a href="c${index + 1}.xhtml">${title}</a></li>`).join('')}</ol></nav></body></html>`,
    'OEBPS/book.css':
      'body { line-height: 1.9 } h1 { font-size: 1.3em } p { margin: 0 0 .8em; text-indent: 2em } img { width: 100% }',
    'OEBPS/shelf.svg': drawPicture('货架'),
    ...Object.fromEntries(texts),
  })
}
