/** What the learner's own pages say: points, credits, activities and learning packages. */
export const student: Record<string, string> = {
  'jux.menu.name.29': '积分规则', 'jux.integral.110602': '积分等级', 'jux.integral.tab.name.03': '积分兑换', 'jux.integral.110604': '积分记录',
  'jux.integral.110601': '累计积分', 'jux.integral.110603': '可用积分', 'jux.integral.110605': '积分', 'jux.points.level.name': '等级名称', 'jux.integral.110606': '等级徽章',
  'jux.myboard.110901': '累计学时', 'jux.myboard.110902': '累计学分', 'jux.integral.110901': '可兑换学时', 'jux.integral.110902': '可兑换学分',
  'jux.order.type.01': '课程学习', 'jux.common.110912': '培训班',
  'jux.common.property.learning.status': '学习状态', 'jux.common.property.all': '全部', 'jux.common.110611': '未完成', 'jux.common.property.state.05': '未开始', 'jux.common.property.publisher': '发布人', 'jux.common.110622': '推送', 'jux.common.property.time.05': '截止时间', 'jux.common.110936': '不限',
}
