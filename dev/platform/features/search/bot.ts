/*
 * Turns a typed or spoken sentence into a bot's answer by matching patterns. `reply` tries its
 * rules from the narrowest to the widest: set phrases first, then favourites and tasks, then a
 * named kind of resource, and at last a search that offers the kinds with a match. `answer` and
 * `event` wrap the outcome in the nested shape that the client reads.
 */
import type { BotAction, BotAnswer } from '../../../../src/apis/search'
import { findEntries, type Entry } from './entries'

/** Skills by id; "built" ones only talk. */
export const skills: Record<string, string> = { 1301: 'built', 1302: 'resource' }

/** Which function stands for a kind, and the search's own type codes of it. */
const kinds: [word: RegExp, func: string, types: string[]][] = [
  [/课程|课$/, '1', ['1']],
  [/专题/, '2', ['2']],
  [/考试|测验/, '5', ['6']],
  [/知识|资料|文档/, '4', ['4']],
  [/培训班|训练营/, '3', ['8']],
  [/竞赛|比赛/, '6', ['5']],
  [/问卷|调研/, '7', ['7']],
  [/直播/, '12', ['3', '13']],
  [/专家|讲师/, '19', ['10']],
  [/商品|礼品/, '18', ['12']],
]
/**
 * Strips polite openings and linking words. With the kind removed, "帮我找一下消防的" loses "帮我找一下" in
 * front and "的" behind, leaving "消防".
 */
const filler =
  /^(请|麻烦)?(你)?(帮我|给我|我想|我要)?(找|搜索|搜|查|看|学)?(一下|一些|几个|下)?|(有关|关于|相关|方面)|的|[，。！？]/g

const small: [heard: RegExp, say: string][] = [
  [/你好|早上好|谢谢/, '你好，想找什么课程，直接告诉我吧。'],
  [/笑话/, '为什么货架从不迟到？因为它一直在岗位上。'],
]

function answer(
  session: string,
  action: BotAction,
  more: { origin?: string; intent?: string; slots?: { name: string; normalized_word: string }[] } = {},
): BotAnswer {
  const { origin = '1302', intent = 'FIND', slots = [] } = more
  return {
    result: { session_id: session, response_list: [{ origin, schema: { intent, slots }, action_list: [action] }] },
  }
}
/**
 * The client gets the function as a JSON text; without a word there is no slot at all.
 */
const event = (session: string, func: string, word = '') =>
  answer(
    session,
    { type: 'event', say: '', custom_reply: JSON.stringify({ func }) },
    { slots: word ? [{ name: 'user_resource_item', normalized_word: word }] : [] },
  )

/** A few rules in place of a dialogue bot: what is asked for, of which kind. */
export function reply(query: string, session: string, entries: Entry[]): BotAnswer {
  const text = query.trim()
  if (/你是谁|你叫什么/.test(text))
    return answer(
      session,
      { type: 'satisfy', say: '我是奥瑞学习助手，可以帮你找课程、考试和知识。' },
      { intent: 'ASK_WHO' },
    )
  const talk = small.find(([heard]) => heard.test(text))
  if (talk) return answer(session, { type: 'satisfy', say: talk[1] }, { origin: '1301', intent: 'CHAT' })
  if (/收藏/.test(text)) return event(session, '13')

  const wanted = (rest: string) => rest.replace(filler, '').trim()
  if (/任务|待办/.test(text)) return event(session, '14', wanted(text.replace(/我|任务|待办/g, '')))
  // The first matching row wins, so a sentence naming both 考试 and 课程 counts as courses.
  const kind = kinds.find(([word]) => word.test(text))
  if (kind) return event(session, kind[1], wanted(text.replace(kind[0], '')))

  const word = wanted(text)
  // Paired with `kinds` by index, so both lists must keep the same order.
  const names = ['课程', '专题', '考试', '知识', '培训班', '竞赛', '问卷', '直播', '专家', '商品']
  const options = word
    ? names
        .filter((_name, index) => findEntries(entries, kinds[index][2], word).length)
        .map((name, index) => (index % 2 ? `${word}${name}` : { option: `${word}${name}` }))
    : []
  // An empty word also ends here as a failure, since no options are made for it.
  return options.length
    ? answer(session, { type: 'clarify', say: '你想找哪一种？', refine_detail: { option_list: options } })
    : answer(session, { type: 'failure', say: '' })
}
