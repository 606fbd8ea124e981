/*
 * Holds the to-do lists of the message centre, their paging flags and the unread counts. One
 * table, agencyTabs, ties each tab's loader, list, flag and mutation together, and the list
 * mutations and their types are derived from it. The loaders fetch without storing: whoever
 * dispatches one commits the rows and the flag afterwards. Their code comes from ./actions by
 * dynamic import, while the unread counts are fetched here and committed along with the home's
 * number.
 */
import type { Module } from 'vuex'
import type * as service from '@/apis/message'
import type * as homework from '@/apis/homework'
import type { AuditWork, ClassReport, MarkPaperRow, MessageDetail, SatisfiedResearch } from '@/apis/message'
import type { Approval, ifExistTask } from '@/apis/profile'
import { getUnreadCounts, type UnreadCounts } from '@/apis/unreadCounts'
import type { PageRequest } from '@/commons/paging'
import { serverNow } from '@/commons/utils/serverClock'
import { later } from '@/store/later'

type Loader<T> = (request: PageRequest) => Promise<{ items?: T[]; recordCount?: number }>

interface Lists {
  messageSatisfiedResearchs: SatisfiedResearch[]
  messageMarkPapers: MarkPaperRow[]
  messageAuditWorks: AuditWork[]
  messageReport: ClassReport[]
  messageApproval: Approval[]
}

/** Tabs of the to-dos: their list in this store, and the flag that it has no further page. */
export const agencyTabs = [
  {
    loader: 'getMessageSatisfiedResearchs',
    list: 'messageSatisfiedResearchs',
    noMore: 'messageAgenctSatisfiedResearchDatasNot',
    mutation: 'MESSAGE_SET_AGENCY_DATAS1',
  },
  {
    loader: 'getMessageMarkPapers',
    list: 'messageMarkPapers',
    noMore: 'messageAgenctExamDatasNot',
    mutation: 'MESSAGE_SET_AGENCY_DATAS2',
  },
  {
    loader: 'getMessageAuditWorks',
    list: 'messageAuditWorks',
    noMore: 'messageAgenctWorkDatasNot',
    mutation: 'MESSAGE_SET_AGENCY_DATAS3',
  },
  {
    loader: 'getMessageReport',
    list: 'messageReport',
    noMore: 'messageAgenctReportDatasNot',
    mutation: 'MESSAGE_SET_AGENCY_DATAS4',
  },
  {
    loader: 'getMessageApproval',
    list: 'messageApproval',
    noMore: 'messageAgenctApprovalDatasNot',
    mutation: 'MESSAGE_SET_AGENCY_DATAS5',
  },
] as const
/**
 * Taken from the table itself, whose names as const keeps literal. A new tab therefore needs its
 * row there, a list in Lists with an initial value, and a loader among the actions.
 */
export type AgencyTab = (typeof agencyTabs)[number]

export interface MessageState extends Lists {
  /**
   * Starts empty, so a flag that was never set reads as undefined, not as false.
   */
  messageTree: Partial<Record<AgencyTab['noMore'], boolean>>
  messageNumbers: UnreadCounts
}

/** `init`: the rows replace those that were there. */
type SetRows = { init: boolean; value: any[] }

export interface MessageActions {
  messageNoticeMessageNumber: typeof service.getNoticeCount
  messageAtMyMessageNumber: typeof service.getMentionCount
  getMessageDetails: (payload: { id: string }) => Promise<MessageDetail>
  getMessageSatisfiedResearchs: Loader<SatisfiedResearch>
  getMessageMarkPapers: Loader<MarkPaperRow>
  getMessageAuditWorks: Loader<AuditWork>
  getMessageReport: Loader<ClassReport>
  getMessageApproval: Loader<Approval>
  /** Whether an approval still waits for the member; the answer's body tells. */
  ifExistTask: typeof ifExistTask
  messageStudyTask: typeof homework.getStudyTask
  messageStudyTaskStudent: typeof homework.getStudentWork
  /** Nothing as long as the member hasn't handed in. */
  messageStudyTaskStudentOther: typeof homework.findStudentWork
}

