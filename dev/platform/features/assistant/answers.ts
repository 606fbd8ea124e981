/*
 * Composes answers from handbook chapters, fixed formulas and course names, by counting how many
 * character pairs of the question a text contains. write joins the heaviest matches as Markdown
 * and notes the pages they came from. intentionsOf sorts a question by ordered patterns, and
 * keywordOf picks the search word that furtherQuestions can build on. The functions keep nothing
 * between calls.
 */
import type { CitedSource } from '../../../../src/apis/assistant'
import { handbook } from '../../../documents/texts'
import type { PlatformState } from '../../platform'
import { entriesFor } from '../search/entries'

/** What a question names, as pairs of neighbouring characters: enough to find the sentences that speak of it. */
const pairsOf = (text: string) => {
  // A space, not nothing, replaces each filler, so that its neighbours never form a false pair:
  // 客单价怎么计算 becomes 客单价 计算 and yields 客单, 单价 and 计算.
  const plain = text.replace(
    /怎么|如何|什么|请问|帮我|一下|哪些|为什么|课程|学习|资源|推荐|有没有|门店|[^\p{Script=Han}\w]/gu,
    ' ',
  )
  return [
    ...new Set(
      plain.split(/\s+/).flatMap(part => [...part].slice(0, -1).map((character, index) => character + part[index + 1])),
    ),
  ].filter(pair => !/[的了是不在有和上么样]/.test(pair))
}

const formulas: Record<string, string> = {
  客单价: '$客单价 = \\frac{销售额}{成交笔数}$',
  连带率: '$连带率 = \\frac{销售件数}{成交笔数}$',
  转化率: '$转化率 = \\frac{成交笔数}{进店人数} \\times 100\\%$',
}

export interface Written {
  content: string
  sources: CitedSource[]
  pages: number[]
}

/**
 * The id must equal the one chat.ts compares with before it looks up pages.
 */
const cited: CitedSource = { attachmentId: '8811', name: '门店运营手册.pdf' }

/** An answer from the company's handbook and its courses; nothing when neither speaks of it. */
export function write(state: PlatformState, memberId: string, question: string): Written | undefined {
  const pairs = pairsOf(question)
  const weigh = (text: string) => pairs.filter(pair => text.includes(pair)).length
  // The page is taken before sorting, so it stays the chapter's place in the handbook, counted
  // from 1. Chapters that share no pair drop out, and equal weights keep handbook order.
  const chapters = handbook
    .map((chapter, index) => ({
      chapter,
      page: index + 1,
      weight: weigh([chapter.title, chapter.lead, ...chapter.steps, ...(chapter.rows ?? []).flat()].join()),
    }))
    .filter(({ weight }) => weight)
    .sort((one, other) => other.weight - one.weight)
    .slice(0, 2)
  const formula = Object.entries(formulas).filter(([name]) => question.includes(name))
  const related = entriesFor(state, memberId)
    .filter(({ resourceType, name }) => resourceType === 1 && weigh(name))
    .slice(0, 2)
  if (!chapters.length && !formula.length && !related.length) return

  // The first of a chapter's rows is its table head; Markdown needs the line of dashes after it.
  const parts = [
    ...formula.map(([name, text]) => `**${name}** 这样计算：${text}`),
    ...chapters.map(({ chapter: { title, lead, steps, rows } }) =>
      [
        `### ${title.replace(/^.、/, '')}\n\n${lead}：\n\n${steps.map((step, index) => `${index + 1}. ${step}`).join('\n')}`,
        rows && [rows[0], rows[0].map(() => '-'), ...rows.slice(1)].map(row => `| ${row.join(' | ')} |`).join('\n'),
      ]
        .filter(Boolean)
        .join('\n\n'),
    ),
    related.length ? `想系统学习，可以看看课程${related.map(({ name }) => `《${name}》`).join('和')}。` : '',
  ]
  return {
    content: parts.filter(Boolean).join('\n\n'),
    sources: chapters.length ? [cited] : [],
    pages: chapters.map(({ page }) => page),
  }
}

/**
 * The first match wins, so the order matters: 总结本节课程 fits both summary rules and counts as
 * COURSEWARE_SUMMARY.
 */
const rules: [intention: string, pattern: RegExp][] = [
  ['PPT', /ppt|幻灯片/i],
  ['TEACHING_PLAN', /教案/],
  ['COURSEWARE_SUMMARY', /总结.*(课件|本节)/],
  ['COURSE_SUMMARY', /总结.*课程/],
  ['TODO_TASK', /待办|要审批/],
  ['STUDY_TASK', /(学习|我的)任务/],
  ['SEARCH', /找.*(课|资料|考试|知识)|有没有.*(课|资料)/],
]

/** What a question wants. A bare word may want anything. */
export function intentionsOf(question: string): string[] {
  const found = rules.find(([, pattern]) => pattern.test(question))
  if (found) return [found[0]]
  return /^\p{Script=Han}{2,4}$/u.test(question) ? ['QA', 'SEARCH', 'STUDY_TASK'] : []
}

/** The word of a question by which resources are found: the longest that a name bears. */
export function keywordOf(state: PlatformState, memberId: string, question: string): string {
  const names = entriesFor(state, memberId)
    .map(({ name }) => name)
    .join('\n')
  const plain = question.replace(/课程|学习|资源|资料|考试/g, ' ')
  // Longer slices come first, and earlier ones within a length, so find stops at the longest word.
  // 找陈列课程 gives 陈列 when a name contains that but not 找陈.
  const words = [4, 3, 2].flatMap(length =>
    Array.from({ length: Math.max(0, plain.length - length + 1) }, (_, at) => plain.slice(at, at + length)),
  )
  return (
    words.find(
      word =>
        /^[\p{Script=Han}\w]+$/u.test(word) && !/怎|什么|有没|有哪|哪些|一下|帮我/.test(word) && names.includes(word),
    ) ?? ''
  )
}

export const furtherQuestions = (subject: string) =>
  subject
    ? [
        `${subject}有哪些常见问题？`,
        `新人怎么快速掌握${subject}？`,
        `${subject}的检查标准是什么？`,
        '门店盘点有差异怎么办？',
      ]
    : ['门店盘点有差异怎么办？', '客单价怎么计算？', '打烊前要检查哪些地方？']
