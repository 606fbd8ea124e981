/*
 * Runs the free talk of a practice, streaming the partner's lines, the coach's opinion and a
 * suggested reply as server-sent events. The talk moves through the steps of the task's topic, and
 * its position is the `step` of the latest utterance on the record. An answer that matches the
 * words of the current step moves the talk on; another one keeps it there. What was said and
 * judged is stored on the record, so repeated requests get the same text.
 */
import { dialoguePracticeAPI as address } from '../../../../src/api/dialoguePractice'
import type { TextPiece } from '../../../../src/apis/dialoguePractice'
import { refuse, type PlatformState, type Request, type Response, type Router } from '../../platform'
import { speakText } from '../voices'
import type { StoredRecord } from './records'

const pause = (ms: number) =>
  new Promise(resolve => {
    setTimeout(resolve, ms)
  })

/**
 * Sends the text in pieces of six, `pace` milliseconds apart, then `last` marked as finished: 14
 * characters go out as 6, 6 and 2. An empty text sends the closing piece alone.
 */
async function write(response: Response, text: string, last: TextPiece, pace: number) {
  response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' })
  let isOpen = true
  // When the client leaves, the loop stops after the pause it is in, instead of running through
  // the rest of the text.
  response.on('close', () => {
    isOpen = false
  })
  const send = (data: TextPiece) => response.write(`data: ${JSON.stringify({ code: 200, data })}\n\n`)
  for (let at = 0; at < text.length && isOpen; at += 6) {
    send({ delta: text.slice(at, at + 6) })
    await pause(pace)
  }
  send({ ...last, finished: true })
  response.end()
}

/** The free talk: the partner listens to what is said, and the coach says how it was. */
export function chatRoutes(
  api: Router,
  state: PlatformState,
  ownRecord: (request: Request, id: unknown) => StoredRecord,
) {
  const world = () => state.dialoguePractice
  const topicOf = ({ taskId }: StoredRecord) =>
    world().tasks.find(({ id }) => id === taskId)?.topic ?? refuse(422, 422, 'no free talk')

  api.post(`/${address.utterance}`, async (request, response) => {
    const record = ownRecord(request, request.body.recordId)
    const topic = topicOf(record)
    const former = record.utterances.at(-1)
    const answer = former && record.answers.find(({ questionId }) => questionId === former.id)
    // Asked again, the partner says the same.
    let said = former
    // Something new is said only at the start or once the last line has an answer.
    if (!former || answer) {
      const { steps, opening, end } = topic
      const current = steps[former?.step ?? 0]
      const isConvinced = answer && current?.words.test(answer.text)
      // In a topic of three steps, a convincing answer at step 2 gives step 3. That equals the
      // number of steps, so the closing words are added and `isEnd` is sent. An unconvincing
      // answer leaves it at 2, and the partner pushes again.
      const step = (former?.step ?? 0) + Number(Boolean(isConvinced))
      const content = !former ? opening : isConvinced ? current.reply : current.push
      const text = step >= steps.length ? `${content}${end}` : content
      said = { id: `tu-${record.id}-${record.utterances.length + 1}`, content: text, step, ...speakText(state, text) }
      record.utterances.push(said)
    }
    const { id, content, fileId, duration, step } = said!
    await write(
      response,
      content,
      { id, fileId, duration: Math.floor(duration / 1000), isEnd: step >= topic.steps.length },
      world().pace,
    )
  })

  api.post(`/${address.evaluation}`, async (request, response) => {
    const record = ownRecord(request, request.body.recordId)
    const { steps } = topicOf(record)
    const answer = record.answers.find(({ id }) => id === request.body.answerId) ?? refuse(404, 404, 'no such answer')
    // The answer is judged by the step at which its question was asked, even if the talk has moved
    // on since.
    const { step } = record.utterances.find(({ id }) => id === answer.questionId)!
    // Judged once and kept, so the review shows the same opinion. The score is 1 for a good answer
    // and 2 for any other, so the lower number is the better one.
    if (!answer.evaluate) {
      const isGood = steps[step].words.test(answer.text)
      const content = isGood
        ? '您回应了顾客真正关心的事，语气也合适。'
        : `顾客还在等您的回应。可以试试：“${steps[step].hint}”`
      const { fileId, duration } = speakText(state, content)
      answer.evaluate = { score: isGood ? 1 : 2, content, fileId, duration: Math.floor(duration / 1000) }
    }
    // The opinion itself is streamed; score, sound and duration follow in the closing piece.
    const { content = '', ...rest } = answer.evaluate
    await write(response, content, rest, world().pace)
  })

  api.post(`/${address.reference}`, async (request, response) => {
    const record = ownRecord(request, request.body.recordId)
    const { steps } = topicOf(record)
    // Before the first utterance this is the hint of step 0; past the last step there is no hint,
    // and the thanks are sent instead.
    await write(
      response,
      steps[record.utterances.at(-1)?.step ?? 0]?.hint ?? '感谢您的理解，有问题随时联系我。',
      {},
      world().pace,
    )
  })
}
