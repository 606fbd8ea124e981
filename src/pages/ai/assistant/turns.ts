/*
 * Runs the turns of a conversation, with conversation.turn as the lock that reply, askResult and
 * the others check first. A question becomes a request and an entry for its answer; when the
 * stream is done, goOn decides by the recognised intentions whether to ask back, follow one, or
 * add further questions. Follow-ups write into an entry step by step, so the screen shows each
 * state. Pausing releases the lock at once, which is why longer steps check turn.isStopped after
 * they have waited. Extras of an ordinary answer load after the turn, outside the lock.
 */
import {
  chatPublicFlag,
  getAskResult,
  getExtensionQestion,
  getStudyTasks,
  getTodoTasks,
  type AskRequest,
  type QuestionInfo,
} from '@/apis/assistant'
import { ChatType, publicConfirmEnum, publicQueryStatusEnum } from '@/api/assistant'
import { failureText, toast } from '@/commons/screen/toast'
import { $t, labelled } from '@/commons/texts/i18n'
import { store } from '@/store'
import { streamAnswer, type Listener } from './answerStream'
import { addItem, type ChatItem, type Conversation, type LoadingType, type Turn } from './conversation'
import { intentions, isOnComputersOnly, labelOf } from './intentions'
import { chatTypeFields, historyBefore, isOpenToIntentions, switchesOf } from './request'

export interface Question {
  value?: string
  questionInfo?: QuestionInfo
  suggestion?: string
  businessType?: number
  needIntentionRecognition?: boolean
}

/** What the course page has open: a summary is one of that. */
function openSection() {
  // Falls back to the first chapter and its first section when the active ones aren't found.
  // Undefined when there is no section, and the summary then runs without one.
  const { courseChapters, activeChapter, currentSection } = store.state.study
  const chapter = courseChapters.find(({ id }) => id === activeChapter) ?? courseChapters[0]
  const section =
    chapter?.courseChapterSections.find(({ id }) => id === currentSection) ?? chapter?.courseChapterSections[0]
  return section && { sectionId: currentSection || section.id, attachmentId: section.resourceId }
}

/**
 * Divides both scores by 100 for the request: 850 becomes 8.5. A missing memberScore stays missing
 * instead of becoming NaN.
 */
const scores = ({ memberScore, totalScore, ...question }: QuestionInfo): QuestionInfo => ({
  ...question,
  memberScore: memberScore === undefined ? undefined : memberScore / 100,
  totalScore: totalScore / 100,
})

/** Stops what runs. The answer stays as far as it came. */
export function pauseChat(conversation: Conversation) {
  const { turn } = conversation
  if (!turn) return
  // Marked before the abort, so that code which wakes up from it already sees the stop.
  turn.isStopped = true
  const last = conversation.chatList[conversation.chatList.length - 1]
  if (last?.role === 'assistant') Object.assign(last, { isAbort: true, waiting: undefined })
  turn.controller?.abort()
  // Released here, not only when the work ends: the next question can be asked at once.
  conversation.turn = undefined
}

/**
 * The turns of a conversation: a question, what the service makes of it, and the searches and further answers that
 * follow. One runs at a time, and whatever becomes of it, it ends once.
 */
