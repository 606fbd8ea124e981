import '@/locales/talk'
import { $t } from '@/commons/texts/i18n'
import angry from '../backgrounds/role-angry.svg?url'
import busy from '../backgrounds/role-busy.svg?url'
import careful from '../backgrounds/role-careful.svg?url'

export interface RoleTexts {
  name: string
  /** Name in the bubbles. */
  shortName: string
  attributes: string[]
  labels: string[]
  /** Rich text. */
  desc: string
}
export interface Role extends RoleTexts {
  id: string
  icon: string
}

/** Whom one can talk to: faces by the ids that the server knows, words in the language of the reader. */
export const roleList = (): Role[] =>
  [
    ['1', angry],
    ['2', careful],
    ['3', busy],
  ].map(([id, icon]) => ({ id, icon, ...($t(`talkStrings.roles.${id}`) as RoleTexts) }))

export const findRole = (id?: string) => roleList().find(role => role.id === id)
