/*
 * Decides what a tap on a banner or a web link opens, and leaves the doing to the functions of a
 * `BannerHost`. `openBanner` first looks at words in the address, then at partner sites, and only
 * then at the link's type; web addresses that nothing else claims end in `openWebLink`, which sees
 * to login and token. No state is kept between taps: page, branch and token are asked of the host
 * each time.
 */
import type { RouteLocationRaw } from 'vue-router'
import { checkIsOutLink, getQueryStringByUrl } from '../../utils'
import type { SaasData } from '../../utils/paas-functions'

export interface BannerItem {
  id: string
  title?: string
  linkAddress?: string
  /** 1 course, 2 activity, 3 subject, 4 web address, 5 own article, 7 competition, 8 games, 9 lottery, 10 news, 11 goods, 12 post learning, 13 challenge. */
  linkType?: number
  /**
   * Sent as `ids` when an external item is looked up, and used as the id in a subject's path.
   */
  businessId?: string
  /** 1: published. */
  state?: number
  appImagePath?: string
  pcImagePath?: string
}

/** What the routing needs of the page and the host. */
export interface BannerHost {
  route: { name?: unknown; query: Record<string, unknown>; params: Record<string, unknown>; fullPath: string }
  push: (target: RouteLocationRaw) => unknown
  dispatch: (action: string, payload: object) => Promise<any>
  /**
   * A function and not a value, so each tap sees the current data.
   */
  saasData: () => Pick<SaasData, 'branch' | 'branchMark' | 'partnerSites'>
  openOutside: (url: string, title: string) => void
  /**
   * `openExternal` sets it to true for the time of its lookup.
   */
  setLoaded: (loaded: boolean) => void
  /** The login token without its kind; empty for a guest. */
  accessToken: () => string
  inAndroidShell: () => boolean
  courseSiteAddress: (url: string) => Promise<string | undefined>
  bookSiteAddress: () => Promise<string | undefined>
  /**
   * Awaited before the link opens; if it rejects, nothing opens.
   */
  validateToken: (token: string) => Promise<unknown>
  gone: () => void
}

const jumpOut = (address: string) => `/jumpOut/${encodeURIComponent(address)}`

/** Opens a link that may want the member's login. Only sites that may know it get the token into their address. */
export async function openWebLink(
  host: BannerHost,
  address: string,
  page = (url: string): RouteLocationRaw => jumpOut(url),
) {
  // Addresses that `checkIsOutLink` doesn't pick out open at once, also for a guest.
  if (!checkIsOutLink(address)) return host.push(page(address))
  const token = host.accessToken()
  // The way back leads to the page of the tap and not to the link, which the member then taps
  // again.
  if (!token) return host.push({ path: '/login', query: { redirect: host.route.fullPath } })
  await host.validateToken(token)
  // For other sites the address keeps its literal `{token}`.
  return host.push(
    page(host.saasData().partnerSites.mayTakeToken(address) ? address.replace('{token}', token) : address),
  )
}

/**
 * What a tap on a banner opens. The large banner and the small one differ on purpose: only the large one knows articles of the
 * community and the points mall by their address; the small one knows list pages, and looks for partner sites whatever the link's type.
 */
