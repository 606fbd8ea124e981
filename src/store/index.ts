import { createStore } from 'vuex'
import { forgetMember } from './forgetMember'
import { activityHome, type ActivityHomeState } from './modules/activityHome'
import { appSettings } from './modules/appSettings'
import { class_store } from './modules/classStore'
import { documents, type DocumentsState } from './modules/documents'
import { download, type DownloadState } from './modules/download'
import { comment } from './modules/comment'
import { exam, type ExamState } from './modules/exam'
import { gensee } from './modules/gensee'
import { home, type HomeState } from './modules/home'
import { integralMall, type IntegralMallState } from './modules/integralMall'
import { knowledge, type KnowledgeState } from './modules/knowledge'
import { knowledgeOperation } from './modules/knowledgeOperation'
import { login, type LoginState } from './modules/login'
import { medal, type MedalState } from './modules/medal'
import { message } from './modules/message'
import { profile, type ProfileState } from './modules/profile'
import { register, type RegisterState } from './modules/register'
import { research, type ResearchState } from './modules/research'
import { search, type SearchState } from './modules/search'
import { persistence, type PersistenceState } from './modules/persistence'
import { study, type StudyState } from './modules/study'
import { studyTips, type StudyTipsState } from './modules/studyTips'
import { sys, type SysState } from './modules/sys'
import { system, type SystemState } from './modules/system'
import type { RootState, TypedStore } from '@/commons/storeTypes'

declare module '@/commons/storeTypes' {
  interface RootState {
    login: LoginState
    sys: SysState
    system: SystemState
    exam: ExamState
    documents: DocumentsState
    download: DownloadState
    home: HomeState
    activityHome: ActivityHomeState
    medal: MedalState
    research: ResearchState
    search: SearchState
    study: StudyState
    studyTips: StudyTipsState
    persistence: PersistenceState
    profile: ProfileState
    register: RegisterState
    integralMall: IntegralMallState
    knowledge: KnowledgeState
  }
}

export type { RootState }

export const modules = { login, register, sys, system, exam, documents, download, home, activityHome, message, profile, integralMall, medal, research, search, study, studyTips, persistence, gensee, class_store, appSettings, knowledge, knowledgeOperation, comment }

export const store = createStore({ modules, actions: { forgetMember } }) as unknown as TypedStore<RootState>
