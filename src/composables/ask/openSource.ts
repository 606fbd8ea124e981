/*
 * Opens what a share points to: the kind picks an entry from a table, which gets the object's id
 * and either moves the router or dispatches a store action. A kind without an entry, or an empty
 * id, ends in a toast instead.
 */
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

const vm = rootVm

/** What a share shows, by its kind. The entry checks say themselves why something can't be opened. */
const sources: Record<number, ((id: string, type: number) => unknown) | undefined> = {
  1: id => vm.$router.push({ name: 'course-detail-preview', params: { id, type: '5' } }),
  3: id => vm.$router.push(`/knowledge/detail/${id}`),
  4: id => store.dispatch('before_goto_class', { key: { id } }),
  5: id => store.dispatch('research_activity_access', { researchQuestionaryId: id, vm }),
  7: id => store.dispatch('before_exam', { id, vm }),
  8: id => vm.$router.push(`/study/subject/detail/${id}`),
  // The kind itself goes along as `newliveType`, so one action can tell 9 from 10.
  9: (id, newliveType) => store.dispatch('goGenseeInspect', { id, vm, newliveType }),
  10: (id, newliveType) => store.dispatch('goGenseeInspect', { id, vm, newliveType }),
}

export function openSource({ shareType, shareObjectId }: { shareType?: number; shareObjectId?: string }) {
  // A missing kind becomes NaN, which finds no entry, just like an unlisted number.
  const open = sources[Number(shareType)]
  if (open && shareObjectId) void open(String(shareObjectId), Number(shareType))
  else toast($t('askStrings.askTypeUnknown'))
}
