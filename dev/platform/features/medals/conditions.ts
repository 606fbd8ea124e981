/*
 * Holds the rules by which medals are earned: thresholds per condition, and a function that works
 * out a member's count from the state of other features. Counts are computed afresh at each call
 * and stored nowhere here. A condition's code is its place in the array plus one, so reordering
 * the entries changes what medals already earned stand for.
 */
import type { PlatformState } from '../../platform'

interface Condition {
  name: string
  unit: string
  /** What each of its levels asks for. */
  levels: number[]
  /** How far a member has come, by what they did elsewhere. */
  count: (state: PlatformState, memberId: string) => number
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
const learned = ({ centre }: PlatformState, memberId: string) => centre.learned.filter(one => one.memberId === memberId)
const of = <T extends { memberId: string }>(rows: T[], memberId: string) =>
  rows.filter(row => row.memberId === memberId)

/** Conditions by their code, from 1 on. */
export const conditions: Condition[] = [
  {
    name: '学海行舟',
    unit: '小时',
    levels: [2, 6, 20],
    // Minutes are added up before rounding down, so short lessons still count together: 50 and 70
    // minutes make 2 hours and reach level 1, while 119 minutes make 1 and do not.
    count: (state, id) => Math.floor(sum(learned(state, id).map(({ minutes }) => minutes)) / 60),
  },
  {
    name: '博览群课',
    unit: '门',
    levels: [3, 8, 20],
    count: (state, id) => learned(state, id).filter(({ businessType }) => businessType === 1).length,
  },
  {
    name: '专题先锋',
    unit: '个',
    levels: [2, 5, 10],
    count: (state, id) => learned(state, id).filter(({ businessType }) => businessType === 2).length,
  },
  {
    name: '考场常客',
    unit: '场',
    levels: [5, 15, 40],
    // The set counts exams, not attempts: handing in the same exam three times counts once, and
    // attempts without a submit time are left out.
    count: ({ exam }, id) =>
      new Set(
        of(exam.attempts, id)
          .filter(({ submitTime }) => submitTime)
          .map(({ examId }) => examId),
      ).size,
  },
  {
    name: '学分达人',
    unit: '学分',
    levels: [10, 20, 60],
    count: (state, id) => sum(learned(state, id).map(({ credit }) => credit)),
  },
  {
    name: '积分富翁',
    unit: '积分',
    levels: [200, 1000, 5000],
    // Adds up gains alone. Rows carried over and negative rows count as 0, so +50 and -30 give 50,
    // and spending points does not move a member back.
    count: ({ points }, id) =>
      sum(of(points, id).map(({ kind, points }) => (kind === 'carried' ? 0 : Math.max(0, points)))),
  },
  {
    name: '好问之星',
    unit: '个',
    levels: [5, 15, 40],
    count: ({ ask }, id) => of(ask.items, id).filter(({ type }) => type === 1).length,
  },
  {
    name: '妙笔生花',
    unit: '篇',
    levels: [3, 10, 30],
    count: ({ ask }, id) => of(ask.items, id).filter(({ type }) => type !== 1).length,
  },
  {
    name: '知识贡献者',
    unit: '份',
    levels: [3, 10, 30],
    count: ({ knowledge }, id) =>
      knowledge.items.filter(({ uploadMemberId, auditStatus }) => uploadMemberId === id && auditStatus === 1).length,
  },
  { name: '热心点评', unit: '条', levels: [5, 20, 60], count: ({ comments }, id) => of(comments, id).length },
  {
    name: '赛场新秀',
    unit: '件',
    levels: [3, 10, 20],
    count: ({ competitions }, id) => of(competitions.works, id).length,
  },
  {
    name: '闯关勇士',
    unit: '关',
    levels: [2, 8, 24],
    count: ({ game }, id) => of(game.rounds, id).filter(({ isPassed }) => isPassed).length,
  },
]
/**
 * One past the twelve conditions, so looking it up in the array finds nothing and callers fall
 * back to the special name. A thirteenth condition would take this code; move it on first.
 */
export const special = 13
export const specialName = '年度学习之星'
/** What each level adds to a member's growth. */
export const growthOf = (level: number) => [10, 30, 60][level - 1] ?? 0
