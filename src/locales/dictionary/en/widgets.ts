/** What the home's widgets say. */
export const widgets: Record<string, string> = {
  'jux.105191': 'Source', 'jux.120145': 'Author', 'jux.250514382671450112': 'Please open this on a computer',
  'jux.286360712928956416': 'Updated ', 'jux.283818520469442560': 'The ranking of the day is updated every hour', 'jux.283818633904394240': 'Rankings are updated every night',
  'jux.115739': 'Position', 'jux.113417': 'Not started', 'jux.114257': 'In progress', 'jux.113464': 'Done', 'jux.354825813176225792': 'Study',
  'jux.113476': 'More', 'jux.113590': 'Less', 'jux.216829408311382016': 'That was the preview', 'jux.105186': 'Study the course',
  'jux.119399': 'More', 'jux.113561': 'Course', 'jux.203308': 'Micro-course', 'jux.113625': 'Programme', 'jux.199988': 'Following', 'jux.199989': 'Follow',
  'jux.105116': 'Send', 'jux.280201684511232000': 'Add pictures', 'jux.280202088296878080': 'Up to {0}',
  'jux.105235': 'Picture', 'jux.119018': 'Posted', 'jux.274396490707898368': 'Start a discussion', 'jux.124190': 'No introduction yet',
  'jux.113322': 'All', 'jux.114008': '{count:point|points}', 'jux.250099974044520448': 'In stock', 'jux.113419': 'Sales', 'jux.113420': 'Points',
  'jux.113647': 'Draft', 'jux.113491': 'In progress', 'jux.105074': 'Ended', 'jux.113423': 'Hidden', 'jux.113639': 'Sign up now', 'jux.273009910000783360': 'Host',
  'jux.105269': 'Newest', 'jux.307338596812197888': 'Most liked',
  'jux.239620402933010432': 'open', 'jux.105146': 'Expired',
  'jux.203103': 'Exam', 'jux.113572': 'Class', 'jux.105212': 'Certification', 'jux.107848': 'Learning package', 'jux.107847': 'Assessment', 'jux.252562310000939008': 'Qualification', 'jux.199836': 'Job learning',
  'jux.387392709742170112': 'Study target', 'jux.114323': 'Programme class', 'jux.440777394794663936': 'Duty learning', 'jux.440777464441081856': 'Group learning',
  'jux.239622991695187968': 'This assessment hasn’t started yet', 'jux.239622746160631808': 'This assessment has ended', 'jux.254492024860971008': 'Please see your qualification on a computer',
  'jux.subject.110625': 'Homework to mark', 'jux.exam.110608': 'Paper to mark', 'jux.common.110930': 'Approval', 'jux.train.manage.110911': 'Class report', 'jux.train.manage.110912': 'Class to run', 'jux.train.110503': 'Teaching',
  'jux.event.01': 'Work to judge', 'jux.job.learning': 'Job learning to check', 'jux.255096965858201600': 'Invigilation', 'jux.263244063979999232': 'Process',
  'jux.1067830': 'This paper has been marked already', 'jux.213528897130729472': 'The class has ended and can’t be rated any more', 'jux.253043861927104512': 'The exam hasn’t started yet. Please invigilate on a computer then.', 'jux.253044022493450240': 'Please invigilate on a computer', 'jux.263247626076557312': 'Please handle process tasks on a computer',
  // How a task reached its member
  'jux.subject..from.01': 'Chosen by oneself', 'jux.course.from.08': 'From the company', 'jux.course.from.04': 'From a director', 'jux.subject..from.05': 'Job learning', 'jux.course.from.03': 'From a programme', 'jux.course.from.05': 'From an activity',
}
