import type { SelectionMap } from '@/apis/dashboard'
import { $t } from '@/commons/texts/i18n'

/** An object with one field: a label and its figure. */
export type OneKeyEntry = Record<string, number | string>

/** The name of a figure in the member's language. */
export const term = (name: string): string =>
  ($t('boardStrings.terms') as unknown as Record<string, string>)[name] ?? name

export const twoDecimals = (value: number) => value.toFixed(2)
/** Rates arrive as hundredths of a percent. */
export const rateText = (rate: unknown) => twoDecimals(Number(rate ?? 0) / 100)
export const percentText = (rate: unknown) => `${rateText(rate)}%`

/** A badly kept list may hold empty rows. */
export const rowsOf = <Row = any>(payload: Row[] | undefined): Row[] => (payload ?? []).filter(Boolean)

/** The codes that a selection map switches on, in its order. */
export const selectedCodes = (map: SelectionMap) => Object.values(map).filter(Boolean).map(Number)

export const labelOf = (entry: OneKeyEntry) => Object.keys(entry)[0]
/** Figures by their labels, as a list or as one object. Entries without a figure can't be drawn. */
export const oneKeyEntries = (payload: OneKeyEntry[] | OneKeyEntry = []): OneKeyEntry[] =>
  (Array.isArray(payload) ? payload : Object.entries(payload).map(([label, value]) => ({ [label]: value }))).filter(
    entry => entry && labelOf(entry) !== undefined,
  )

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
/** For names in what a tooltip function returns: it is shown as markup. */
export const escaped = (text: unknown) => String(text ?? '').replace(/[&<>"]/g, sign => escapes[sign])
