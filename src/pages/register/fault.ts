import type { RegisterForm } from '@/apis/register'
import { $t } from '@/commons/texts/i18n'
import { validators } from '@/commons/utils/validators'

type Check = [passes: unknown, message: string]

const first = (checks: Check[]) => checks.find(([passes]) => !passes)?.[1] ?? ''
const text = (key: string): string => $t(`sysStrings.${key}`)

/** Why no SMS code can be asked for yet; empty when it can. */
export const codeFault = ({ companyName, phoneNumber }: RegisterForm, captcha: string) =>
  first([
    [companyName, text('signupCompanyNameFirst')],
    [phoneNumber, text('signupPhoneReui')],
    [validators.phone.fn(phoneNumber), validators.phone.message],
    [captcha, text('signupCcaptchaRequi')],
  ])

/** The first thing that is missing or wrong in the form; empty when it may be sent. */
export const formFault = (form: RegisterForm, captcha: string) =>
  first([
    [form.companyName, text('signupCompanyNameRequi')],
    [form.name, text('signupAccountRequi')],
    [validators.userName.fn(form.name), validators.userName.message],
    [form.fullName, text('signupFullNameRequi')],
    [form.phoneNumber, text('signupPhoneReui')],
    [validators.phone.fn(form.phoneNumber), validators.phone.message],
    [captcha, text('signupCcaptchaRequi')],
    [form.captcha, text('signupMSMCdeRequir')],
    [form.pword, text('signupPWordReui')],
    [validators.password.fn(form.pword), validators.password.message],
    [form.organizationCode, text('signupOrgCodeReui')],
  ])
