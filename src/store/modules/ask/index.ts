import type { Ref } from 'vue'
import type { Module } from 'vuex'
import type * as service from '@/apis/ask-bar'
import type { AskDetail, AskEntry, AskReply, Tag, Topic } from '@/apis/ask-bar'
import type { Page } from '@/commons/paging'
import { later } from '@/store/later'
import { changeLists, emptyLists, type AskListName, type AskLists, type ListChange } from './lists'

/** What the writing page edits. */
export interface Draft {
  id?: string
  title?: string
  /** Rich text, and the same as plain text. */
  content?: string
  text?: string
  img?: string
  /** Audit state. */
  status?: number
  videoId?: string
  videoPath?: string
  videoCoverPath?: string
  videoSize?: number
  coverImg?: string
  defaultCoverImg?: string
  /** The question of an answer. */
  questionId?: string
  /** What a share shows. */
  shareObjectId?: string
  shareType?: number
  shareTitle?: string
}

export type { AskListName, AskLists }

export interface AskState extends AskLists {
  /** Selected tab of the Q&A home: 0 everybody, 1 what concerns the member. */
  askTableSelect: number
  /** The menu for new texts is open. */
  askWriteQuestionAndArticle: boolean
  articleItem: Draft
  tabelItems: Tag[]
  askQuestionDetailsDatas: Partial<AskDetail>
  askDiscussPersonMessage: Partial<AskReply>
  topicSquareTypes: { id: string; name: string }[]
  selTopicType: { index: number; id: string; offsetLeft: number }
  topicSquareDetail: Partial<Topic>
  /** Set after a verdict: the list of what is to be judged loads anew. */
  myManagementUpdate: boolean
}

const newDraft = () => ({ articleItem: {} as Draft, tabelItems: [] as Tag[] })

type FollowRequest = { businessId: string; businessType: number; type: 'add' } | { id: string; type: 'delete' }

