import { homeReady, isOnHome } from '../instanceManager/homeReady'
import { getUrlParam } from '../network/query'
import { rootVm } from '../root'
import { toastError } from '../screen/toast'

/** An address that was scanned or pushed, or a business record in its place. */
export interface RouterTarget {
  type?: string
  url?: string
  businessId?: string
  businessType?: string | number
}

const dispatch: typeof rootVm.$store.dispatch = (...args) => rootVm.$store.dispatch(...args)

/** An id may bring its page's query along, which may name the home that it is opened from. */
function named(address: string) {
  const [id] = address.split('?')
  const home = getUrlParam('branchId', address) ?? getUrlParam('homeConfigId', address)
  return { id, branchId: home ?? undefined }
}

/** Entry checks open the page themselves and tell the user why when they don't. */
const openers: [marker: string, open: (address: string) => unknown][] = [
  [
    'study/course/detail',
    address => {
      const { id: courseId, branchId: homeConfigId } = named(address)
      return dispatch('validateCourseInfo', { courseId, homeConfigId, vm: rootVm })
    },
  ],
  ['study/subject/detail', id => rootVm.$router.push(`/study/subject/detail/${id}`)],
  [
    'classdetails',
    address => {
      const { id, branchId } = named(address)
      return dispatch('before_goto_class', { key: { id }, branchId })
    },
  ],
  ['activity/basic/exam', address => dispatch('before_exam', { ...named(address), from: 'qrcode', vm: rootVm })],
  [
    'activity/research',
    address => {
      const { id: researchQuestionaryId, branchId } = named(address)
      return dispatch('research_activity_access', { researchQuestionaryId, branchId, vm: rootVm })
    },
  ],
  ['lottery/0', id => rootVm.$router.push(`/lottery/0/${id}`)],
  // Links for visitors end in their company, or hold a query. Whoever opens them comes as a visitor.
  ['activity/gensee-share', address => rootVm.$router.push(`/activity/gensee-share/${address}`)],
  [
    'activity/gensee',
    address =>
      address.includes('shareFrom=outside')
        ? rootVm.$router.push(`/activity/genseeQN/${address}`)
        : dispatch('goGenseeInspect', { ...named(address), vm: rootVm }),
  ],
  [
    '/artical-detail',
    async id => {
      try {
        await dispatch('knowledgeOperation/getArticleDetailData', { id: id.split('?')[0], vm: rootVm })
      } catch (failure) {
        return toastError(failure)
      }
      await rootVm.$router.push(`/artical-detail/${id}`)
    },
  ],
]

/** These entry checks ask the server as a member. */
const forMembers = /activity\/(basic\/exam|research|gensee)|\/artical-detail/
const forVisitors = /activity\/gensee-share|shareFrom=outside/

/** The address that opens a page over the home. */
export const overHome = (url: string) => `/qrScan?path1=${encodeURIComponent(url)}`

/** Runs what only members may do. A guest logs in first, and then comes back to the scanned address. */
export function asMember(scanned: string, run: () => unknown): unknown {
  if (rootVm.$store.state.login.isLogin) return run()
  const { $router } = rootVm
  const login = { path: '/login', query: { redirect: scanned } }
  // A second login would leave the first one below it, which sends members away.
  return $router.currentRoute.value.path === '/login' ? $router.replace(login) : $router.push(login)
}

/** The home may still hand over to another one, which would lead away from what opens too early. Whoever goes on meanwhile isn't called back. */
async function openOverHome(open: () => unknown) {
  if (!isOnHome()) await rootVm.$router.push('/home')
  await homeReady()
  if (isOnHome()) await open()
}

/** Opens an in-app address through its feature's entry check, with the home behind it to come back to. */
export function filterRouterPath({ type, url = '', businessId = '' }: RouterTarget, fallback: () => unknown) {
  if (url.includes('message/details') && !openers.some(([marker]) => url.includes(marker))) return void fallback()
  const [path, ...query] = url.slice(url.indexOf('#') + 1).split('?')
  const parts = path.split('/')
  const inPath = parts[parts.length - (url.includes('activity/research') ? 2 : 1)]
  const id = type === 'url' && url ? [inPath, ...query].join('?') : businessId
  const open =
    openers.find(([marker]) => url.includes(marker))?.[1] ??
    (() => {
      if (url.includes('activity/live-introduce')) rootVm.$store.commit('vhall/SET_VHALL_LIVE_DATA', {})
      return fallback()
    })
  const isOpen = !forMembers.test(url) || forVisitors.test(url)
  void openOverHome(() => (isOpen ? open(id) : asMember(overHome(url), () => open(id))))
}
