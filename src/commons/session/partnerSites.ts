import { config } from '../config'
import { webAddress } from '../network/url'
import { startPlugin } from '../plugin/plugins'
import { rootVm } from '../root'
import { getLocalBackendUrl } from '../settings'
import { getToken } from './token'

/** Whether a link leads to a host or below it. Its address alone counts: any site can carry the host's name in a path. */
export function leadsTo(host: string, link: unknown) {
  const address = webAddress(link)
  if (!host || !address) return false
  const { hostname } = new URL(address)
  return hostname === host || hostname.endsWith(`.${host}`)
}

/** Sites that the company works with, and what of the member's login they get. */
export const partnerSites = {
  isLearningSite: (link: string) => leadsTo(config.partnerAudioHost, link),
  isCourseSite: (link: string) => leadsTo(config.outsideCourseSiteHost, link),
  /** The company's own hosts and those that the deployment names may find the token in their address. */
  mayTakeToken: (link: string) =>
    [new URL(getLocalBackendUrl(), location.href).hostname, ...config.tokenHosts].some(host => leadsTo(host, link)),
  /** Opens the learning site natively, with the login as its cookie. */
  async openLearningSite(link: string) {
    const token = getToken(rootVm)
    startPlugin('setCookie', { androidParams: token, iosParams: token })
    await (await import('../instanceManager')).jumpToUrl(link, undefined, '喜马拉雅', true)
  },
}