export interface AskActions {
  /** Follows a topic (`businessType` 2). The answer's id ends the follow. */
  topicSquareAttention: (payload: { businessId: string; businessType: number }) => Promise<{ id: string }>
  /** `result` is 1 when the follow was removed. */
  topicSquareCancelAttention: (followId: string) => Promise<{ result?: number }>
  allDynamic: (request: service.OffsetRequest) => Promise<Page<AskEntry>>
  relateToMe: (request: service.OffsetRequest) => Promise<Page<AskEntry>>
  activeExpert: (request: service.OffsetRequest) => Promise<Page<service.Expert>>
  followExpert: (request: service.OffsetRequest) => Promise<Page<service.Expert>>
  /** What an expert has answered; `getExpertActive` has the articles. */
  getExpertArticles: (request: service.ExpertListRequest) => Promise<Page<AskEntry>>
  getExpertActive: (request: service.ExpertListRequest) => Promise<Page<AskEntry>>
  /** Follows an expert. The answer's id ends the follow. */
  attentionExpertMessage: (expert: { id: string; type: number }) => Promise<{ id: string }>
  deleteActiveExpertMessage: (followId: string) => Promise<unknown>
  /** Nobody but experts has a record. */
  isExpertFn: () => ReturnType<typeof service.fetchMyExpert>
  getQuestionDetailsUrl: (query: { id: string }) => Promise<AskDetail | undefined>
  getQuestionReplyUrl: (query: { id: string; page: number; pageSize: number }) => Promise<Page<AskReply>>
  getReplyDatas: (query: { id: string }) => Promise<AskReply>
  getDiscussDatasUrl: (query: { discussId: string; start: number; pageSize: number }) => Promise<Page<AskReply>>
  askSendDiscussDatasUrl: (comment: {
    contentText: string
    discussId: string
    sendKey: string
  }) => Promise<{ id?: string; auditStatus: number }>
  /** Gives the new praise. */
  setPraise: (praise: { objectId: string; objectType: number }) => Promise<{ id: string; praiseNum?: number }>
  deletePraise: (query: { id: string }) => Promise<unknown>
  /** An "add" gives the new follow. */
  addOrDeleteFollow: (request: FollowRequest) => Promise<{ id?: string }>
  /** Questions, articles and shares. */
  deleteSomeOneMessageQuestion: (query: { id: string }) => Promise<unknown>
  /** Answers and comments. */
  deleteSomeOneMessageDiscuss: (query: { id: string }) => Promise<unknown>
  askCloseSomeOneMessageDatas: (query: { id: string }) => Promise<unknown>
  askActionSomeOneMessageDatas: (query: { id: string }) => Promise<unknown>
  addBoutiqueQuesetionSelfOrReply: (query: { id: string; type: 'self' | 'reply' }) => Promise<unknown>
  deleteBoutiqueQuesetionSelfOrReply: (query: { id: string; type: 'self' | 'reply' }) => Promise<unknown>
  topReply: (query: { id: string; type: 'top' | 'untop' }) => Promise<unknown>
  postReport: (report: service.Report) => Promise<unknown>
  /** The member reads an entry: that may earn points. */
  getJFPower: (query: { id: string }) => Promise<void>
  getTopicSquareType: (query: { status: 1; page: number; pageSize: number }) => Promise<void>
  getTopicSquareList: (query: { id?: string; start: number; pageSize: number }) => Promise<Page<Topic>>
  getMyAttentionTopic: (query: {
    id?: string
    page: number
    pageSize: number
    timeOrder: 'desc'
  }) => Promise<Page<Topic>>
  getTopicTrend: (query: { topicId: string; start: number; pageSize: number }) => Promise<Page<AskEntry>>
  getTopicWaitReply: (query: { topicId: string; start: number; pageSize: number }) => Promise<Page<AskEntry>>
  /** True: the password was given a moment ago. */
  getIdentityNeedCheck: () => Promise<boolean>
  postPswCheck: (query: { accessSecret: string; type: 1 }) => Promise<{ status: boolean }>
  postSubscribeSubmit: (query: { expertId: string; clientVersion: 'app' }) => Promise<unknown>
  getSubscribeSummary: (query: { type: 2; rootOrgId?: string }) => Promise<service.Notice>
  /** Texts of the organisation for shared links. */
  componentsShareTempUrl: (organizationId?: string) => Promise<service.ShareTemplate[]>
  setShareCount: (share: { businessId: string; businessType: number; shareType: number }) => Promise<unknown>
}

declare module '@/commons/storeTypes' {
  interface RootState {
    ask: AskState
  }
  interface Mutations {
    SET_ARTICLE_ITEM: Draft
    SET_ARTICLE_ITEMS_ASK: Pick<Draft, 'title' | 'content' | 'text'>
    SET_TABEL_ITEMS: Tag
    DELETE_TABEL_ITMES: Pick<Tag, 'id'>
    CLEAR_TABEL_ITEMS: void
    SET_TOPIC_TYPE: AskState['selTopicType']
    CLEAR_TOPIC_TYPE: void
    /** Puts the rows of an open list under its name. */
    HOLD_ASK_LIST: { name: AskListName; list: Ref<unknown[]> }
    /** The expert's place in the list, which counts only without an id; without a value the follow has ended. */
    ASK_CHANGE_EXPERT_LIST_FOLLOW: { index?: number | string; id?: string; value?: string | null }
  }
  interface Getters {
    /** The chosen topics, in order. */
    tabelItems: Tag[]
    tabelItemsSet: Set<Tag>
  }
  interface Actions extends AskActions {
    /** A detail page tells the list that it was opened from. A name that names no list changes nothing. */
    setAskStatus: (change: ListChange) => void
    setAskReplyStatus: (change: ListChange) => void
  }
}

