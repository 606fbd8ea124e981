/*
 * Composes pictures as SVG text from tables of hues, signs and parts of faces, and stores them
 * below `static/`. Navigation icons, the assistant's title and the emoji are written straight
 * away, as they need no browser. Then each drawn kind goes through `draw`, which picks a ready
 * picture, a cover with a sign or one for a file's kind; it is saved as SVG and photographed as
 * JPEG. Last come the signs of the file kinds as PNG. Chromium's single page is used again and
 * again, so size, content and screenshot must follow one another.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { signOfKind } from '../../packages/app/components/file-row/kinds'
import { drawnKinds } from '../../src/commons/files/coverKinds'
import { glyphs } from '../../src/components/icon/glyphs'
import { chromiumPath } from '../chromium'
import { signs } from './signs'

/** Draws the default covers and the emoji: npx tsx dev/covers/draw.ts */
const at = (path: string) => fileURLToPath(new URL(`../../static/${path}`, import.meta.url))

/**
 * The darker colour stands first: `gradient` runs from it at the lower left to the lighter one at
 * the upper right, and `sheet` is drawn with the darker alone.
 */
const hues = {
  blue: ['#3f7df0', '#6aa8ff'],
  indigo: ['#4f5bd5', '#8b93ff'],
  violet: ['#7a4fd8', '#b48cff'],
  rose: ['#d9487d', '#ff8fae'],
  coral: ['#e2603f', '#ffa27a'],
  amber: ['#d98a1f', '#ffc66b'],
  green: ['#2b9a66', '#6fd3a0'],
  teal: ['#1b8fa0', '#63cfd3'],
  slate: ['#5b6c86', '#9fb0c8'],
} as const
type Hue = keyof typeof hues

/**
 * `cover` needs an entry here for each kind that it draws: without one `gradient` gets undefined
 * and the run stops with an error.
 */
const hueOf: Record<string, Hue> = {
  course: 'blue',
  subject: 'indigo',
  news: 'teal',
  match: 'coral',
  trophy: 'amber',
  job: 'slate',
  research: 'green',
  subResearch: 'teal',
  assess: 'violet',
  url: 'slate',
  class: 'green',
  topic: 'rose',
  banner: 'blue',
  bigBanner: 'teal',
  navigation: 'indigo',
  gradeImg: 'amber',
  activity: 'coral',
  gensee: 'violet',
  newLive: 'rose',
  exam: 'amber',
  subExam: 'coral',
  mode_tip: 'amber',
  gameList: 'violet',
  face: 'blue',
  voice: 'teal',
  cover_external: 'indigo',
  nolBanner: 'blue',
  vesBanner: 'violet',
  studyBag: 'green',
  recommendImg: 'rose',
  croomItemDef: 'teal',
  knowledgeEnjoy: 'green',
  knowledgeContent1: 'blue',
  knowledgeContent2: 'indigo',
  knowledgeCircle1: 'coral',
  knowledgeCircle2: 'violet',
  knowledgeCircle: 'teal',
  column: 'rose',
  branchShow: 'slate',
  video: 'slate',
  works: 'coral',
  testReport: 'blue',
  ojt: 'amber',
  knowledgeCase: 'green',
  aiCoach: 'violet',
  randomConnection: 'teal',
  specialPractice: 'rose',
  simulatedExam: 'indigo',
  AITopic: 'violet',
  AISearchDefault: 'blue',
}

/**
 * Kinds that aren't listed get 320×180 in `cover`.
 */
const wide = { bigBanner: [750, 320], nolBanner: [750, 320], vesBanner: [750, 320] } as Record<string, [number, number]>

/**
 * Keys are in lower case, since `draw` lowers a name before it looks here.
 */
const fileHues: Record<string, [hue: Hue, label: string]> = {
  mp4: ['violet', 'MP4'],
  mp3: ['rose', 'MP3'],
  pdf: ['coral', 'PDF'],
  xls: ['green', 'XLS'],
  excel: ['green', 'XLS'],
  ppt: ['amber', 'PPT'],
  epub: ['teal', 'EPUB'],
  txt: ['slate', 'TXT'],
  word: ['blue', 'DOC'],
  wps: ['indigo', 'WPS'],
  img: ['teal', 'IMG'],
}

/**
 * Width and height come first and in this form: the loops at the end read or replace them by
 * pattern. Thanks to the `viewBox` a picture can be enlarged by changing these two alone.
 */
