import type { Module } from 'vuex'
import { cacheStorage } from '@/commons/requestCache'
import { clearToken, restoreToken, setLocalUserInfo, writeToken, type CachedLoginInfo } from '@/commons/token'

export interface LoginState {
  isLogin: boolean
  /** "<token type>__<access token>" */
  authorization: string
  currentUser: Record<string, any>
}

/** What the server answers to a successful login form. */
export interface SignIn { expire?: number, tokenType: string, accessToken: string }

declare module '@/store/types' {
  interface Mutations {
    USER_SIGNIN: SignIn
    USER_SIGNOUT: void
    CACHE_LOGIN: CachedLoginInfo | undefined
  }
}

export const login: Module<LoginState, unknown> = {
  state: () => {
    const authorization = restoreToken()
    return { authorization, isLogin: Boolean(authorization), currentUser: {} }
  },
  mutations: {
    USER_SIGNIN(state, { expire, tokenType, accessToken }: SignIn) {
      const authorization = `${tokenType}__${accessToken}`
      if (authorization !== state.authorization) cacheStorage.clear()
      state.authorization = authorization
      state.isLogin = true
      writeToken(authorization, expire)
    },
    USER_SIGNOUT(state) {
      state.authorization = ''
      state.isLogin = false
      state.currentUser = {}
      clearToken()
      cacheStorage.clear()
    },
    CACHE_LOGIN: (_state, record?: CachedLoginInfo) => setLocalUserInfo(record),
  },
}
