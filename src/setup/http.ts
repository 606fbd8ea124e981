import { encrypt } from '@/commons/session/crypto'
import { config } from '@/commons/config'
import { endVisit, hereNow } from '@/commons/screen/stillHere'
import { addInterceptor, type Answer, type Interceptor } from '@/commons/network/http'
import { cacheInterceptor } from '@/commons/network/requestCache'
import { getLocalBackendUrl } from '@/commons/settings'
import { askForLogin, startPages } from '@/router/guard'
import { router } from '@/router'
import { rebuildViews } from '@/router/keepAlive'
import { store } from '@/store'
import { openingUnderWay } from '@/store/later'
import { noticeMaintenance } from './maintenance'

/** The login and the company go to the company's own hosts only. */
const isOwnHost = (url: string) => {
  const address = new URL(url, location.href)
  return [getLocalBackendUrl(), location.origin].some(root => new URL(root, location.href).origin === address.origin)
}

/** Every request names the company; a slow phone takes its time to seal a name. */
let sealed = { name: '', text: '' }
function sealedName(name: string) {
  if (sealed.name !== name) sealed = { name, text: encrypt(name, config.multiBaseKey) }
  return sealed.text
}

function setDefaults(headers: Headers) {
  const { login, sys } = store.state
  const name = login.isLogin ? sys.settingData.organization?.name : undefined
  const defaults = {
    Authorization: login.authorization,
    muCompanyNameHeader: name && sealedName(name),
    muCompanyIdHeader: window.companyId,
    Version: window._apiVersion_,
  }
  for (const [header, value] of Object.entries(defaults)) if (value && !headers.has(header)) headers.set(header, value)
}

/** The server has ended the session: go on as a guest, and ask for a login where the page needs one. */
async function endSession() {
  const reopen = openingUnderWay()
  store.commit('USER_SIGNOUT')
  const route = router.currentRoute.value
  // Before the first page the guard decides.
  const login = route.matched.length ? askForLogin(route) : undefined
  if (login) await router.replace(login).catch(error => console.error('login:', error))
  else if (!startPages.includes(route.path)) {
    endVisit()
    rebuildViews()
  }
  const here = hereNow()
  await store.dispatch('forgetMember')
  // What was tapped opens for the guest who is left: its page asks for the login.
  if (reopen && !login && here())
    await Promise.resolve()
      .then(reopen)
      .catch(error => console.error('login:', error))
}

/**
 * An answer belongs to the login that asked for it. After a change of login it reaches nobody, and neither does a
 * failure: whoever awaits it goes with the former member's screens. It stands next to the network, so that the answer
 * that ends a session is still heard.
 */
const forSameLogin: Interceptor = (request, next) =>
  new Promise((resolve, reject) => {
    const { authorization } = store.state.login
    const isAwaited = () => request.anyLogin || authorization === store.state.login.authorization
    next(request).then(
      answer => {
        if (isAwaited()) resolve(answer)
      },
      failure => {
        if (isAwaited()) reject(failure)
      },
    )
  })

const authorise: Interceptor = async (request, next) => {
  const own = isOwnHost(request.url)
  if (own) setDefaults(request.headers)
  request.before?.(request)
  const sent = request.headers.get('Authorization')
  try {
    return await next(request)
  } catch (failure) {
    // Late answers to a former login don't end the present one; a login form sends no token and sees its own 401.
    if (own && (failure as Answer).status === 401 && sent && sent === store.state.login.authorization) void endSession()
    throw failure
  }
}

export function setUpHttp() {
  addInterceptor(noticeMaintenance)
  addInterceptor(cacheInterceptor)
  addInterceptor(authorise)
  addInterceptor(forSameLogin)
}
