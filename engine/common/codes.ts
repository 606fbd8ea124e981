/** The engine's widgets, by the codes under which layouts hold them. Codes of a server's own are added here. */
export const branchCodes = {
  AppActivityListPage: 'ActivityListPage',
  AppStudyListPage: 'StudyListPage',
  AppKnowledgeListPage: 'KnowledgeListPage',
  AppRecommendGrid: 'RecommendGrid',
  AppSampleList: 'SampleList',
}

/**
 * Stored layouts name the keys, so a renamed key loses its widget in the layouts that hold it.
 * `index.ts` hands this map to `widgetLibrary` together with the loaders from `widgets.ts`. A
 * value is not simply its key without `App`: `AppApplication` keeps the prefix, the others drop
 * it.
 */
export const centreCodes = {
  AppApplication: 'AppApplication',
  AppCenterUserInfo: 'CenterUserInfo',
  AppCenterApplication: 'CenterApplication',
  AppTaskPanel: 'TaskPanel',
  AppInterestPanel: 'InterestPanel',

  AppExpertInfoPanel: 'ExpertInfoPanel',
  AppExpertList: 'ExpertList',
  AppFollowTopic: 'FollowTopic',
  AppManageTopic: 'ManageTopic',
  AppSubscribe: 'Subscribe',
  AppFollowMe: 'FollowMe',
  AppExpertListItem: 'ExpertListItem',

  AppDirectorInfoPanel: 'DirectorInfoPanel',
  AppFinishStatusPanel: 'FinishStatusPanel',

  AppTeacherInfoPanel: 'TeacherInfoPanel',
  AppTeacherClassManagementList: 'TeacherClassManagementList',

  AppLecturerInfoPanel: 'LecturerInfoPanel',
  AppLecturerTeaching: 'LecturerTeaching',
  AppLecturerOnlineCourse: 'LecturerOnlineCourse',
}