const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>\n`

/**
 * The id is fixed, and backgrounds refer to it as `url(#g)`, so a picture can hold one gradient.
 */
const gradient = ([dark, light]: readonly string[]) =>
  `<linearGradient id="g" x1="0" y1="1" x2="1" y2="0"><stop stop-color="${dark}"/><stop offset="1" stop-color="${light}"/></linearGradient>`

/** Large soft shapes behind the sign, placed by the name, so that neighbours in a list differ. */
function backdrop(name: string, width: number, height: number) {
  // A small hash, the same for a name in each run. For `ojt` it goes 328, 301, 9447; the remainder
  // by 9973 keeps it small.
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7)
  // Between 78% and 98% of the width, and 10% to 88% of the height. With 9447 at 320×180 the
  // remainders 2 and 4 give x = 281.6 and y = 111.6.
  const x = width * (0.78 + (seed % 5) * 0.05)
  const y = height * (0.1 + (seed % 7) * 0.13)
  const shapes = [
    `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${(height * 0.52).toFixed(0)}"/><circle cx="${(width - x).toFixed(0)}" cy="${(height - y / 3).toFixed(0)}" r="${(height * 0.34).toFixed(0)}"/>`,
    `<path d="M0 ${(height * 0.74).toFixed(0)}C${(width * 0.3).toFixed(0)} ${(height * 0.45).toFixed(0)} ${(width * 0.6).toFixed(0)} ${(height * 1.1).toFixed(0)} ${width} ${(height * 0.55).toFixed(0)}V${height}H0z"/><circle cx="${x.toFixed(0)}" cy="${(height * 0.16).toFixed(0)}" r="${(height * 0.3).toFixed(0)}"/>`,
    `<path d="M${(width * 0.62).toFixed(0)} 0H${width}v${height}H${(width * 0.82).toFixed(0)}z"/><path d="M0 0h${(width * 0.2).toFixed(0)}L0 ${(height * 0.8).toFixed(0)}z"/>`,
  ]
  // The same number picks one of the three shapes: 9447 is divisible by 3, so `ojt` gets the two
  // circles.
  return `<g fill="#fff" fill-opacity=".1">${shapes[seed % shapes.length]}</g>`
}

/**
 * Signs are outlines by default. The classes `t` and `s` are only marks that become attributes
 * here, a tinted and a solid area, so the finished file needs no style sheet.
 */
const lines = (sign: string) =>
  `<g fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round">${sign
    .replaceAll('class="t"', 'fill="#fff" fill-opacity=".22" stroke="none"')
    .replaceAll('class="s"', 'fill="#fff" stroke="none"')}</g>`

function cover(kind: string) {
  const [width, height] = wide[kind] ?? [320, 180]
  // The sign, drawn in a square of 64 units, takes 56% of the height and is centred. At 320×180
  // that is 100.8, so a scale of 1.575 and a shift of 109.6 and 39.6.
  const size = height * 0.56
  const scale = size / 64
  const place = `translate(${((width - size) / 2).toFixed(1)} ${((height - size) / 2).toFixed(1)}) scale(${scale.toFixed(3)})`
  return svg(
    width,
    height,
    `${gradient(hues[hueOf[kind]])}<rect width="${width}" height="${height}" fill="url(#g)"/>${backdrop(kind, width, height)}<g transform="${place}">${lines(signs[kind])}</g>`,
  )
}

/**
 * `text-anchor` centres a label on its x: 36 is the middle of the 72 wide sheet, and 131 the
 * middle between the spine of `bound`, 22 wide, and its right edge at 240.
 */
const font = 'font-family="Helvetica Neue,Arial,sans-serif" font-weight="700" text-anchor="middle"'

/** A sheet of paper with the file's kind, 72×92. */
const sheet = (color: string, label: string) =>
  `<path d="M8 0h42l22 22v62a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8V8a8 8 0 0 1 8-8z" fill="#fff"/><path d="M50 0v14a8 8 0 0 0 8 8h14z" fill="${color}" fill-opacity=".35"/><path d="M12 26h26M12 36h48M12 46h40" stroke="${color}" stroke-opacity=".3" stroke-width="4" stroke-linecap="round"/><rect x="10" y="58" width="52" height="22" rx="5" fill="${color}"/><text x="36" y="74.500" font-size="15" fill="#fff" ${font}>${label}</text>`

