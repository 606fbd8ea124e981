/*
 * Pairs checks of form values with the message for a value that fails. Each entry is built from a
 * test and the end of a message key.
 */
import { $t } from '../texts/i18n'

interface Rule<Args extends unknown[] = [value: string]> {
  /** True when the value passes. */
  fn: (...args: Args) => boolean
  readonly message: string
}

const rule = <Args extends unknown[]>(fn: (...args: Args) => boolean, key: string): Rule<Args> => ({
  fn,
  // Looked up at each read, so the text follows the language in use; a spread copy would freeze
  // it.
  get message() {
    return $t(`commonsStrings.${key}`) as string
  },
})

/**
 * Plain digits and a bare "©" pass, as neither is shown as an emoji by default.
 */
const emoji = /\p{Emoji_Presentation}|\p{Extended_Pictographic}\uFE0F|\u20E3/u
/**
 * A password needs a match for each; a space counts for the last.
 */
const passwordParts = [/[a-z]/, /[A-Z]/, /\d/, /[^a-zA-Z\d]/]

export const validators = {
  required: rule(
    (value: unknown) => value !== undefined && value !== null && String(value) !== '',
    'utilValidatorRequired',
  ),
  phone: rule((value: string) => /^1[3-9]\d{9}$/.test(value), 'utilValidatorPhone'),
  password: rule(
    (value: string) => value.length >= 12 && value.length <= 20 && passwordParts.every(part => part.test(value)),
    'utilValidatorPassword',
  ),
  userName: rule((value: string) => /^[\w.@-]{2,50}$/.test(value), 'utilValidatorUserName'),
  checkEmoji: rule((value: string) => !emoji.test(value), 'utilValidatorEmoji'),
  maxLength: rule((value: string, limit: number) => value.length <= limit, 'utilValidatorMaxLength'),
  number: rule(
    (value: unknown) => String(value ?? '').trim() !== '' && Number.isFinite(Number(value)),
    'utilValidatorNumber',
  ),
}
