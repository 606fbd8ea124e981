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
  guestM3u8Url: `${root}course-study/hls/guest/index.m3u8`,
  shareCourseDetailUrl: '/#/courseDetail?',
  systemCollectUrl: `${root}system/collect`,
  courses: `${root}course-study/course-info/front/find-by-ids`,
  vendorLives: `${root}course-study/gensee/front/find-by-ids`,
  lives: `${root}live/new/front/find-by-ids`,
})