/**
 * The shift centres the sheet: (320 − 72) / 2 = 124 and (180 − 92) / 2 = 44.
 */
const onShelf = (name: string, hue: Hue, label: string) =>
  svg(
    320,
    180,
    `${gradient(hues[hue])}<rect width="320" height="180" fill="url(#g)"/>${backdrop(name, 320, 180)}<g transform="translate(124 44)">${sheet(hues[hue][0], label)}</g>`,
  )

/** The front of a book or a record, for portrait places. */
const bound = (hue: Hue, label: string) =>
  svg(
    240,
    320,
    `${gradient(hues[hue])}<rect width="240" height="320" fill="url(#g)"/><path d="M0 0h22v320H0z" fill="#000" fill-opacity=".12"/><circle cx="205" cy="60" r="90" fill="#fff" fill-opacity=".1"/><text x="131" y="158" font-size="46" fill="#fff" ${font}>${label}</text><path d="M91 184h80M107 204h48" stroke="#fff" stroke-opacity=".6" stroke-width="6" stroke-linecap="round"/>`,
  )

/** Codes of the file kinds. */
const codes: Record<string, number> = {
  mp4: 0,
  mp3: 1,
  word: 2,
  pdf: 3,
  excel: 4,
  ppt: 5,
  epub: 6,
  txt: 7,
  zip: 9,
  h5: 9,
  img: 10,
}

/** The sign of a file's kind as lists draw it, for places that take pictures only. */
function mark(file: string, corner = 0) {
  // `file` has to be a key of `codes`. `zip` and `h5` share a code and therefore a sign.
  const { icon, colour } = signOfKind(codes[file])
  const { line, fill } = glyphs[icon]
  // A glyph of 24 units grows to 54, which leaves 21 on each side of 96. `corner` rounds both the
  // white ground and the tint above it, else one would stick out under the other.
  return svg(
    96,
    96,
    `<rect width="96" height="96" rx="${corner}" fill="#fff"/><rect width="96" height="96" rx="${corner}" fill="${colour}" fill-opacity=".11"/><g transform="translate(21 21) scale(2.25)" fill="none" stroke="${colour}" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"><path d="${line}"/>${fill ? `<path d="${fill}" fill="${colour}" stroke="none"/>` : ''}</g>`,
  )
}

/**
 * `more` is painted last and so lies over the figure, as the small screen of `userPC` does.
 */
const person = (hue: Hue, more = '') =>
  svg(
    200,
    200,
    `${gradient(hues[hue])}<rect width="200" height="200" fill="url(#g)"/><g fill="#fff"><circle cx="100" cy="78" r="34"/><path d="M34 200c0-44 28-72 66-72s66 28 66 72z" fill-opacity=".85"/></g>${more}`,
  )

const watermark = svg(
  240,
  160,
  '<g fill="none" stroke="#8a94a3" stroke-opacity=".6" stroke-width="2" transform="rotate(-24 120 80)"><path d="M84 66 120 48l36 18-36 18zM98 73v16c12 10 32 10 44 0V73"/></g>',
)

/**
 * Finished pictures that `draw` takes before all else. `knowledge` has to be here or among the
 * signs: without a hyphen and a file kind, the pattern in `draw` doesn't fit it.
 */
