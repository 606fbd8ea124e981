const root = 'api/v1/system/'

/** Addresses of a member's points: how they are earned, what they are worth, and where they went. */
export const pointsAPI = {
  aspects: `${root}integral-rule/aspects`,
  levels: `${root}integral-grade/levels`,
  exchangeRules: `${root}integral-exchange/rules`,
  allowance: `${root}integral-exchange/available`,
  exchange: `${root}integral-exchange`,
  records: `${root}integral-result/records`,
  /** Credits and course hours that a member has got. */
  credits: 'api/v1/human/credit-record/mine',
}
