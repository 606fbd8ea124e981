/*
 * Gives a member with a running session an address of the outside learning site that carries the
 * request's other parameters.
 */
import { indexApi } from '../../../../src/api/ask'
import { refuse, type Platform, type Router } from '../../platform'

/** Exchanges a login for an address of the outside learning site. */
export function outsideSiteRoutes(api: Router, { state, env }: Platform) {
  api.get(`/${indexApi().getTokenUrl}`, ({ query }, response) => {
    // The login is split off here and so stays out of the address built below.
    const { token, ...asked } = query as Record<string, string>
    if (!state.members.sessions.has(token)) refuse(401, 401, 'nobody')
    response.json({
      url:
        asked.course === 'none'
          ? undefined
          : `https://${env.VITE_OUTSIDE_COURSE_SITE_HOST}/enter?${new URLSearchParams(asked)}`,
    })
  })
}
