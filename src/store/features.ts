/*
 * Importing this script registers the feature modules under the names their screens use and adds
 * the types of their states to the shared RootState. It exports nothing: the loop at the end does
 * the work as a side effect, so the import must be a real one and not a type import.
 */
import { activityHome, type ActivityHomeState } from './modules/activityHome'
import { appSettings } from './modules/appSettings'
import { class_store, type ClassState } from './modules/classStore'
import { ask } from './modules/ask'
import { comment, type CommentState } from './modules/comment'
import { documents, type DocumentsState } from './modules/documents'
import { expert, type ExpertState } from './modules/expert'
import { gensee } from './modules/gensee'
import { integralMall, type IntegralMallState } from './modules/integralMall'
import { knowledge, type KnowledgeState } from './modules/knowledge'
import { knowledgeOperation } from './modules/knowledgeOperation'
import { medal, type MedalState } from './modules/medal'
import { message, type MessageState } from './modules/message'
import { persistence, type PersistenceState } from './modules/persistence'
import { preview } from './modules/preview'
import { profile, type ProfileState } from './modules/profile'
import { research, type ResearchState } from './modules/research'
import { search, type SearchState } from './modules/search'
import { study, type StudyState } from './modules/study'
import { studyTips, type StudyTipsState } from './modules/studyTips'
import { register } from './registry'

/**
 * Merges with the RootState part that `index.ts` declares. The types hold everywhere at compile
 * time, while the modules are registered only once this script has run, so code that may run on
 * the login page can't count on these states.
 */
declare module '@/commons/storeTypes' {
  interface RootState {
    /**
     * Each property must be spelled like its key in `features`, underscore included. Nothing
     * compares the two: a mismatch would compile and read as undefined.
     */
    class_store: ClassState
    comment: CommentState
    documents: DocumentsState
    expert: ExpertState
    activityHome: ActivityHomeState
    profile: ProfileState
    integralMall: IntegralMallState
    medal: MedalState
    message: MessageState
    research: ResearchState
    search: SearchState
    study: StudyState
    studyTips: StudyTipsState
    persistence: PersistenceState
    knowledge: KnowledgeState
  }
}

/** They come before the first screen behind the login (`router/features.ts`): the login page doesn't wait for them. */
const features = {
  ask,
  documents,
  expert,
  activityHome,
  profile,
  integralMall,
  medal,
  message,
  research,
  search,
  study,
  studyTips,
  persistence,
  gensee,
  class_store,
  appSettings,
  knowledge,
  knowledgeOperation,
  comment,
  preview,
}

for (const [name, module] of Object.entries(features)) register(name, module)
