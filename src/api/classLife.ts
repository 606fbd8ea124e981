const train = 'api/v1/train/'
const info = `${train}class-info/front/`
const activity = `${train}class-activity/front/`

/** Addresses of what trainees do together in a class. Those that end in "/" are followed by an id. */
export const classLifeAPI = {
  ranking: `${train}class-student/front/ranking`,
  photos: `${info}photos`,
  files: `${info}files`,
  medals: `${train}class-medal/front/own`,
  otherMedals: `${train}class-medal/front/of-member`,

  debate: `${activity}debate`,
  debateSide: `${activity}debate/side`,
  /** Somebody has spoken: the activity counts as done. */
  spoken: `${activity}spoken`,

  group: `${activity}group`,
  clockIns: `${activity}group/clock-ins`,
  clockIn: `${activity}group/clock-in`,
  groupFiles: `${activity}group/files`,
  groupFile: `${activity}group/files/`,

  votes: `${train}class-vote/front/list`,
  vote: `${train}class-vote/front/detail/`,
  castVote: `${train}class-vote/front/cast`,
}
