/*
 * Serves subjects to the client: type, details, chapters, registration, price, rating and ranking.
 * Every route finds its subject through one lookup that refuses unknown ids, and chapters are sent
 * with the asking member's progress. Registrations and scores are kept in shared maps under
 * "member/subject", and a member has to register before rating. The handlers count on refuse not
 * returning, since they go on without a check of their own.
 */
import { studyAPI } from '../../../../src/api/study'
import type { PriceInfo } from '../../../../src/apis/course-study/types'
import { memberOf, pageOf, refuse, type Platform, type Request, type Router } from '../../platform'
import { sendAllIds, sendTexts } from '../courseStudy/sendIds'
import type { StoredSubject } from '.'
import { chaptersFor, shareDone } from './progress'

const { subject: address } = studyAPI
/**
 * Made-up fellow learners for the ranking; there are 24, so their progress runs from 100 down to 8
 * in steps of 4.
 */
const learners = [
  '周倩',
  '陈浩然',
  '林晓',
  '欧阳晓婷',
  '王磊',
  '赵雅琴',
  '孙宇',
  '刘畅',
  '何佳',
  '钱伟',
  '马骏',
  '高婷',
  '罗斌',
  '梁静',
  '宋佳怡',
  '谢明轩',
  '韩雪',
  '唐志强',
  '冯洁',
  '于洋',
  '董梅',
  '萧然',
  '程远',
  '曹丽',
]

export function subjectRoutes(api: Router, { state }: Platform) {
  // Ids are compared as strings, since one from a request body may arrive as a number.
  const found = (id: unknown) =>
    state.subjects.subjects.find(subject => subject.id === String(id)) ?? refuse(404, 40204, 'no such subject')
  // subjectProgress builds the same key by hand to look up registrations, so the format must
  // change in both places.
  const key = (memberId: string, { id }: StoredSubject) => `${memberId}/${id}`
  const siteOf = (request: Request) => `${request.protocol}://${request.get('host')}`

  // A bare name such as service.html is put under this host's study files. An address with a
  // scheme, or an empty one, stays as it is.
  const absolute = (request: Request, url = '') =>
    url && !url.includes('://') ? `${siteOf(request)}/files/study-files/${url}` : url
  // Without a member the items come back without progress; addresses are completed either way.
  const chapters = (request: Request, subject: StoredSubject) =>
    chaptersFor(state, subject, request.memberId).map(chapter => ({
      ...chapter,
      courseChapterSections: chapter.courseChapterSections.map(item => ({ ...item, url: absolute(request, item.url) })),
    }))

  api.get(`/${address.type}:id`, (request, response) => {
    const { subjectType, publishClient } = found(request.params.id)
    response.json(sendTexts({ subjectType, publishClient }))
  })

  api.get(`/${address.detail}:id`, (request, response) => {
    const subject = found(request.params.id)
    const { memberId } = request
    // The refusal comes before anything is gathered, so the client gets the subject's own code and
    // none of its content.
    if (subject.refusal) refuse(403, subject.refusal, 'not for this member')
    // Subjects of other organisations are known to the resource platform only.
    if (subject.organizationId && request.query.resourcesPlat !== 'true') refuse(404, 40204, 'no such subject')
    const registration = memberId && state.subjects.registrations.get(key(memberId, subject))
    const subjectChapters = chapters(request, subject)
    const answer = subject.learnSequence ? sendTexts : sendAllIds
    response.json(
      answer({
        ...subject,
        subjectChapters,
        url: absolute(request, subject.url),
        courseScore: memberId && state.subjects.scores.get(key(memberId, subject)),
        studyProgress: registration ? { id: registration } : null,
      }),
    )
  })
  api.get(`/${address.chapters}:id`, (request, response) => {
    response.json(sendAllIds(chapters(request, found(request.params.id))))
  })

  api.post(`/${address.register}`, (request, response) => {
    const subject = found(request.body.subjectId)
    const registrant = key(memberOf(request), subject)
    // Registering again changes nothing, so a member adds one visit at most. New ids follow the
    // size of the map: the first is 990000, the second 990001.
    if (!state.subjects.registrations.has(registrant)) {
      state.subjects.registrations.set(registrant, String(990_000 + state.subjects.registrations.size))
      subject.visits = (subject.visits ?? 0) + 1
    }
    response.json({ coverPath: subject.coverPath, name: subject.name })
  })

  // Subjects labelled 2, which is also the builder's default, are answered without any coin
  // fields.
  api.get(`/${address.price}:id`, (request, response) => {
    memberOf(request)
    const { label, coin, discountCoin } = found(request.params.id)
    response.json(
      (label === 2 ? { tipStatus: 1 } : { tipStatus: 4, coin, discountCoin, goodsType: 3 }) satisfies PriceInfo,
    )
  })

  // With an average of 88, a rating of 100 gives (88 * 20 + 100) / 21 = 88.57, stored as 89. The
  // member's own score is kept apart and replaced by a later one.
  api.post(`/${address.score}`, (request, response) => {
    const subject = found(request.body.subjectId)
    const registrant = key(memberOf(request), subject)
    if (!state.subjects.registrations.has(registrant)) refuse(422, 40910, 'not registered for the subject')
    state.subjects.scores.set(registrant, Number(request.body.score))
    // The others who rated count as twenty.
    subject.avgScore = Math.round(((subject.avgScore ?? 0) * 20 + Number(request.body.score)) / 21)
    response.json({ avgScore: subject.avgScore })
  })

  api.get(`/${address.rank}`, (request, response) => {
    const subject = found(request.query.businessId)
    const own = request.memberId && state.members.members.find(({ id }) => id === request.memberId)
    // Subjects whose name starts with 新店 get no fellow learners, and then the member is left out
    // too, so the ranking is empty.
    const others = subject.name.startsWith('新店')
      ? []
      : learners.map((name, index) => ({
          memberId: `rank-${index}`,
          memberName: name,
          organizationName: ['华东区', '华南区', '总部'][index % 3],
          progress: Math.max(4, 100 - index * 4),
        }))
    // The member stands after the others before the stable sort, so on equal progress they rank
    // below: at 100 they come second. Ranks are given before paging, so a second page carries on
    // the numbering.
    const ranked = [
      ...others,
      ...(own && others.length
        ? [
            {
              memberId: own.id,
              memberName: own.name,
              organizationName: '市场部',
              progress: shareDone(chapters(request, subject)),
            },
          ]
        : []),
    ]
      .sort((one, other) => other.progress - one.progress)
      .map((learner, index) => ({ ...learner, rank: index + 1 }))
    response.json(sendAllIds(pageOf(request, ranked)))
  })
}
