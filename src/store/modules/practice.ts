/*
 * Keeps what practice and mock tests share between pages: the category filter, the test list and
 * the attempt being written. The actions load their API module on first use. Fetching categories
 * and entering a practice end in a commit, whereas the lists and submissions return their answer
 * to the caller, so the test list reaches the state through a commit of the caller's.
 */
import type {
  MockTest,
  MockTestQuery,
  OwnPractice,
  OwnPracticeQuery,
  PracticeAttempt,
  PracticeCategory,
  PracticeSubmission,
  WrongPractice,
} from '@/apis/practice'
import { markRaw } from 'vue'
import type { Page, PageRequest } from '@/commons/paging'

export interface PracticeState {
  /** A category chosen from outside the filter bar. */
  mockFilter?: PracticeCategory
  /** Depth of the company's category tree. */
  hierarchy: number
  /** Last-level categories below the chosen one. */
  categoryLast: PracticeCategory[]
  mockCategoryChildren: PracticeCategory[]
  mockTestList: MockTest[]
  practiceWriteData?: PracticeAttempt
}

interface PracticeEntrance {
  from?: string | symbol | null
  id: string
  to: { from?: string }
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_MOCKCATEGORY_CHILDREN: PracticeCategory[]
    SET_MOCKCATEGORY_LAST: PracticeCategory[]
    SET_MOCKCATEGORY_HIERARCHY: number
    SET_MOCKTEST_LIST: MockTest[]
    /** An empty list stands for no attempt. */
    SET_PRACTICE_DATA: PracticeAttempt | []
  }
  interface Getters {
    gettersPracticeWriteData: PracticeAttempt | undefined
  }
  interface Actions {
    getMockCategoryChildren: (payload: { id: string; types: string }) => Promise<void>
    getMockTestList: (payload: MockTestQuery) => Promise<Page<MockTest>>
    getPracticeListOwn: (payload: OwnPracticeQuery) => Promise<Page<OwnPractice>>
    getPracticeWrongList: (payload: PageRequest) => Promise<Page<WrongPractice>>
    getPracticeEnter: (payload: PracticeEntrance) => Promise<void>
    practiceSubmit: (payload: PracticeSubmission) => Promise<unknown>
    practiceSubmitError: (payload: PracticeSubmission) => Promise<unknown>
  }
}

/** Another category may be opened before the former one's children arrive. */
let latestCategories = 0

/**
 * Loads the API module when it is first needed; later calls get the same module, already loaded.
 */
const service = () => import('@/apis/practice')

/**
 * The part of the Vuex context used here, as practice is a plain object without the Module type.
 */
type Commit = { commit: (name: string, payload?: unknown) => void }

/** Practice and mock tests: a part of the exam module. */
export const practice = {
  state: (): PracticeState => ({
    mockFilter: undefined,
    hierarchy: 0,
    categoryLast: [],
    mockCategoryChildren: [],
    mockTestList: [],
    practiceWriteData: undefined,
  }),
  getters: { gettersPracticeWriteData: ({ practiceWriteData }: PracticeState) => practiceWriteData },
  mutations: {
    SET_MOCKCATEGORY_CHILDREN(state: PracticeState, children: PracticeCategory[]) {
      state.mockCategoryChildren = children
    },
    SET_MOCKCATEGORY_LAST(state: PracticeState, categories: PracticeCategory[]) {
      state.categoryLast = categories
    },
    SET_MOCKCATEGORY_HIERARCHY(state: PracticeState, hierarchy: number) {
      state.hierarchy = hierarchy
    },
    SET_MOCKTEST_LIST(state: PracticeState, tests: MockTest[]) {
      state.mockTestList = tests
    },
    SET_PRACTICE_DATA(state: PracticeState, attempt: PracticeAttempt | []) {
      // markRaw keeps Vue from making the attempt deeply reactive, so a change inside it triggers
      // no update; a commit with a new attempt does.
      state.practiceWriteData = Array.isArray(attempt) ? undefined : markRaw(attempt)
    },
  },
  actions: {
    async getMockCategoryChildren({ commit }: Commit, { id, types }: { id: string; types: string }) {
      // Numbered before the first await, so the numbers follow the order of the calls.
      const request = ++latestCategories
      const children = await (await service()).getPracticeCategories(id, types)
      // Opening A takes number 1 and opening B takes 2. If B's children come first they are
      // stored, and A's are dropped later, as 1 is no longer the latest. A's are dropped even if
      // B's request fails; then the former children stay.
      if (request === latestCategories) commit('SET_MOCKCATEGORY_CHILDREN', children)
    },
    getMockTestList: async (_: unknown, query: MockTestQuery) => (await service()).getMockTests(query),
    getPracticeListOwn: async (_: unknown, query: OwnPracticeQuery) => (await service()).getOwnPractices(query),
    getPracticeWrongList: async (_: unknown, query: PageRequest) => (await service()).getWrongPractices(query),
    async getPracticeEnter({ commit }: Commit, { id, to }: PracticeEntrance) {
      // The former attempt stays until the new one arrives, and also when the request fails. A
      // missing origin becomes 'list', but an empty string is passed on as it is.
      commit('SET_PRACTICE_DATA', await (await service()).enterPractice(id, to.from ?? 'list'))
    },
    practiceSubmit: async (_: unknown, submission: PracticeSubmission) => (await service()).submitPractice(submission),
    practiceSubmitError: async (_: unknown, submission: PracticeSubmission) =>
      (await service()).submitWrongQuestions(submission),
  },
}
