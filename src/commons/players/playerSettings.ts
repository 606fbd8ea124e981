import { rootVm } from '../root'
import { saveNativeCache } from '../session/token'
import { storage } from '../storage'

/** Settings that learners make in a player. They hold for all players and outlive a restart. */

export const definitions = { sd: 0, hd: 2, od: 11 } as const
export type Definition = keyof typeof definitions
export const definitionName = (def: number) =>
  (Object.keys(definitions) as Definition[]).find(name => definitions[name] === def)

export function rememberedDefinition(offered: Partial<Record<string, unknown>> = {}): Definition {
  const known = (name: unknown): name is Definition => typeof name === 'string' && name in definitions
  const stored = storage.get('savedDefinition')
  if (known(stored) && stored in offered) return stored
  return known(offered.select) ? offered.select : 'sd'
}
export const rememberDefinition = (def: number) => {
  const name = definitionName(def)
  if (name) storage.set('savedDefinition', name)
}

type SwitchName = 'autoCut' | 'autoPlayConfig' | 'barrageToggle'

/** 1: on, 2: off; nothing: as the company has it. */
export function readSwitch(name: SwitchName, standard = true): boolean {
  const stored = storage.get(name)
  return stored === null ? standard : Number(stored) === 1
}
export const writeSwitch = (name: SwitchName, on: boolean) => {
  storage.set(name, on ? '1' : '2')
}

/** A language code, "origin", or "0" for no subtitles. */
const languageKey = 'subtitleLang'
export const subtitlesOff = () => storage.get(languageKey) === '0'
export const rememberSubtitleLanguage = (code: string) => {
  storage.set(languageKey, code)
}

/** The version in the learner's language, else the original, which is then the choice. */
export function rememberedSubtitles<T extends { translateLanguageCode: string }>(versions: T[] = []): T | undefined {
  if (subtitlesOff()) return
  const find = (code?: string | null) => versions.find(({ translateLanguageCode }) => translateLanguageCode === code)
  const chosen = find(storage.get(languageKey) ?? storage.get('LanguageSelection'))
  if (chosen) return chosen
  const origin = find('origin')
  if (origin) rememberSubtitleLanguage('origin')
  return origin
}

/** True at the first call of a member: a notice that is shown once. The shells keep the record as well. */
export function firstTime(notice: 'VIDEO_SPEED_OFF'): boolean {
  const key = String(rootVm.global.currentUser?.id ?? '')
  const record = storage.json<Record<string, unknown>>(key) ?? {}
  if (!key || record[notice]) return false
  storage.set(key, JSON.stringify({ ...record, [notice]: true }))
  saveNativeCache()
  return true
}
