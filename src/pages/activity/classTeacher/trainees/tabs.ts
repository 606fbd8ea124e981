/** Holds the tab that the page of the trainees begins with, for its next opening. */
export const sonTabKey = 'class-details-sonTab'
export const traineeTabs = [
  'profile-trainees-phonebook-new',
  'profile-trainees-group-new',
  'profile-trainees-report-new',
]
