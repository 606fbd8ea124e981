import { onBeforeUnmount, ref, shallowRef } from 'vue'
import { voiceServices } from '@/api/assistant'
import type { VoiceWssData } from '@/apis/assistant'
import { getTaskDetail, getTaskRecordId, type TaskDetail } from '@/apis/dialoguePractice'
import { openVoiceSession } from '@/composables/voice/session'

/** What a practice stands on: its task, its record at the server, and a voice session. */
export function usePracticeRecord(taskId: string) {
  const detail = ref<TaskDetail>()
  const recordId = ref('')
  const wsData = shallowRef<VoiceWssData>()
  let isOpen = true
  onBeforeUnmount(() => {
    isOpen = false
  })

  return {
    detail,
    recordId,
    wsData,
    /** The new record; nothing when the page was left meanwhile. `roleId`: whom one talks to. */
    async openRecord(roleId?: string) {
      try {
        detail.value = await getTaskDetail(taskId)
        if (!isOpen) return
        const record = await getTaskRecordId({ taskId, roleId })
        if (!isOpen) return
        recordId.value = record.id
        wsData.value = await openVoiceSession(
          { businessType: 307, businessId: record.id, serviceType: voiceServices.dialoguePractice },
          () => isOpen,
        )
        if (isOpen) return record
      } catch (failure) {
        if (isOpen) throw failure
      }
    },
  }
}
