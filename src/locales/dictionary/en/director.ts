/** What the director's pages say. */
export const director: Record<string, string> = {
  'jux.common.property.state.06': 'In progress', 'jux.common.property.state.07': 'Completed', 'jux.common.110629': 'Given up', 'jux.common.110630': 'Marked as done', 'jux.common.property.state.12': 'To be taken',
  'jux.common.110903': 'In progress', 'jux.exam.110605': 'Being marked', 'jux.common.110615': 'Failed', 'jux.common.110614': 'Passed', 'jux.common.110616': 'Missed',
  'jux.common.110617': 'Void', 'jux.common.property.state.26': 'Not taken part', 'jux.common.property.operation.13': 'Withdrawn', 'jux.common.property.state.21': 'Not graduated', 'jux.common.property.state.22': 'Graduated',
  'jux.live.userstate.01': 'Taken part', 'jux.no': 'None', 'jux.account.110501': 'My team', 'jux.common.property.operation.56': 'Remind', 'jux.common.property.110519': 'Send',
  'jux.please.type.in.your.name': 'Enter a name', 'jux.train.110401': 'Face to face', 'jux.authorization.type.05': 'Online course', 'jux.train.110408': 'Teaching time', 'jux.common.112701': 'Ends',
  'jux.exam.participantcount': 'Participants', 'jux.train.110406': 'Cost', 'jux.common.property.110402': ' yuan', 'jux.train.110404': 'Satisfaction', 'jux.train.110409': 'Time',
  'jux.train.face.releclass': 'Class', 'jux.train.110411': 'Taught until', 'jux.common.property.110403': ' {count:person|people}', 'jux.common.property.time.02': 'Published', 'jux.common.property.110404': ' min',
  'jux.common.property.unit.02': ' h',
}
