import { createStore } from 'vuex'
import { exam, type ExamState } from './modules/exam'
import { login, type LoginState } from './modules/login'
import { sys, type SysState } from './modules/sys'
import { system, type SystemState } from './modules/system'
import type { TypedStore } from './types'

export interface RootState {
  login: LoginState
  sys: SysState
  system: SystemState
  exam: ExamState
}

export const modules = { login, sys, system, exam }

export const store = createStore({ modules }) as unknown as TypedStore<RootState>
