/** What learning packages say. */
export const packages: Record<string, string> = {
  'jux.common.property.operation.40': '编辑', 'jux.subject.110621': '学习内容', 'jux.common.property.operation.81': '保存', 'jux.common.property.operation.48': '添加', 'jux.common.property.operation.05': '移除',
  'jux.common.property.operation.70': '通知', 'jux.common.property.operation.71': '不通知', 'jux.common.property.110522': '发布', 'jux.common.property.110542': '添加学员',
  'jux.common.property.add.class': '添加课程', 'jux.common.property.add.topic': '添加专题', 'jux.subject.110619': '作业', 'jux.course.belongto': '所属部门',
  'jux.course.obligatory.01': '选修', 'jux.course.obligatory.02': '必修', 'jux.course.state.01': '已完成', 'jux.course.state.03': '学习中',
  'jux.descending.order.of.completion.rate': '完成率降序', 'jux.ascending.completion.rate': '完成率升序',
}
