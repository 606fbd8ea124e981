/** What the learner's own pages say: points, credits, activities and learning packages. */
export const student: Record<string, string> = {
  'jux.menu.name.29': '积分规则', 'jux.integral.110602': '积分等级', 'jux.integral.tab.name.03': '积分兑换', 'jux.integral.110604': '积分记录',
  'jux.integral.110601': '累计积分', 'jux.integral.110603': '可用积分', 'jux.integral.110605': '积分', 'jux.points.level.name': '等级名称', 'jux.integral.110606': '等级徽章',
  'jux.myboard.110901': '累计学时', 'jux.myboard.110902': '累计学分', 'jux.integral.110901': '可兑换学时', 'jux.integral.110902': '可兑换学分',
  'jux.order.type.01': '课程学习', 'jux.common.110912': '考试',
}
