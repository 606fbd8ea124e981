/** The pages of figures, as the ways to them name them. */
export const traineePage = {
  name: 'traineeStatistics',
  pageName: 'teacherStrings.pages.trainees',
  icon: 'icon-com-user',
}
export const statisticsPages = [
  { name: 'classStatistics', pageName: 'teacherStrings.pages.classes', icon: 'icon-com-hall' },
  traineePage,
  { name: 'joinStatistics', pageName: 'teacherStrings.pages.join', icon: 'icon-com-exam1' },
  { name: 'graduationStatistics', pageName: 'teacherStrings.pages.graduation', icon: 'icon-com-certificate' },
]