/** Questions, answers, topics and their followers. The actions of writing and of experts stand in files of their own. */
export const ask: Module<AskState, unknown> = {
  state: () => ({
    ...emptyLists(),
    ...newDraft(),
    askTableSelect: 0,
    askWriteQuestionAndArticle: false,
    askQuestionDetailsDatas: {},
    askDiscussPersonMessage: {},
    topicSquareTypes: [],
    selTopicType: { index: 0, id: '', offsetLeft: 0 },
    topicSquareDetail: {},
    myManagementUpdate: false,
  }),
  getters: {
    tabelItems: state => state.tabelItems,
    tabelItemsSet: state => new Set(state.tabelItems),
  },
  mutations: {
    SET_ARTICLE_ITEM(state, draft: Draft) {
      state.articleItem = draft
    },
    SET_ARTICLE_ITEMS_ASK(state, { title, content, text }: Draft) {
      Object.assign(state.articleItem, { title, content, text })
    },
    SET_TABEL_ITEMS(state, topic: Tag) {
      if (!state.tabelItems.some(({ id }) => id === topic.id)) state.tabelItems.push(topic)
    },
    DELETE_TABEL_ITMES(state, topic: Pick<Tag, 'id'>) {
      state.tabelItems = state.tabelItems.filter(({ id }) => id !== topic.id)
    },
    CLEAR_TABEL_ITEMS(state) {
      state.tabelItems = []
    },
    SET_TOPIC_TYPE(state, type: AskState['selTopicType']) {
      state.selTopicType = type
    },
    CLEAR_TOPIC_TYPE(state) {
      state.selTopicType = { index: 0, id: '', offsetLeft: 0 }
    },
    HOLD_ASK_LIST(state, { name, list }: { name: AskListName; list: Ref<any[]> }) {
      // The store unwraps the reference: the list on the screen and the one in the store are the same.
      ;(state as Record<AskListName, unknown>)[name] = list
    },
    ASK_CHANGE_EXPERT_LIST_FOLLOW(
      { myexpertList },
      { index, id, value }: { index?: number | string; id?: string; value?: string | null },
    ) {
      const expert =
        id === undefined ? myexpertList[Number(index)] : myexpertList.find(row => String(row.id) === String(id))
      if (!expert) return
      expert.careNum = Math.max(
        0,
        (Number(expert.careNum) || 0) + Number(Boolean(value)) - Number(Boolean(expert.followId)),
      )
      expert.followId = value ?? undefined
    },
  },
  actions: {
    setAskStatus({ state }, change: ListChange) {
      changeLists(state, change)
    },
    setAskReplyStatus({ state }, change: ListChange) {
      changeLists(state, change)
    },
    ...later<AskActions>(
      {
        topicSquareAttention: 1,
        topicSquareCancelAttention: 1,
        allDynamic: 1,
        relateToMe: 1,
        activeExpert: 1,
        isExpertFn: 1,
        followExpert: 1,
        getExpertArticles: 1,
        getExpertActive: 1,
        attentionExpertMessage: 1,
        deleteActiveExpertMessage: 1,
        getQuestionDetailsUrl: 1,
        getQuestionReplyUrl: 1,
        getReplyDatas: 1,
        getDiscussDatasUrl: 1,
        askSendDiscussDatasUrl: 1,
        setPraise: 1,
        deletePraise: 1,
        addOrDeleteFollow: 1,
        deleteSomeOneMessageQuestion: 1,
        deleteSomeOneMessageDiscuss: 1,
        askCloseSomeOneMessageDatas: 1,
        askActionSomeOneMessageDatas: 1,
        addBoutiqueQuesetionSelfOrReply: 1,
        deleteBoutiqueQuesetionSelfOrReply: 1,
        topReply: 1,
        postReport: 1,
        getJFPower: 1,
        getTopicSquareType: 1,
        getTopicSquareList: 1,
        getMyAttentionTopic: 1,
        getTopicTrend: 1,
        getTopicWaitReply: 1,
        getIdentityNeedCheck: 1,
        postPswCheck: 1,
        postSubscribeSubmit: 1,
        getSubscribeSummary: 1,
        componentsShareTempUrl: 1,
        setShareCount: 1,
      },
      async () => (await import('./actions')).askActions,
    ),
  },
}
