/*
 * Loads one report, keeps reading it while it is being written, and lets the user have it
 * rewritten.
 */
import { ref } from 'vue'
import { REPORT_LOADING, REPORT_STATUS } from '@/api/sparring'
import { getSparringReport, rewriteSparringReport, type ReportLevel } from '@/apis/sparring'
import { toastError } from '@/commons/screen/toast'
import { endLeftPractices } from '@/composables/practiceEnds'
import { useRecord } from '@/composables/useRecord'
import { useRereading } from '../../practice/useRereading'

/** The report that an address names. It is read again while the AI writes. */
export function useReport(level: () => ReportLevel, id: () => string) {
  // Practices that were left are ended first, and the report is fetched only once that has
  // succeeded.
  const {
    record: report,
    status,
    load,
  } = useRecord(
    () => `${level()}/${id()}`,
    () => endLeftPractices(id()).then(() => getSparringReport(level(), id())),
  )
  useRereading(
    () => report.value?.code === REPORT_STATUS.GENERATING || report.value?.reloading === REPORT_LOADING.LOADING,
    load,
  )

  const busy = ref(false)
  async function rewrite() {
    // A second call during a rewrite does nothing.
    if (busy.value) return
    busy.value = true
    try {
      await rewriteSparringReport(level(), id())
      // Loading again brings in the new state, by which the rereading above decides whether to go
      // on.
      await load()
    } catch (failure) {
      toastError(failure)
    } finally {
      busy.value = false
    }
  }
  return { report, status, load, busy, rewrite }
}
