/*
 * Decides what a member must do before a course opens, from the label and prices in the course
 * list and the set of paid `member/course` keys. mustPay adds the platform-wide switch for selling
 * content.
 */
import type { PriceInfo } from '../../../../src/apis/course-study/types'
import type { PlatformState } from '../../platform'
import type { StoredCourse } from './state'

const membersOnly = 0
const free = 2

/** What a member must do before a course opens. Prices stand in the company's lists. */
export function priceOf(
  { resources, courseStudy: { paid } }: PlatformState,
  { id }: StoredCourse,
  memberId: string,
): PriceInfo {
  const {
    label = free,
    coin = 0,
    discountCoin = 0,
    payType,
  }: Record<string, any> = resources.courses.find(course => course.id === id) ?? {}
  // Comes before the members-only case, so a paid course opens whatever its label. A course
  // missing from the list counts as free.
  if (label === free || paid.has(`${memberId}/${id}`)) return { tipStatus: 1, coin, discountCoin }
  if (label === membersOnly) return { tipStatus: 2, cardName: '学习年卡' }
  return { tipStatus: payType === 2 ? 5 : 4, coin, discountCoin, goodsType: 2 }
}

export const sellsContent = ({ rules }: PlatformState) => {
  try {
    // Accepts 1 and "1"; a missing rule or broken JSON means that nothing is sold.
    return String(JSON.parse(rules.KNOWLEDGE_OPERATION_PAY_CONFIG?.value ?? '{}').paySwitch) === '1'
  } catch {
    return false
  }
}

export const mustPay = (state: PlatformState, course: StoredCourse, memberId: string) =>
  sellsContent(state) && priceOf(state, course, memberId).tipStatus !== 1
