import type { Module } from 'vuex'
import type {
  ColumnRecord,
  ContentRecord,
  CurrencyNameConfig,
  RewardConfig,
  SharerAccount,
} from '@/apis/knowledge-operation'
import { later } from '@/store/later'
import { communityDraftMutations, emptyCommunityDraft, type CommunityDraft } from '../communityDraft'

export interface KnowledgeOperationState extends CommunityDraft {
  /** The content that is read, or was read last. */
  articalDetail: Partial<ContentRecord>
  /** Every content that a list or a page has brought, by its id: all of them show the same record. */
  contents: Record<string, ContentRecord>
  recommendList: ContentRecord[]
  hotDataList: ContentRecord[]
  /** Recommendations for this member alone: −1 not asked yet, 0 off, 1 on. */
  daGuanFlag: number
  selectedContent: Partial<ContentRecord>
  rewardConfig: RewardConfig
  currencyNameConfig: CurrencyNameConfig
  hotColumns: ColumnRecord[]
  subscribedColumns: ColumnRecord[]
  subscribedColumnLoading: string
  /** Where the film of the content that was opened from the feed stood, in seconds. */
  playTime: Record<string, number>
  sharerDetail: Partial<SharerAccount>
}

export interface CommunityActions {
  /** Loads a content before its page is opened. It rejects where there is nothing to open. */
  getArticleDetailData: (payload: { id: string; vm?: unknown }) => Promise<void>
  getRewardConfig: () => Promise<void>
  getCurrencyConfigName: () => Promise<void>
}

type Prefixed<Names> = { [Name in keyof Names & string as `knowledgeOperation/${Name}`]: Names[Name] }
type State = KnowledgeOperationState

const mutations = {
  /** Rows of a list, or a content's own page: what is known of them is brought up to date. */
  KEEP_CONTENTS({ contents }: State, records: ContentRecord[]) {
    for (const record of records) contents[record.id] = Object.assign(contents[record.id] ?? {}, record)
  },
  /** The account shows as followed, or not, beside each of its contents. */
  FOLLOW_SHARER({ contents, sharerDetail }: State, { id, isAttention }: { id: string; isAttention: boolean }) {
    for (const content of Object.values(contents)) if (content.shareId === id) content.isAttention = isAttention
    if (sharerDetail.id === id) sharerDetail.isAttention = isAttention
  },
  SET_ARTICAL_DETAIL(state: State, record: Partial<ContentRecord>) {
    state.articalDetail = record
  },
  SET_RECOMMEND_LIST(state: State, list: ContentRecord[]) {
    state.recommendList = list
  },
  SET_HOT_DATA_LIST(state: State, list: ContentRecord[]) {
    state.hotDataList = list
  },
  SET_DAGUAN_FLAG(state: State, flag: number) {
    state.daGuanFlag = flag
  },
  SET_SELECTED_CONTENT(state: State, record: Partial<ContentRecord>) {
    state.selectedContent = record
  },
  SET_PLAY_TIME(state: State, playTime: Record<string, number>) {
    state.playTime = playTime
  },
  SET_HOT_COLUMNS(state: State, columns: ColumnRecord[]) {
    state.hotColumns = columns
  },
  SET_SUBSCRIBEDCOLUMNS(state: State, columns: ColumnRecord[]) {
    state.subscribedColumns = columns
  },
  SET_SUBSCRIBED_COLUMN_LOADING(state: State, status: string) {
    state.subscribedColumnLoading = status
  },
  SET_SHARER_DETAIL(state: State, sharer: Partial<SharerAccount>) {
    state.sharerDetail = sharer
  },
  SET_REWARD_CONFIG(state: State, config: RewardConfig) {
    state.rewardConfig = config
  },
  SET_CURRENCY_NAME_CONFIG(state: State, config: CurrencyNameConfig) {
    state.currencyNameConfig = config
  },
}
type Payloads = { [Name in keyof typeof mutations]: Parameters<(typeof mutations)[Name]>[1] }

declare module '@/commons/storeTypes' {
  interface RootState {
    knowledgeOperation: KnowledgeOperationState
  }
  interface Mutations extends Prefixed<Payloads> {}
  interface Actions extends Prefixed<CommunityActions> {}
}

/** The sharer community: what is read there, and what the member is writing. */
export const knowledgeOperation: Module<State, unknown> = {
  namespaced: true,
  state: () => ({
    ...emptyCommunityDraft(),
    articalDetail: {},
    contents: {},
    recommendList: [],
    hotDataList: [],
    daGuanFlag: -1,
    selectedContent: {},
    rewardConfig: {},
    currencyNameConfig: {},
    hotColumns: [],
    subscribedColumns: [],
    subscribedColumnLoading: '',
    playTime: {},
    sharerDetail: {},
  }),
  mutations: { ...communityDraftMutations, ...mutations },
  actions: later<CommunityActions>(
    { getArticleDetailData: 1, getRewardConfig: 1, getCurrencyConfigName: 1 },
    async () => (await import('./actions')).communityActions,
  ),
}
