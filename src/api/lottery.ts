const front = 'api/v1/operation-center/lottery/front/'

/** Addresses of the lottery service. */
export const lotteryAPI = {
  /** Takes part in a draw that is made by hand. */
  enter: `${front}enter`,
  info: `${front}info`,
  /** Who has won lately. */
  records: `${front}records`,
  draw: `${front}draw`,
  ownRecords: `${front}my-records`,
  /** With "/" and the id of a win. */
  exchange: `${front}exchange`,
  /** With "/" and a lottery's id. */
  notice: `${front}notice`,
}
