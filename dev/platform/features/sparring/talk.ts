/*
 * Produces the spoken lines of a practice talk: the partner's replies, the coach's verdict on an
 * answer and the coach's advice. After the opening, lines are picked by testing the answer's text
 * against word patterns. Each finished line is voiced and written back onto the record or answer,
 * so a repeated call returns the stored line. A partner's reply carries the step the talk has
 * reached, and the next answer finds its step through the id of the line it answers.
 */
import type { PlatformState } from '../../platform'
import { speakText } from '../voices'
import { placeOf, spokenTo, type StoredAnswer, type StoredRecord } from './records'

/**
 * The spoken duration is divided by 1000 and rounded, so 3400 becomes 3.
 */
const voiced = (state: PlatformState, content: string) => {
  const { fileId, duration } = speakText(state, content)
  return { content, fileId, duration: Math.round(duration / 1000) }
}

/**
 * A missing limit turns into NaN and a limit of 0 is falsy, so both mean no limit;
 * '{"dialogRoundsLimit":5}' gives 5.
 */
export const roundsOf = (endDialogRule = '{}') =>
  Number((JSON.parse(endDialogRule) as { dialogRoundsLimit?: number }).dialogRoundsLimit) || Infinity

/** The step of the talk that an answer belongs to. */
function stepBefore(record: StoredRecord, { questionId }: StoredAnswer) {
  const utterances = [record.opening, ...spokenTo(record).map(({ reply }) => reply)]
  return utterances.find(utterance => utterance?.id === questionId)?.step ?? 0
}

/** What the partner says to an answer; without one, how they begin. Asked again, they say the same. */
export function utter(state: PlatformState, record: StoredRecord, answer?: StoredAnswer) {
  const { scene } = placeOf(state.sparring, record.sceneId)
  if (!answer) return (record.opening ??= { id: `su-${record.id}-0`, step: 0, ...voiced(state, scene.opening) })
  if (answer.reply) return answer.reply
  const answers = spokenTo(record)
  const before = stepBefore(record, answer)
  const current = scene.steps[before]
  const isConvinced = current.words.test(answer.text)
  // Replies that left the talk at this step move the push lines on in turn: with two lines and a
  // count of 3, 3 % 2 picks the second.
  const pushes = answers.filter(one => one.reply?.step === before).length
  const isHasty = record.manId === 'man-hasty'
  const objection = scene.reactions.find(({ words }) => words.test(answer.text))?.reply
  const text = isConvinced
    ? current.reply
    : [
        isHasty && answer.text.length > 60 ? '你说得太长了。' : '',
        objection ?? current.push[pushes % current.push.length],
      ].join('')
  const step = before + Number(isConvinced)
  // Steps count from 0, so in a scene of three steps a convincing answer at step 2 gives 3 and
  // finishes it.
  const isDone = step >= scene.steps.length
  const isEnd = isDone || answers.length >= roundsOf(scene.endDialogRule)
  return (answer.reply = {
    id: `su-${record.id}-${answer.id}`,
    step,
    isEnd,
    ...voiced(state, `${text}${isDone ? scene.end : isEnd ? scene.giveUp : ''}`),
  })
}

/** What the coach thinks of an answer. */
export function judge(state: PlatformState, record: StoredRecord, answer: StoredAnswer) {
  if (answer.evaluate) return answer.evaluate
  const { scene } = placeOf(state.sparring, record.sceneId)
  // The step comes from the question answered, not from answer.reply, so the verdict is the same
  // before and after utter has run.
  const step = scene.steps[stepBefore(record, answer)]
  const isGood = step.words.test(answer.text)
  const strong = scene.dimensions.find(({ words }) => words.test(answer.text))
  const content = isGood
    ? `您回应了对方真正关心的事${strong ? `，“${strong.name}”做得不错` : ''}。`
    : `对方还在等您的回应。可以试试：“${step.hint}”`
  return (answer.evaluate = { score: isGood ? 1 : 2, ...voiced(state, content) })
}

/**
 * The first match wins, so a question about both the opening and the price gets the advice on
 * openings.
 */
const topics = [
  { words: /开场|开头|怎么说|第一句/, text: '先用一句话回应对方刚才说的内容，再提一个问题。' },
  { words: /生气|情绪|着急|不高兴/, text: '先停两秒，把对方的心情说出来，例如“我理解您为什么着急”，不要马上解释。' },
  { words: /价格|贵|折/, text: '不要先谈折扣。先问清楚对方拿什么在比较，再说这件商品对他的好处。' },
]

/** The coach knows where the talk stands. */
export function advise(state: PlatformState, record: StoredRecord, answer: StoredAnswer) {
  if (answer.reply) return answer.reply
  const { scene } = placeOf(state.sparring, record.sceneId)
  const last = spokenTo(record).at(-1)?.reply ?? record.opening
  // After a finished scene the step equals the number of steps, so it is held to the last one that
  // has a hint.
  const { hint } = scene.steps[Math.min(last?.step ?? 0, scene.steps.length - 1)]
  const topic = topics.find(({ words }) => words.test(answer.text))
  return (answer.reply = {
    id: `sc-${record.id}-${answer.id}`,
    step: 0,
    ...voiced(state, `${topic ? `${topic.text}现在` : '现在'}可以这样说：“${hint}”`),
  })
}

/**
 * Four of these match a topic above; the other three get only the hint of the current step.
 */
export const coachQuestions = [
  '我接下来可以怎么说？',
  '对方好像有些着急，我该怎么回应？',
  '怎么开头比较自然？',
  '顾客一直说价格，怎么办？',
  '我刚才的回答有什么问题？',
  '怎么把话题带回到对方的需要上？',
  '什么时候适合给出建议？',
]
