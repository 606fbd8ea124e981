/** The translation of a configured text, or the plain text where the dictionary has none. */
export function i18nBackLocale(
  translated: string | undefined,
  { i18nKey, name = '' }: { i18nKey?: string; name?: string },
): string {
  if (!i18nKey) return name
  if (translated?.includes(i18nKey)) return translated.replace(i18nKey, name)
  if (translated?.includes('undefined')) return translated.replace('undefined', name)
  return translated ?? ''
}

/** The words of filtered rich text on one line. */
export function oneLine(html: string): string {
  const spaced = html.replace(/<(br|\/(p|div|li|h\d|tr|td|blockquote))\b[^>]*>/gi, ' $&')
  return (new DOMParser().parseFromString(spaced, 'text/html').body.textContent ?? '').replace(/\s+/g, ' ').trim()
}

/** Texts of a widget's settings: the plain ones, and their translation keys under `i18n`. */
interface Configured {
  i18n?: Record<string, { i18nKey?: string } | undefined>
  [field: string]: any
}

export function configuredText(
  translate: (key: string) => string,
  settings: Configured | undefined,
  field: string,
): string {
  const i18nKey = settings?.i18n?.[field]?.i18nKey
  return i18nBackLocale(i18nKey && translate(i18nKey), { i18nKey, name: settings?.[field] })
}
