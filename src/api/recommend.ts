const recommend = 'api/v1/human/recommend/'

/** Addresses of what is recommended to a member. */
export const recommendAPI = {
  /** The member's columns, as JSON text. */
  column: `${recommend}column`,
  /** The member's topics of interest. */
  topic: `${recommend}topic`,
  topicGroups: 'api/v1/ask-bar/topic-type/topics',
  list: `${recommend}list`,
  following: `${recommend}following`,
  uninteresting: `${recommend}uninteresting`,
}
