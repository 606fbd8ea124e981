import { $t } from '@/commons/texts/i18n'
import type { OwnWork } from '@/apis/microclass'
import type { StateColour } from '@packages/app/components/state-label/colours'

interface Label {
  readonly text: string
  colour: StateColour
}

/** Translated when it is shown: the dictionary may come late, or change. */
const label = (key: string, colour: StateColour): Label => ({
  get text() {
    return $t(key)
  },
  colour,
})

/** 0 to 3 are states of the review, the others follow from the results. */
export const workMap: Record<number, Label | undefined> = {
  0: label('jux.105078', 'orage'),
  1: label('jux.104897', 'green'),
  2: label('jux.295766396430848000', 'red'),
  3: label('jux.104934', 'gray'),
  4: label('jux.295764627067899904', 'blue'),
  5: label('jux.104918', 'green'),
  6: label('jux.104919', 'gray'),
  7: label('jux.295764812934287360', 'purple'),
}

const sources: Record<number, string | undefined> = { 0: 'jux.295765204560646144', 1: 'jux.295766851626078208' }
export const sourceTypeMap = (type?: number) => (sources[type ?? -1] ? $t(sources[type!]!) : '')

/** What a work has come to at the end of its stage. */
export const statusVal = ({ competitionPrize, result }: Pick<OwnWork, 'competitionPrize'> & { result?: number }) =>
  competitionPrize?.name ? 7 : result === 1 ? 5 : 6

/** A work wherever its competition stands. */
export function micStatusVal({ processWorks = {}, competitionPrize, competitionProcess, workScoreLimit }: OwnWork) {
  const { review = 0, result } = processWorks
  const isFinish = Number(competitionProcess?.isFinish) === 1
  if (competitionPrize?.name || (isFinish && review === 1)) return statusVal({ competitionPrize, result })
  return workScoreLimit && review === 1 && !competitionProcess?.isFinish ? 4 : review
}
