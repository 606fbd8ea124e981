/** The kinds of cards in reports: a sign, and a tint that runs to white. */
export const STYLE_CONFIG = {
  desc: { icon: 'description', tint: '#DEEEFF' },
  target: { icon: 'flag-o', tint: '#FFEDE7' },
  capacity: { icon: 'bar-chart-o', tint: '#DEEEFF' },
  summary: { icon: 'comment-o', tint: '#DEEEFF' },
  suggestion: { icon: 'bulb-o', tint: '#FFEDE7' },
  practice: { icon: 'records-o', tint: '#E7EAFF' },
  situation: { icon: 'medal-o', tint: '#D8F0FF' },
}
export type CardKind = keyof typeof STYLE_CONFIG
