import type { Module } from 'vuex'
import type { Tag } from '@/apis/ask-bar'
import type { NewTag } from '@/apis/askWriting'
import type * as service from '@/apis/knowledge'
import { later } from '@/store/later'
import type { CategoryNode } from './categoryTree'

/** An uploaded file, as the shells and the form upload answer it. */
export interface UploadRecord {
  filename?: string
  path?: string
  thumbnailPath?: string
  size?: number
  contentType?: string
  configId?: string
  /** Path of a film that the phone has kept. */
  localPath?: string
  /** iOS says so of a film and of its cover. */
  uploadReource?: 'video' | 'videoCover'
  /** "image", "video" or "file". */
  typeForFE?: string
}

/** The item that is being handed in. */
export interface NewKnowledge {
  resource?: UploadRecord
  name?: string
  categoryId?: string
  categoryName?: string
  description?: string
  tags: Tag[]
}

export type TabData = Partial<CategoryNode> & { /** Place in the left column; 0 stands for all. */ index?: number }

export interface KnowledgeState {
  /** What the list page shows. */
  knowledgeList: service.KnowledgeRecord[]
  knowledgeFirstList: service.KnowledgeCategory[]
  /** The tree below the chosen category of the first level. */
  knowledgeAllList: CategoryNode[]
  tabData: TabData
  /** What lies below the chosen category of the third level. */
  knowledgeFourthList: Partial<CategoryNode>[]
  newKnowledge: NewKnowledge
}

export interface KnowledgeActions {
  /** Opens an item. `index`: its place in the list page. */
  validateKnowledgeInfo: (payload: {
    type?: number
    knowledgeId: string
    name?: string
    homeConfigId?: string
    index?: number
  }) => void
  getKnowledgeInfo: typeof service.getKnowledge
  getKnowledgeScore: typeof service.getScore
  setKnowledgeScore: typeof service.setScore
  getJudgeDownload: typeof service.hasDownloaded
  setKnowledgeDownCount: typeof service.countDownload
  collectKnowledge: typeof service.countFavourite
  getM3U8FileInfo: (file: { params: { businessId: string }; id: string }) => ReturnType<typeof service.getPlaylist>
  getDocEncryPtionUrl: (file: { id: string }) => ReturnType<typeof service.getSafeDocument>
  /** The address under which a protected attachment opens. Without one the caller shows it; with `fromZS` it is on show already. */
  getDownEncodeAuthAction: (payload: {
    id: string
    title?: string
    fromZS?: boolean
    knowledgeId?: string
    isKnowledge?: boolean
    needWaterMask?: boolean
  }) => Promise<{ url?: string }>
  getKnowledgeFirstList: () => void
  getKnowledgeChildren: typeof service.getCategoriesBelow
  /** Adds a tag of the member's own making to the form. */
  addKnowledgeArticleTag: (tag: NewTag) => Promise<Tag>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_KNOWLEDGE_LIST: service.KnowledgeRecord[]
    SET_KNOWLEDGE_FIRST_LIST: service.KnowledgeCategory[]
    SET_KNOWLEDGE_ALL_LIST: CategoryNode[]
    SET_TABDATA: TabData
    SET_KNOWLEDGE_FOURTH_LIST: Partial<CategoryNode>[]
    /** A new file begins a new form. */
    SET_NEW_KNOWLEDGE_RESOURCE: UploadRecord
    SET_NEW_KNOWLEDGE_NAME: string
    SET_NEW_KNOWLEDGE_CATEGORYID: string
    SET_NEW_KNOWLEDGE_CATEGORYNAME: string
    SET_NEW_KNOWLEDGE_DESCRIPTION: string
    TOGGLE_NEW_KNOWLEDGE_TAG: Tag
    RESTORE_NEW_KNOWLEDGE: NewKnowledge
    CLEAR_NEW_KNOWLEDGE: void
  }
  interface Getters {
    knowledgeTabelItems: Tag[]
    knowledgeTabelItemsSet: Set<string>
  }
  interface Actions extends KnowledgeActions {}
}

export const knowledge: Module<KnowledgeState, unknown> = {
  state: () => ({
    knowledgeList: [],
    knowledgeFirstList: [],
    knowledgeAllList: [],
    tabData: { index: 0 },
    knowledgeFourthList: [],
    newKnowledge: { tags: [] },
  }),
  getters: {
    knowledgeTabelItems: ({ newKnowledge }) => newKnowledge.tags,
    knowledgeTabelItemsSet: ({ newKnowledge }) => new Set(newKnowledge.tags.map(({ name }) => name)),
  },
  mutations: {
    SET_KNOWLEDGE_LIST(state, items: service.KnowledgeRecord[]) {
      state.knowledgeList = items
    },
    SET_KNOWLEDGE_FIRST_LIST(state, categories: service.KnowledgeCategory[]) {
      state.knowledgeFirstList = categories
    },
    SET_KNOWLEDGE_ALL_LIST(state, tree: CategoryNode[]) {
      state.knowledgeAllList = tree
    },
    SET_TABDATA(state, category: TabData) {
      state.tabData = category
    },
    SET_KNOWLEDGE_FOURTH_LIST(state, categories: Partial<CategoryNode>[]) {
      state.knowledgeFourthList = categories
    },
    SET_NEW_KNOWLEDGE_RESOURCE(state, resource: UploadRecord) {
      state.newKnowledge = { resource, tags: [] }
    },
    SET_NEW_KNOWLEDGE_NAME(state, name: string) {
      state.newKnowledge.name = name
    },
    SET_NEW_KNOWLEDGE_CATEGORYID(state, id: string) {
      state.newKnowledge.categoryId = id
    },
    SET_NEW_KNOWLEDGE_CATEGORYNAME(state, name: string) {
      state.newKnowledge.categoryName = name
    },
    SET_NEW_KNOWLEDGE_DESCRIPTION(state, description: string) {
      state.newKnowledge.description = description
    },
    TOGGLE_NEW_KNOWLEDGE_TAG({ newKnowledge }, tag: Tag) {
      const others = newKnowledge.tags.filter(({ name }) => name !== tag.name)
      newKnowledge.tags = others.length < newKnowledge.tags.length ? others : [...others, tag]
    },
    RESTORE_NEW_KNOWLEDGE(state, form: NewKnowledge) {
      state.newKnowledge = form
    },
    CLEAR_NEW_KNOWLEDGE(state) {
      state.newKnowledge = { tags: [] }
    },
  },
  actions: later<KnowledgeActions>(
    {
      validateKnowledgeInfo: 'opens',
      getKnowledgeInfo: 1,
      getKnowledgeScore: 1,
      setKnowledgeScore: 1,
      getJudgeDownload: 1,
      setKnowledgeDownCount: 1,
      collectKnowledge: 1,
      getM3U8FileInfo: 1,
      getDocEncryPtionUrl: 1,
      getDownEncodeAuthAction: 1,
      getKnowledgeFirstList: 1,
      getKnowledgeChildren: 1,
      addKnowledgeArticleTag: 1,
    },
    async () => (await import('./actions')).knowledgeActions,
  ),
}