export async function openBanner(host: BannerHost, kind: 'large' | 'small', banner: BannerItem): Promise<unknown> {
  const { linkAddress: address = '', linkType, businessId: ids } = banner
  const { route, push, dispatch, setLoaded } = host
  const { partnerSites, branchMark } = host.saasData()
  // Without an address there is nothing to tell a target by, whatever the type.
  if (!address) return setLoaded(false)

  const isSmall = kind === 'small'
  const segments = address.split('/')
  // The last part of the path without query and hash: `/course/12?from=x` gives `12`.
  const linkId = segments[segments.length - 1].split(/[?#]/)[0]
  const onHome = route.name === 'business-home'
  const onList = isSmall && route.name === 'home-branch-list'
  // The home has its id in the query, the list page in its params. Elsewhere, and for the large
  // banner on a list page, the actions get no branch at all.
  const branch = onHome ? { branchId: route.query.id } : onList ? { branchId: route.params.branchId } : {}
  // On a marked home the same id travels as `homeConfigId`, and `branchId` is left out. Anywhere
  // else this equals `branch`.
  const markedBranch = onHome && branchMark ? { homeConfigId: route.query.id } : branch

  // Tells whether the tap is dealt with. The course site counts as dealt with even if the host has
  // no address for it, so the caller must not go on. The learning site is taken only inside the
  // Android shell; outside it the answer is false and the link goes its usual way.
  async function openPartner() {
    if (partnerSites.isCourseSite(address)) {
      const target = await host.courseSiteAddress(address)
      if (target) host.openOutside(target, banner.title ?? '')
      return true
    }
    if (!host.inAndroidShell() || !partnerSites.isLearningSite(address)) return false
    await partnerSites.openLearningSite(address)
    return true
  }

  // The loader is switched off also when the lookup fails, and the failure still reaches the
  // caller. Only the first item found is opened; its own fields win over those in `more`.
  async function openExternal(action: string, more: object) {
    setLoaded(true)
    const found = await dispatch(action, { ids }).finally(() => setLoaded(false))
    if (found?.[0]) await dispatch('gotoEexternalActivity', { ...more, ...found[0] })
    else host.gone()
  }

  // The words must stand after the first character: `/exam-detail/3` has them at 1 and counts,
  // `exam-detail/3` has them at 0 and doesn't.
  const named = (words: string) => address.indexOf(words) > 0

  // Stands before the switch, so a live class opens as such even when its banner is typed as a
  // course.
  if (address.includes('live/detail')) return dispatch('goGenseeInspect', { id: linkId, newliveType: 7, ...branch })
  if (!isSmall && address.includes('share-content-detail')) {
    const shareId = getQueryStringByUrl('shareId', address)
    return shareId ? push(`/artical-detail/${shareId}`) : undefined
  }
  if (!isSmall && address.includes('artical-detail')) {
    const path = address.split('#')[1]
    return path ? push(path) : undefined
  }
  if (isSmall && (await openPartner())) return

  // Compared strictly: a type that comes as the text `'1'` ends in the default and opens nothing.
  switch (linkType) {
    case 1:
      // In the Android shell a small banner never gets here with this site, since `openPartner`
      // took it above.
      if (partnerSites.isLearningSite(address)) return push(jumpOut(address))
      // On a list page the id goes as `homeConfigId`, though `branch` would name it `branchId`.
      return dispatch('validateCourseInfo', {
        courseId: linkId,
        entrance: 5,
        ...(onList ? { homeConfigId: route.params.branchId } : markedBranch),
      })
    case 2:
      // Has to come before the word checks, as external activities need a lookup by `ids` and not
      // the id in the address.
      if (address.includes('/activity/external-detail/'))
        return openExternal('getExternalActivityIds', { isOutSubject: 1, subjectType: 3 })
      if (named('gensee')) return dispatch('goGenseeInspect', { id: linkId, ...branch })
      if (named('answer-paper') || named('exam-detail')) return dispatch('before_exam', { id: linkId, ...markedBranch })
      if (named('research-activity'))
        return dispatch('research_activity_access', { researchQuestionaryId: linkId, ...branch })
      if (named('class-detail')) return dispatch('before_goto_class', { key: { id: linkId }, ...branch })
      return
    case 3:
      setLoaded(false)
      if (/\/resource-auth\/|\/subject\/out-detail\//.test(address))
        return openExternal('getExternalSubectIds', { subjectType: 3 })
      return push({ path: `/study/subject/detail/${ids}`, query: markedBranch as Record<string, string> })
    case 4:
      setLoaded(false)
      // The small banner has already asked this before the switch.
      if (!isSmall && (await openPartner())) return
      if (address.includes('zhangyue')) {
        // The banner's address only marks the reader; the one to open comes from the host, and
        // without it nothing opens.
        const reader = await host.bookSiteAddress()
        return reader ? push(jumpOut(reader)) : undefined
      }
      if (address.includes('#/home-v'))
        return push({ name: 'business-home', query: { id: getQueryStringByUrl('id', address) ?? '' } })
      if (!isSmall && address.includes('integral-mall/home')) return push({ name: 'home-integralMall' })
      return openWebLink(host, address)
    case 5:
      setLoaded(false)
      return push({ path: `/articleTemplate/${banner.id}`, query: { title: banner.title } })
    case 7:
      return push(`/match/detail/${linkId}`)
    case 8:
      return push('/game')
    case 9:
      return push(`/lottery/1/${linkId}`)
    case 10: {
      // Full addresses open outside; what follows handles paths inside the app.
      if (address.startsWith('http')) return host.openOutside(address, banner.title ?? '')
      // The id is the last part but one: `/news/66/0` gives `66`. An address without a slash has
      // none and is reported as gone.
      const newsId = segments[segments.length - 2]
      return newsId ? push(`/newDetails/${newsId}`) : host.gone()
    }
    case 11:
      return push({ name: 'integral-mall-detail', params: { id: linkId, homeConfigId: String(route.query.id ?? '') } })
    case 12:
      return push(`/branch-post-learning-detail/${linkId}`)
    case 13:
      return push(`/game/goPk/${linkId}`)
    default:
      return setLoaded(false)
  }
}