export function useTurns(conversation: Conversation, cloudRecommend: () => boolean, listener?: Listener) {
  async function run(work: (turn: Turn) => Promise<void>) {
    if (conversation.turn) return
    conversation.turn = { isStopped: false }
    // Read back from the conversation, because a reactive one hands out a proxy and the comparison
    // below needs the same object.
    const turn = conversation.turn
    try {
      await work(turn)
    } finally {
      // After a pause a newer turn may already be in its place; that one must not be ended here.
      if (conversation.turn === turn) conversation.turn = undefined
    }
  }

  const stream = (turn: Turn, item: ChatItem, request: AskRequest) =>
    streamAnswer(conversation, turn, item, request, listener)

  /** The entry that waits for an answer. Follow-ups of it send its switches and history again. */
  const answerTo = (
    {
      enableThinking,
      enableWebSearch,
      history,
      businessType,
    }: Pick<ChatItem, 'enableThinking' | 'enableWebSearch' | 'history' | 'businessType'>,
    waiting: LoadingType = 'think',
  ) =>
    addItem(conversation, {
      role: 'assistant',
      waiting,
      enableThinking,
      enableWebSearch,
      history,
      businessType,
      sessionId: conversation.sessionId,
    })

  /** Asks a question. False when there is none, or a turn still runs. */
  function reply({ value, questionInfo, suggestion, businessType, needIntentionRecognition }: Question = {}): boolean {
    if (conversation.turn) return false
    // A question handed over goes before one that the conversation holds. Either one empties the
    // history and switches the default intention recognition off.
    const about = questionInfo ?? conversation.questionInfo
    const typed = value ?? conversation.replyVal.trim()
    const chip = questionInfo ? '' : conversation.chip
    // The chip stands before the typed text. The text of a handed-over question serves only when
    // both are empty.
    let question = chip + typed || questionInfo?.question
    if (!question) {
      toast(`${$t('jux.371522083882143744')}！`)
      return false
    }
    // Only the first message of a task conversation gets the label, so this has to come before the
    // question is added.
    if (conversation.chatType === ChatType.TASK_ASSISTANT && !conversation.chatList.length)
      question = labelled($t('jux.548369600530747392'), question)
    addItem(conversation, { role: 'user', content: question, suggestion, chip })

    // Later fields win: those of the chat type and the switches over the plain ones, and the empty
    // history of a chosen question over the one built here. The list already ends with the new
    // question when historyBefore reads it. A chatId goes along only in a favourite conversation.
    const request: AskRequest = {
      businessType: businessType ?? conversation.chatType,
      businessName: conversation.businessName,
      question,
      history: historyBefore(conversation.chatList),
      sessionId: conversation.sessionId,
      suggestion,
      needIntentionRecognition:
        needIntentionRecognition ?? (isOpenToIntentions(conversation.chatType) && !about && !businessType),
      ...chatTypeFields(conversation),
      ...switchesOf(conversation),
      ...(about && { questionInfo: scores(about), history: [] }),
      ...(conversation.isFavorite && conversation.chatId && { chatId: conversation.chatId }),
    }
    // The chosen question goes with its message: the next one has its history again.
    Object.assign(conversation, { replyVal: '', chip: '', questionInfo: undefined })
    store.commit('ASSISTANT_ASKED')
    // The typed text goes along without the chip, so that it can be put back into the input.
    void ask(request, typed)
    return true
  }

  const ask = (request: AskRequest, typed = '') =>
    run(async turn => {
      // The answer gets an entry of its own with the history and switches of the request, which
      // later follow-ups read from there.
      const item = answerTo(request)
      if (await stream(turn, item, request)) return goOn(turn, item)
      // Refused before a word of an answer: one needn't type it again.
      if (item.failure && !item.content && !conversation.replyVal) conversation.replyVal = typed
    })

  /** A cut or refused answer is asked for again only by a tap. */
  function askAgain({ request }: ChatItem) {
    // The stored request is sent again with the present session, since that may have changed. The
    // new answer gets an entry of its own.
    if (request && !conversation.turn) void ask({ ...request, sessionId: conversation.sessionId })
  }

  /** What the service has recognised decides how the turn goes on. Several possibilities are for the person to choose from. */
  async function goOn(turn: Turn, item: ChatItem) {
    // The open question about public sources comes before any intention. A single intention is
    // followed in the same entry; with two or more the turn ends here and askResult starts another
    // one after the choice.
    const { publicQueryStatus, content } = item
    const intentionList = item.intentionList ?? []
    if (publicQueryStatus === publicQueryStatusEnum.NO_SEARCH_CONFIRM) return askPublicFlag(item)
    if (intentionList.length === 1) return follow(turn, item, item, intentionList[0])
    // Not awaited, so the turn ends and the next question can be asked while this loads.
    if (!intentionList.length && content) void extend(item)
  }

  /** The choice among several intentions; only the first one counts. */
  function askResult(item: ChatItem, intention: string) {
    if (item.intention || conversation.turn) return
    // Set at once: it marks the choice as made, and another tap then returns above.
    item.intention = intention
    addItem(conversation, { role: 'user', content: labelOf(intention), notHistory: true })
    void run(turn => follow(turn, item, answerTo(item, intentions[intention]?.loadingType), intention))
  }

  /** `source` is the entry with the recognised question, `item` the one that takes the result. */
  async function follow(turn: Turn, source: ChatItem, item: ChatItem, intention: string) {
    // Ties the result to the order and chat of the recognised question. Changes little when source
    // and item are the same entry.
    const { rewrittenQuestion = '', orderNo, chatId } = source
    Object.assign(item, { intention, rewrittenQuestion, orderNo, chatId, waiting: undefined })
    // The entry keeps its intention but no longer waits; nothing is asked of the service.
    if (isOnComputersOnly(intention)) return
    // These three look something up first; the other intentions go straight to a written answer.
    if (['SEARCH', 'STUDY_TASK', 'TODO_TASK'].includes(intention)) {
      item.waiting = intentions[intention]!.loadingType
      if (intention === 'SEARCH') await search(turn, item)
      else await (intention === 'STUDY_TASK' ? studyTasks : todoTasks)(turn, item)
      item.waiting = undefined
      return
    }
    const section = intention === 'COURSEWARE_SUMMARY' ? openSection() : undefined
    // A course summary is sent as 21 and a courseware summary as 22, the latter only with a
    // section at hand. Otherwise the type of the source entry stays, or that of the conversation.
    const businessType =
      intention === 'COURSE_SUMMARY' ? 21 : section ? 22 : (source.businessType ?? conversation.chatType)
    item.waiting = intentions[intention]?.loadingType ?? 'think'
    await answerFrom(turn, item, {
      businessType,
      question: rewrittenQuestion,
      params: { intentSource: intention },
      ...(section && { extra: section }),
    })
  }

  /** A further answer within the turn. */
  async function answerFrom(
    turn: Turn,
    item: ChatItem,
    request: Pick<AskRequest, 'businessType' | 'question' | 'params' | 'resourceId' | 'extra'>,
  ) {
    const { orderNo, chatId, history = [] } = item
    // The followed intention is cleared, so the entry doesn't offer it again while the new answer
    // comes in.
    item.intentionList = []
    const fields = chatTypeFields(conversation)
    // businessType is repeated after the fields of the chat type, as these can carry one that
    // would otherwise win. The switches come from the entry, so changing them in the meantime
    // doesn't affect a running follow-up.
    const isDone = await stream(turn, item, {
      sessionId: conversation.sessionId,
      orderNo,
      chatId,
      history,
      ...request,
      ...fields,
      businessType: request.businessType,
      ...switchesOf(item),
      ...(fields.history && { history: fields.history }),
    })
    // Entries with a type came from a lookup that has already set their extension.
    if (isDone && !item.type) void extend(item)
  }

  /** Resources that were asked for. */
  async function search(turn: Turn, item: ChatItem) {
    Object.assign(item, { type: 'resourceFirst', intentionType: 'SEARCH', intentionList: [] })
    // Has to come before the finds: findResources reads the keyword from the extension and takes
    // another way without one.
    await getExtensionQes(item)
    // A pause during the request ends the work here, before a search starts.
    if (turn.isStopped) return
    item.waiting = undefined
    await showFinds(item)
    if (turn.isStopped) return
    // showFinds sets finds even after a failure, with an empty list. Then first is undefined, its
    // type becomes NaN, and no course is handed on.
    const [first] = item.finds!.allItem
    // Only a course in first place is spoken about. A recommended one with cateid "1" and itemid
    // "77" gives the id "77"; a found one has its type in resourceType and its id in id.
    await resourceBack(
      turn,
      item,
      Number(first?.cateid ?? first?.resourceType) === 1
        ? { id: String(first.itemid ?? first.id), name: first.name }
        : undefined,
    )
  }

  async function studyTasks(turn: Turn, item: ChatItem) {
    Object.assign(item, { type: 'resourceFirst', intentionType: 'STUDY_TASK', intentionList: [] })
    // A failure is kept as text and the work goes on with no tasks, so the entry still gets
    // finished.
    const found = await getStudyTasks(followUpOf(item)).catch(failure => {
      item.failure = failureText(failure)
    })
    if (turn.isStopped) return
    item.waiting = undefined
    const { relationQuestions, isMatch, studyTaskDetailVos: tasks } = found || {}
    // Nameless tasks go before the first one is taken, so the further answer is about a task that
    // remains in the list.
    const studyTaskDetailVos = (tasks ?? []).filter(task => task?.name)
    item.extension = { relationQuestions, isMatch, studyTaskDetailVos }
    const [first] = studyTaskDetailVos
    await resourceBack(turn, item, Number(first?.businessType) === 1 ? first : undefined)
  }

  async function todoTasks(turn: Turn, item: ChatItem) {
    item.intentionList = []
    try {
      const { todoTaskCntList, relationQuestions, isMatch, keyword } = (await getTodoTasks(followUpOf(item))) ?? {}
      // A stopped turn leaves the entry without type and tasks, even when the answer arrives
      // later.
      if (turn.isStopped) return
      Object.assign(item, {
        type: 'todoTask',
        taskItem: todoTaskCntList ?? [],
        extension: { relationQuestions, keyword: '' },
        isMatch,
        keyword,
        finished: true,
      })
    } catch (failure) {
      item.failure = failureText(failure)
    }
  }

  const followUpOf = ({ rewrittenQuestion = '', orderNo, chatId }: ChatItem) => ({
    rewrittenQuestion,
    orderNo,
    chatId,
    businessType: conversation.chatType,
  })

  /** The assistant goes on to speak about a course that was found first. */
  async function resourceBack(turn: Turn, item: ChatItem, course?: { id: string; name: string }) {
    // Without a course nothing more follows, so the entry is finished here.
    if (!course) {
      item.finished = true
      return
    }
    item.replayLoading = true
    await answerFrom(turn, item, {
      businessType: chatTypeFields(conversation).businessType ?? conversation.chatType,
      resourceId: course.id,
      question: item.rewrittenQuestion ?? '',
      params: { intentSource: item.intentionType, resourceName: course.name },
    })
  }

  /** What belongs to an answer: further questions, and the words to find resources by. */
  async function getExtensionQes(item: ChatItem) {
    // The rewritten question is preferred; an empty one falls through to the question of the
    // request.
    const asked = item.rewrittenQuestion || item.request?.question || ''
    const answer = await getExtensionQestion({
      question: asked,
      businessType: item.businessType ?? conversation.chatType,
      answer: item.content ?? '',
      orderNo: item.orderNo,
    }).catch(() => undefined)
    // A failure ends as an empty keyword: an ordinary answer then gets no finds, while an
    // asked-for search goes on without a keyword.
    item.extension = answer ?? { keyword: '' }
  }

  async function showFinds(item: ChatItem) {
    item.finds = { status: 'loading', keyType: '', allItem: [] }
    // The import is part of the chain, so code that fails to load shows as a failed search too.
    // Nothing is thrown to the callers.
    item.finds = await import('./resources/find')
      .then(({ findResources }) => findResources(item, cloudRecommend()))
      .catch(() => ({ status: 'failed' as const, keyType: '' as const, allItem: [] }))
  }

  /** An ordinary answer is complete without it: one can ask on meanwhile. */
  async function extend(item: ChatItem) {
    // Other chat types get neither further questions nor resources.
    if (!isOpenToIntentions(conversation.chatType) && conversation.chatType !== ChatType.EXPERT) return
    await getExtensionQes(item)
    if (item.extension?.keyword) await showFinds(item)
  }

  async function askPublicFlag(item: ChatItem) {
    item.publicQuery = { status: 'loading' }
    try {
      const { result } = await chatPublicFlag({ businessType: item.businessType ?? conversation.chatType })
      item.publicQuery = { status: result === 1 ? 'open' : 'closed' }
      // Ends the asking back when public search is closed. After a failed request the status stays
      // as it is, so the flag can be asked for again.
      if (result !== 1) item.publicQueryStatus = publicQueryStatusEnum.END
    } catch {
      item.publicQuery = { status: 'failed' }
    }
  }

  /** The answer to the question whether public sources may be searched. */
  function publicQueryConfirm(item: ChatItem, isPublicDomain: number) {
    if (conversation.turn || !item.publicQuery || item.publicQuery.chosen) return
    const question = $t(isPublicDomain ? 'jux.102528' : 'jux.102529')
    // Set before anything is sent, so the same entry takes one answer only.
    item.publicQuery.chosen = question
    addItem(conversation, { role: 'user', content: question, notHistory: true })
    const { chatId, orderNo, suggestion, extension, businessType } = item
    // The message in the list is marked as not history, so a copy without the mark is put at the
    // end, where reply has its question too.
    const request: AskRequest = {
      history: historyBefore([...conversation.chatList, { key: 0, role: 'user', content: question }]),
      ...chatTypeFields(conversation),
      ...switchesOf(conversation),
      chatId,
      orderNo,
      suggestion,
      extension,
      sessionId: item.sessionId || conversation.sessionId,
      businessType: businessType ?? conversation.chatType,
      question,
      params: { isPublicDomain },
      publicQueryStatus: publicQueryStatusEnum.END,
    }
    item.publicQueryStatus = publicQueryStatusEnum.END
    // A yes runs as a full question with an answer of its own; a no only waits until the service
    // has noted it.
    if (isPublicDomain === publicConfirmEnum.YES) return void ask(request)
    void run(turn => refusePublicSearch(turn, request))
  }

  /** The service only takes note; it is said once that this was all. */
  const refusePublicSearch = (turn: Turn, request: AskRequest) =>
    new Promise<void>(resolve => {
      // The abort already resolves the promise through the listener below; the second resolve does
      // nothing.
      const close = (failure?: string) => {
        turn.controller?.abort()
        addItem(conversation, {
          role: 'assistant',
          publicQueryStatus: publicQueryStatusEnum.END,
          publicQuery: { status: 'closed' },
          notHistory: true,
          finished: true,
          failure,
        })
        resolve()
      }
      turn.controller = getAskResult({
        params: request,
        // Without an error event a code of 200 closes without a failure, also as a string.
        // Otherwise the text for the code comes first, then the message of the service, then a
        // general one.
        onMessage: ({ event, code, msg }) =>
          close(
            event !== 'error' && Number(code) === 200
              ? undefined
              : ($t('errorCodeStrings') as Record<string, string>)[String(code)] || msg || $t('jux.263566744667426816'),
          ),
        onErrorOrClose: failure => close(failure ? failureText(failure) : undefined),
      })
      // A pause aborts the controller without going through close. Without this listener the
      // promise would stay open and run would never reach its end.
      turn.controller.signal.addEventListener('abort', () => resolve())
    })

  /** Another try of a search that failed. */
  const searchAgain = (item: ChatItem) =>
    item.intentionType === 'SEARCH' ? void run(turn => search(turn, item)) : void showFinds(item)

  return {
    reply,
    askAgain,
    askResult,
    publicQueryConfirm,
    askPublicFlag,
    searchAgain,
    pause: () => pauseChat(conversation),
  }
}
