import { inject, provide, type InjectionKey, type Ref } from 'vue'
import type { ChatItem, Conversation, HeldResource } from './conversation'
import type { useTurns } from './turns'

/** What the parts of a chat know of its page. */
export interface ChatHost {
  conversation: Conversation
  turns: ReturnType<typeof useTurns>
  /** The page stays as it is while one follows what an answer shows. */
  openLink: (address: string) => void
  /** Keeps the page before something opens that leads back here. */
  keepPage: () => void
  openResource: (resource: HeldResource) => unknown
  openTodos: (type: number, item: ChatItem) => void
  openSource: (attachmentId: string, item: ChatItem) => void
}

const key: InjectionKey<ChatHost> = Symbol('chat')
export const provideChat = (host: ChatHost) => provide(key, host)
export const useChat = () => inject(key)!

/** What the company has set for all conversations. */
export const cloudRecommendKey: InjectionKey<Ref<boolean>> = Symbol('cloudRecommend')
export const showsSourcesKey: InjectionKey<Ref<boolean>> = Symbol('showsSources')
