const service = 'api/v1/microclass/'
const works = `${service}works/`
const front = `${service}works-front/`

/** Addresses of the competitions. Those that end in "=" or "/" are followed by an id. */
export const matchApi = {
  matchIndexAll: `${service}competition/front`,
  matchIndexWorksAndEssence: `${front}front/find`,
  matchIndexBanner: `${service}competition-banner/find`,
  /** Id of the work behind a stage entry. */
  matchWorksId: `${works}getWorksId?processWorksId=`,
  /** Ids of a work's entries in the stages. */
  matchProcessIds: `${works}getProcessIds?worksId=`,
  matchDetail: `${service}competition/detail/`,
  matchDetailWorks: `${front}front/find`,
  matchSignup: `${service}competition-regist`,
  matchCancelSignup: `${service}competition-regist/cancel`,
  matchReply: 'api/v1/system/comment',
  matchAwardWorks: `${front}prize-works`,
  juryMarkScore: `${service}works-jury/mark-score`,

  ownCompetitions: `${service}competition/personal-center-page`,
  operatedWorks: `${front}find-operate-works`,
  /** Likes and votes. */
  operate: `${front}operate`,
  worksDetail: `${works}detail/`,
  stageResults: `${works}process-results?worksId=`,
  relatedWorks: `${front}relevant-works`,
  /** With "/" and the id: one of them, to change it. */
  ownWorks: `${works}my-works`,
  judgedWorks: `${service}works-jury/my-review-works`,
  scoreTable: `${service}works-jury/score-table`,
}
