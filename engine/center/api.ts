/** Addresses behind the centre panels, below the API root. */
export const centreAPI = {
  member: 'human/member/personal',
  members: 'human/member/find-by-ids',
  /** With "/" and the id of a person who is an expert. */
  expert: 'ask-bar/expert/details',
  vipCard: 'knowledge-operation/vip/mine',
  studySummary: 'bigdata/person/study-summary',
  examTime: 'archiver-recovery/exam-record/summary/time',
  awaitCount: 'bigdata/summary/await-count',
  monthTasks: 'human/task/findAppTaskByMonth',
  followMe: 'ask-bar/attention/love-me-people',
  satisfactionByIds: 'training/student/activity-student-progress/evaluate-satisfaction-new-by-ids',

  teamRank: 'bigdata/superior/team-rank',
  director: 'bigdata/superior/person-info',
  humanCenter: 'human/center',
  teamMember: 'human/task/find-my-team-member',

  classTeacherInfo: 'bigdata/class/teacher/person-info',
  classTeacherProfile: 'training/student/class-teacher/teacher-info',
  myManageClass: 'training/student/class-teacher/my-manage-class',
  classActivityByIds: 'training/class-activity/find-by-ids',

  lecturer: 'training/lecturer/find-by-member',
  lessonRecord: 'bigdata/teacher/teaching/lesson-record',
  lecturerCourseDetail: 'bigdata/teacher/course-detail',

  expertIntegral: 'bigdata/system/expert/integral/summary',
  myExpert: 'ask-bar/expert/mine',
  /** Own questions and discussions. With "/" and an id: one of them. */
  entries: 'ask-bar/expert/contents',
  praise: 'ask-bar/praise',
  followedTopics: 'ask-bar/attention/topics',
  managedTopics: 'ask-bar/expert/managed-topics',
  subscriptions: 'ask-bar/subscribe/experts',
  followers: 'ask-bar/attention/followers',
}
