import type { EarningAspect, EarningRule } from '@/apis/points'

const order = ['comment', 'bar', 'knowledge_enjoy', 'knowledge', 'userinfo', 'study', 'other']

/** The aspects that the phone shows, in its order; of two of a type the later one. */
export const shownAspects = (aspects: EarningAspect[]) =>
  order.flatMap(type => aspects.filter(({ aspectType }) => aspectType === type).slice(-1))

/** Rules whose sentence names the count before the points. */
const countFirst = [
  'bar_view_num',
  'bar_been_care',
  'bar_discuss_num',
  'bar_praise_num',
  'lib_view',
  'lib_collect',
  'lib_download',
]

/** The sentence of a rule in its parts; figures are numbers. */
export function rulePhrase({
  ruleKey,
  descFirst = '',
  descSecond = '',
  descThird,
  ruleNum,
  ruleScore,
}: EarningRule): (string | number)[] {
  const figures = [Number(ruleScore) || 0, Number(ruleNum) || 0]
  const [first, second] = countFirst.includes(ruleKey) ? figures.reverse() : figures
  return [descFirst, first, descSecond, ...(descThird ? [second, descThird] : [])]
}
