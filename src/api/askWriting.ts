const ask = 'api/v1/ask-bar/'

/** Addresses for writing in the Q&A community. */
export const askWritingAPI = {
  /** Questions, articles and shares; with "/" and an id, to change one. */
  items: `${ask}item`,
  /** Answers, likewise. */
  answers: `${ask}answer`,
  /** Words under which something can be written: topics, and those that members have added. */
  tags: `${ask}tag`,
  popularTags: `${ask}tag/popular`,
}