declare module '@/commons/storeTypes' {
  interface Mutations extends Record<AgencyTab['mutation'], SetRows> {
    MESSAGE_SET_AGENCY_LOAD_MORE_NOT: { name: AgencyTab['noMore']; value: boolean }
    MESSAGE_SET_NUMBERS: UnreadCounts
    /** A questionnaire was answered; callers without its id name its place in the list. */
    FINISH_SATISFIED_RESEARCH: { id?: string; index?: number }
    /** `id`: the examinee's record. */
    FINISH_MARK_PAPER: { id: string; score: number }
  }
  interface Actions extends MessageActions {
    messageAllMessageNumber: () => Promise<UnreadCounts>
  }
}

export const message: Module<MessageState, unknown> = {
  state: () => ({
    messageSatisfiedResearchs: [],
    messageMarkPapers: [],
    messageAuditWorks: [],
    messageReport: [],
    messageApproval: [],
    messageTree: {},
    messageNumbers: {},
  }),
  mutations: {
    ...Object.fromEntries(
      agencyTabs.map(({ mutation, list }) => [
        mutation,
        (state: MessageState, { init, value }: SetRows) => {
          // With rows a and b in the list, value [c] gives a, b, c when init is false and just c
          // when it is true. The cast is needed because list may name any of five row types, and
          // TypeScript would demand a value that fits them all.
          state[list] = (init ? value : [...state[list], ...value]) as never
        },
      ]),
    ),
    MESSAGE_SET_AGENCY_LOAD_MORE_NOT({ messageTree }, { name, value }: { name: AgencyTab['noMore']; value: boolean }) {
      messageTree[name] = value
    },
    MESSAGE_SET_NUMBERS(state, numbers: UnreadCounts) {
      state.messageNumbers = numbers
    },
    FINISH_SATISFIED_RESEARCH(
      { messageSatisfiedResearchs: rows },
      { id, index = -1 }: { id?: string; index?: number },
    ) {
      // The id wins over the index. Without an id, or with an empty one, the place counts; without
      // either, index is -1, rows[-1] is undefined and nothing changes.
      const entry = id ? rows.find(row => row.id === id) : rows[index]
      if (entry) entry.finishStatus = 1
    },
    FINISH_MARK_PAPER({ messageMarkPapers }, { id, score }: { id: string; score: number }) {
      // The ids are compared as text: a targetId of 42 matches the id '42'.
      const row = messageMarkPapers.find(({ targetId }) => String(targetId) === id)
      // A row without an exam record is left as it is. Otherwise the record is copied with the new
      // score, so its other fields stay, and submitTime is taken from the server's clock.
      if (row?.examRecord) Object.assign(row, { submitTime: serverNow(), examRecord: { ...row.examRecord, score } })
    },
  },
  actions: {
    /** All that waits; the home shows the sum. */
    async messageAllMessageNumber({ commit }) {
      // An empty answer counts as nothing unread; a failed request rejects before the commits, so
      // the former numbers stay.
      const numbers = (await getUnreadCounts()) ?? {}
      const { todoCount = 0, innerCount = 0, atCount = 0 } = numbers
      commit('MESSAGE_SET_NUMBERS', numbers)
      // The module isn't namespaced, so its commit also reaches this mutation, which lies outside
      // it. Number() keeps the sum from turning into text: '2', 3 and a missing count give 0 + 2 +
      // 3 + 0 = 5, whereas without it they would give '0230'.
      commit(
        'HOME_SET_RED_NUMBER',
        [todoCount, innerCount, atCount].reduce((sum, count) => sum + Number(count), 0),
      )
      return numbers
    },
    ...later<MessageActions>(
      {
        messageNoticeMessageNumber: 1,
        messageAtMyMessageNumber: 1,
        getMessageDetails: 1,
        getMessageSatisfiedResearchs: 1,
        getMessageMarkPapers: 1,
        getMessageAuditWorks: 1,
        getMessageReport: 1,
        getMessageApproval: 1,
        ifExistTask: 1,
        messageStudyTask: 1,
        messageStudyTaskStudent: 1,
        messageStudyTaskStudentOther: 1,
      },
      async () => (await import('./actions')).messageActions,
    ),
  },
}
