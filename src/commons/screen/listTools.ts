export { getUrlParam } from '../network/query'

/** State of a list after a page: `checkoutLength(recordCount)(rows.length)`. */
export const checkoutLength = (total: number) => (shown: number) => ({
  statusLoad: total === 0 ? ('notDatas' as const) : ('loading' as const),
  loadMoreNot: total <= shown,
})

interface Section {
  id: string | number
  finishStatus?: number | string
}

/** Whether a learner opens a section of the first chapter for the first time. Only for callers from outside. */
export const isFirstTime = (chapters: { courseChapterSections?: Section[] }[], sectionId: string | number): boolean =>
  ![1, 2, 4].includes(
    Number(chapters[0]?.courseChapterSections?.find(({ id }) => String(id) === String(sectionId))?.finishStatus),
  )
