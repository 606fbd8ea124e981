import { certificateAPI } from '@/api/certificate'
import { http } from '@/commons/network/http'
import { settledBody } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import { soundRows } from '@packages/utils/rows'

export type CertificateList =
  'allCert' | 'courseCertlist' | 'subjectCertlist' | 'classCertlist' | 'examCertlist' | 'importCert'

export interface CertificateEntry {
  id: string
  /** Name of what it certifies. */
  name: string
  templateId?: string
  /** End of validity; without one it holds for ever. */
  effectiveTime?: number
  issueTime?: number
  /** A picture of its own. */
  imgPath?: string
  imageUrl?: string
  /** Kind of one that was brought from elsewhere. */
  importTypeId?: string
  /** 1 course, 2 subject, 3 training class, 4 or 8 exam: told by the template. */
  certtype?: number
}

export interface CertificateTemplate {
  cover?: string
  name?: string
  /** Laid out on the background's own pixels. "{0}", "{1}" ... are filled. */
  htmlCode?: string
  /** 1 without a portrait. */
  styleType?: number
}

interface Issued {
  issueTime: number
  num?: string
  headPortrait?: string
}
export interface StudyCertificate extends Issued {
  fullName?: string
  username?: string
  organizationName?: string
  courseName?: string
}
export interface ClassCertificate extends Issued {
  fullName?: string
  username?: string
  organizationName?: string
  className?: string
}
export interface ExamCertificate extends Issued {
  member?: { fullName?: string; name?: string; organization?: { name?: string } }
  /** 0 failed, 1 passed, 2 good, 3 excellent. */
  scoreLevel?: number
  exam?: { organizationName?: string }
}

const numbers = new Set(['recordCount', 'type', 'styleType', 'scoreLevel', 'issueTime', 'effectiveTime'])

const settled = settledBody(numbers)
const ask = <T>(address: string, params?: object) => http.get<T>(address, { params }).then(settled)
const byId =
  <T>(address: string) =>
  (id: string | number) =>
    ask<T>(address + encodeURIComponent(id))

export async function getCertlist({ url, ...page }: PageRequest & { url: CertificateList }) {
  const answer = await ask<Page<CertificateEntry>>(certificateAPI[url], page)
  // An empty template is none: there is one for such certificates.
  for (const entry of soundRows(answer.body?.items)) entry.templateId ||= undefined
  return answer
}
export const ImportCertTpye = (url: 'CertType') => ask<{ id: string; name: string }[] | null>(certificateAPI[url])
export const getCertName = (ids: (string | number)[]) =>
  ask<{ id: string; type: number }[] | null>(certificateAPI.templateKinds, { ids: ids.join(',') })
export const getCertTempById = byId<CertificateTemplate>(certificateAPI.template)
export const getclassCertificate = byId<ClassCertificate>(certificateAPI.classCertificate)
export const getexamCertificate = byId<ExamCertificate>(certificateAPI.examCertificate)
export const getsubjectCertificate = byId<StudyCertificate>(certificateAPI.subjectCertificate)
export const getcoursCertificate = byId<StudyCertificate>(certificateAPI.courseCertificate)
