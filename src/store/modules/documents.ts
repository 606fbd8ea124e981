import type { Module } from 'vuex'

export interface DocumentsState {
  /** Content of a PDF that has no address of its own, until its view has gone. */
  pdfBase64Str: string
}

declare module '@/commons/storeTypes' {
  interface Mutations { SET_PDFBASE64_STR: string }
}

export const documents: Module<DocumentsState, unknown> = {
  state: () => ({ pdfBase64Str: '' }),
  mutations: {
    SET_PDFBASE64_STR(state, text: string) { state.pdfBase64Str = text },
  },
}
