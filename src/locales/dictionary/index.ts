import type { chinese } from './zh'

export type Dictionary = typeof chinese

/** Texts of the "jux." keys that the client uses, for what the company's own dictionary lacks or hasn't sent yet. Chinese stands in for what another language lacks. */
export async function loadShippedDictionary(locale: string): Promise<Record<string, Dictionary>> {
  const [{ chinese: zh }, english] = await Promise.all([import('./zh'), locale === 'en' ? import('./en') : undefined])
  return english ? { zh, en: english.english } : { zh }
}
