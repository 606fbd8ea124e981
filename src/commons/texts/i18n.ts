import { shallowReactive, shallowRef } from 'vue'

/** A list, such as the names of the months, is one text. */
type Text = string | string[]
export type Messages = { [key: string]: Text | Messages }

/** Messages by locale. Server dictionaries are flat, shipped groups are nested; both stand side by side. */
const locales: Record<string, Messages | undefined> = {}
/** Every text on the screen follows it, so it moves only when one of them reads otherwise, not with each feature's texts. */
const renewed = shallowRef(0)
/** Keys that had no text when a screen asked, by locale. */
const missed: Record<string, Set<string> | undefined> = {}
/** Shipped texts of dictionary keys, behind whatever the server has sent. */
const shipped = shallowReactive<Record<string, Record<string, string>>>({})
const current = shallowReactive({ locale: 'zh' })
let fetchShipped: (() => unknown) | undefined

const has = (messages: Messages, key: string) => Object.prototype.hasOwnProperty.call(messages, key)

const isGroup = (value: unknown): value is Messages =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A flat key wins over a dotted path: server keys hold dots themselves. */
function find(locale: string, key: string): Text | Messages | undefined {
  const messages = locales[locale]
  if (!messages) return
  if (has(messages, key)) return messages[key]
  let at: Text | Messages | undefined = messages
  for (const part of key.split('.')) {
    if (!isGroup(at) || !has(at, part)) return
    at = at[part]
  }
  return at
}

function missing(key: string) {
  if (fetchShipped && key.startsWith('jux.')) {
    void fetchShipped()
    fetchShipped = undefined
  }
  return key
}

const merge = (base: Messages, more: Messages): Messages => {
  const merged = { ...base }
  for (const [key, value] of Object.entries(more)) {
    const former = merged[key]
    merged[key] = isGroup(value) && isGroup(former) ? merge(former, value) : value
  }
  return merged
}

const differs = (former: Messages, more: Messages): boolean =>
  Object.entries(more).some(([key, value]) => {
    const old = former[key]
    return isGroup(old) && isGroup(value) ? differs(old, value) : old !== undefined && old !== value
  })

export const i18n = {
  get locale() {
    return current.locale
  },
  set locale(locale: string) {
    current.locale = locale
    // Fonts and screen readers go by it.
    document.documentElement.lang = locale === 'zh' ? 'zh-CN' : locale
  },
  ship(dictionary: typeof shipped) {
    Object.assign(shipped, dictionary)
  },
  /** Runs once, with the first dictionary key that has no text. */
  set onGap(fetch: () => unknown) {
    fetchShipped = fetch
  },
  mergeMessages(locale: string, messages: Messages) {
    const own = (locales[locale] ??= {})
    const isOther = differs(own, messages)
    for (const [key, value] of Object.entries(messages)) {
      const former = own[key]
      own[key] = isGroup(value) && isGroup(former) ? merge(former, value) : value
    }
    const isFound = [...(missed[locale] ?? [])].some(key => find(locale, key) !== undefined)
    if (!isOther && !isFound) return
    delete missed[locale]
    renewed.value++
  },
}

/** A count as the chosen language writes it: "12,345", and plain in Chinese. */
export const figure = (value: number | string = 0): string =>
  typeof value === 'number' && current.locale !== 'zh' ? value.toLocaleString('en-US') : String(value)

/**
 * The text of a key in the chosen language, else in Chinese, else the shipped one, else the key itself; the whole group when the key names one.
 * "{name}" is filled only when params are given: server texts may hold braces of their own.
 * "{name:day|days}" is the word that goes with the number of that name; without a number, as in a caption, the one for many.
 */
export function $t(key: string, params?: Record<string, string | number>): any {
  void renewed.value
  const own = find(current.locale, key)
  const chinese = current.locale === 'zh' ? undefined : find('zh', key)
  if (own === undefined) (missed[current.locale] ??= new Set()).add(key)
  if (own === undefined && chinese === undefined) (missed.zh ??= new Set()).add(key)
  if (isGroup(own) && isGroup(chinese)) return merge(chinese, own)
  const text = own ?? chinese ?? shipped[current.locale]?.[key] ?? shipped.zh?.[key] ?? missing(key)
  if (typeof text !== 'string') return text
  const worded = text.replace(/\{(\w+):([^|{}]*)\|([^{}]*)\}/g, (_whole, name: string, one: string, many: string) =>
    Number(params?.[name]) === 1 ? one : many,
  )
  return params
    ? worded.replace(/\{(\w+)\}/g, (whole, name: string) => (name in params ? figure(params[name]) : whole))
    : worded
}

/** Several names in one line of text. */
export const listed = (names: (string | number | undefined)[]): string =>
  names.filter(name => name !== undefined && name !== '').join(current.locale === 'zh' ? '、' : ', ')

/** "Label: value", with the colon of the chosen language. */
export const labelled = (label: string, value: string | number = ''): string =>
  `${label}${current.locale === 'zh' ? '：' : ': '}${value}`

/** What stands in brackets behind a text. */
export const bracketed = (value: string | number): string => (current.locale === 'zh' ? `（${value}）` : ` (${value})`)
