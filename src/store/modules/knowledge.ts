import type { Module } from 'vuex'

/** An uploaded file, as the shells and the form upload answer it. */
export interface UploadRecord {
  filename?: string
  path?: string
  thumbnailPath?: string
  size?: number
  contentType?: string
  configId?: string
  /** "image", "video" or "file". */
  typeForFE?: string
}

export interface KnowledgeState {
  /** The knowledge entry that is being written. */
  newKnowledge: { resource?: UploadRecord }
}

declare module '@/commons/storeTypes' {
  interface Mutations { SET_NEW_KNOWLEDGE_RESOURCE: UploadRecord }
  interface Actions {
    /** The address under which a protected attachment opens; without one the caller shows it. */
    getDownEncodeAuthAction: (payload: { id: string, title?: string, fromZS?: boolean, knowledgeId?: string, isKnowledge?: boolean, needWaterMask?: boolean }) => Promise<{ url?: string }>
  }
}

export const knowledge: Module<KnowledgeState, unknown> = {
  state: () => ({ newKnowledge: {} }),
  mutations: {
    SET_NEW_KNOWLEDGE_RESOURCE(state, resource: UploadRecord) { state.newKnowledge.resource = resource },
  },
  actions: {
    getDownEncodeAuthAction: async (_, { id }: { id: string }) => (await import('@/apis/course-study')).getProtectedAddress(id),
  },
}
