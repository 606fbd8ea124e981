/*
 * Describes the article and video a member is writing, builds a blank one and changes it through
 * mutations. The functions have bare names while their commits are declared with the prefix
 * `knowledgeOperation/`, so they belong in a namespaced module of that name. Title, texts and
 * covers live in `articleData`; the state of the upload lies beside it.
 */
import type { UploadRecord } from './knowledge'

export interface SharerAccount {
  id: string
  name: string
  headPortraitPath?: string
  enjoyType?: number
}
export interface ColumnChoice {
  id: string
  title: string
  /** In hundredths of a coin; 0: free. */ subscriptionPrice?: number
}

/** What a member is writing for the sharer community. */
export interface CommunityDraft {
  articleData: {
    title: string
    description: string
    columnsItem?: ColumnChoice
    coverImg: UploadRecord
    videoCover: UploadRecord
    sharer?: SharerAccount
    content: string
    isFree: boolean
  }
  uploadVideo: UploadRecord
  /** The video is there, its cover isn't yet. */
  processing: boolean
  reconnectNetwork: boolean
  uploadFail: boolean
  communityIsOpen: boolean
}

/**
 * A function, not a constant: the mutations write into `articleData` in place, so a shared blank
 * would carry one draft's words into the next.
 */
export const emptyCommunityDraft = (): CommunityDraft => ({
  articleData: { title: '', description: '', coverImg: {}, videoCover: {}, content: '', isFree: false },
  uploadVideo: {},
  processing: false,
  reconnectNetwork: false,
  uploadFail: false,
  communityIsOpen: false,
})

declare module '@/commons/storeTypes' {
  interface Mutations {
    'knowledgeOperation/SET_TITLE': string
    'knowledgeOperation/SET_DESCRIPTION': string
    'knowledgeOperation/SET_COVER_IMG': UploadRecord
    'knowledgeOperation/SET_VIDEO_INFO': UploadRecord
    'knowledgeOperation/SET_VIDEO_COVER': UploadRecord
    'knowledgeOperation/SET_PROCESSING': boolean
    'knowledgeOperation/SET_RECONNECT_NETWORK': boolean
    'knowledgeOperation/SET_UPLOAD_FAIL': boolean
    'knowledgeOperation/setCommunityIsOpen': boolean
    'knowledgeOperation/EDIT_ARTICLE': Partial<CommunityDraft['articleData']>
    'knowledgeOperation/CLEAR_ARTICLE': void
  }
}

type Draft = CommunityDraft

/** Part of the store of the community. */
export const communityDraftMutations = {
  SET_TITLE({ articleData }: Draft, title: string) {
    articleData.title = title
  },
  SET_DESCRIPTION({ articleData }: Draft, description: string) {
    articleData.description = description
  },
  SET_COVER_IMG({ articleData }: Draft, cover: UploadRecord) {
    articleData.coverImg = cover
  },
  SET_VIDEO_INFO(state: Draft, video: UploadRecord) {
    state.uploadVideo = video
  },
  SET_VIDEO_COVER({ articleData }: Draft, cover: UploadRecord) {
    articleData.videoCover = cover
  },
  // Changes this flag alone. `reconnectNetwork` and `uploadFail` stay as they are, so a caller
  // commits each of them itself.
  SET_PROCESSING(state: Draft, processing: boolean) {
    state.processing = processing
  },
  SET_RECONNECT_NETWORK(state: Draft, reconnects: boolean) {
    state.reconnectNetwork = reconnects
  },
  SET_UPLOAD_FAIL(state: Draft, failed: boolean) {
    state.uploadFail = failed
  },
  setCommunityIsOpen(state: Draft, isOpen: boolean) {
    state.communityIsOpen = isOpen
  },
  EDIT_ARTICLE({ articleData }: Draft, change: Partial<Draft['articleData']>) {
    // A shallow merge: fields that `change` lacks stay, but a given `coverImg` replaces the whole
    // former record.
    Object.assign(articleData, change)
  },
  CLEAR_ARTICLE(state: Draft) {
    // The new `articleData` has no `columnsItem` or `sharer`, so those go too. `communityIsOpen`
    // comes last to win over the blank's `false`: it outlives the article.
    Object.assign(state, { ...emptyCommunityDraft(), communityIsOpen: state.communityIsOpen })
  },
}
