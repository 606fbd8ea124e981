/** What a native viewer needs to share, collect and score the item that it shows, as its last parameters. */
export const packageShareInfo = (share: object, templates: object, favourite: object, score: object): string[] =>
  [share, templates, favourite, score].map(record => JSON.stringify(record ?? {}))
