/*
 * Holds the looks that a practice scene can have and picks one by number. Entries are built from a
 * shared set of defaults, themeOf chooses among them, and themeStyle turns the chosen one into CSS
 * custom properties, so a field name in Theme is also part of a property name that styles read.
 */
import evening from '../../practice/backgrounds/evening.svg?url'
import office from '../../practice/backgrounds/office.svg?url'
import shop from '../../practice/backgrounds/shop.svg?url'

type VoiceColor = 'white' | 'black'

export interface Theme {
  openMsgVoiceColor: VoiceColor
  answerMsgVoiceColor: VoiceColor
  evaluateMsgVoiceColor: VoiceColor
  bottomWrapRadios: string
  dialogBackground: string
  accent: string
  openMsg: string
  answerMsg: string
}

/**
 * Defaults come first and `more` is spread last, so an entry can replace any of them. The
 * trainee's bubble takes the accent unless `more` sets answerMsg.
 */
const theme = (dialogBackground: string, accent: string, more: Partial<Theme> = {}): Theme => ({
  openMsgVoiceColor: 'black',
  answerMsgVoiceColor: 'white',
  evaluateMsgVoiceColor: 'black',
  bottomWrapRadios: '16px 16px 0 0',
  dialogBackground: `url("${dialogBackground}")`,
  accent,
  openMsg: '#fff',
  answerMsg: accent,
  ...more,
})

/** The looks of a scene, by its `fileColor`. */
export const themeColorConfig: Theme[] = [
  theme(shop, '#2a70c9'),
  theme(office, '#1c7566'),
  theme(evening, '#6a4bb8'),
  theme(shop, '#b3472b', { bottomWrapRadios: '0' }),
]

/**
 * A missing or non-numeric value becomes 0, and an index beyond the table, such as 7, falls back
 * to the first theme.
 */
export const themeOf = (fileColor?: number): Theme => themeColorConfig[Number(fileColor) || 0] ?? themeColorConfig[0]

/** What the styles of a practice read. */
export const themeStyle = (shown: Theme) =>
  Object.fromEntries(Object.entries(shown).map(([key, value]) => [`--sparringAgent_${key}`, value]))

export type VoiceThemeColor = Pick<Theme, 'openMsgVoiceColor' | 'answerMsgVoiceColor' | 'evaluateMsgVoiceColor'>
/** Colours of the voice on the white sheet of the coach. */
export const coachVoiceColor: VoiceThemeColor = {
  openMsgVoiceColor: 'black',
  answerMsgVoiceColor: 'white',
  evaluateMsgVoiceColor: 'black',
}
