import '@/locales/liveTeaching'
import type { LiveDetail, LiveForm } from '@/apis/live/types'
import { rootVm } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import { companyMinute } from '@/commons/utils/companyTime'
import { validators } from '@/commons/utils/validators'

export interface FormData extends Pick<LiveForm, 'subject' | 'coverPath' | 'genseeDesc' | 'startTime'> { estimateDuration: string, viewPerson: boolean, viewPersonExternal: boolean }

export const emptyForm = (): FormData => ({ subject: '', coverPath: '', estimateDuration: '', genseeDesc: '', startTime: '', viewPerson: true, viewPersonExternal: false })

export const formOf = ({ subject, coverPath = '', estimateDuration, genseeDesc = '', startTime, viewPerson, viewPersonExternal }: LiveDetail): FormData =>
  ({ subject, coverPath, estimateDuration: String(estimateDuration ?? ''), genseeDesc, startTime: companyMinute(startTime), viewPerson: Number(viewPerson) === 1, viewPersonExternal: Number(viewPersonExternal) === 1 })

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string

/** The first thing that is wrong, in words; nothing when all is well. */
export function problemOf({ subject, startTime, estimateDuration, viewPerson, viewPersonExternal }: FormData): string {
  const { required, number } = validators
  if (!required.fn(subject)) return text('createGenseeNameReqi')
  if (!/^[\u4e00-\u9fa5A-Za-z0-9_]+$/.test(subject)) return text('createGenseeName') + text('nameRule')
  if (!required.fn(startTime)) return text('createGenseeStartTimeReqi')
  if (!required.fn(estimateDuration)) return text('createGenseeEstimateInputErr')
  if (Number(estimateDuration) <= 0) return text('createGenseeEstimateNmuErr')
  if (!number.fn(estimateDuration)) return text('createGenseeEstimateInputErr')
  return viewPerson || viewPersonExternal ? '' : text('createGenseeViewerErr')
}

const bit = (value: boolean) => (value ? 1 : 0)

/** As the server takes it. Whoever edits a live class doesn't become its only lecturer, nor its audience. */
export function sentForm(form: FormData, isDisplaySystem: boolean, record?: LiveDetail): LiveForm {
  const { currentUser } = rootVm.global
  const common = { ...form, estimateDuration: Number(form.estimateDuration), viewPerson: bit(form.viewPerson), viewPersonExternal: bit(form.viewPersonExternal), isDisplaySystem: bit(isDisplaySystem) } as const
  if (record) {
    const { id, organizationId, audienceItems, lecturers, releaseUserId, releaseOrgId } = record
    return { ...common, id, organizationId, audienceItems: JSON.stringify(audienceItems ?? []), lecturers: JSON.stringify(lecturers ?? []), releaseUserId, releaseOrgId }
  }
  if (!currentUser) return common
  const { id, fullName = '', organization, companyOrganization } = currentUser
  return {
    ...common, organizationId: organization?.id,
    audienceItems: JSON.stringify([{ joinId: companyOrganization?.id, joinType: '2', joinName: companyOrganization?.name }]),
    lecturers: JSON.stringify([{ lecturerId: id, lecturerType: '1', lecturerName: fullName }]),
    releaseUserId: id, releaseOrgId: organization?.id,
  }
}
