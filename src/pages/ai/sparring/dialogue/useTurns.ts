import { onActivated, onBeforeUnmount, onDeactivated, reactive } from 'vue'
import { generateCoachReply, generateEvaluation, generateUtterance, type TextPiece } from '@/apis/sparring'
import type { StreamMessage } from '@/commons/network/stream'
import { voicePlayer } from '@/composables/voice/voicePlayer'
import { GENERATE_STATUS, saidRecord, type DialogEntry, type SaidRecord } from './entries'

type Service = typeof generateUtterance

/** A voice that the phone has silenced says nothing of its end. Slowed down it takes a quarter longer. */
const patience = (seconds: number) =>
  new Promise(resolve => {
    setTimeout(resolve, seconds * 1250 + 5000)
  })

/** What the other side has to say: the coach's opinion of an answer, then the next utterance. Each speaks by itself. */
export function useTurns({
  recordId,
  isHelp,
  scroll,
  ended,
}: {
  recordId: () => string
  isHelp?: boolean
  scroll: () => void
  /** An utterance was heard to its end. */ ended: (entry: DialogEntry) => void
}) {
  const streams = new Map<AbortController, SaidRecord>()
  /** Counts the silences: what began before says nothing more. */
  let round = 0
  let shown: Promise<void> = Promise.resolve()
  let show: (() => void) | undefined

  function generate(said: SaidRecord, service: Service, entry: DialogEntry): Promise<boolean> {
    return new Promise(resolve => {
      const end = (isWhole: boolean) => {
        streams.delete(stream)
        said.status = isWhole ? GENERATE_STATUS.SUCCESS : GENERATE_STATUS.ERROR
        scroll()
        resolve(isWhole)
      }
      let text = ''
      const onMessage = ({ data }: StreamMessage<TextPiece>) => {
        text += data?.delta ?? ''
        if (!data?.finished || !text) return
        Object.assign(said, {
          content: text,
          questionId: data.id ?? '',
          fileId: data.fileId,
          duration: data.duration ?? 0,
          score: data.score ?? 0,
          isEnd: Boolean(data.isEnd),
        })
        end(true)
      }
      const { hisrotyDialog, latelyHelpDialog, answer } = entry
      const stream = service(
        { recordId: recordId(), answerId: answer?.answerId, hisrotyDialog, latelyHelpDialog },
        {
          onMessage,
          onErrorOrClose: () => {
            if (streams.has(stream)) end(false)
          },
        },
      )
      streams.set(stream, said)
      scroll()
    })
  }

  /** Nobody speaks behind another page. */
  async function hear(said: SaidRecord) {
    const own = round
    await shown
    if (own === round && said.fileId) await Promise.race([voicePlayer.play(said), patience(said.duration)])
  }

  /** Has an entry spoken; also for another try. */
  async function utter(entry: DialogEntry, before: Promise<unknown> = Promise.resolve()) {
    const own = round
    const said = (entry.question = saidRecord())
    const isWhole = await generate(said, isHelp ? generateCoachReply : generateUtterance, entry)
    await before
    if (!isWhole || own !== round) return
    await hear(said)
    if (own === round) ended(entry)
  }

  async function createQuestion(entry: DialogEntry) {
    const own = round
    let opinion: Promise<unknown> | undefined
    if (entry.useEvaluate) {
      const said = (entry.evaluate = saidRecord())
      const isWhole = await generate(said, generateEvaluation, entry)
      if (own !== round) return
      if (entry.answer) entry.answer.haveEvaluate = isWhole && said.score > 0
      if (isWhole) opinion = hear(said)
    }
    await utter(entry, opinion)
  }

  /** Ends what is being written or said. It can be asked for again. */
  function silence() {
    round++
    for (const [stream, said] of streams) {
      stream.abort()
      said.status = GENERATE_STATUS.ERROR
    }
    streams.clear()
    voicePlayer.stop()
  }

  onDeactivated(() => {
    shown = new Promise(resolve => {
      show = resolve
    })
    voicePlayer.stop()
  })
  onActivated(() => show?.())
  onBeforeUnmount(silence)
  return reactive({ createQuestion, utter, silence })
}
