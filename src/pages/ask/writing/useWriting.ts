/*
 * Keeps the state of one writing form: loads the text, saves a copy at intervals and settles on
 * leaving what becomes of that copy. A text comes from the store, the server, the session or the
 * copy, and ends in `draft`; the topics stay in the store. A watcher compares both with the
 * snapshot `opened` and starts the timer for `keep`. The unmount hook hands the text to the store
 * for a topics page, or clears up; a caller that has published calls `finish` first.
 */
import { computed, onBeforeUnmount, reactive, ref, watch } from 'vue'
import { onBeforeRouteLeave, useRoute } from 'vue-router'
import { fetchQuestion, fetchReply, type AskQuestion, type Tag } from '@/apis/ask-bar'
import { cacheValues, getCacheValue, removeCacheById } from '@/commons/askDraftCache'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { tabStorage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { sourceTypeOf, type ShareMessage } from '@/components/SocialSharing/record'
import { keptEvery } from '@/composables/useDraft'
import { useAskedLeave } from '@/composables/useAskedLeave'
import { useLoad } from '@/composables/useLoad'
import { store } from '@/store'
import type { Draft } from '@/store/modules/ask'
import { kindOf, type Kind } from './kinds'

/** Pages that are visited in the middle of writing. */
const tagPages = ['/tabelManage', '/tagSearch', '/askAddTags']
const isTagPage = (path: unknown) => tagPages.some(page => String(path).startsWith(page))
const shareKey = 'askShareData'

function setTags(tags: Tag[]) {
  store.commit('CLEAR_TABEL_ITEMS')
  for (const tag of tags) store.commit('SET_TABEL_ITEMS', tag)
}

const textOf = ({
  content,
  contentTxt,
  contentText,
  videoId,
  videoPath,
  videoCoverPath,
  img,
}: Partial<AskQuestion>): Draft => ({
  content: content ?? '',
  text: contentTxt ?? contentText ?? '',
  videoId: videoId ?? '',
  videoPath: videoPath ?? '',
  videoCoverPath: videoCoverPath ?? '',
  img: img ?? '',
})

/**
 * The text that is being written, with a copy on the phone for its author alone. What is new and no share stays there until it is published;
 * about anything else a step back asks, and takes the copy away. A visit to the topics takes the text along.
 */
export function useWriting() {
  // A copy of the route's values, so `cacheId` still names this page's text once the route has
  // moved on.
  const { name, params, query } = { ...useRoute() }
  const isNew = params.handleFlag === 'new'
  const kind = ref<Kind>(name === 'AskWriteArticl' ? 'share' : kindOf(params.typeFlag))
  const tags = computed(() => store.state.ask.tabelItems)
  const handed = store.state.ask.articleItem
  const cameBack = isTagPage(history.state?.forward)
  const memberId = String(rootVm.global.currentUser?.id ?? '')
  const draft = reactive<Draft>({ title: '', content: '', text: '' })
  /** What is written stays when one leaves the page. */
  const isKept = isNew && (kind.value === 'question' || kind.value === 'article')
  const editedId = String(query.id ?? params.id ?? handed.id ?? '')
  // A new question of member 5 gets 'new-question-5-cache', a new share of object 42
  // 'new-share-42-5-cache'. The key hangs on `kind` and `draft.shareObjectId`, so it is final only
  // after the published text or the share has been read.
  const cacheId = () =>
    [
      params.handleFlag,
      kind.value,
      ...(isNew ? [] : [editedId]),
      ...(isNew && draft.shareObjectId ? [draft.shareObjectId] : []),
      memberId,
      'cache',
    ].join('-')
  // Whoever opens a form next begins anew.
  store.commit('SET_ARTICLE_ITEM', {})

  async function readDraft() {
    if (isKept && !cameBack) store.commit('CLEAR_TABEL_ITEMS')
    await getCacheValue(cacheId(), kept => {
      // A text that exists already stands there as it is.
      if (!isKept && !kept?.textareaArray) return
      const {
        title = '',
        textareaArray: [content = '', text = ''] = [],
        videoDataArray: [videoId = '', videoPath = '', videoCoverPath = '', videoSize = 0] = [],
        tabelItems = [],
        coverImg,
      } = (kept ?? {}) as KeptText
      Object.assign(draft, { title, content, text, videoId, videoPath, videoCoverPath, videoSize, coverImg })
      // Topics just chosen on a topics page outrank those of the copy. The fallback covers a
      // stored null, which the default above lets through.
      if (!isKept || !tags.value.length) setTags(tabelItems || [])
    })
  }

  /** After a reload only the session knows what is to be shared. */
  function readShare() {
    const shared = tryJson<ShareMessage>(tabStorage.get(shareKey), {})
    Object.assign(
      draft,
      handed.shareObjectId
        ? handed
        : {
            content: '',
            text: '',
            defaultCoverImg: shared.thumb,
            shareObjectId: shared.id,
            shareTitle: shared.title?.replace(/^【.*?】/, ''),
            shareType: sourceTypeOf(shared),
          },
    )
    if (!draft.shareObjectId) throw Object.assign(new Error('nothing to share'), { status: 404 })
  }

  async function readPublished(id: string, isNeeded: () => boolean) {
    if (kind.value === 'discuss') {
      const questionId = query.questionId && String(query.questionId)
      // Without the question only the title is lost, so its failure is swallowed; a failing reply
      // ends the loading.
      const [{ question, ...reply }, about] = await Promise.all([
        fetchReply(id),
        questionId && fetchQuestion(questionId).catch(() => undefined),
      ])
      return (
        isNeeded() &&
        Object.assign(draft, textOf(reply), {
          id,
          questionId: question?.id ?? questionId,
          title: question?.title ?? (about || undefined)?.title ?? '',
        })
      )
    }
    const detail = await fetchQuestion(id)
    if (!isNeeded()) return
    if (!detail) throw Object.assign(new Error('no such text'), { status: 404 })
    const { title, shareObjectId, shareTitle, shareType, questionTopics } = detail
    kind.value = detail.type === 2 ? 'article' : detail.type === 3 ? 'share' : 'question'
    Object.assign(draft, textOf(detail), { id, title: title ?? '', shareObjectId, shareTitle, shareType })
    setTags((questionTopics ?? []).flatMap(entry => entry?.topic ?? []))
  }

  let waiting: ReturnType<typeof setTimeout> | undefined
  const isSaved = ref(false)
  // A timer that already runs is left alone: steady typing is saved once per interval instead of
  // being put off until a pause.
  function changed() {
    isSaved.value = false
    waiting ??= setTimeout(keep, keptEvery)
  }

  const fields = () => JSON.stringify([draft, tags.value])
  let opened = ''
  const { status, load } = useLoad(async isNeeded => {
    if (cameBack && Object.keys(handed).length) {
      Object.assign(draft, handed)
      // No snapshot equals this word, so a text brought back from a topics page counts as changed.
      opened = 'elsewhere'
      return changed()
    }
    if (!isNew) await readPublished(editedId, isNeeded)
    else if (isKept) await readDraft()
    else readShare()
    if (!isNeeded()) return
    // For an edited text or a share the snapshot is taken before the copy is laid over it; a
    // restored copy that differs thus counts as a change, and leaving asks.
    opened = fields()
    if (!isKept) await readDraft()
  })

  // Writes only if a change is waiting. `waiting` is cleared before the write, so typing meanwhile
  // starts a new timer, and `isSaved` then stays false.
  async function keep() {
    if (!waiting) return
    clearTimeout(waiting)
    waiting = undefined
    const { title, content, text, videoId, videoPath, videoCoverPath, videoSize, coverImg } = draft
    await cacheValues(
      {
        title,
        textareaArray: [content, text],
        videoDataArray: [videoId, videoPath, videoCoverPath, videoSize],
        tabelItems: latestTags,
        coverImg,
      },
      cacheId(),
    )
    isSaved.value = isKept && !waiting
  }
  /** With the login the store forgets them. */
  let latestTags: Tag[] = tags.value.map(tag => ({ ...tag }))
  watch(fields, now => {
    // Signing out empties the topics in the store; without this stop the last copy of them would
    // be overwritten before the final save.
    if (!store.state.login.isLogin) return
    latestTags = tags.value.map(tag => ({ ...tag }))
    if (!status.value && now !== opened) changed()
  })
  /** A phone may end a page that it has put aside. */
  const onHidden = () => {
    if (document.hidden) void keep()
  }
  document.addEventListener('visibilitychange', onHidden)

  let next = ''
  let isDone = false
  onBeforeRouteLeave(to => {
    next = to.path
  })
  const { leaveFreely } = useAskedLeave({
    mustAsk: () => !isKept && !status.value && !isTagPage(next) && fields() !== opened,
    question: () => ({ message: $t('askStrings.askLeaveText'), confirmButtonText: $t('askStrings.askLeave') }),
  })
  // `keep` takes the text and the topics before its first await, so the store may be emptied right
  // after the call. On the way to a topics page the hook ends early: the topics must stay in the
  // store, and the text goes along. Otherwise the copy of an unfinished edit or share is deleted,
  // except after signing out.
  onBeforeUnmount(() => {
    document.removeEventListener('visibilitychange', onHidden)
    const isSignedOut = !store.state.login.isLogin
    if (!isDone && (isKept || isSignedOut || isTagPage(next))) void keep()
    else clearTimeout(waiting)
    if (isTagPage(next)) return store.commit('SET_ARTICLE_ITEM', { ...draft })
    store.commit('CLEAR_TABEL_ITEMS')
    if (kind.value === 'share') tabStorage.remove(shareKey)
    if (!isKept && !isDone && !isSignedOut) void removeCacheById(cacheId())
  })

  return {
    kind,
    isNew,
    draft,
    tags,
    status,
    load,
    isSaved,
    cacheId,
    /** The server has it: nothing of it stays on the phone. */
    async finish() {
      // The flag tells the unmount hook not to save. The timer is stopped before the removal, else
      // it could write the copy back afterwards.
      isDone = true
      clearTimeout(waiting)
      waiting = undefined
      leaveFreely()
      await removeCacheById(cacheId())
    },
  }
}

/**
 * The arrays are read by position: content, then text; id, path, cover and size of the video.
 * `keep` and `readDraft` must agree on it.
 */
interface KeptText {
  title?: string
  textareaArray?: string[]
  videoDataArray?: [string?, string?, string?, number?]
  tabelItems?: Tag[]
  coverImg?: string
}
