import { getQueryString } from './query'

/** A resource side or platform that frames the client brings its own login and says so in the page's address. */
const embeddedAs = getQueryString('resourceLogin')

export const isResourceSide = () => embeddedAs === 'side'
export const isResourcePlatform = () => embeddedAs === 'platform'
