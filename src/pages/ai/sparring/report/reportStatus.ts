/*
 * Maps a report's status code to the placeholder shown for it, and a pass flag to its text.
 */
import { REPORT_STATUS } from '@/api/sparring'

/** What stands in place of a report, by how far it is. */
const reportStatusMap: Record<number, { status: string; text: string }> = {
  [REPORT_STATUS.NOT_GENERATED]: { status: 'notDatas', text: 'sparringStrings.waiting' },
  [REPORT_STATUS.GENERATING]: { status: 'notDatas', text: 'sparringStrings.writing' },
  [REPORT_STATUS.GENERATED_FAILED]: { status: 'notDatas', text: 'sparringStrings.failed' },
}
/**
 * A missing code, or one without an entry, gets the placeholder of a report not yet generated.
 */
export const reportStatusOf = (code?: number) =>
  reportStatusMap[code ?? REPORT_STATUS.NOT_GENERATED] ?? reportStatusMap[REPORT_STATUS.NOT_GENERATED]

export const passMap: Record<number, string | undefined> = {
  0: 'sparringStrings.notPassed',
  1: 'sparringStrings.passed',
}
