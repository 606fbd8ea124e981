import { provide, ref, watch, type InjectionKey, type Ref } from 'vue'
import { editPersonApi, type PersonUpdate } from '@/apis/person-edit'
import { isOutage } from '@/commons/network/http'
import { $t } from '@/commons/texts/i18n'
import { failureText, toast } from '@/commons/screen/toast'
import '@/locales/account'
import { store } from '@/store'

export interface EditorProps {
  /** The panel is open. */
  value: boolean
  /** The field's present value. */
  textVal?: string | number
  /** The member's summary: every update carries it, or the server would blank it. */
  summary?: string | number
  /** The first-login check shows over the home, which has a record of its own. */
  isFirstLogin?: boolean
}

export interface EditorEvents {
  input: [open: boolean]
  'update:value': [open: boolean]
}

type Emit = { (name: 'input', open: boolean): void; (name: 'update:value', open: boolean): void }

/** Whether the editor's change is on its way; its panel shows it and takes no second tap. */
export const savingKey: InjectionKey<Ref<boolean>> = Symbol('saving')

/** What all editors of the member's record share: the open state, the message lines and the one way to save. */
export function useEditor(props: EditorProps, emit: Emit) {
  const show = ref(props.value)
  const tishiVal = ref('')
  const passtishi = ref('')
  const saving = ref(false)
  provide(savingKey, saving)

  watch(
    () => props.value,
    open => {
      show.value = open
    },
  )
  watch(show, open => {
    emit('input', open)
    emit('update:value', open)
  })

  /** Without an answer the host keeps the former record. */
  const renewRecord = async () =>
    !props.isFirstLogin &&
    store.dispatch('getMySelfMessage').then(
      () => true,
      () => false,
    )

  /** Only the answer may have got lost: a code counts once, so the same change would be refused the next time. */
  async function hasArrived(fields: Partial<PersonUpdate>) {
    if (!(await renewRecord())) return false
    const { fullName, name, phoneNumber, email } = store.getters.profileMySelfMessage ?? {}
    const compared = [
      [fields.name, fullName],
      [fields.account, name],
      [fields.phoneNumber, phoneNumber],
      [fields.newEmail, email],
    ].filter(([sent]) => sent !== undefined)
    return compared.length > 0 && compared.every(([sent, stored]) => sent === stored)
  }

  async function submitClick(fields: Partial<PersonUpdate>, ready: unknown) {
    if (!ready || saving.value) return
    saving.value = true
    tishiVal.value = ''
    try {
      await editPersonApi({ sourceFrom: 1, summary: props.summary ?? '', ...fields })
    } catch (failure) {
      if (!isOutage(failure) || !(await hasArrived(fields))) {
        tishiVal.value = failureText(failure, $t('personEditStrings.notSaved'))
        return
      }
    } finally {
      saving.value = false
    }
    toast($t('personEditStrings.success'))
    if (fields.summary !== undefined) store.commit('SET_MYSELF_SUMMARY', String(fields.summary))
    void renewRecord()
    const { phoneNumber, newEmail } = fields
    if (phoneNumber || newEmail) {
      const known = store.state.home.initUpdateUserInfo
      store.commit('SET_INIT_UPDATE_USER_INFO', {
        phoneNumber: phoneNumber || known.phoneNumber || '',
        email: newEmail || known.email || '',
      })
    }
    show.value = false
  }

  return {
    show,
    tishiVal,
    passtishi,
    saving,
    submitClick,
    cancel: () => {
      show.value = false
    },
  }
}
