import { defineComponent, h } from 'vue'
import { AskItemType, type AskEntry } from '@/apis/ask-bar'
import { fetchOwnEntries } from '@/apis/askOwn'
import type { ListPage, ListRequest } from '@/commons/paging'
import { store } from '@/store'
import type { AskListName } from '@/store/modules/ask'
import '@/store/modules/askOwn'
import EntryListPage from './EntryListPage.vue'

/** What tells the lists of a member's questions, articles and answers apart. */
export interface EntryListKind {
  name: AskListName
  /** Key of the title's text; `missing` is one too. */
  title: string
  missing: string
  load: (request: ListRequest) => Promise<ListPage<AskEntry> | undefined>
  /** The member has written what it holds. */
  isOwn?: boolean
  isOpenToMuted?: boolean
  /** Another list, in the page's head. */
  beside?: { title: string; to: string }
}

/** Each is kept as a view of its own. */
const page = (name: string, kind: EntryListKind) => defineComponent({ name, setup: () => () => h(EntryListPage, kind) })
const offset = ({ page, pageSize }: ListRequest) => ({ start: (page - 1) * pageSize, pageSize })

export const MyAskContent = page('ProfileMyAskContent', {
  name: 'profileMyAskContentDatas',
  title: 'myAttentionContent',
  missing: 'noFollowed',
  load: ({ page, pageSize }) => store.dispatch('getFollowContentDatas', { page, pageSize }),
})
export const MyAskQuestion = page('ProfileMyAskQuestion', {
  name: 'profileMyAskQuestionDatas',
  title: 'myContent',
  missing: 'noContent',
  isOwn: true,
  beside: { title: 'myArticles', to: '/profile/myAskArticle' },
  load: request => store.dispatch('getFollowMyQuestionDatas', offset(request)),
})
export const MyAskArticle = page('ProfileMyAskArticle', {
  name: 'profileMyAskArticleDatas',
  title: 'myArticles',
  missing: 'noArticles',
  isOwn: true,
  isOpenToMuted: true,
  load: ({ page, pageSize }) => store.dispatch('getFollowMyArticleDatas', { page, pageSize }),
})
export const MyAskAnswer = page('ProfileMyAskAnswer', {
  name: 'profileMyAskAnswerDatas',
  title: 'myDiscuss',
  missing: 'noDiscuss',
  isOwn: true,
  load: request => fetchOwnEntries({ type: AskItemType.discussion, ...offset(request) }),
})
