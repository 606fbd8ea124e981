/**
 * Labels a coin account's trade types and directions in Chinese and English; a code with no entry,
 * such as 9 or 16, gives undefined.
 */
type Names = Record<string | number, string | undefined>

/** Entries of the coin account by trade type. */
export const coinTradeType: Names = {
  1: '分配',
  2: '发行',
  3: '订阅',
  4: '打赏',
  5: '退款 ',
  6: '会员卡',
  7: '课程',
  8: '专题',
  11: '班级',
  12: '多类型',
  13: '充值',
  14: '兑换卡',
  15: '注销',
  17: 'Darvel',
  18: '清零',
  19: '回收',
}

export const coinType: Names = { 1: '收入', 2: '支出' }

/**
 * Carries the same codes as the Chinese tables above, so a new code needs an entry in both.
 */
export const english: { coinTradeType: Names; coinType: Names } = {
  coinTradeType: {
    1: 'Assigned',
    2: 'Issued',
    3: 'Subscription',
    4: 'Reward',
    5: 'Refund',
    6: 'Member card',
    7: 'Course',
    8: 'Programme',
    11: 'Class',
    12: 'Several kinds',
    13: 'Top-up',
    14: 'Redeemed card',
    15: 'Account closed',
    17: 'Darvel',
    18: 'Cleared',
    19: 'Taken back',
  },
  coinType: { 1: 'Received', 2: 'Spent' },
}
