/** What the learner's own pages say: points, credits, activities and learning packages. */
export const student: Record<string, string> = {
  'jux.menu.name.29': 'Rules', 'jux.integral.110602': 'Levels', 'jux.integral.tab.name.03': 'Exchange', 'jux.integral.110604': 'Record',
  'jux.integral.110601': 'Earned in all', 'jux.integral.110603': 'To spend', 'jux.integral.110605': 'Points', 'jux.points.level.name': 'Level', 'jux.integral.110606': 'Badge',
  'jux.myboard.110901': 'Class hours', 'jux.myboard.110902': 'Credits', 'jux.integral.110901': 'Left to exchange', 'jux.integral.110902': 'Left to exchange',
  'jux.order.type.01': 'Course study', 'jux.common.110912': 'Class',
  'jux.common.property.learning.status': 'Status', 'jux.common.property.all': 'All', 'jux.common.110611': 'Not completed', 'jux.common.property.state.05': 'Not started', 'jux.common.property.publisher': 'From', 'jux.common.110622': 'sent to you', 'jux.common.property.time.05': 'Deadline', 'jux.common.110936': 'None',
}
