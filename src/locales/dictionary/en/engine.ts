/** What the page engine's lists and panels say. */
export const engine: Record<string, string> = {
  'jux.106709': 'All', 'jux.113337': 'Reset', 'jux.114001': 'Kind', 'jux.214306689200033792': 'Sort',
  'jux.214177318367793152': '{1}, ascending', 'jux.214177960855474176': '{1}, descending', 'jux.107389': 'Release', 'jux.107390': 'Views', 'jux.107658': 'Rating',
  'jux.213521776867676160': 'Sign up', 'jux.199914': 'Open', 'jux.124713': 'Not marked yet', 'jux.124715': 'Failed', 'jux.124714': 'Passed', 'jux.124716': 'In progress', 'jux.113864': 'Excellent', 'jux.198126': 'Signed up',
  'jux.213524258134036480': 'Not signed up', 'jux.124878': 'Under review', 'jux.124879': 'Ended', 'jux.101923': 'Not watched', 'jux.213526950545854464': 'Watched', 'jux.124836': 'To do',
  'jux.215721791627333632': 'All courses', 'jux.215722433683001344': 'Other companies', 'jux.215722436019228672': 'Group courses',
  'jux.248605845083000832': 'Uploaded by', 'jux.458481149698772992': 'Please log in to see this. Log in now?',
  '添加视频': 'Add a video', '添加音频': 'Add a recording', 'jux.198890': 'About uploads', 'jux.198891': 'MP4 only, up to ', 'jux.215620181152632832': 'At most {1} {1:picture|pictures}', 'jux.124130': 'Pictures may not be larger than ',
}
