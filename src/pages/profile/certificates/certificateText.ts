import type { CertificateEntry, ClassCertificate, ExamCertificate, StudyCertificate } from '@/apis/certificate'
import { date } from '@/commons/utils/time'

export type CertificateKind = 'course' | 'subject' | 'class' | 'exam'
/** Texts by the number of their place in the template; a text in "html" is markup already. */
export type Values = Record<number, string | { html: string } | undefined>

const kinds: Record<number, CertificateKind | undefined> = {
  1: 'course',
  2: 'subject',
  3: 'class',
  4: 'exam',
  8: 'exam',
}

/** The tabs of classes, exams, subjects and courses tell the kind as well as the template does: the first that fits counts. */
export function kindOf(tab: number, certtype?: number): CertificateKind | undefined {
  if (tab === 3 || certtype === 3) return 'class'
  if (tab === 4 || certtype === 4 || certtype === 8) return 'exam'
  if (tab === 2 || certtype === 2) return 'subject'
  return tab === 1 ? 'course' : kinds[certtype ?? 0]
}

const escaped = (text: string) => text.replace(/[&<>"']/g, letter => `&#${letter.charCodeAt(0)};`)

export function toDateObj(time?: number) {
  const [year = '', month, day] = date(time).split('-')
  return [year, ...[month, day].map(part => (part ? String(Number(part)) : ''))]
}
export const getDate = (time?: number) => date(time) || '永久'
const memberMark = (account = '') => ({ html: `<span class="member">${escaped(account)}</span>` })

const scoreLevels = ['不及格', '及格', '良好', '优秀']

export function studyValues(
  { fullName, organizationName, num, username, issueTime }: Omit<StudyCertificate, 'courseName'>,
  { effectiveTime }: CertificateEntry,
  name?: string,
): Values {
  const [year, month, day] = toDateObj(issueTime)
  return {
    0: fullName ?? '',
    1: name ?? '',
    2: organizationName ?? '',
    3: year,
    4: month,
    5: day,
    6: num ?? '',
    7: getDate(effectiveTime),
    8: memberMark(username),
  }
}
export const courseValues = (data: StudyCertificate, entry: CertificateEntry) =>
  studyValues(data, entry, data.courseName)
export const classValues = (data: ClassCertificate, entry: CertificateEntry) => studyValues(data, entry, data.className)

export function examValues(
  { member, scoreLevel, exam, num, issueTime }: ExamCertificate,
  { name, effectiveTime }: CertificateEntry,
  rootOrganization = '',
): Values {
  const [year, month, day] = toDateObj(issueTime)
  return {
    0: member?.fullName ?? '',
    1: name,
    2: scoreLevels[scoreLevel ?? -1] ?? '',
    3: exam?.organizationName || member?.organization?.name || rootOrganization,
    4: year,
    5: month,
    6: day,
    7: num ?? '',
    8: memberMark(member?.name),
    10: getDate(effectiveTime),
  }
}

/** Each place is filled once, where it stands first. What is filled in is text, whatever it looks like. Underlined parts are hints for whoever designs the template. */
export function fillTemplate(html: string, values: Values): string {
  const filled = new Set<string>()
  return html
    .replaceAll('text-decoration:underline;', 'font-size: 0;')
    .replaceAll('&gt;', '/>')
    .replace(/\{(\d+)\}/g, (place, number: string) => {
      const value = values[Number(number)]
      if (value === undefined || filled.has(number)) return place
      filled.add(number)
      return typeof value === 'string' ? escaped(value) : value.html
    })
}
