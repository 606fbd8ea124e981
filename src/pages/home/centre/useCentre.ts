/*
 * Loads the pages of the personal centre and keeps track of the one on show. A watcher on login
 * and address starts each round: it clears the old pages, settles whether this is a preview, and
 * calls getList, which picks the source and hands the result to show. Page texts are requested
 * before the pages appear, but hold them up for a limited time. A counter shared by all rounds
 * keeps a slow answer from replacing a newer one.
 */
import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { getPageCenterConfigApi, getPageConfigApi } from '@/apis/canvas'
import { initSkin, dynamicCss } from '@/commons/screen/skin'
import { getLocalBackendUrl } from '@/commons/settings'
import { rootVm } from '@/commons/root'
import { juxI18n, storedLanguage } from '@/commons/texts/i18nClient'
import { store } from '@/store'
import { defaultLayout } from './defaultLayout'
import { defaultPage, forApp, getPageDynamicKeys, pagesFor, pagesOf, type CentrePage } from './pages'

/**
 * The default page consists of a layout alone, so everything else, the id included, may be absent.
 */
type ShownPage = Pick<CentrePage, 'layout'> & Partial<CentrePage>

/** Texts may come late: they fill in. */
async function loadPageTexts(pages: CentrePage[], pageId: string, orgId: string) {
  const keys = getPageDynamicKeys(pages)
  if (!keys) return
  const lang = storedLanguage()
  const texts = juxI18n
    .getPageLangPack({
      pageId,
      keys,
      lang,
      orgId,
      host: getLocalBackendUrl(),
      fallbackLang: lang === 'zh' ? undefined : 'zh',
    })
    .then(
      () => console.info('页面语言包初始化成功: ', pageId),
      failure => console.warn('页面语言包初始化失败：', failure),
    )
  // Waits 1.5 seconds at most. The request goes on after that, and its failure is already handled
  // above, so the race can't reject.
  await Promise.race([texts, new Promise(resolve => setTimeout(resolve, 1500))])
}

async function rootOrganizationId() {
  if (!rootVm.global.currentUser) await store.dispatch('getSettingAction')
  return rootVm.global.currentUser?.rootOrganization?.id ?? ''
}

/** The pages of the personal centre: those of the member, those of a preview, or the one for guests. */
export function useCentre() {
  const route = useRoute()
  const router = useRouter()
  const { login, system } = store.state

  const pageList = shallowRef<CentrePage[]>([])
  const curPage = shallowRef<ShownPage>()
  const loading = ref(false)
  const failed = ref(false)
  // findIndex gives -1 for the default page, which is in no list; the active index is then 0.
  const active = computed(() =>
    Math.max(
      0,
      pageList.value.findIndex(({ id }) => id === curPage.value?.id),
    ),
  )

  const previewed = ref<{ id: string; organizationId: string }>()
  let latest = 0

  function show(pages: CentrePage[]) {
    pageList.value = pages
    // A page that is gone gives way to the first one; a company without any has the default.
    curPage.value =
      pages.find(({ id }) => id === curPage.value?.id) ??
      pages[0] ??
      defaultPage(JSON.stringify(defaultLayout), system.iosStore)
  }

  async function ownPages() {
    // A failed identity is swallowed, but a failed configuration rejects and ends up in failed.
    const [{ id, pages }] = await Promise.all([
      rootOrganizationId()
        .then(getPageCenterConfigApi)
        .then(async config => ({ id: config.id, pages: await pagesOf(config) })),
      store.dispatch('system/getIdentity').catch(() => {
        /* the learner's pages show all the same */
      }),
    ])
    await loadPageTexts(pages, id, await rootOrganizationId())
    return pagesFor(pages, system.identity)
  }
  async function previewedPages({ id, organizationId }: { id: string; organizationId: string }) {
    // A preview shows all pages for the app, whatever their roles or hide say.
    const pages = forApp(await pagesOf(await getPageConfigApi(id)))
    await loadPageTexts(pages, id, organizationId)
    return pages
  }

  async function getList() {
    // If round 2 starts while round 1 waits, latest is 2, and round 1 may no longer touch pages,
    // failed or loading.
    const request = ++latest
    if (!previewed.value && !login.isLogin) return show([])
    loading.value = true
    failed.value = false
    try {
      const pages = await (previewed.value ? previewedPages(previewed.value) : ownPages())
      if (request === latest) show(pages)
    } catch {
      if (request === latest) failed.value = true
    }
    if (request === latest) loading.value = false
  }

  /** A preview link may sign a guest in. It never replaces the login of whoever opens it, and leaves the address before it is tried. */
  async function openPreview() {
    const { token, id = '', organizationId = '' } = route.query as Record<string, string | undefined>
    dynamicCss(JSON.parse(initSkin(1)!))
    if (token) {
      const { token: _token, ...query } = route.query
      // The watcher's key leaves the token out, so removing it starts no second round.
      await router.replace({ query })
      if (!login.isLogin) await store.dispatch('signInByLink', token)
    }
    previewed.value = { id, organizationId }
  }

  // Kept alive, the page may be shown to somebody else.
  let loadedFor = ''
  // Gives false on any other route. The JSON text is compared by value, so equal parameters don't
  // trigger it again.
  watch(
    () => route.name === 'profile' && JSON.stringify([login.authorization, route.query.preview, route.query.id]),
    async now => {
      // Coming back with the same key keeps the pages, unless none is on show, as after a failed
      // load.
      if (!now || (now === loadedFor && curPage.value)) return
      loadedFor = now
      // Emptied before the first wait, so that nobody sees the pages of the member before.
      pageList.value = []
      curPage.value = undefined
      if (route.query.preview) await openPreview()
      else previewed.value = undefined
      await getList()
    },
    { immediate: true },
  )

  return {
    pageList,
    curPage,
    active,
    loading,
    failed,
    getList,
    isPreview: computed(() => Boolean(previewed.value)),
    choose: (page: CentrePage) => {
      curPage.value = page
    },
  }
}
