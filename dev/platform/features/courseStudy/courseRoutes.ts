/*
 * Registers the HTTP routes with which a client opens a course, registers for it, reads its
 * progress and rates it. Handlers that need one course look it up with findCourse, then join it
 * with the shared courseStudy state, where registrations and scores both use the key
 * `member/course`. Opening the detail notes the course under the caller's token, and registering
 * writes the entry that later makes the detail report a finish status. The code after a call of
 * refuse counts on that call not returning.
 */
import { studyAPI } from '../../../../src/api/study'
import { SectionType, type Section } from '../../../../src/apis/course-study/types'
import { memberOf, needSealed, refuse, type Platform, type Router } from '../../platform'
import { clipPath } from '../media/renditions'
import { needSide } from '../partner'
import { passesPassword } from '../recognition'
import { findCourse, sectionsOf } from './content'
import { mustPay, priceOf } from './fees'
import { isInternal } from './outlines'
import { courseFinish, courseFor, ownProgress } from './progress'
import { courseRule } from './rule'
import { sendAllIds, sendTexts } from './sendIds'
import { tokenOf } from './token'

const { course: address } = studyAPI
const recomputePause = 60_000

export function courseRoutes(api: Router, platform: Platform) {
  const { state } = platform
  // Read through a function at each use, so a courseStudy object put into the same state later is
  // picked up by the handlers.
  const study = () => state.courseStudy
  const absolute = (path = '') => path.replace('{origin}', platform.origin)
  // An online video gets the address of its sd clip whatever its stored url says. Other urls are
  // resolved against the study-files folder: `a.pdf` lands inside it, while a complete address
  // keeps its own host. URL encodes braces in a path, so the `{token}` placeholder has to be
  // restored for whoever fills it in.
  const addressOf = ({ sectionType, url, resourceId }: Section) =>
    sectionType === SectionType.onlineVideo
      ? `${platform.origin}/files/${clipPath(resourceId, 'sd')}`
      : new URL(url ?? '', `${platform.origin}/files/study-files/`).href.replace('%7Btoken%7D', '{token}')

  api.get(`/${address.access}:id`, (request, response) => {
    needSide(state, request, request.params.id)
    const course = findCourse(state, request.params.id)
    // `trial` is true when the member still has to pay and at least one section may be watched on
    // trial. Otherwise it is undefined, which drops the key from the JSON instead of sending
    // false.
    response.json({
      publishClient: course.publishClient,
      trial:
        (mustPay(state, course, memberOf(request)) && sectionsOf(course).some(({ isTrialWatch }) => isTrialWatch)) ||
        undefined,
    })
  })

  api.get(`/${address.detail}:id`, (request, response) => {
    const { memberId } = request
    needSide(state, request, request.params.id)
    const course = findCourse(state, request.params.id)
    if (!memberId && isInternal(course)) refuse(403, 40203, 'for members only')
    // Remembers the course opened last under this token; a second course opened with the same
    // token replaces the first.
    study().opened.set(tokenOf(request), course.id)
    const registration = study().registrations.get(`${memberId}/${course.id}`)
    const own = courseFor(state, course, memberId)
    const answer = course.learnSequence ? sendTexts : sendAllIds
    // The finish status needs both a member and a registration, so a visitor or an unregistered
    // member gets null for studyProgress. Sections without a url pass unchanged, since addressOf
    // would turn an empty url into the address of the folder itself.
    response.json(
      answer({
        ...own,
        courseScore: study().scores.get(`${memberId}/${course.id}`),
        cover: absolute(course.cover),
        coverPath: absolute(course.coverPath),
        studyProgress: registration && memberId ? { finishStatus: courseFinish(state, course, memberId) } : null,
        courseChapters: own.courseChapters.map(chapter => ({
          ...chapter,
          courseChapterSections: chapter.courseChapterSections.map(section =>
            section.url ? { ...section, url: addressOf(section) } : section,
          ),
        })),
      }),
    )
  })

  api.get(`/${address.price}:id`, (request, response) => {
    const price = priceOf(state, findCourse(state, request.params.id), memberOf(request))
    // The answer has two shapes: plain `true` when the course is open to the member (tipStatus 1),
    // otherwise the whole price object.
    response.json(price.tipStatus === 1 || price)
  })
  api.get(`/${address.rule}`, (_request, response) => {
    response.json(courseRule)
  })
  api.get(`/${address.oldRule}`, (_request, response) => {
    // The same process rules as the route above, but with each value as a string: a 1 goes out as
    // "1".
    response.json({
      processRule: Object.fromEntries(
        Object.entries(courseRule.processRule).map(([name, value]) => [name, String(value)]),
      ),
    })
  })
  api.get(`/${address.playerKind}:id`, (_request, response) => {
    response.json({ aliVideo: true })
  })

  api.post(`/${address.register}`, (request, response) => {
    const course = findCourse(state, request.body.courseId)
    const key = `${memberOf(request)}/${course.id}`
    // Registering again changes nothing: the first id and time stay and the visit isn't counted
    // twice. Ids count up from 960000 by the size of the map, so the first is "960000" and the
    // second "960001".
    if (!study().registrations.has(key)) {
      study().registrations.set(key, { id: String(960_000 + study().registrations.size), at: Date.now() })
      course.visits = (course.visits ?? 0) + 1
    }
    response.json({})
  })

  // Before the route with an id, which would take its last word for one.
  api.get(`/${address.checkProgress}`, (request, response) => {
    memberOf(request)
    response.json({ result: !study().refused.has(String(request.query.sectionId)) })
  })
  api.post(`/${address.recompute}`, (request, response) => {
    const memberId = memberOf(request)
    const key = `${memberId}/${String(request.body.resourceId)}`
    // A member can ask once a minute for each course. A key never seen counts as time 0, so the
    // first request passes.
    if (Date.now() - (study().recomputed.get(key) ?? 0) < recomputePause)
      refuse(422, 40919, 'progress is being counted')
    // The time is noted before the status is worked out, so the pause begins even if the lookup of
    // the course then fails.
    study().recomputed.set(key, Date.now())
    response.json({ finishStatus: courseFinish(state, findCourse(state, request.body.resourceId), memberId) })
  })
  api.get(`/${address.progress}:id`, (request, response) => {
    const memberId = memberOf(request)
    const course = findCourse(state, request.params.id)
    response.json(
      sendAllIds({
        finishStatus: courseFinish(state, course, memberId),
        sections: sectionsOf(course).map(section => ownProgress(state, section, memberId)),
      }),
    )
  })

  api.get(`/${address.finishedInSubject}`, (request, response) => {
    // Finish status 2 means finished; all other values answer false.
    response.json({
      success: courseFinish(state, findCourse(state, request.query.resourceId), memberOf(request)) === 2,
    })
  })
  api.get(`/${address.nextInSubject}`, (request, response) => {
    memberOf(request)
    const courses = study().subjects.get(String(request.query.courseId)) ?? []
    const next = courses[courses.indexOf(String(request.query.resourceId)) + 1]
    // A course that isn't in the subject has index -1, and -1 + 1 would pick the first course,
    // hence the check with includes. After the last course, `next` is undefined and an empty id is
    // sent.
    response.json(sendAllIds({ resourceId: courses.includes(String(request.query.resourceId)) ? (next ?? '') : '' }))
  })

  api.post(`/${address.offlineCount}:id`, (request, response) => {
    memberOf(request)
    response.json({ result: 1 })
  })
  api.get(`/${address.related}`, (request, response) => {
    // Entries with a subjectType are subjects and are left out, as is the course being viewed.
    // recordCount is the number of rows sent, at most six, not the number of matches.
    const others = state.resources.courses
      .filter(({ id, subjectType }) => subjectType === undefined && id !== request.query.courseId)
      .slice(0, 6)
    response.json(sendAllIds({ items: others, recordCount: others.length }))
  })
  api.get(`/${address.intro}:id`, (request, response) => {
    response.json({ content: findCourse(state, request.params.id).description })
  })
  api.get(`/${address.studyVideos}`, (request, response) => {
    // Empty parts are dropped before the lookup, so a missing `ids` gives an empty list and "7,,8"
    // asks for two courses. Sections of types other than 5 and 6 are filtered out, but a course
    // with none of them still appears, with an empty list.
    response.json(
      sendAllIds(
        String(request.query.ids ?? '')
          .split(',')
          .filter(Boolean)
          .map(id => ({
            id,
            courseChapterSections: sectionsOf(findCourse(state, id)).filter(({ sectionType }) =>
              [5, 6].includes(sectionType),
            ),
          })),
      ),
    )
  })
  api.post(`/${address.password}`, (request, response) => {
    needSealed(request)
    const memberId = memberOf(request)
    response.json({ status: Number(passesPassword(platform, memberId, request.body.accessSecret)) })
  })

  api.post(`/${address.score}`, (request, response) => {
    const { courseId, score } = request.body
    const course = findCourse(state, courseId)
    // One score is kept for each member and course; rating again replaces it, and the detail route
    // sends it back as courseScore.
    study().scores.set(`${memberOf(request)}/${course.id}`, Number(score))
    // The others who rated count as twenty.
    const average = (own: number) => Math.round(((course.avgScore ?? 0) * 20 + own) / 21)
    // The new average is stored on the course and is the base for the next rating. With an average
    // of 80, a score of 59 gives (80 * 20 + 59) / 21 = 79.
    response.json({ avgScore: (course.avgScore = average(Number(score))) })
  })
}
