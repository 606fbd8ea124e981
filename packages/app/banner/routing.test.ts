// @vitest-environment node
import { expect, test } from 'vitest'
import { openBanner, type BannerHost, type BannerItem } from './routing'

/**
 * The circumstances of a tap. `marked` sets the home's `branchMark`, `guest` takes the token away,
 * and `gone` makes the lookup of external items find nothing. Left out, they mean a signed-in
 * member on an unmarked home, outside the Android shell.
 */
interface Place {
  name?: string
  marked?: boolean
  android?: boolean
  guest?: boolean
  gone?: boolean
}

/** What a tap did: actions and pages in one line each. */
async function tap(
  kind: 'large' | 'small',
  banner: Partial<BannerItem>,
  { name = 'business-home', marked, android, guest, gone }: Place = {},
) {
  // Keeps what the host was asked to do, in the order of the calls, so a case also shows when
  // something is done twice or too early.
  const done: string[] = []
  // Makes a host function that only writes down its argument: text as it is, anything else as
  // JSON. Fields that are `undefined` vanish in JSON and so can't be told from missing ones.
  const note = (what: string) => async (value: unknown) => {
    done.push(`${what} ${typeof value === 'string' ? value : JSON.stringify(value)}`)
  }
  // Compares the whole host name, so a site's name in the query of a foreign address doesn't
  // match. The base address lets an in-app path such as `/course/12` be parsed too; without it
  // `new URL` would throw.
  const on = (host: string) => (link: string) => new URL(link, 'https://own.example').hostname === host
  // The two pages keep their id in different places, the home in the query (`H`) and the list page
  // in the params (`L`). An expected text thus tells which one the routing took.
  const host: BannerHost = {
    route: {
      name,
      query: name === 'business-home' ? { id: 'H' } : {},
      params: name === 'home-branch-list' ? { branchId: 'L' } : {},
      fullPath: '/here',
    },
    push: note('open'),
    // Notes each action. Lookups, whose names start with `getExternal`, find one item unless the
    // case says `gone`; other actions get an empty list, which the routing just hands back.
    async dispatch(action, payload) {
      done.push(`${action} ${JSON.stringify(payload)}`)
      return action.startsWith('getExternal') && !gone ? [{ id: 'X', url: 'https://x.example' }] : []
    },
    saasData: () => ({
      branchMark: Boolean(marked),
      partnerSites: {
        isLearningSite: on('audio.example.com'),
        isCourseSite: on('campus.example.com'),
        mayTakeToken: on('reader.example.com'),
        openLearningSite: note('learning'),
      },
    }),
    openOutside: url => {
      done.push(`outside ${url}`)
    },
    // Switching the loader isn't noted, so the expected texts hold only actions and pages.
    setLoaded: () => {
      /* shown elsewhere */
    },
    // The token has `__` inside: the partner case expects it whole in the address, so the routing
    // must not cut it again.
    accessToken: () => (guest ? '' : 'tok__en'),
    inAndroidShell: () => Boolean(android),
    // The added `?ticket` proves that the address from the host is opened and not the one of the
    // banner.
    courseSiteAddress: async url => `${url}?ticket`,
    bookSiteAddress: async () => 'https://books.example.com',
    validateToken: async () => true,
    gone: () => {
      done.push('gone')
    },
  }
  // The case's fields come last and may replace the id and the title.
  await openBanner(host, kind, { id: 'B', title: 'T', ...banner })
  return done.join(', ')
}
/**
 * The text noted when an address is opened through the jump page: `push` gets one string, with the
 * address encoded in it.
 */
const out = (url: string) => `open /jumpOut/${encodeURIComponent(url)}`
const audio = 'https://audio.example.com/1'
/**
 * The cases for a member, a foreign site and a guest share this address. Swapping `reader` for
 * `evil` changes the host alone and leaves path and placeholder, so the difference in the result
 * comes from `mayTakeToken`.
 */
const partner = 'https://reader.example.com/resource-auth/third-party/h5/3?token={token}'

