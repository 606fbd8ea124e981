import { createStore } from 'vuex'
import { forgetMember } from './forgetMember'
import { activityHome, type ActivityHomeState } from './modules/activityHome'
import { exam, type ExamState } from './modules/exam'
import { home, type HomeState } from './modules/home'
import { integralMall, type IntegralMallState } from './modules/integralMall'
import { login, type LoginState } from './modules/login'
import { message, type MessageState } from './modules/message'
import { profile, type ProfileState } from './modules/profile'
import { sys, type SysState } from './modules/sys'
import { system, type SystemState } from './modules/system'
import type { TypedStore } from './types'

export interface RootState {
  login: LoginState
  sys: SysState
  system: SystemState
  exam: ExamState
  home: HomeState
  activityHome: ActivityHomeState
  message: MessageState
  profile: ProfileState
  integralMall: IntegralMallState
}

export const modules = { login, sys, system, exam, home, activityHome, message, profile, integralMall }

export const store = createStore({ modules, actions: { forgetMember } }) as unknown as TypedStore<RootState>
