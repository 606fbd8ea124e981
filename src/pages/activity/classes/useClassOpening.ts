import { shallowRef } from 'vue'
import type { ClassActivity, ClassAttachment, ClassRecord } from '@/apis/train'
import { openActivity, type ClassItem } from '@/composables/classes/openActivity'
import { usePayState } from '@/composables/classes/pay'
import { useStillHere } from '@/composables/useStillHere'
import { variantOf } from './variants'

type Rules = Parameters<typeof openActivity>[2]

/** What a tap on an activity opens, wherever the class shows it. `ClassPopups` draws what opens over the page. */
export function useClassOpening(classId: string, record: () => ClassRecord | undefined) {
  const { openingNow } = useStillHere()
  const { unpaidMode, forget } = usePayState(() => classId)
  const exam = shallowRef<ClassItem>()
  const handouts = shallowRef<ClassAttachment[]>()

  function open(item: ClassItem, rules?: Rules) {
    const found = record()
    const isPaidHere = found && variantOf(found).isOwn
    if (found)
      return openActivity(
        item,
        {
          record: found,
          unpaidMode: isPaidHere ? unpaidMode : async () => 0,
          here: openingNow(),
          showExam: item => {
            exam.value = { ...item }
          },
        },
        rules,
      )
  }
  /** A section goes by the times of its activity where it has none. */
  const openSection = (item: ClassItem, activity: ClassActivity, rules?: Rules) => open(item, { ...rules, activity })

  const showHandouts = ({ businessAttachments }: ClassActivity) => {
    handouts.value = businessAttachments
  }

  return { record, exam, handouts, showHandouts, open, openSection, forgetPayment: forget }
}

export type ClassOpening = ReturnType<typeof useClassOpening>
