/** What learning packages say. */
export const packages: Record<string, string> = {
  'jux.common.property.operation.40': 'Edit ', 'jux.subject.110621': 'contents', 'jux.common.property.operation.81': 'Save', 'jux.common.property.operation.48': 'Add', 'jux.common.property.operation.05': 'Remove',
  'jux.common.property.operation.70': 'Notify', 'jux.common.property.operation.71': 'Don’t notify', 'jux.common.property.110522': 'Publish: ', 'jux.common.property.110542': 'Add learners',
  'jux.common.property.add.class': 'Add courses', 'jux.common.property.add.topic': 'Add programmes', 'jux.subject.110619': 'Homework', 'jux.course.belongto': 'Department',
  'jux.course.obligatory.01': 'Elective', 'jux.course.obligatory.02': 'Required', 'jux.course.state.01': 'Finished', 'jux.course.state.03': 'Studying',
  'jux.descending.order.of.completion.rate': 'Most done first', 'jux.ascending.completion.rate': 'Least done first',
}
