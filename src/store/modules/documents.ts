import type { Module } from 'vuex'
import type { FileInfo } from '@/apis/course-study/types'
import type { Answer } from '@/commons/network/http'

export interface DocumentsState {
  /** Content of a PDF that has no address of its own, until its view has gone. */
  pdfBase64Str: string
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_PDFBASE64_STR: string
  }
  interface Actions {
    /** The stored file of a book. */
    componentsEpubScanView: (payload: { id: string }) => Promise<Answer<FileInfo>>
  }
}

export const documents: Module<DocumentsState, unknown> = {
  state: () => ({ pdfBase64Str: '' }),
  mutations: {
    SET_PDFBASE64_STR(state, text: string) {
      state.pdfBase64Str = text
    },
  },
  actions: {
    componentsEpubScanView: ({ dispatch }, { id }: { id: string }) => dispatch('getFileInfo', id),
  },
}
