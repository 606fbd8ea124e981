import { h, render, watch, type AppContext, type Component } from 'vue'
import { getAigcAppConfig } from '@/apis/ai'
import { getNoticeApi } from '@/apis/profile'
import { getStudyBilling } from '@/apis/studyBill'
import { isResourcePlatform, isResourceSide } from '@/commons/network/resourceLogin'
import { rootAround, rootVm } from '@/commons/root'
import { storage, storageKeys } from '@/commons/storage'
import { isWechat } from '@/commons/utils/env'
import { store } from '@/store'
import { isHome } from '../footerTabs'

type Load = () => Promise<{ default: Component }>

/** A pop-up ends with "close", which shows the next one, or with "destroy", which ends the queue. */
export const popupRegistry: Record<string, Load | undefined> = {
  'first-login': () => import('./PersonCheckout.vue'),
  'study-bill': () => import('./StudyBillPop.vue'),
  'ai-pop': () => import('./AiPop.vue'),
}

/** What every member sees on entering, and what single routes add. */
const entryList = ['first-login', 'study-bill']
const routeLists: Record<string, string[] | undefined> = { home: ['ai-pop'] }
/** No route pop-up starts where the address holds one of these. */
export const excludedAddressList = ['preview', 'businessType=']

let currentList: string[] = []
let position = 0
let settled: (reachedEnd: boolean) => void = () => {}
let unmount = () => {}
let context: AppContext | null = null

function end(reachedEnd = false) {
  currentList = []
  settled(reachedEnd)
}

export function nextPopup(index = position + 1): void {
  position = index
  const key = currentList[index]
  if (key === undefined) return end(true)
  // A check that fails ends the queue: the next launch asks again.
  checks[key](key).catch(error => {
    console.warn('pop-up:', key, error)
    end()
  })
}

/** Shows a pop-up over the client, apart from its pages. While a page other than a home is open it waits out of sight. */
export async function openPopup(key: string, props: object = {}): Promise<HTMLElement | false> {
  const load = popupRegistry[key]
  if (!load) {
    nextPopup()
    return false
  }
  const list = currentList
  const { default: popup } = await load()
  if (list !== currentList) return false
  const element = document.querySelector('#app')!.appendChild(document.createElement('div'))
  const close = (then: () => void) => {
    unmount = () => {}
    render(null, element)
    element.remove()
    then()
  }
  const style = [`fullscreen-popup-${Date.now()}`, { 'suction-top': !isWechat }]
  const view = {
    name: 'RenderMain',
    render: () =>
      h(
        'div',
        { hidden: !isHome(rootVm.$router.currentRoute.value.name) },
        h(popup, { class: style, ...props, onClose: () => close(nextPopup), onDestroy: () => close(() => end()) }),
      ),
  }
  const vnode = h(rootAround(view))
  vnode.appContext = context
  render(vnode, element)
  unmount = () => close(() => end())
  return element
}

async function checkFirstLoginPopup(key: string) {
  let data = store.state.home.homeUserFirstDatas
  if (!data.currentUser) {
    data = await store.dispatch('getHomeFirst')
    storage.set(storageKeys.userData, JSON.stringify(data))
    if (!rootVm.global.currentUser) Object.assign(rootVm.global, data)
  }
  if (data.currentUser?.initSetting === 0) await openPopup(key)
  else nextPopup()
}

async function checkStudyBillPopup(key: string) {
  if (!popupRegistry[key] || !store.state.login.isLogin || rootVm.$router.currentRoute.value.query.preview)
    return nextPopup()
  const [notice] = (await getNoticeApi({ from: 2, readStatus: 0 })) ?? []
  const billing = Number(notice?.type) === 3 ? await getStudyBilling() : undefined
  if (billing?.id) await openPopup(key, { billing, notice })
  else nextPopup()
}

/** Members who have seen the picture since the client was started. */
const greeted = new Set<string>()

async function checkAiPopup(key: string) {
  const memberId = rootVm.global.currentUser?.id
  if (!memberId || greeted.has(memberId)) return nextPopup()
  greeted.add(memberId)
  const info = await getAigcAppConfig({ memberId })
  if (info?.appImagePath) await openPopup(key, { info })
  else nextPopup()
}

const checks: Record<string, (key: string) => Promise<void>> = {
  'first-login': checkFirstLoginPopup,
  'study-bill': checkStudyBillPopup,
  'ai-pop': checkAiPopup,
}

/** Tells whether the last pop-up of the list was reached. */
function start(list: string[]): Promise<boolean> {
  closePopups()
  return new Promise(resolve => {
    settled = resolve
    currentList = [...list]
    nextPopup(0)
  })
}

export async function startRoutePopups(route: string) {
  if (isResourceSide() || isResourcePlatform() || excludedAddressList.some(part => location.href.includes(part))) return
  await start(routeLists[route] ?? [])
}

export function closePopups() {
  unmount()
  end()
}

let run: { authorization: string; done: Promise<void> } | undefined

/** All pop-ups that are due on a home, one after the other: once for each login, however often the home is entered. */
export function runHomePopups(app: AppContext): Promise<void> {
  const { login } = store.state
  const { authorization } = login
  if (run?.authorization === authorization) return run.done
  context = app
  const stop = watch(() => login.authorization, closePopups)
  const showAll = async () => {
    if ((await start(entryList)) && authorization === login.authorization) await startRoutePopups('home')
    stop()
  }
  run = { authorization, done: showAll() }
  return run.done
}
