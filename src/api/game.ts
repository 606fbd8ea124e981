const front = 'api/v1/operation-center/game/front/'

/** Addresses of the answer game. */
export const gameAPI = {
  /** With the key of a rule. */
  rule: 'api/v1/system/rule-config/key',
  /** What the member has reached. */
  member: `${front}member`,
  list: `${front}list`,
  /** With "/" and a game's id. */
  levels: `${front}levels`,
  ranking: `${front}ranking`,
  /** One round of a member. With "/" and its id: its result; behind that "/answers", "/abandon" and "/review". */
  records: `${front}records`,
  /** With "/" and its id: who takes part in it. */
  challenges: `${front}challenges`,
}
