/** Ids as long as the real platform's: more than a double holds. Each kind of thing has a start of its own. */
export const longId = (
  kind:
    | 'question'
    | 'expert'
    | 'colleague'
    | 'community'
    | 'class'
    | 'knowledge'
    | 'live'
    | 'goods'
    | 'competition'
    | 'work'
    | 'points'
    | 'coins'
    | 'favourite',
  index: number,
) => `${starts[kind]}0000000000${String(10_001 + index)}`

const starts = {
  question: 7501,
  expert: 7502,
  colleague: 7503,
  community: 7504,
  class: 7505,
  knowledge: 7506,
  live: 7507,
  goods: 7508,
  competition: 7509,
  work: 7510,
  points: 7511,
  coins: 7512,
  favourite: 7513,
}
