import type { Module } from 'vuex'
import * as service from '@/apis/login'
import { launch } from '@/commons/session/launch'
import { decrypt } from '@/commons/session/crypto'
import { isBrowser } from '@/commons/utils/env'
import { onTagsWithAlias, resumeJpushService, startPlugin } from '@/commons/plugin/plugins'
import { cacheStorage } from '@/commons/network/requestCache'
import type { Answer } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { endLoader } from '@/commons/screen/behindLoader'
import { hereNow } from '@/commons/screen/stillHere'
import { storage, storageKeys } from '@/commons/storage'
import { handTabTo } from '@/commons/session/belongings'
import {
  clearToken,
  restoreToken,
  setLocalUserInfo,
  shareLogin,
  writeToken,
  type CachedLoginInfo,
} from '@/commons/session/token'
import { innerPath } from '@/commons/session/innerPath'
import type { RootState } from '..'
import type { TenantSettings } from '@/commons/tenant'

export interface LoginState {
  isLogin: boolean
  /** "<token type>__<access token>" */
  authorization: string
  currentUser: Record<string, any>
  waiting?: WaitingLogin
  /** The login whose settings have been asked for and waited for, in vain or not. */
  askedSettings?: string
}

/** What the server answers to a successful login form. */
export interface SignIn {
  expire?: number
  tokenType: string
  accessToken: string
}

/** A login that was begun elsewhere and waits for its second factor, which the login page asks for. */
export interface WaitingLogin {
  challenge: service.LoginChallenge
  loginData: Partial<service.LoginForm>
}

export interface Session {
  answer: service.LoginAnswer
  record: CachedLoginInfo
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    /** The login of the last launch goes on. */
    RESTORE_LOGIN: void
    USER_SIGNIN: SignIn
    USER_SIGNOUT: void
    CACHE_LOGIN: CachedLoginInfo | undefined
    SET_WAITING_LOGIN: WaitingLogin | undefined
  }
  interface Actions {
    loginAction: typeof service.login
    doWechatLogin: () => Promise<service.LoginResult>
    doSecondaryLoginAction: (payload: {
      params: service.SecondFactor
      loginData: Partial<service.LoginForm>
    }) => Promise<void>
    getDynamicPwdAction: typeof service.sendDynamicPassword
    siteAddressAction: typeof service.findSite
    /** Looks one setting up before anyone is signed in: a key, "&organizationId=" and an id. */
    getWebConfByKeyAction: typeof service.openConfig
    /** Keeps a new session; what the client knew of another member goes. */
    startSession: (session: Session) => Promise<void>
    /** An address may bring a login with it, which counts only when the server takes it. */
    signInByLink: (accessToken: string) => Promise<void>
    /** The step after every login: settings, push messages, and on to the wanted page. */
    enterClient: (target?: string | null) => Promise<void>
    getSettingAction: () => Promise<TenantSettings>
    firstUpdatePersonPwdAction: (payload: { pword: string }) => ReturnType<typeof service.changeFirstPassword>
    logout: (payload?: { vm?: unknown; clientId?: string }) => Promise<void>
    /** Leads from the start screens to the first real one. */
    startJump: (payload?: { vm?: unknown }) => Promise<void>
  }
}

/** What the next login page shows again. A login through the messenger leaves nothing to show. */
export const rememberedBy = ({
  username = '',
  company_name = '',
  pword,
  dynamicPassword,
}: Partial<service.LoginForm>): CachedLoginInfo => ({
  _uname: username,
  _companyname: company_name,
  PASSWORD_TYPE: pword ? 'pword' : dynamicPassword ? 'dynamicPassword' : '',
  displayDynamic: username ? Boolean(pword) : undefined,
})

const wechatCode = () =>
  new Promise<string>((resolve, reject) => {
    if (isBrowser) return reject(new Error('no shell'))
    startPlugin('wechatAuth', {
      androidParams: [],
      iosParams: [],
      androidSuc: resolve,
      iosSuc: resolve,
      androidFailed: reject,
      iosFailed: reject,
    })
  })

/** A path that fails to open, or that the guard refuses, must not leave the user on an empty page. */
async function open(path: string) {
  const failure = await rootVm.$router.replace(path)
  if (failure && path !== '/home') await rootVm.$router.replace('/home')
}

/** Nothing that the former login has asked for arrives any more, so its loader goes too. */
function changeHands(authorization: string) {
  cacheStorage.clear()
  handTabTo(authorization)
  rootVm.global.currentUser = undefined
  endLoader()
}

let onTheWay: { authorization: string; settings: Promise<TenantSettings> } | undefined

