/** What a member has kept, and what lecturers see of themselves. */
export const profileOwnAPI = {
  favourites: 'api/v1/system/collect/list',
  lecturer: 'api/v1/training/lecturer/mine',
  lecturerActivities: 'api/v1/training/lecturer/mine/activities',
  lecturerRecords: 'api/v1/training/lecturer/mine/records',
}
