/*
 * Carries a live class between the record, the form's fields and what is sent to the server.
 * emptyForm or formOf fills the form, problemOf checks it, and sentForm converts it back, adding
 * from the record or the current user what the form has no field for. sentForm checks nothing
 * itself, so problemOf has to come first: an empty duration would go out as 0.
 */
import '@/locales/liveTeaching'
import type { LiveDetail, LiveForm } from '@/apis/live/types'
import { rootVm } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import { companyMinute } from '@/commons/utils/companyTime'
import { validators } from '@/commons/utils/validators'

export interface FormData extends Pick<LiveForm, 'subject' | 'coverPath' | 'genseeDesc' | 'startTime'> {
  /**
   * Text while it is being edited; sentForm makes it a number.
   */
  estimateDuration: string
  viewPerson: boolean
  viewPersonExternal: boolean
}

export const emptyForm = (): FormData => ({
  subject: '',
  coverPath: '',
  estimateDuration: '',
  genseeDesc: '',
  startTime: '',
  viewPerson: true,
  viewPersonExternal: false,
})

/**
 * A missing duration becomes '' rather than "undefined", so problemOf asks for it. Both view flags
 * count as set for 1 and "1" alike.
 */
export const formOf = ({
  subject,
  coverPath = '',
  estimateDuration,
  genseeDesc = '',
  startTime,
  viewPerson,
  viewPersonExternal,
}: LiveDetail): FormData => ({
  subject,
  coverPath,
  estimateDuration: String(estimateDuration ?? ''),
  genseeDesc,
  startTime: companyMinute(startTime),
  viewPerson: Number(viewPerson) === 1,
  viewPersonExternal: Number(viewPersonExternal) === 1,
})

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string

/** The first thing that is wrong, in words; nothing when all is well. */
export function problemOf({ subject, startTime, estimateDuration, viewPerson, viewPersonExternal }: FormData): string {
  const { required, number } = validators
  if (!required.fn(subject)) return text('createGenseeNameReqi')
  // The whole name has to match, so a single space or hyphen refuses it.
  if (!/^[\u4e00-\u9fa5A-Za-z0-9_]+$/.test(subject)) return text('createGenseeName') + text('nameRule')
  if (!required.fn(startTime)) return text('createGenseeStartTimeReqi')
  if (!required.fn(estimateDuration)) return text('createGenseeEstimateInputErr')
  // "0" and "-5" stop here. NaN <= 0 is false, so text that is no number passes on to the next
  // check.
  if (Number(estimateDuration) <= 0) return text('createGenseeEstimateNmuErr')
  if (!number.fn(estimateDuration)) return text('createGenseeEstimateInputErr')
  return viewPerson || viewPersonExternal ? '' : text('createGenseeViewerErr')
}

const bit = (value: boolean) => (value ? 1 : 0)

/** A list as JSON text; nothing for one that is missing or empty. */
const listText = (list?: unknown) =>
  typeof list === 'string' && list !== '[]'
    ? list || undefined
    : Array.isArray(list) && list.length
      ? JSON.stringify(list)
      : undefined

/** As the server takes it. Who edits a live class keeps its lecturers and its audience; what the record doesn't say is filled as for a new one. */
export function sentForm(form: FormData, isDisplaySystem: boolean, record?: LiveDetail): LiveForm {
  const { id, fullName = '', organization, companyOrganization: company } = rootVm.global.currentUser ?? {}
  const { audienceItems, lecturers, organizationId, releaseUserId, releaseOrgId } = record ?? {}
  // The form is spread first so that the converted values below replace its text and booleans:
  // viewPerson true goes out as 1.
  return {
    ...form,
    estimateDuration: Number(form.estimateDuration),
    viewPerson: bit(form.viewPerson),
    viewPersonExternal: bit(form.viewPersonExternal),
    isDisplaySystem: bit(isDisplaySystem),
    ...(record && { id: record.id }),
    organizationId: organizationId ?? organization?.id,
    audienceItems:
      listText(audienceItems) ?? listText(company && [{ joinId: company.id, joinType: '2', joinName: company.name }]),
    lecturers: listText(lecturers) ?? listText(id && [{ lecturerId: id, lecturerType: '1', lecturerName: fullName }]),
    releaseUserId: releaseUserId ?? id,
    releaseOrgId: releaseOrgId ?? organization?.id,
  }
}
