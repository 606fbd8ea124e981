import { createApp, defineAsyncComponent, markRaw } from 'vue'
import type { Plugin } from 'vue'
import type { Store } from 'vuex'
import App from '@/App.vue'
import CBtn from '@/components/CBtn/index.vue'
import CImage from '@/components/CImage/index.vue'
import icon from '@/components/icon/index.vue'
import StatusComponents from '@/components/StatusComponents/index.vue'
import tabsmenu from '@/components/TabsMenu/index.vue'
import viewkit from '@/components/View/index.vue'
import '@/commons/bridge'
import { rootBus } from '@/commons/bus'
import { getBlackBoxData } from '@/commons/session/customModules'
import { isBrowser } from '@/commons/utils/env'
import { installDirectives } from '@/commons/screen/directives'
import { hereNow } from '@/commons/screen/stillHere'
import { convertFileURL, convertShareUrlURL, getResourceUrl, xssFilter } from '@/commons/globalMethods'
import { http } from '@/commons/network/http'
import { $t, i18n } from '@/commons/texts/i18n'
import { juxI18n, keepAskingForDictionary, storedLanguage } from '@/commons/texts/i18nClient'
import { rootAround, rootVm, setVm } from '@/commons/root'
import { startScaling } from '@/commons/device/scaling'
import { getLocalBackendUrl } from '@/commons/settings'
import { currentSkin, dynamicCss } from '@/commons/screen/skin'
import { basePointNetRequest, initPointUtisInfo } from '@/commons/session/usagePoints'
import { prepareControls, toast } from '@/commons/screen/toast'
import { loadShippedTexts } from '@/locales'
import { loadShippedDictionary } from '@/locales/dictionary'
import { beforeLogin, router } from '@/router'
import { store, type RootState } from '@/store'
import { setUpHttp } from './http'
import { followOrganization } from './simplification'

/** Brings its pull and list controls along, which the first screens don't need. */
const EListPage = defineAsyncComponent(() => import('@/components/EListPage/index.vue'))

const globalComponents = { viewkit, StatusComponents, EListPage, tabsmenu, CImage, CBtn, icon }

declare module 'vue' {
  interface GlobalComponents {
    viewkit: typeof viewkit
    StatusComponents: typeof StatusComponents
    EListPage: typeof import('@/components/EListPage/index.vue').default
    tabsmenu: typeof tabsmenu
    CImage: typeof CImage
    CBtn: typeof CBtn
    icon: typeof icon
  }
}

/** Styles read these marks: some scripts are longer than Chinese, and one runs from right to left. */
function markLanguage(language: string) {
  if (['ar', 'en', 'es', 'fr', 'ru'].includes(language)) document.body.classList.add(`${language}-lang`)
  if (language === 'ar') document.body.dir = 'rtl'
}

/** The home loads the company's rules and skin by itself. What a page asks for goes before them, and some pages only lead on. */
const startElsewhere = () =>
  router.afterEach(({ path, matched }, _from, failure) => {
    if (failure || beforeLogin.includes(path) || matched[0]?.name === 'home') return
    const isHere = hereNow()
    setTimeout(() => {
      if (isHere()) void store.dispatch('startElsewhere')
    })
  })

export async function setup() {
  startScaling()
  setUpHttp()
  // A page whose script the network doesn't bring leaves the former one standing.
  router.onError(() => toast($t('componentsStrings.loadError')))
  setVm({
    $store: markRaw(store),
    $router: markRaw(router),
    xssFilter,
    getResourceUrl,
    convertShareUrlURL,
    convertFileURL,
    basePointNetRequest,
    initPointUtisInfo,
  })
  store.commit('RESTORE_LOGIN')
  rootVm.global.backendUrl = getLocalBackendUrl()
  i18n.locale = storedLanguage()
  markLanguage(i18n.locale)
  dynamicCss(currentSkin())
  followOrganization()
  startElsewhere()

  const dictionary = keepAskingForDictionary(window.companyId)
  void getBlackBoxData(() => {})
  window.appPlugin.train.qrSign = async (classId?: string) =>
    (await import('@/composables/classes/scanSign')).scanSign(classId)
  if (!isBrowser) void import('./appListeners').then(({ startAppListeners }) => startAppListeners())
  if (store.state.login.isLogin)
    store.dispatch('getSettingAction').catch(() => {
      /* the guard asks again */
    })
  await loadShippedTexts(i18n.locale)
  // Server texts are part of the first screen; a slow or missing dictionary doesn't hold it up for long.
  const isIn = await Promise.race([
    dictionary.then(() => true),
    new Promise<false>(resolve => setTimeout(resolve, 1500, false)),
  ])
  const ship = () =>
    loadShippedDictionary(i18n.locale).then(i18n.ship, () => {
      /* the company's own will do */
    })
  if (isIn) {
    // It fills gaps of the company's own: the first one fetches it, and a message that shows for a moment must find it there.
    i18n.onGap = ship
    setTimeout(ship, 10_000)
  } else await ship()

  const app = createApp(rootAround(App))
  const { $qOne, $qAll } = rootVm
  Object.assign(app.config.globalProperties, { $t, $http: http, $qOne, $qAll })
  app
    .use(store as unknown as Plugin)
    .use(router)
    .use(juxI18n)
  installDirectives(app)
  for (const [name, component] of Object.entries(globalComponents)) app.component(name, component)
  window.engineCommon?.bindEngineHost(app, store as unknown as Store<RootState>, () => import('./engineHost'), rootBus)
  window.engineApp?.installEnginePlugins(app)
  app.mount('#app')
  prepareControls()
  document.querySelector('body > #eLoading')?.remove()
}
