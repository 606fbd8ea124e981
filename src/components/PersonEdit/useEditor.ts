import { ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { editPersonApi, type PersonUpdate } from '@/apis/person-edit'
import { errorCodeOf, type Answer } from '@/commons/network/http'
import { $t } from '@/commons/texts/i18n'
import { toast } from '@/commons/screen/toast'
import '@/locales/account'
import { store } from '@/store'

export interface EditorProps {
  /** The panel is open. */
  value: boolean
  /** The field's present value. */
  textVal?: string | number
  /** The member's summary: every update carries it, or the server would blank it. */
  summary?: string | number
}

export interface EditorEvents { input: [open: boolean], 'update:value': [open: boolean] }

type Emit = { (name: 'input', open: boolean): void, (name: 'update:value', open: boolean): void }

/** The text of a refused request; nothing when the server gave no answer. */
export const refusalText = (failure: unknown): string | undefined =>
  (failure as Answer | undefined)?.body ? ($t('errorCodeStrings') as Record<string, string>)[errorCodeOf(failure)] ?? '' : undefined

const homeRoutes: unknown[] = ['home-index', 'business-home']

/** What all editors of the member's record share: the open state, the message lines and the one way to save. */
export function useEditor(props: EditorProps, emit: Emit) {
  const route = useRoute()
  const show = ref(props.value)
  const tishiVal = ref('')
  const passtishi = ref('')

  watch(() => props.value, open => { show.value = open })
  watch(show, open => { emit('input', open); emit('update:value', open) })

  const isOverHome = () => homeRoutes.includes(route.name)

  async function submitClick(fields: Partial<PersonUpdate>, ready: unknown) {
    if (!ready) return
    try {
      await editPersonApi({ sourceFrom: 1, summary: props.summary ?? '', ...fields })
    } catch (failure) {
      tishiVal.value = refusalText(failure) ?? tishiVal.value
      return
    }
    toast($t('personEditStrings.success'))
    if (fields.summary !== undefined) store.commit('SET_MYSELF_SUMMARY', String(fields.summary))
    if (!isOverHome()) store.dispatch('getMySelfMessage').catch(() => { /* the host keeps the former record */ })
    const { phoneNumber, newEmail } = fields
    if (phoneNumber || newEmail) {
      const known = store.state.home.initUpdateUserInfo
      store.commit('SET_INIT_UPDATE_USER_INFO', { phoneNumber: phoneNumber || known.phoneNumber || '', email: newEmail || known.email || '' })
    }
    show.value = false
  }

  return { show, tishiVal, passtishi, submitClick, isOverHome, cancel: () => { show.value = false } }
}
