import { ref, type Ref } from 'vue'
import type ExamRecords from '@/components/examRecords/index.vue'
import type { StudyItem } from './useSubject'

/** The pop-up with a member's attempts at an exam of the subject. Its script comes when it is asked for. */
export function useExamRecords(selectedSection: Ref<StudyItem | undefined>) {
  const records = ref<InstanceType<typeof ExamRecords>>()
  const recordsWanted = ref(false)
  const showOwnRecords = () => {
    if (selectedSection.value) records.value?.showPop(selectedSection.value.resourceId)
  }
  function showRecords(item: StudyItem) {
    selectedSection.value = item
    recordsWanted.value = true
    // The first time it shows itself once it is there.
    showOwnRecords()
  }
  return { records, recordsWanted, showOwnRecords, showRecords }
}
