import type { Module } from 'vuex'
import type { ClassLecturer, EvaluationAccess, Questionnaire, ResearchRecord } from '@/apis/research'
import { http, type Answer } from '@/commons/network/http'
import { later } from '@/store/later'

/** `batch` 1: one questionnaire is answered for each lecturer of a class. */
export interface ResearchData {
  batch: 0 | 1
  /** The questionnaire. */ id?: string
  researchRecord?: ResearchRecord
  researchRecords?: ResearchRecord[]
}
/** The questionnaire that was opened last; `status` 1: answered since. */
export interface OpenedResearch {
  id: string
  status: 0 | 1
}

export interface ResearchState {
  researchData: ResearchData
  classLectures: ClassLecturer[]
  sResearch?: OpenedResearch
  isPreviewPage: boolean
}

export interface ResearchEntrance {
  researchQuestionaryId: string
  vm?: unknown
  branchId?: string
  meActivity?: boolean
}

export interface EvaluationEntrance {
  id: string
  /** The class or course that is evaluated. */
  businessId: string
  vm?: unknown
  start?: number
  end?: number
  type?: number | string
  sectionId?: string
  status?: number
  classStartTime?: number
  /** Position among the satisfaction surveys of the message centre, and the survey's own id there. */
  index?: number
  todoId?: string
}

interface ResearchBatch {
  id: string
  access: EvaluationAccess
}

/** The ways in: few launches lead to a questionnaire. */
export interface ResearchEntries {
  research_activity_access: (payload: ResearchEntrance) => void
  before_research: (payload: EvaluationEntrance) => void
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_RESEARCH_DATA: ResearchData
    SET_CLASS_LECTURES: ClassLecturer[]
    SET_RESEARCH_STATUS: OpenedResearch
    SET_IS_PREVIEW_PAGE: boolean
  }
  interface Getters {
    gettersResearchData: ResearchData
    gettersClassLectures: ClassLecturer[]
    gettersIsPreviewPage: boolean
  }
  interface Actions extends ResearchEntries {
    /** Loads a questionnaire or a record by its address with the query. */
    getResearchListAction: (address: string) => Promise<Answer<{ researchQuestionary: Questionnaire }>>
    submitDataResearchAction: (payload: {
      api: string
      data: object
    }) => Promise<Answer<{ researchRecordId?: string }[]>>
    /** Prepares the evaluation of several lecturers. */
    openResearchBatch: (payload: ResearchBatch) => void
  }
}

export const research: Module<ResearchState, unknown> = {
  state: () => ({ researchData: { batch: 0 }, classLectures: [], sResearch: undefined, isPreviewPage: false }),
  getters: {
    gettersResearchData: ({ researchData }) => researchData,
    gettersClassLectures: ({ classLectures }) => classLectures,
    gettersIsPreviewPage: ({ isPreviewPage }) => isPreviewPage,
  },
  mutations: {
    SET_RESEARCH_DATA(state, data: ResearchData) {
      state.researchData = data
    },
    SET_CLASS_LECTURES(state, lecturers: ClassLecturer[]) {
      state.classLectures = lecturers
    },
    SET_RESEARCH_STATUS(state, opened: OpenedResearch) {
      state.sResearch = opened
    },
    SET_IS_PREVIEW_PAGE(state, isPreview: boolean) {
      state.isPreviewPage = isPreview
    },
  },
  actions: {
    ...later<ResearchEntries>(
      { research_activity_access: 'opens', before_research: 'opens' },
      async () => (await import('./researchEntry')).researchEntries,
    ),
    openResearchBatch({ commit }, { id, access: { lecturers = [], researchRecords = [] } }: ResearchBatch) {
      commit('SET_CLASS_LECTURES', lecturers)
      commit('SET_RESEARCH_DATA', { batch: 1, id, researchRecord: researchRecords[0], researchRecords })
    },
    getResearchListAction: async (_, address: string) => (await import('@/apis/research')).getQuestionnaire(address),
    submitDataResearchAction: (_, { api, data }: { api: string; data: object }) =>
      http.post(api, data, { emulateJSON: true }),
  },
}
