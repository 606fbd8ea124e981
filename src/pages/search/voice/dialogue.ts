/*
 * Turns the bot's answer to what a user asked into a single `Reaction`. Only the first response
 * and its first action are read. Small talk is decided first, then an event goes to `follow`,
 * which takes the function from the JSON in `custom_reply` and the words from the slots, and last
 * come the options of a choice. Whatever fits none of these ends as `giveUp`.
 */
import type { BotAction, BotAnswer, BotOption } from '@/apis/search'
import { tryJson } from '@/commons/network/json'

/** Codes of the bot's functions that don't stand for themselves: what is searched for. */
const kindOfFunction: Record<string, number | undefined> = {
  3: 6,
  4: 7,
  5: 3,
  6: 8,
  7: 4,
  17: 4,
  12: 5,
  18: 12,
  19: 10,
}

export type Reaction =
  | { does: 'say'; text: string }
  | { does: 'openFavourites' }
  | { does: 'searchTasks'; word: string }
  | { does: 'search'; kind: number; word: string; resource: string }
  | { does: 'offer'; options: BotOption[]; session: string }
  | { does: 'giveUp' }

const nothing: Reaction = { does: 'giveUp' }

function follow(action: BotAction, slots: { name: string; normalized_word: string }[], asked: string): Reaction {
  // The text "null" is valid JSON, so the parsed value may be null as well as the fallback; `??
  // {}` covers both.
  const { func } = tryJson<{ func?: string | number } | null>(action.custom_reply, null) ?? {}
  if (func === undefined || func === '') return nothing
  // `||` lets an empty word in the last slot fall back to the question too.
  const word = slots[slots.length - 1]?.normalized_word || asked
  const resource = slots.filter(({ name }) => name === 'user_resource_item').pop()?.normalized_word ?? ''
  if (String(func) === '13') return { does: 'openFavourites' }
  if (String(func) === '14') return { does: 'searchTasks', word }
  // Function 17 becomes kind 4, while function 1 isn't in the table and stays 1.
  return { does: 'search', kind: kindOfFunction[func] ?? Number(func), word, resource }
}

/** What to do about the bot's answer to what the user has `asked`. */
export function understand({ result }: BotAnswer, categories: Record<string, string>, asked: string): Reaction {
  const { origin = '', schema, action_list } = result?.response_list?.[0] ?? {}
  const action = action_list?.[0]
  if (!action) return nothing
  // Must come before the check for 'event', or small talk that carries a function would start a
  // search.
  const isSmallTalk = (action.type === 'satisfy' && schema?.intent === 'ASK_WHO') || categories[origin] === 'built'
  if (isSmallTalk) return { does: 'say', text: action.say ?? '' }
  if (action.type === 'event') return follow(action, schema?.slots ?? [], asked)
  const options = (action.refine_detail?.option_list ?? [])
    .map(option => (typeof option === 'string' ? { option } : option))
    .filter(({ option }) => option)
  if (action.type === 'clarify' && options.length) return { does: 'offer', options, session: result?.session_id ?? '' }
  return nothing
}