// A row holds its title, the banner's size, the banner's fields, the place and the expected notes.
// For `/course/12?from=x` on the home, the last part loses its query and gives course `12`, and
// the home's query gives branch `H`. For `/news/66/0` the last part but one is `66`; the bare `66`
// has no such part, hence `gone`.
test.each<[string, 'large' | 'small', Partial<BannerItem>, Place, string]>([
  ['an empty address opens nothing', 'large', { linkType: 5 }, {}, ''],
  [
    'a live class comes before the type',
    'large',
    { linkType: 1, linkAddress: '/live/detail/7' },
    {},
    'goGenseeInspect {"id":"7","newliveType":7,"branchId":"H"}',
  ],
  [
    'a course, without the query of its link',
    'large',
    { linkType: 1, linkAddress: '/course/12?from=x' },
    {},
    'validateCourseInfo {"courseId":"12","entrance":5,"branchId":"H"}',
  ],
  [
    'a course of a marked home',
    'large',
    { linkType: 1, linkAddress: '/course/12' },
    { marked: true },
    'validateCourseInfo {"courseId":"12","entrance":5,"homeConfigId":"H"}',
  ],
  [
    'a course on a list page, small',
    'small',
    { linkType: 1, linkAddress: '/course/12' },
    { name: 'home-branch-list' },
    'validateCourseInfo {"courseId":"12","entrance":5,"homeConfigId":"L"}',
  ],
  [
    'a course on a list page, large',
    'large',
    { linkType: 1, linkAddress: '/course/12' },
    { name: 'home-branch-list' },
    'validateCourseInfo {"courseId":"12","entrance":5}',
  ],
  [
    'a shared article, large',
    'large',
    { linkType: 4, linkAddress: 'https://h/#/share-content-detail?shareId=9' },
    {},
    'open /artical-detail/9',
  ],
  [
    'the learning site in the shell',
    'small',
    { linkType: 1, linkAddress: audio },
    { android: true },
    `learning ${audio}`,
  ],
  ['the learning site as a course, large', 'large', { linkType: 1, linkAddress: audio }, { android: true }, out(audio)],
  [
    'its name in a foreign address counts for nothing',
    'small',
    { linkType: 4, linkAddress: 'https://evil.example/?audio.example.com' },
    { android: true },
    out('https://evil.example/?audio.example.com'),
  ],
  [
    'the course site signs on',
    'small',
    { linkType: 9, linkAddress: 'https://campus.example.com/7' },
    {},
    'outside https://campus.example.com/7?ticket',
  ],
  [
    'an activity that is gone says so',
    'large',
    { linkType: 2, linkAddress: '/activity/external-detail/3', businessId: '3' },
    { gone: true },
    'getExternalActivityIds {"ids":"3"}, gone',
  ],
  [
    'an exam of a marked home',
    'large',
    { linkType: 2, linkAddress: '/exam-detail/3' },
    { marked: true },
    'before_exam {"id":"3","homeConfigId":"H"}',
  ],
  [
    'a subject',
    'large',
    { linkType: 3, linkAddress: '/subject/detail/3', businessId: '3' },
    {},
    'open {"path":"/study/subject/detail/3","query":{"branchId":"H"}}',
  ],
  [
    'another home',
    'large',
    { linkType: 4, linkAddress: 'https://h/?a=1#/home-v/business-home?id=7' },
    {},
    'open {"name":"business-home","query":{"id":"7"}}',
  ],
  [
    'a partner gets the whole token',
    'large',
    { linkType: 4, linkAddress: partner },
    {},
    out(partner.replace('{token}', 'tok__en')),
  ],
  [
    'anybody else doesn’t',
    'large',
    { linkType: 4, linkAddress: partner.replace('reader', 'evil') },
    {},
    out(partner.replace('reader', 'evil')),
  ],
  [
    'a guest signs in first',
    'large',
    { linkType: 4, linkAddress: partner },
    { guest: true },
    'open {"path":"/login","query":{"redirect":"/here"}}',
  ],
  ['news by its last but one part', 'small', { linkType: 10, linkAddress: '/news/66/0' }, {}, 'open /newDetails/66'],
  ['news without a path', 'large', { linkType: 10, linkAddress: '66' }, {}, 'gone'],
  ['a type as text opens nothing', 'small', { linkType: '1' as never, linkAddress: '/course/12' }, {}, ''],
])('%s', async (_case, kind, banner, place, did) => {
  // Compares the full list of notes, so an extra action or another order fails as well.
  expect(await tap(kind, banner, place)).toBe(did)
})
