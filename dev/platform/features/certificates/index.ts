/*
 * Issues certificates for what a member has finished and serves them as lists, as templates and
 * one by one. Nothing is issued at the moment of finishing: `own` asks `earnedBy` for whatever is
 * finished by now and adds what is still lacking to the shared `issued` list. Lists of earned
 * certificates and single ones both go through `own`, so a certificate can be opened before a list
 * was. Imported certificates are stored apart and join the earned ones in the list of all.
 */
import { certificateAPI } from '../../../../src/api/certificate'
import type {
  CertificateEntry,
  ClassCertificate,
  ExamCertificate,
  StudyCertificate,
} from '../../../../src/apis/certificate'
import { pictureAddress } from '../../pictures'
import { courseFinish } from '../courseStudy/progress'
import { totalOf } from '../exam/attempts'
import { findExam } from '../exam'
import { company } from '../members/organizations'
import { recordOf } from '../personalInfo'
import { memberOf, pageOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { makeTemplates, papers, type StoredTemplate } from './templates'

/** `kind` as in the templates. */
interface Issued {
  id: string
  memberId: string
  kind: 1 | 2 | 3 | 4
  businessId: string
  name: string
  issueTime: number
  /**
   * Left out for some course certificates; `entry` then sends an empty text.
   */
  templateId?: string
  effectiveTime?: number
  /**
   * Set for exams alone, from 1 to 3, where 3 is the best.
   */
  scoreLevel?: number
}
/**
 * The owner is stored for filtering and taken off again before the entry is sent.
 */
interface Imported extends CertificateEntry {
  memberId: string
}

/**
 * Adds this feature's part to the shared state type, so that `state.certificates` is typed
 * wherever the platform's state is used.
 */
declare module '../../platform' {
  interface PlatformState {
    certificates: { templates: StoredTemplate[]; issued: Issued[]; imported: Imported[] }
  }
}

const day = 86_400_000
const importTypes = [
  { id: '1', name: '职业资格' },
  { id: '2', name: '外部培训' },
]

/**
 * What can be worked out from the other features; `own` adds the id, owner, template and end.
 */
type Earned = Pick<Issued, 'kind' | 'businessId' | 'name' | 'issueTime' | 'scoreLevel'>

/** Whatever a member has finished, wherever it was. */
function earnedBy(state: PlatformState, memberId: string): Earned[] {
  const { courses } = state.resources
  // Learning records hold a name, not an id, so the course is looked up by name, and the name
  // itself stands in if there is none. `own` recognises a certificate by this value, so it has to
  // stay the same between requests.
  const learned = state.centre.learned
    .filter(one => one.memberId === memberId)
    .map(({ name, at, businessType }): Earned => ({
      kind: businessType === 2 ? 2 : 1,
      businessId: courses.find(course => course.name === name)?.id ?? name,
      name,
      issueTime: at,
    }))
  // The present time is right for the first look alone; `own` skips the certificate later, so the
  // stored time stays. A course with the same id among the learned ones is issued once, with the
  // time from there.
  const studied = [...state.courseStudy.courses.values()]
    .filter(course => courseFinish(state, course, memberId) >= 2)
    .map(({ id, name }): Earned => ({ kind: 1, businessId: id, name, issueTime: Date.now() }))
  // A class without an end or with an end still to come yields nothing, whatever its trainees have
  // done.
  const trained = state.classes.flatMap(({ id, className, traineeIds, endTime }): Earned[] =>
    endTime && endTime < Date.now() && traineeIds.includes(memberId)
      ? [{ kind: 3, businessId: id, name: className, issueTime: endTime }]
      : [],
  )
  // Several passed attempts at one exam all appear here; `own` keeps the first in the order of the
  // attempts.
  const passed = state.exam.attempts
    .filter(attempt => attempt.memberId === memberId && attempt.submitTime)
    .flatMap((attempt): Earned[] => {
      const exam = findExam(state, attempt.examId)
      // An attempt without a total counts as -1, which stays below a pass mark of 0 or more.
      const score = totalOf(exam, attempt) ?? -1
      // The share of the full score sets the level: 46 of 50 is 0.92 and gives 3, 40 of 50 gives
      // 2, and a pass with 35 of 50 gives 1.
      const share = score / exam.questions.reduce((sum, question) => sum + question.score, 0)
      return score < exam.passScore
        ? []
        : [
            {
              kind: 4,
              businessId: exam.id,
              name: exam.name,
              issueTime: attempt.submitTime!,
              scoreLevel: share >= 0.9 ? 3 : share >= 0.75 ? 2 : 1,
            },
          ]
    })
  return [...learned, ...studied, ...trained, ...passed]
}

/** Certificates of what members have finished, and those that they brought along. */
export const certificates: Feature<'certificates'> = {
  key: 'certificates',
  seed({ members: { members } }) {
    // Both imported certificates go to the first member. One has no end; the other was issued 370
    // days ago and runs for 330 more.
    const [{ id: memberId }] = members
    const issueTime = Date.now() - 400 * day
    return {
      templates: makeTemplates(),
      issued: [],
      imported: [
        {
          id: '78101',
          memberId,
          name: '人力资源管理师（三级）',
          importTypeId: '1',
          imageUrl: pictureAddress('人力资源管理师'),
          issueTime,
        },
        {
          id: '78102',
          memberId,
          name: '零售服务礼仪培训',
          importTypeId: '2',
          imgPath: pictureAddress('零售服务礼仪'),
          issueTime: issueTime + 30 * day,
          effectiveTime: Date.now() + 330 * day,
        },
      ],
    }
  },
  routes(api, platform) {
    const { state } = platform
    /** New ones are issued with the first look. */
    function own(memberId: string) {
      const { issued } = state.certificates
      for (const one of earnedBy(state, memberId)) {
        // Member, kind and business id together identify a certificate. Without this check each
        // request would issue the same ones again.
        if (
          issued.some(
            former => former.memberId === memberId && former.kind === one.kind && former.businessId === one.businessId,
          )
        )
          continue
        // The position in the list of all members sets the id, so entries must not be removed, or
        // ids would repeat. Index 4 gives 78205, no template if it is for a course, and an end 730
        // days after issue. Exams take template 5, because template 4 is a second one for courses.
        const index = issued.length
        // Some are of the time before templates were chosen.
        issued.push({
          ...one,
          id: String(78_201 + index),
          memberId,
          templateId: one.kind === 1 && index % 5 === 4 ? undefined : String(one.kind === 4 ? 5 : one.kind),
          effectiveTime: index % 3 === 1 ? one.issueTime + 730 * day : undefined,
        })
      }
      // Newest first, sorted on the filtered copy so that `issued` keeps its order.
      return issued.filter(one => one.memberId === memberId).sort((one, other) => other.issueTime - one.issueTime)
    }
    /** When it was issued stands in the certificate itself. A missing template or end may come as an empty text, and times as texts. */
    const entry = ({ id, name, templateId = '', effectiveTime }: Issued) => ({
      id: Number(id),
      name,
      templateId,
      effectiveTime: String(effectiveTime ?? ''),
    })
    const imported = (memberId: string) =>
      state.certificates.imported
        .filter(one => one.memberId === memberId)
        .map(({ memberId: _member, ...shown }) => shown)

    api.get(`/${certificateAPI.allCert}`, (request, response) => {
      const member = memberOf(request)
      // Joined before paging, so imported ones fill the first places and the page counts cover
      // both sorts.
      response.json(pageOf(request, [...imported(member), ...own(member).map(entry)]))
    })
    api.get(`/${certificateAPI.importCert}`, (request, response) => {
      response.json(pageOf(request, imported(memberOf(request))))
    })
    api.get(`/${certificateAPI.CertType}`, (request, response) => {
      memberOf(request)
      response.json(importTypes)
    })
    // The names are keys of `certificateAPI`, the numbers the kinds of `Issued`. `Object.entries`
    // widens the names to strings, hence the cast below.
    const lists = { courseCertlist: 1, subjectCertlist: 2, classCertlist: 3, examCertlist: 4 } as const
    for (const [name, kind] of Object.entries(lists)) {
      api.get(`/${certificateAPI[name as keyof typeof lists]}`, (request, response) => {
        response.json(
          pageOf(
            request,
            own(memberOf(request))
              .filter(one => one.kind === kind)
              .map(entry),
          ),
        )
      })
    }

    api.get(`/${certificateAPI.templateKinds}`, (request, response) => {
      memberOf(request)
      // Ids come as one text, such as "1,5". A missing parameter becomes the text "undefined",
      // which matches no template.
      const ids = String(request.query.ids).split(',')
      response.json(
        state.certificates.templates.filter(({ id }) => ids.includes(id)).map(({ id, type }) => ({ id, type })),
      )
    })
    api.get(`/${certificateAPI.template}:id`, (request, response) => {
      memberOf(request)
      const {
        id: _id,
        type: _type,
        ...template
      } = state.certificates.templates.find(({ id }) => id === request.params.id) ??
      refuse(404, 404, 'no such template')
      response.json(template)
    })

    // Somebody else's certificate, an unknown id and the wrong kind get the same 403, so an exam's
    // certificate can't be opened at the address for courses.
    function find(request: Request, kind: number) {
      const memberId = memberOf(request)
      const found =
        own(memberId).find(one => one.id === request.params.id && one.kind === kind) ?? refuse(403, 403, 'not your own')
      const {
        fullName,
        name,
        organization,
        memberDetail: { headPortraitPath: headPortrait },
      } = recordOf(platform, memberId)
      // The printed number joins the year of issue and the id: 78201 issued in 2024 reads
      // AR2024-78201.
      return {
        found,
        fullName,
        username: name,
        organization,
        issued: {
          issueTime: found.issueTime,
          num: `AR${new Date(found.issueTime).getFullYear()}-${found.id}`,
          headPortrait,
        },
      }
    }
    // Courses and subjects share one answer and differ in the kind that `find` demands.
    for (const [address, kind] of [
      [certificateAPI.courseCertificate, 1],
      [certificateAPI.subjectCertificate, 2],
    ] as const) {
      api.get(`/${address}:id`, (request, response) => {
        const { found, fullName, username, issued } = find(request, kind)
        response.json({
          ...issued,
          fullName,
          username,
          courseName: found.name,
          organizationName: company.name,
        } satisfies StudyCertificate)
      })
    }
    api.get(`/${certificateAPI.classCertificate}:id`, (request, response) => {
      const { found, fullName, username, issued } = find(request, 3)
      response.json({
        ...issued,
        fullName,
        username,
        className: found.name,
        organizationName: company.name,
      } satisfies ClassCertificate)
    })
    api.get(`/${certificateAPI.examCertificate}:id`, (request, response) => {
      const { found, fullName, username: name, organization, issued } = find(request, 4)
      // Exams of the company itself name it; others leave it to the member's own organisation.
      const exam = Number(found.id) % 2 ? { organizationName: company.name } : undefined
      // JSON leaves out an undefined `exam`: 78202 arrives without it, 78201 with the company's
      // name.
      response.json({
        ...issued,
        member: { fullName, name, organization: { name: organization.name } },
        scoreLevel: found.scoreLevel,
        exam,
      } satisfies ExamCertificate)
    })
    api.get('/files/certificates/:name.svg', ({ params: { name } }, response) => {
      response.type('svg').send(papers[name] ?? refuse(404, 404, 'no such paper'))
    })
  },
}