export const login: Module<LoginState, RootState> = {
  state: () => ({ authorization: '', isLogin: false, currentUser: {} }),
  mutations: {
    RESTORE_LOGIN(state) {
      state.authorization = restoreToken()
      state.isLogin = Boolean(state.authorization)
    },
    USER_SIGNIN(state, { expire, tokenType, accessToken }: SignIn) {
      const authorization = `${tokenType}__${accessToken}`
      if (authorization !== state.authorization) {
        changeHands(authorization)
        state.currentUser = {}
      }
      state.authorization = authorization
      state.isLogin = true
      writeToken(authorization, expire)
    },
    USER_SIGNOUT(state) {
      clearToken(state.authorization)
      Object.assign(state, { authorization: '', isLogin: false, currentUser: {} })
      changeHands('')
    },
    SET_WAITING_LOGIN(state, waiting?: WaitingLogin) {
      state.waiting = waiting
    },
    CACHE_LOGIN: (_state, record?: CachedLoginInfo) => setLocalUserInfo(record),
  },
  actions: {
    loginAction: (_, form: service.LoginForm) => service.login(form),
    doWechatLogin: async () => service.wechatLogin(await wechatCode()),
    async doSecondaryLoginAction(
      { dispatch },
      { params, loginData }: { params: service.SecondFactor; loginData: Partial<service.LoginForm> },
    ) {
      const here = hereNow()
      const answer = await service.secondaryLogin(params)
      // Whoever has left the login meanwhile isn't called back.
      if (here()) await dispatch('startSession', { answer, record: rememberedBy(loginData) })
    },
    getDynamicPwdAction: (_, request: service.DynamicPwdRequest) => service.sendDynamicPassword(request),
    siteAddressAction: (_, companyName: string) => service.findSite(companyName),
    getWebConfByKeyAction: (_, query: string) => service.openConfig(query),

    async startSession({ commit, dispatch }, { answer, record }: Session) {
      await dispatch('forgetMember')
      commit('USER_SIGNIN', {
        expire: answer.expires_in,
        tokenType: answer.token_type,
        accessToken: answer.access_token,
      })
      commit('CACHE_LOGIN', { ...record, _upwd: '', userid: answer.userid })
    },
    async signInByLink({ commit }, accessToken: string) {
      const refused = await service.settings({ Authorization: `Bearer__${accessToken}` }).then(
        () => false,
        ({ status }: Answer) => status === 401,
      )
      if (!refused) commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken })
    },
    async enterClient({ dispatch }, target?: string | null) {
      // Without its settings the client can still be used; the next page asks for them again.
      const { currentUser } = (await dispatch('getSettingAction').catch(() => ({}))) as TenantSettings
      resumeJpushService()
      if (currentUser) onTagsWithAlias(currentUser.rootOrganization?.id ?? '', currentUser.id)
      void import('@/commons/downloadManager').then(
        ({ getDBDownloadInfo }) => getDBDownloadInfo(),
        () => {
          /* the home loads them too */
        },
      )
      const path = innerPath(target) ?? '/home'
      // Asked to log in on the very page they want, members step back to it: a second copy would cost them a step.
      if (history.state?.back === path) rootVm.$router.back()
      else await open(path)
    },
    getSettingAction({ commit, state }) {
      const { authorization } = state
      if (onTheWay?.authorization === authorization) return onTheWay.settings
      const load = async () => {
        const data = await service.settings()
        if (state.authorization !== authorization) return data
        commit('SET_SETTING_DATA', data)
        shareLogin(data.organization?.name)
        state.currentUser = data.currentUser ?? {}
        rootVm.global.currentUser = { ...rootVm.global.currentUser, ...data.currentUser! }
        rootVm.global.organization = data.currentUser?.rootOrganization ?? data.organization
        rootVm.global.cloudFileConfig = { cloudFileOpen: String(data.cloudFileOpen ?? '') }
        rootVm.global.cdnPreviewAddress = data.cdnPreviewAddress ? decrypt(data.cdnPreviewAddress) : ''
        return data
      }
      const settings = load().finally(() => {
        state.askedSettings = authorization
        if (onTheWay?.settings === settings) onTheWay = undefined
      })
      onTheWay = { authorization, settings }
      return settings
    },
    firstUpdatePersonPwdAction: (_, { pword }: { pword: string }) => service.changeFirstPassword(pword),
    async logout({ commit, dispatch, state }, { clientId }: { clientId?: string } = {}) {
      // The request leaves with the token; whether the server hears it or not, this device forgets it now.
      if (state.isLogin) service.logout(clientId).catch(() => {})
      startPlugin('pushPlugin_stopPush')
      commit('USER_SIGNOUT')
      await rootVm.$router.replace('/login')
      await dispatch('forgetMember')
    },
    async startJump() {
      const target = innerPath(launch.target())
      const guide = !isBrowser && storage.get(storageKeys.guided) !== 'true'
      await open(target ?? (guide ? '/guide' : '/home'))
      launch.done()
    },
  },
}
