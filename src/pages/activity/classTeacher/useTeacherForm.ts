import { ref } from 'vue'
import '@/locales/classTeacher'
import { rootVm } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import { useAskedLeave } from '@/composables/useAskedLeave'
import { useFormCopy } from '@/composables/useFormCopy'
import { useStillHere } from '@/composables/useStillHere'

/** What the forms of a teacher do alike: they ask before typed things are lost, save once, and are left with their save. */
export function useTeacherForm(name: string, form: object, otherwise: string) {
  const { hereNow, leaveForm } = useStillHere()
  const read = () => JSON.stringify(form)
  const copy = useFormCopy(`teacher-${name}`, form)
  let settled = read()
  const { leaveFreely } = useAskedLeave({
    copy,
    mustAsk: () => read() !== settled,
    question: () => ({
      message: $t('teacherStrings.leave.message'),
      confirmButtonText: $t('teacherStrings.leave.confirm'),
      cancelButtonText: $t('teacherStrings.leave.cancel'),
    }),
  })

  const sending = ref(false)
  /** `save` answers whether it did; it has told any failure itself. */
  async function send(save: () => Promise<boolean>) {
    if (sending.value) return
    const here = hereNow()
    sending.value = true
    try {
      if (!(await save()) || !here()) return
      leaveFreely()
      leaveForm(here, otherwise)
    } finally {
      sending.value = false
    }
  }
  return {
    sending,
    send,
    /** What stands there now is what the server has. */
    settle() {
      settled = read()
      copy.settle()
    },
    /** The form as it begins, with what was typed into it before. */
    begin() {
      settled = read()
      copy.bringBack()
    },
    draftId: (kind: string) => `teacher-${kind}-${rootVm.global.currentUser?.id ?? ''}`,
  }
}
