/*
 * Draws the papers of the certificates as SVG and builds the templates that are printed on them.
 * The papers are made once, when the module loads, and a template's `cover` names one by its key:
 * blue.svg is `papers.blue`. The sheets are HTML with absolute places and numbered gaps such as
 * {0}, which stay unfilled here. A number therefore has to mean the same to whoever fills it.
 */
import type { CertificateTemplate } from '../../../../src/apis/certificate'

export interface StoredTemplate extends CertificateTemplate {
  /**
   * Certificates point to this id, which isn't the type: template 4 has type 1, and template 5 has
   * type 4.
   */
  id: string
  /** 1 course, 2 subject, 3 training class, 4 or 8 exam. */ type: number
}

/**
 * Width and height in the order in which `certificatePaper` takes them apart.
 */
const wide = [1200, 848]
const tall = [848, 1200]

/** A sheet with a frame, a seal and corners. */
export function certificatePaper(colour: string, [width, height]: number[]) {
  // The inset is taken off on both sides: 36 on a width of 1200 leaves 1128.
  const frame = (inset: number, line: number, opacity = 1) =>
    `<rect x="${inset}" y="${inset}" width="${width - 2 * inset}" height="${height - 2 * inset}" fill="none" stroke="${colour}" stroke-width="${line}" opacity="${opacity}"/>`
  // Corners are centred at 45, midway between the frames at 36 and 54. Their filled circles cover
  // the crossing lines, so they have to be drawn after the frames.
  const corner = (x: number, y: number) =>
    `<circle cx="${x}" cy="${y}" r="26" fill="#fffdf6" stroke="${colour}" stroke-width="6"/><circle cx="${x}" cy="${y}" r="10" fill="${colour}"/>`
  // Centre of the seal, measured from the lower right: 1010, 678 on a wide paper and 658, 1030 on
  // a tall one.
  const [x, y] = [width - 190, height - 170]
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><rect width="${width}" height="${height}" fill="#fffdf6"/><circle cx="${width / 2}" cy="${height / 2}" r="${Math.min(width, height) * 0.36}" fill="${colour}" opacity=".05"/>
  ${frame(36, 8)}${frame(54, 2, 0.7)}${corner(45, 45)}${corner(width - 45, 45)}${corner(45, height - 45)}${corner(width - 45, height - 45)}
  <g opacity=".85" fill="none" stroke="#cf3339"><circle cx="${x}" cy="${y}" r="66" stroke-width="7"/><path fill="#cf3339" stroke="none" d="M${x} ${y - 28}l8 20h22l-17 13 6 21-19-12-19 12 6-21-17-13h22z"/></g></svg>`
}
export const papers: Record<string, string | undefined> = {
  blue: certificatePaper('#2a62a8', wide),
  gold: certificatePaper('#b5893a', wide),
  green: certificatePaper('#2c7a62', wide),
  'red-tall': certificatePaper('#a8433f', tall),
}

/** As the company's editor keeps it: absolute places, a hint that isn't printed, and its odd line breaks. */
const line = (top: number, size: number, text: string, style = '') =>
  `<p style="position: absolute; left: 0; top: ${top}px; width: 100%; margin: 0; text-align: center; font-size: ${size}px; line-height: 1.5; ${style}">${text}</p>`
/**
 * Left-aligned, unlike `line`, for the details at the foot of the sheet.
 */
const small = (top: number, text: string) =>
  `<p style="position: absolute; left: 110px; top: ${top}px; margin: 0; font-size: 22px; color: #4b5563;">${text}</p>`
const hint = (text: string) => `<span style="text-decoration:underline;">${text}</span>`

/**
 * `from` is the gap of the year; month, day and certificate number follow it. The default 3 fills
 * gaps 3 to 6 and puts the end in 7, while another start puts the end in 10. The outer braces in
 * `{${from}}` are plain text, so the result reads {3}.
 */
const sheet = (colour: string, title: string, done: string, from = 3, org = '{2}') =>
  line(96, 72, title, `color: ${colour}; letter-spacing: 20px; font-weight: bold;`) +
  line(236, 46, `${hint('姓名')}{0}`, 'font-weight: bold;') +
  line(324, 30, `于 {${from}} 年 {${from + 1}} 月 {${from + 2}} 日${done}`) +
  line(376, 36, '《{1}》', `color: ${colour};`) +
  line(444, 28, '特发此证，以资鼓励。<br&gt;') +
  small(620, `证书编号：{${from + 3}}`) +
  small(660, `有效期至：{${from === 3 ? 7 : 10}}`) +
  small(700, '账号：{8}') +
  `<p style="position: absolute; right: 110px; top: 560px; margin: 0; font-size: 28px;">${org}</p>`

/**
 * Makes new objects with each call, so a changed state doesn't touch the next one. The exam's
 * sheet is written out because its gaps differ: {2} is the score, {3} the issuer, the date starts
 * at {4} and the end is {10}. Its portrait is centred on the tall paper: 334 plus half of 180 is
 * 424, half of 848.
 */
export const makeTemplates = (): StoredTemplate[] => [
  {
    id: '1',
    type: 1,
    styleType: 1,
    name: '课程结业证书',
    cover: '/files/certificates/blue.svg',
    htmlCode: sheet('#2a62a8', '结业证书', '学完课程'),
  },
  {
    id: '2',
    type: 2,
    styleType: 1,
    name: '专题结业证书',
    cover: '/files/certificates/gold.svg',
    htmlCode: sheet('#946c22', '专题证书', '修完专题'),
  },
  {
    id: '3',
    type: 3,
    styleType: 1,
    name: '培训班结业证书',
    cover: '/files/certificates/green.svg',
    htmlCode: sheet('#2c7a62', '培训证书', '完成培训班'),
  },
  {
    id: '4',
    type: 1,
    styleType: 1,
    name: '通用证书',
    cover: '/files/certificates/gold.svg',
    htmlCode: sheet('#946c22', '荣誉证书', '学完课程'),
  },
  {
    id: '5',
    type: 4,
    styleType: 2,
    name: '考试合格证书',
    cover: '/files/certificates/red-tall.svg',
    htmlCode:
      line(110, 66, '考试证书', 'color: #a8433f; letter-spacing: 16px; font-weight: bold;') +
      '<img class="head" style="position: absolute; left: 334px; top: 250px; width: 180px; height: 230px; object-fit: cover;">' +
      line(510, 44, '{0}', 'font-weight: bold;') +
      line(590, 28, '于 {4} 年 {5} 月 {6} 日参加') +
      line(638, 34, '《{1}》', 'color: #a8433f;') +
      line(706, 30, '成绩：{2}') +
      small(900, '证书编号：{7}') +
      small(940, '有效期至：{10}') +
      small(980, '账号：{8}') +
      small(860, '发证单位：{3}'),
  },
]
