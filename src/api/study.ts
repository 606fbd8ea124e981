const root = 'api/v1/'

/** Addresses of the course service that the core, the players and the native viewers share. */
export const courseAPI = () => ({
  appDownloaNew: `${root}course-study/file/app-download`,
  checkIsArchive: `${root}course-study/archive/check`,
  singleRecovery: `${root}course-study/archive/recovery`,
  isCloudFile: `${root}course-study/file/is-cloud`,
  createM3u8Token: `${root}course-study/hls/token`,
  createCloudFileM3u8Token: `${root}course-study/hls/cloud-token`,
  cloudFileM3u8Url: `${root}course-study/hls/cloud/index.m3u8`,
  homeClipUrl: `${root}course-study/file/preview-limit/index.m3u8`,
  guestM3u8Url: `${root}course-study/hls/guest/index.m3u8`,
  shareCourseDetailUrl: '/#/courseDetail?',
  systemCollectUrl: `${root}system/collect`,
  courses: `${root}course-study/course-info/front/find-by-ids`,
  vendorLives: `${root}course-study/gensee/front/find-by-ids`,
  lives: `${root}live/new/front/find-by-ids`,
})

export const subjectAPI = () => ({ subjectDetailShareUrl: '/#/subjectDetail?' })

const course = `${root}course-study/`

/** Addresses of the study service. Those that end in "/" are followed by an id. */
export const studyAPI = {
  course: {
    detail: `${course}course/front/detail/`,
    access: `${course}course/front/access/`,
    /** Price record (`PriceInfo`) of a paid course. */
    price: `${course}course/front/price/`,
    rule: `${course}course/rule`,
    oldRule: `${course}course/rule/default`,
    playerKind: `${course}course/player-kind/`,
    register: `${course}course/register`,
    progress: `${course}course/progress/`,
    recompute: `${course}course/progress/recompute`,
    checkProgress: `${course}course/progress/check`,
    finishedInSubject: `${course}course/finished-in-subject`,
    nextInSubject: `${course}course/next-in-subject`,
    offlineCount: `${course}course/offline-count/`,
    related: `${course}course/related`,
    intro: `${course}course/intro/`,
    studyVideos: `${course}course/study-videos`,
    password: `${course}course/validate-password`,
    score: `${course}course/score`,
  },
  log: {
    start: `${course}study-log/start`,
    document: `${course}study-log/commit/document`,
    media: `${course}study-log/commit/media`,
  },
  section: {
    exercises: `${course}section/exercises`,
    segments: `${course}section/segments`,
    courseware: `${course}section/courseware/`,
    scormRecord: `${course}section/scorm-record`,
    documentPosition: `${course}section/document-position`,
  },
  file: {
    info: `${course}file/info/`,
    renditions: `${course}file/renditions/`,
    cloudRenditions: `${course}file/cloud-renditions`,
    records: `${course}file/records`,
    /** Where a protected attachment opens, if it has an address of its own. */
    protectedAddress: `${course}file/protected-address/`,
    scormTree: `${course}file/scorm-tree/`,
  },
  guide: {
    companion: `${course}guide/companion/`,
    inStep: `${course}guide/in-step`,
    steps: `${course}guide/steps`,
    recommended: `${course}guide/recommended`,
    barrage: `${course}guide/barrage`,
    translations: `${course}guide/translations`,
  },
  face: {
    makePoints: `${course}face/points/generate`,
    points: `${course}face/points`,
    fullName: `${course}face/full-name`,
    /** Whether the identity service knows the learner. */
    identity: `${course}face/identity`,
    compare: `${course}face/compare`,
    /** A failed comparison is looked at by a person: asked for, and how it stands. */
    audit: `${course}face/audit`,
  },
  supervise: {
    subject: `${root}supervise-adapter/subject-config`,
    register: `${root}supervise-adapter/register-progress`,
    checks: `${root}supervise-adapter/video-on-hook`,
    studyHour: `${root}supervise-adapter/study-hour`,
    endStudy: `${root}supervise-adapter/end-study`,
    code: `${root}supervise-adapter/verification-code`,
    submitCode: `${root}supervise-adapter/verification-code/submit`,
    face: `${root}supervise-adapter/face-compare`,
    submitFace: `${root}supervise-adapter/face-compare/submit`,
    submitVideo: `${root}supervise-adapter/record-video/submit`,
  },
  subject: {
    type: `${course}subject/front/type/`,
    detail: `${course}subject/front/detail/`,
    chapters: `${course}subject/front/chapters/`,
    register: `${course}subject/register`,
    list: `${course}subject/front/page`,
    hot: `${course}subject/front/hot`,
    rank: `${course}subject/front/rank`,
    price: `${course}subject/front/price/`,
    score: `${course}subject/score`,
    topics: `${course}topic/`,
  },
  notes: {
    public: `${course}note/public`,
    ofMember: `${course}note/by-member`,
    members: `${course}note/members`,
    save: `${course}note`,
    audits: `${course}note/audits`,
  },
  books: { list: `${course}zhangyue/list`, url: `${course}zhangyue/url` },
  push: {
    sender: `${course}push/sender/`,
    members: `${course}push/members`,
    mine: `${course}push/mine`,
    /** What a director has sent, and what is still a draft. */
    sent: `${course}push/sent`,
    detail: `${course}push/detail/`,
    audience: `${course}push/audience`,
    add: `${course}push/add`,
    edit: `${course}push/edit`,
    publish: `${course}push/publish`,
    /** What may be put into a learning package, by kind. */
    contents: `${course}push/contents`,
    candidates: `${root}human/member/for-push`,
  },
  /** Learners' courses: of today and archived, and what completes a list of them. */
  person: {
    courses: `${course}course-study-progress/personCourse-list`,
    archived: `${root}history/course-study-progress/personCourse-list`,
    progress: `${course}course-study-progress/by-ids`,
    registrations: `${course}course-registration/by-courses`,
    giveUp: `${course}course-study-progress/give-up`,
  },
}
