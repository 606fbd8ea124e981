interface KindSign {
  icon: string
  colour: string
}

const signs: Record<string, KindSign | undefined> = {
  0: { icon: 'icon-MP', colour: '#9C61B4' },
  1: { icon: 'icon-MP1', colour: '#23A3CF' },
  2: { icon: 'icon-Word', colour: '#3E6EB5' },
  3: { icon: 'icon-PDF', colour: '#FA0D09' },
  4: { icon: 'icon-Excel', colour: '#06A200' },
  5: { icon: 'icon-PPT', colour: '#E95E42' },
  6: { icon: 'icon-Epub', colour: '#84BB00' },
  7: { icon: 'icon-TXT', colour: '#529AEA' },
  10: { icon: 'icon-tupian2', colour: '#8573e2' },
}

/** The sign of a knowledge item's kind; archives and all that is unknown share one. */
export const signOfKind = (type?: number | string | null): KindSign =>
  signs[String(type)] ?? { icon: 'icon-zip1', colour: '#fba452' }

const endings: [code: number, RegExp][] = [
  [0, /^(mp4|mov|avi|flv|wmv)$/i],
  [1, /^(mp3|wav|m4a)$/i],
  [2, /^docx?$/i],
  [3, /^pdf$/i],
  [4, /^(xlsx?|csv)$/i],
  [5, /^pptx?$/i],
  [6, /^epub$/i],
  [7, /^txt$/i],
  [10, /^(png|jpe?g|gif|webp|svg)$/i],
]
/** Code of the kind that a file's ending tells. */
export const kindOfEnding = (ending = '') => endings.find(([, pattern]) => pattern.test(ending))?.[0]