const special: Record<string, string> = {
  person: person('blue'),
  userPC: person(
    'slate',
    '<circle cx="158" cy="158" r="26" fill="#fff"/><path d="M145 148h26v16h-26zM153 171h10" fill="none" stroke="#5b6c86" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
  default_watermark: watermark,
  knowledge: onShelf('knowledge', 'blue', 'DOC'),
}

function draw(kind: string): string {
  if (special[kind]) return special[kind]
  // Asked before the prefixes: `cover_external` would otherwise be read as the cover of a file
  // kind `external`, which `fileHues` doesn't have.
  if (signs[kind]) return cover(kind)
  // The prefix decides the form: `knowledge-` a sheet on a landscape cover, `cover_` a portrait
  // front, `voice_` the sign from the lists. `cover_pdf` gives `bound` with coral and PDF. A name
  // that fits none of them stops the run here.
  const [, family, file] = /^(knowledge-|cover_|voice_)(.+)$/.exec(kind)!
  if (family === 'voice_') return mark(file)
  const [hue, label] = fileHues[file.toLowerCase()]
  return family === 'knowledge-' ? onShelf(kind, hue, label) : bound(hue, label)
}

/**
 * Drawn on a field of 23 units, with the eyes at 8 and 15, evenly around the middle at 11.5.
 * `emoji` supplies the brown of fill and stroke; parts with colours of their own override it.
 */
const eyes = {
  open: '<circle cx="8" cy="9.500" r="1.300"/><circle cx="15" cy="9.500" r="1.300"/>',
  happy: '<path d="M6.300 10c.7-1.800 2.700-1.800 3.400 0M13.300 10c.7-1.800 2.700-1.800 3.400 0"/>',
  closed: '<path d="M6.300 9.500h3.400M13.300 9.500h3.400"/>',
  wink: '<circle cx="8" cy="9.500" r="1.300"/><path d="M13.300 10c.7-1.800 2.700-1.800 3.400 0"/>',
  wide: '<circle cx="8" cy="9" r="1.900"/><circle cx="15" cy="9" r="1.900"/>',
  love: '<path fill="#e5484d" stroke="none" d="M8 12 5.500 9.400a1.500 1.500 0 0 1 2.500-1.600 1.500 1.500 0 0 1 2.500 1.600zM15 12l-2.500-2.600a1.500 1.500 0 0 1 2.500-1.600 1.500 1.500 0 0 1 2.500 1.600z"/>',
}
/**
 * Open curves carry `fill="none"` themselves, or the group's brown would fill them like the
 * laughing mouth.
 */
const mouths = {
  smile: '<path fill="none" d="M7.500 14c1.800 2.800 6.200 2.800 8 0"/>',
  laugh: '<path d="M7 13.500h9c-.5 6-8.500 6-9 0z"/>',
  flat: '<path d="M8 15.500h7"/>',
  sad: '<path fill="none" d="M8 17c1.500-2.600 5.500-2.600 7 0"/>',
  oh: '<ellipse cx="11.500" cy="16" rx="1.800" ry="2.400"/>',
  smirk: '<path fill="none" d="M8.500 15.500c3 1 5 .3 6.500-1.500"/>',
}
const extras = {
  none: '',
  blush:
    '<g fill="#ff8f7a" stroke="none" opacity=".7"><circle cx="5" cy="13" r="1.600"/><circle cx="18" cy="13" r="1.600"/></g>',
  tear: '<path fill="#5aa9ff" stroke="none" d="M17 12c1.600 2.600 1.600 4.400 0 4.400s-1.600-1.800 0-4.400z"/>',
}

/**
 * The position is the file's name: the first face becomes `1.svg`. Inserting or moving one changes
 * the meaning of the numbers after it, so add at the end.
 */
const faces: [keyof typeof eyes, keyof typeof mouths, keyof typeof extras][] = [
  ['open', 'smile', 'none'],
  ['happy', 'laugh', 'none'],
  ['wink', 'smile', 'none'],
  ['love', 'laugh', 'none'],
  ['happy', 'smile', 'blush'],
  ['open', 'flat', 'none'],
  ['open', 'sad', 'none'],
  ['closed', 'sad', 'tear'],
  ['wide', 'oh', 'none'],
  ['closed', 'flat', 'none'],
  ['wink', 'smirk', 'none'],
  ['closed', 'smile', 'none'],
  ['love', 'smile', 'blush'],
  ['wide', 'sad', 'tear'],
  ['open', 'oh', 'none'],
  ['happy', 'smirk', 'blush'],
  ['wide', 'flat', 'none'],
  ['open', 'smirk', 'none'],
  ['happy', 'laugh', 'tear'],
  ['wide', 'laugh', 'none'],
  ['closed', 'oh', 'blush'],
]
/**
 * The replacement keeps curved and closed eyes as mere lines. The hearts of `love` begin with
 * `<path fill` instead, so they don't match and stay filled in red.
 */
const emoji = ([eye, mouth, extra]: (typeof faces)[number]) =>
  svg(
    23,
    23,
    `<circle cx="11.500" cy="11.500" r="11" fill="#ffcf4a"/><g fill="#5a3a12" stroke="#5a3a12" stroke-width="1.200" stroke-linecap="round">${eyes[eye].replace('<path d', '<path fill="none" d')}${mouths[mouth]}${extras[extra]}</g>`,
  )

/** Round icons of the quick navigation, from the covers' signs. */
const navigation: Record<string, [hue: Hue, sign: string]> = {
  ask_icon: ['rose', 'topic'],
  news_icon: ['teal', 'news'],
  rank_icon: ['amber', 'trophy'],
  store_icon: ['coral', 'gradeImg'],
  game_icon: ['violet', 'gameList'],
  'knowledge-operation': ['green', 'knowledgeEnjoy'],
  todo_task: ['blue', 'subResearch'],
  study_task: ['indigo', 'course'],
  skill_appraise_icon: ['violet', 'assess'],
  'question-bank': ['amber', 'exam'],
  'ai-coach': ['violet', 'aiCoach'],
  'ai-practice': ['rose', 'specialPractice'],
  'ai-agent-sparring': ['teal', 'randomConnection'],
  more_icon: ['slate', 'navigation'],
  quick_default: ['blue', 'url'],
}
/**
 * 64 units at .875 make 56, which leaves 20 on each side.
 */
const roundIcon = ([hue, sign]: [Hue, string]) =>
  svg(
    96,
    96,
    `${gradient(hues[hue])}<circle cx="48" cy="48" r="46" fill="url(#g)"/><g transform="translate(20 20) scale(.875)">${lines(signs[sign])}</g>`,
  )

/**
 * The sign is doubled to 128, so 57 above and below centre it in 242; the text starts to the right
 * of it.
 */
const assistantTitle = svg(
  690,
  242,
  `${gradient(hues.blue)}<rect width="690" height="242" rx="24" fill="url(#g)"/>${backdrop('assistant', 690, 242)}<g transform="translate(70 57) scale(2)">${lines(signs.aiCoach)}</g><g fill="#fff" font-family="PingFang SC,Noto Sans CJK SC,sans-serif"><text x="236" y="118" font-size="52" font-weight="700">AI助手</text><text x="236" y="172" font-size="28" opacity=".85">学习路上，随问随答</text></g>`,
)

// Folders come before the files in them; `recursive` also accepts one that exists already.
mkdirSync(at('images/quick-nav'), { recursive: true })
mkdirSync(at('images/home-layout/ai'), { recursive: true })
for (const [name, icon] of Object.entries(navigation))
  writeFileSync(at(`images/quick-nav/${name}.svg`), roundIcon(icon))
writeFileSync(at('images/home-layout/ai/assistant-title.svg'), assistantTitle)
mkdirSync(at('covers'), { recursive: true })
mkdirSync(at('emoji'), { recursive: true })
faces.forEach((face, index) => writeFileSync(at(`emoji/${index + 1}.svg`), emoji(face)))

// Other apps show no SVG beside a shared link: each cover has a bitmap, too.
const browser = await chromium.launch({ executablePath: chromiumPath() })
/**
 * One page for all pictures: the steps below are awaited in turn, since two at once would
 * overwrite each other's content.
 */
const page = await browser.newPage()
for (const kind of drawnKinds) {
  const picture = draw(kind)
  writeFileSync(at(`covers/${kind}.svg`), picture)
  // The size is read back from the SVG's own tag, the first match. The screenshot takes the
  // viewport, so a banner of 750×320 needs it set before.
  const [width, height] = /width="(\d+)" height="(\d+)"/.exec(picture)!.slice(1).map(Number)
  await page.setViewportSize({ width, height })
  await page.setContent(`<body style="margin:0">${picture}</body>`)
  writeFileSync(at(`covers/${kind}.jpg`), await page.screenshot({ type: 'jpeg', quality: 80 }))
}
await page.setViewportSize({ width: 128, height: 128 })
// `replace` changes the first match alone, the size of the SVG's tag; the rectangles inside keep
// their 96 units and grow along. The corner of 17 thus becomes about 23 pixels at 128.
for (const file of Object.keys(codes)) {
  await page.setContent(
    `<body style="margin:0">${mark(file, 17).replace('width="96" height="96"', 'width="128" height="128"')}</body>`,
  )
  // Without the page's white background the area outside the rounded corners stays transparent,
  // which PNG can hold. `mp4` becomes `mp4_pic.png`; `img` alone has a name of its own.
  writeFileSync(
    at(`images/home/${file === 'img' ? 'cover_img2' : `${file}_pic`}.png`),
    await page.screenshot({ omitBackground: true }),
  )
}
await browser.close()
