import { getAskResult, type AnswerPiece, type AskRequest } from '@/apis/assistant'
import { failureText } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { ChatItem, Conversation, Turn } from './conversation'

const errorText = (code: unknown, message?: string) =>
  ($t('errorCodeStrings') as Record<string, string>)[String(code)] || message || $t('jux.263566744667426816')

/** Puts what has arrived into the answer. */
function fill(
  conversation: Conversation,
  item: ChatItem,
  { reasoning, content, sources, finished: _finished, sessionId, ...known }: AnswerPiece,
) {
  if (reasoning) item.reasoning_delta = (item.reasoning_delta ?? '') + reasoning
  if (content) item.content = (item.content ?? '') + content
  if (sources) item.source = sources
  if (sessionId) item.sessionId = conversation.sessionId = sessionId
  Object.assign(item, known)
}

/** Pieces come faster than a slow phone can draw; what has gathered is drawn at once. A hidden page draws nothing, but goes on. */
function gather(draw: (piece: AnswerPiece) => void) {
  let waiting: AnswerPiece = {}
  let timer: ReturnType<typeof setTimeout> | undefined
  const flush = () => {
    clearTimeout(timer)
    timer = undefined
    const piece = waiting
    waiting = {}
    draw(piece)
  }
  return {
    flush,
    add(piece: AnswerPiece) {
      waiting = {
        ...waiting,
        ...piece,
        reasoning: (waiting.reasoning ?? '') + (piece.reasoning ?? ''),
        content: (waiting.content ?? '') + (piece.content ?? ''),
      }
      timer ??= setTimeout(flush, 50)
    },
  }
}

/** Hears the answer while it comes: the voice call speaks it. */
export type Listener = (piece: { finished: boolean; deltaText: string }) => void

/** Streams an answer into its entry. True when all of it has come; an answer that was stopped or cut stays as far as it came. */
export function streamAnswer(
  conversation: Conversation,
  turn: Turn,
  item: ChatItem,
  request: AskRequest,
  listener?: Listener,
): Promise<boolean> {
  Object.assign(item, { request, failure: undefined, isAbort: false, finished: false })
  let thoughtSince = 0
  const pieces = gather(piece => fill(conversation, item, piece))

  return new Promise(resolve => {
    function end(failure?: string) {
      pieces.flush()
      item.waiting = undefined
      item.replayLoading = false
      // Who stops it in mid-thought sees that.
      item.thinking = Boolean(item.thinking && turn.isStopped)
      item.failure = failure
      if (!failure) item.finished = !turn.isStopped
      turn.controller = undefined
      listener?.({ finished: true, deltaText: '' })
      resolve(!failure && !turn.isStopped)
    }

    const controller = getAskResult({
      params: request,
      onMessage({ event, code, msg, data: given }) {
        const data = given ?? {}
        if (event === 'error' || Number(code) !== 200) {
          controller.abort()
          return end(errorText(code, msg))
        }
        if (data.reasoning && !thoughtSince) {
          thoughtSince = performance.now()
          item.thinking = true
        }
        if ((data.content || data.finished) && item.thinking) {
          item.thinking = false
          item.thinkingTime = Math.max(1, Math.round((performance.now() - thoughtSince) / 1000))
        }
        pieces.add(data)
        if (data.content) listener?.({ finished: false, deltaText: data.content })
        if (!data.finished) return
        controller.abort()
        end()
      },
      // The stream closed before it said that this was all.
      onErrorOrClose(failure) {
        pieces.flush()
        end(
          item.content || item.reasoning_delta || !failure
            ? $t('assistantStrings.cut')
            : failureText(failure) || $t('jux.263566744667426816'),
        )
      },
    })
    turn.controller = controller
    controller.signal.addEventListener('abort', () => {
      if (turn.isStopped) end()
    })
  })
}
