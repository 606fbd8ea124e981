/*
 * Ties the article form in the store to its cached draft. On entry the form is emptied, unless one
 * comes back from a sub page, and then the draft is read into it. Changes are written with a
 * delay, and on leaving, the next path and the login decide whether the draft is flushed or
 * removed. After `finish` no further copy is written.
 */
import { onBeforeUnmount, watch } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import '@/locales/communityWriting'
import type { Tag } from '@/apis/ask-bar'
import { cacheValue, getCacheValue, removeCacheById } from '@/commons/askDraftCache'
import { rootVm } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import { useAskedLeave } from '@/composables/useAskedLeave'
import { keptEvery } from '@/composables/useDraft'
import { store } from '@/store'
import type { CommunityDraft } from '@/store/modules/communityDraft'

/** Pages that are visited in the middle of writing. */
const subPages = ['/tabelManage', '/tagSearch', '/askAddTags', '/photo-page']
/**
 * Compares beginnings, so '/tagSearch/5' counts as well; a missing path becomes the text
 * 'undefined' and matches none.
 */
export const isSubPage = (path: unknown) => subPages.some(page => String(path).startsWith(page))

type Kept = Pick<CommunityDraft, 'articleData' | 'uploadVideo'> & { tags: Tag[] }

/**
 * What is written lives in the store, so that topics and covers can be chosen on pages of their own. A copy on the phone outlives the app.
 * Whoever leaves the form is asked, and takes nothing along; a session that ends leaves the copy to its member.
 */
export function useArticleDraft(articleType: 0 | 1) {
  const { knowledgeOperation: state, ask } = store.state
  const draftId = ['community', articleType, rootVm.global.currentUser?.id ?? '', 'cache'].join('-')
  const snapshot = () =>
    JSON.stringify({ articleData: state.articleData, uploadVideo: state.uploadVideo, tags: ask.tabelItems })

  function hasEntered() {
    const { title, description, columnsItem, coverImg, videoCover, content } = state.articleData
    return Boolean(
      title ||
      description ||
      columnsItem ||
      coverImg.path ||
      videoCover.path ||
      state.uploadVideo.path ||
      (articleType === 0 && content) ||
      ask.tabelItems.length ||
      (articleType === 1 && state.processing),
    )
  }

  function empty() {
    store.commit('knowledgeOperation/CLEAR_ARTICLE')
    store.commit('CLEAR_TABEL_ITEMS')
  }
  async function restore() {
    await getCacheValue(draftId, draft => {
      const kept = draft?.draft as Kept | undefined
      const { title, description, content } = state.articleData
      // What the form already holds wins over the copy: text typed before the cache answered, or
      // kept across a sub page, isn't overwritten.
      if (!kept || title || description || content || state.uploadVideo.path) return
      store.commit('knowledgeOperation/EDIT_ARTICLE', kept.articleData)
      store.commit('knowledgeOperation/SET_VIDEO_INFO', kept.uploadVideo)
      if (!ask.tabelItems.length) for (const tag of kept.tags) store.commit('SET_TABEL_ITEMS', tag)
    })
  }

  let waiting: ReturnType<typeof setTimeout> | undefined
  let isDone = false
  /** The draft as it was last: with the login the store forgets it. */
  let latest = ''
  function keep() {
    clearTimeout(waiting)
    waiting = undefined
    // `latest` is filled before a timer is set, and callers other than the timer check `waiting`,
    // so the empty start value is never parsed.
    if (!isDone) void cacheValue('draft', JSON.parse(latest), draftId)
  }
  watch(snapshot, now => {
    if (!store.state.login.isLogin) return
    latest = now
    // A running timer is left alone, so steady typing is still saved once per interval instead of
    // being put off with every key.
    waiting ??= setTimeout(keep, keptEvery)
  })
  const onHidden = () => {
    if (document.hidden && waiting) keep()
  }
  document.addEventListener('visibilitychange', onHidden)

  let next = ''
  onBeforeRouteLeave(to => {
    next = to.path
  })
  const { leaveFreely } = useAskedLeave({
    mustAsk: () => !isSubPage(next) && hasEntered(),
    question: () => ({ message: $t('communityWriting.leave'), confirmButtonText: $t('communityWriting.leaveYes') }),
  })
  onBeforeUnmount(() => {
    document.removeEventListener('visibilitychange', onHidden)
    // The store stays filled for the way back; only a copy that is still due is written at once.
    if (isSubPage(next)) return waiting ? keep() : undefined
    const isSignedOut = !store.state.login.isLogin
    // Comes before the form is emptied and writes `latest`, not the store, so the member finds the
    // text again after the next login.
    if (isSignedOut && waiting) keep()
    clearTimeout(waiting)
    empty()
    if (!isDone && !isSignedOut) void removeCacheById(draftId)
  })

  // The router notes in the history state which address lies ahead of this one; a sub page there
  // means that one has just come back from it.
  if (!isSubPage(history.state?.forward)) empty()
  void restore()

  return {
    draftId,
    async finish() {
      // Set before the wait, so that a timer that fires meanwhile can't write the draft again
      // after its removal.
      isDone = true
      leaveFreely()
      await removeCacheById(draftId)
    },
  }
}
