/** Entries of the coin account by trade type. */
export const coinTradeType: Record<string | number, string | undefined> = {
  1: '分配', 2: '发行', 3: '订阅', 4: '打赏', 5: '退款 ', 6: '会员卡', 7: '课程', 8: '专题', 11: '班级', 12: '多类型',
  13: '充值', 14: '兑换卡', 15: '注销', 17: 'Darvel', 18: '清零', 19: '回收',
}

export const coinType: Record<string | number, string | undefined> = { 1: '收入', 2: '支出' }
