import { getRuleConfig } from '@/apis/canvas'
import { register } from '../registry'

export interface AssistantState {
  /** The member has been on the chat page, and has asked something there. */
  visited: boolean
  hasAsked: boolean
  /** The question of a course that was sent last by itself. */
  lastAskId: string
}

declare module '@/commons/storeTypes' {
  interface RootState {
    assistant: AssistantState
  }
  interface Mutations {
    ASSISTANT_VISITED: void
    ASSISTANT_ASKED: void
    ASSISTANT_SET_ASK_ID: string
  }
  interface Actions {
    getRuleConfig: (rule: { key: string }) => Promise<{ value?: string } | undefined>
  }
}

/** What the chat page remembers of a member until the login ends. */
register('assistant', {
  state: (): AssistantState => ({ visited: false, hasAsked: false, lastAskId: '' }),
  mutations: {
    ASSISTANT_VISITED(state: AssistantState) {
      state.visited = true
    },
    ASSISTANT_ASKED(state: AssistantState) {
      state.hasAsked = true
    },
    ASSISTANT_SET_ASK_ID(state: AssistantState, id: string) {
      state.lastAskId = id
    },
  },
  actions: { getRuleConfig: (_, { key }: { key: string }) => getRuleConfig(key) },
})
