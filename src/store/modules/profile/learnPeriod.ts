/** One end of the period whose records are shown. */
export interface RangeBound {
  /** The month as it is shown. */
  chinaTest: string
  /** "yyyy-mm-dd" */
  englishTest: string
  /** The moment in ms; empty as long as no period has been chosen. */
  timeString: number | ''
}

export const noBound = (): RangeBound => ({ chinaTest: '', englishTest: '', timeString: '' })

/** The period of the study and exam records. It stays while the client runs. */
export interface LearnPeriodState {
  /** The chosen preset, as its text. */
  profileLearnTimeSelectTime: string
  /** The moment with which this year's period ends. */
  profileServiceTimeNow: number
  /** The server's year. */
  profileServiceTime: number
  profileStartObject: RangeBound
  profileEndObject: RangeBound
  profileStartText: string
  profileEndText: string
  /** A month that was picked, as it is shown. */
  profileStartPageShowText: string
  profileEndPageShowText: string
  /** 0 this year, 1 previous years, 3 months of one's own. */
  profileLearnSelected: 0 | 1 | 3
}

export const noPeriod = (): LearnPeriodState => ({
  profileLearnTimeSelectTime: '',
  profileServiceTimeNow: 0,
  profileServiceTime: 0,
  profileStartObject: noBound(),
  profileEndObject: noBound(),
  profileStartText: '',
  profileEndText: '',
  profileStartPageShowText: '',
  profileEndPageShowText: '',
  profileLearnSelected: 0,
})
