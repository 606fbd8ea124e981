/** Codes with which a live class of the newer kind refuses: not for this member, closed, full, an assistant of the room. */
const refusals = ['40309', '40341', '40342', '40343']

/** The page that says why one isn't let in; nothing for other failures. */
export const refusalRoute = (code: string) =>
  refusals.includes(code) ? `/activity/live-refused/${refusals.indexOf(code)}` : undefined
