const gensee = 'api/v1/course-study/gensee/'
const room = `${gensee}room/`
const newer = 'api/v1/live/new/front/'

/** Addresses of the live-class services. Those that end in "/" are followed by a live class's id. */
export const liveAPI = {
  /** Where the phone's own rooms ask first: the live user's id, and the ways in for others. */
  access: `${gensee}front/access`,
  /** With "/" and the id. */
  genseeDetail: `${gensee}front/detail`,
  genseeList: `${gensee}front/list`,
  genseeRecords: `${gensee}front/play-records`,
  genseeEnter: `${gensee}front/enter`,
  demand: `${gensee}front/replays`,
  studentBusiness: `${gensee}front/businesses/`,
  /** How a member stands with the exams that belong to a live class. */
  linkedExams: 'api/v1/exam/exam/front/registrations',
  related: `${gensee}front/related/`,
  reviews: `${gensee}front/reviews/`,
  /** Followed by "?genseeId=" and the id. */
  sub: `${gensee}front/sub`,
  cancelSub: `${gensee}front/cancel-sub`,
  subStatus: `${gensee}front/sub-status`,
  checkWords: `${gensee}front/check-words`,

  /** The own room. */
  joinGensee: `${room}join`,
  sendChat: `${room}chat`,
  sendQuestion: `${room}question`,
  userList: `${room}members`,
  liveStatus: `${room}status`,
  transPower: `${room}transfer`,
  banMember: `${room}ban-member`,
  totalBan: `${room}ban-all`,
  putMobile: `${room}publish-mobile`,
  quitLive: `${room}quit`,
  sizeUrl: `${room}size`,
  pushDuration: `${room}push-duration`,

  /** Live classes that the member teaches. */
  taught: `${gensee}manage/list`,
  establish: `${gensee}manage/create`,
  edit: `${gensee}manage/update`,
  joinUrl: `${gensee}manage/join-url`,
  attendeeJoinUrl: `${gensee}manage/attendee-url`,
  /** Takes a visitor's name and key. */
  attendeeCheck: `${gensee}visitor/check`,

  /** The newer kind. */
  newDetail: newer,
  newSub: `${newer}sub`,
  newCancelSub: `${newer}cancel-sub`,
  newSubStatus: `${newer}sub-status/`,
  newByIds: `${newer}find-by-ids`,
  judgeLecture: `${newer}judge-lecture`,
  /** How a member has rated a live class of either kind; a rating is posted there. */
  score: 'api/v1/live/score/',

  /** Outward pages that a shared live class opens. */
  shareGenseeDetailUrl: '/#/genseeDetail?',
  shareLiveDetailUrl: '/#/liveDetail?',

  /** Path of the own room's socket. */
  socket: '/ws/live/socket.io',
}
