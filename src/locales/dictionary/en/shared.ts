/** Names of kinds, states, dates and numbers, which many screens share. */
export const shared: Record<string, string> = {
  'jux.105054': 'Exam', 'jux.105051': 'Survey', 'jux.105059': 'Live class', 'jux.105055': 'Course', 'jux.105075': 'Programme', 'jux.105209': 'All',
  'jux.1074069': 'Yesterday ', 'jux.1074070': 'Today ', 'jux.105087': '-', 'jux.105148': '-', 'jux.105213': '', 'jux.105241': ' h ', 'jux.105080': ' min', 'jux.105134': '{count:day|days}',
  'jux.199418': 'Invalid time', 'jux.1074071': 'No limit',
  'jux.294309318910676992': 'A colleague challenges you to an answer game. Do you accept?', 'jux.1065570': 'Loading...', 'jux.186597': 'Contents',
  'jux.1067696': 'Classroom course', 'jux.105199': 'Assessment', 'jux.202417': 'Homework', 'jux.105089': 'Other', 'jux.1067697': 'Exam',
  'jux.203056': 'Online course', 'jux.105100': 'Knowledge', 'jux.105138': 'Activity', 'jux.105090': 'Share', 'jux.105079': 'Discussion',
  'jux.104343': 'Class', 'jux.1074170': 'Not started', 'jux.105157': 'In progress', 'jux.105153': 'Open for registration',
  'jux.105162': 'Awaiting review', 'jux.105229': 'Approved', 'jux.105161': 'Not registered', 'jux.105247': 'Ended', 'jux.105144': 'Completed',
  'jux.203098': ' days ago', 'jux.186635': 'Yesterday', 'jux.186634': 'Today', 'jux.213530981343301632': 'Tomorrow',
  'jux.213531056207433728': 'In two days', 'jux.213531142643650560': ' days from now',
}
