/** Addresses of the widget library, below the API root. */
export const widgetAPI = {
  courses: '/course-study/course-info/front/find-by-ids',
  gensee: '/course-study/gensee/front/find-by-ids',
  courseSections: '/course-study/course-info/front/find-audio-video-by-ids',
  /** With the file's id. */
  safeFile: '/course-study/file/safe/',
  practiceKinds: '/exam/practice-classify/find-by-ids',
  customPages: '/system/home-content-cfg/pages',
  hotCourses: '/extension-biz/rank/course/hot',
  newCourses: '/extension-biz/rank/course/new/',
  /** With the word of the period. */
  hotTopics: '/extension-biz/rank/topic/watch/',
  hotKnowledge: '/extension-biz/rank/knowledge/browse/',
  hotQuestions: '/extension-biz/rank/question/browse/',
  topicFollows: '/ask-bar/attention/is-attention-by-topics',
  courseLabels: 'course-study/resource-pool/course/find-resource-course-info',
  exams: '/exam/exam/front/find-by-ids-old',
  research: '/exam/research-activity/front/find-by-ids',
  classes: '/training/student/class-info/front/find-by-ids',
  activities: '/training/external-activity/list',
  lives: '/live/new/front/find-by-ids',
  competitions: '/microclass/competition/home/find-by-ids',

  banners: '/system/home-advertisement',
  bannerPages: '/system/home-advertisement-cfg/pages',
  position: '/course-study/position/front/find-basic-info',
  courseSiteSignOn: '/system/home-advertisement/harvard-sso',
  bookVendor: '/security-center/third-platform/get-zhangyue-url',
  validateToken: '/oauth/token/validate',
  news: '/system/home-news',
  businessNews: '/system/home-news/business-home',
  newsCategories: '/system/news-category/list',
  newsPages: '/system/home-news/home-pages',
  businessNewsPages: '/system/home-news/business-home-home-pages',
  branchShow: '/system/home-branch-show-cfg/find-db-added-list',
  validateBranch: '/system/business-home-config/validate/',
  homeContent: '/system/home-content',
  homeContentPage: '/system/home-content/page',
  homeContentPageV2: '/system/home-content/page-v2',
  sharedLibrary: '/system/home-share/pages',
  comments: '/system/comment/home-front',
  forbidden: '/system/forbidden',
  audioPreview: '/system/file-cloud/preview',
}

/** Words of the rankings' periods, by their codes. */
export const dataRangeMap = ['total', 'year', 'month', 'week', 'day', 'quarter']
