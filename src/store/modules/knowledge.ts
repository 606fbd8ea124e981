import type { Module } from 'vuex'
import type * as service from '@/apis/knowledge'
import { rootVm } from '@/commons/root'

/** An uploaded file, as the shells and the form upload answer it. */
export interface UploadRecord {
  filename?: string
  path?: string
  thumbnailPath?: string
  size?: number
  contentType?: string
  configId?: string
  /** Of a film that the phone has kept. */
  localPath?: string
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
    /** Opens a knowledge item. */
    validateKnowledgeInfo: (payload: { type?: number, knowledgeId: string, name?: string, homeConfigId?: string }) => Promise<void>
    getKnowledgeInfo: typeof service.getKnowledge
    getKnowledgeScore: typeof service.getScore
    setKnowledgeScore: typeof service.setScore
    /** The address under which a protected attachment opens; without one the caller shows it. */
    getDownEncodeAuthAction: (payload: { id: string, title?: string, fromZS?: boolean, knowledgeId?: string, isKnowledge?: boolean, needWaterMask?: boolean }) => Promise<{ url?: string }>
  }
}

const load = () => import('@/apis/knowledge')

export const knowledge: Module<KnowledgeState, unknown> = {
  state: () => ({ newKnowledge: {} }),
  mutations: {
    SET_NEW_KNOWLEDGE_RESOURCE(state, resource: UploadRecord) { state.newKnowledge.resource = resource },
  },
  actions: {
    async validateKnowledgeInfo(_, { type, knowledgeId, name, homeConfigId }: { type?: number, knowledgeId: string, name?: string, homeConfigId?: string }) {
      await rootVm.$router.push({ name: 'knowledge-detail-index', params: { id: knowledgeId }, query: { type, name, homeConfigId } })
    },
    getKnowledgeInfo: async (_, item: Parameters<typeof service.getKnowledge>[0]) => (await load()).getKnowledge(item),
    getKnowledgeScore: async (_, id: string) => (await load()).getScore(id),
    setKnowledgeScore: async (_, rating: Parameters<typeof service.setScore>[0]) => (await load()).setScore(rating),
    getDownEncodeAuthAction: async (_, { id }: { id: string }) => (await import('@/apis/course-study')).getProtectedAddress(id),
  },
}
