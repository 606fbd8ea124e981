/** Addresses of the Q&A community. */
export const askAPI = {
  /** With "/" and the id of a follow, to end it. */
  attention: 'api/v1/ask-bar/attention',
  experts: 'api/v1/ask-bar/expert/list',
  /** Topics in which there are experts. */
  expertTopics: 'api/v1/ask-bar/expert/topics',
}
