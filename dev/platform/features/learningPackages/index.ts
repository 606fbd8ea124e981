/*
 * Lets directors put courses, subjects and homework together into learning packages and send them
 * to their people, who read them here and see how far they are. Packages live in
 * state.learningPackages, and saving as well as publishing goes through store, which makes its
 * checks before it changes that list. Progress isn't kept with a package: packageProgress works it
 * out from the study records at each request. The routes lean on directorOf, ownOf and readable to
 * decide who may do what. packagesOf and packageTasks give the same packages from the side of the
 * member who received them.
 */
import { studyAPI } from '../../../../src/api/study'
import type {
  AudienceMember,
  LearningPackage,
  PushAttachment,
  PushObject,
} from '../../../../src/apis/course-study/packages'
import { ContentType } from '../../../../src/apis/course-study/types'
import { findMember } from '../members'
import { memberOf, pageOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { asNumber } from '../resources'
import { peopleBelow } from './people'
import { contentStatus, packageProgress } from './progress'
import { seedPackages } from './seed'

/**
 * Status 1 is a draft, 2 is sent and 4 is closed. A stored package doesn't carry 3, since
 * outerStatus derives that from the deadline.
 */
export interface StoredPackage extends LearningPackage {
  id: string
  name: string
  senderId: string
  status: number
  /**
   * The id of a content is held as a string, because nameOfContent and the lookup of former
   * entries in store compare strings.
   */
  pushObjects: (PushObject & { businessId: string })[]
  attachments: PushAttachment[]
  audience: AudienceMember[]
  createTime: number
  /**
   * Unset until the first publishing. The publish route reads that as the sign that members
   * haven't been notified yet.
   */
  publishTime?: number
  /**
   * Set by the client when it creates a package, so that store can recognise the same request when
   * it arrives again.
   */
  sendKey?: string
}

declare module '../../platform' {
  interface PlatformState {
    learningPackages: StoredPackage[]
  }
}

const { push } = studyAPI
const most = 200

/**
 * Only a sent package can run out: status 2 with a deadline of yesterday gives 3, while a draft
 * stays 1, a closed one stays 4, and one without a deadline stays 2. It depends on the clock, so
 * it has to be asked afresh and not saved.
 */
const outerStatus = ({ status, finishTime }: StoredPackage) =>
  status === 2 && finishTime && finishTime < Date.now() ? 3 : status

/** What members have been sent; drafts are nobody's task. */
export const packagesOf = ({ learningPackages }: PlatformState, memberId: string) =>
  learningPackages.filter(({ status, audience }) => status !== 1 && audience.some(({ joinId }) => joinId === memberId))

/** As the lists of tasks tell it: 1 begun, 2 not begun, 3 done, 4 over. */
export function packageTasks(state: PlatformState, memberId: string) {
  // The order of the checks decides the status. Whoever is done gets 3 even after the deadline;
  // only then does a package that is over give 4, and what remains is split into begun and not
  // begun.
  return packagesOf(state, memberId).map(one => {
    const { finishStatus } = packageProgress(state, one, memberId)
    return {
      id: one.id,
      name: one.name,
      status: finishStatus === 2 ? 3 : outerStatus(one) >= 3 ? 4 : finishStatus ? 1 : 2,
      pushTime: one.publishTime ?? one.createTime,
      finishTime: one.finishTime,
    }
  })
}

/**
 * Finds the name in the platform's own data, so a package can't be saved with a content that
 * doesn't exist. Whatever is neither a course nor a subject is looked up among the homework tasks.
 */
const nameOfContent = ({ resources, subjects, homework }: PlatformState, { businessType, businessId }: PushObject) => {
  const id = String(businessId)
  const found =
    businessType === ContentType.course
      ? resources.courses.find(course => course.id === id)
      : businessType === ContentType.subject
        ? subjects.subjects.find(subject => subject.id === id)
        : homework.tasks.find(task => task.id === id)
  return (found?.name as string | undefined) ?? refuse(422, 40201, `no such content: ${id}`)
}

/**
 * Lists arrive as JSON text within the form. A missing or empty field counts as an empty list, and
 * JSON that holds something other than an array is refused.
 */
const listIn = (text: unknown): any[] => {
  const list: unknown = text ? JSON.parse(String(text)) : []
  return Array.isArray(list) ? list : refuse(400, 400, 'no list')
}

export const learningPackages: Feature<'learningPackages'> = {
  key: 'learningPackages',
  seed: seedPackages,
  routes(api, { state }) {
    const at = (path: string) => `/${path}`
    const find = (id: unknown) =>
      state.learningPackages.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such package')
    // Returns the member's id once the supervisor mark is found, so callers get the check and the
    // id in one step.
    function directorOf(request: Request) {
      const own = memberOf(request)
      return state.centre.identities[own]?.supervisor ? own : refuse(403, 403, 'not a director')
    }
    // Checks the role first, then that the package exists, then that it is the director's own.
    // Somebody who isn't a director gets 403 even for an id that doesn't exist.
    const ownOf = (request: Request, id: unknown) => {
      const own = directorOf(request)
      const found = find(id)
      return found.senderId === own ? found : refuse(403, 403, 'somebody else’s package')
    }
    /** A package for its sender, and for whom it was sent to. */
    function readable(request: Request, id: unknown) {
      const own = memberOf(request)
      const found = find(id)
      return found.senderId === own || packagesOf(state, own).includes(found)
        ? found
        : refuse(403, 403, 'not sent to you')
    }
    // Nobody can have finished a draft, so it reports 0 even if people in its audience have
    // already studied the same courses elsewhere.
    const figures = (one: StoredPackage) => ({
      memberNum: one.audience.length,
      finishMemberNum:
        one.status === 1
          ? 0
          : one.audience.filter(({ joinId }) => packageProgress(state, one, joinId).finishStatus === 2).length,
    })

    api.get(`${at(push.sender)}:id`, (request, response) => {
      response.json({
        member: { fullName: findMember({ state }, readable(request, request.params.id).senderId)?.name },
      })
    })
    // Sender and recipient share this route. The sender gets no finishStatus, as it tells of the
    // reader's own study: undefined drops out of the JSON.
    api.get(`${at(push.detail)}:id`, (request, response) => {
      const own = memberOf(request)
      const found = readable(request, request.params.id)
      const { coverPath, name, finishTime, description, attachments, status, pushObjects } = found
      const isSender = found.senderId === own
      response.json({
        id: found.id,
        coverPath,
        name,
        finishTime,
        description,
        attachments,
        status,
        pushObjects: pushObjects.map(item => ({
          ...item,
          businessId: asNumber(item.businessId),
          finishStatus: isSender ? undefined : contentStatus(state, item, own),
        })),
      })
    })
    // Lists the audience with progress, leaving out selectMemberId if one is given. A non-zero
    // order sorts by finished contents upwards, for example 0, 1, 3; with 0 or no order the
    // furthest come first.
    api.get(at(push.members), (request, response) => {
      const { pushId, selectMemberId, order } = request.query
      const found = readable(request, pushId)
      const rows = found.audience
        .filter(({ joinId }) => joinId !== selectMemberId)
        .map(({ joinId, joinName: fullName, organizationName: name }) => {
          const { finishNum, allNum } = packageProgress(state, found, joinId)
          return { pushMember: { fullName }, organization: { name }, finishNum, allNum }
        })
      const direction = Number(order) ? 1 : -1
      response.json(
        pageOf(
          request,
          rows.sort((first, second) => direction * (first.finishNum - second.finishNum)),
        ),
      )
    })
    // The statuses here are finishStatus plus one: 1 not begun, 2 begun, 3 done. packageTasks
    // numbers them differently, so the two can't be exchanged. A taskStatus of "1,3" keeps what is
    // not begun and what is done; without it nothing is filtered out.
    api.get(at(push.mine), (request, response) => {
      const own = memberOf(request)
      const asked = request.query.taskStatus && String(request.query.taskStatus).split(',')
      const rows = packagesOf(state, own)
        .map(one => {
          const { id, name, coverPath, finishTime, publishTime, senderId } = one
          const progress = packageProgress(state, one, own)
          return {
            pushId: id,
            name,
            coverPath,
            finishTime,
            pushTime: publishTime,
            member: { fullName: findMember({ state }, senderId)?.name },
            taskStatus: progress.finishStatus + 1,
          }
        })
        .filter(({ taskStatus }) => !asked || asked.includes(String(taskStatus)))
      response.json(
        pageOf(
          request,
          rows.sort((first, second) => (second.pushTime ?? 0) - (first.pushTime ?? 0)),
        ),
      )
    })

    // Paging comes before figures, so the progress of whole audiences is worked out only for the
    // packages on the page asked for. Both the stored status and the derived outerStatus are sent.
    api.get(at(push.sent), (request, response) => {
      const own = directorOf(request)
      const name = String(request.query.name ?? '')
      const found = state.learningPackages
        .filter(one => one.senderId === own && one.name.includes(name))
        .sort((first, second) => second.createTime - first.createTime)
      const { items, ...page } = pageOf(request, found)
      response.json({
        ...page,
        items: items.map(one => ({
          id: one.id,
          name: one.name,
          coverPath: one.coverPath,
          finishTime: one.finishTime,
          createTime: one.createTime,
          status: one.status,
          outerStatus: outerStatus(one),
          ...figures(one),
        })),
      })
    })
    // Moves the name of the organization into a nested member object, the shape in which this list
    // sends it, and leaves the other fields as they are stored.
    api.get(at(push.audience), (request, response) => {
      response.json(
        pageOf(
          request,
          ownOf(request, request.query.pushId).audience.map(({ organizationName: name, ...one }) => ({
            ...one,
            member: { organization: { name } },
          })),
        ),
      )
    })
    // Offers the director's people except those already picked, whose ids come separated by commas
    // in selectIds. store checks the audience against peopleBelow as well, so what is offered here
    // can also be saved.
    api.get(at(push.candidates), (request, response) => {
      const { selectIds = '', name = '' } = request.query
      const chosen = new Set(String(selectIds).split(','))
      const found = peopleBelow(state, directorOf(request)).filter(
        person => !chosen.has(person.id) && person.name.includes(String(name)),
      )
      response.json(
        pageOf(
          request,
          found.map(({ id, name, organizationName }) => ({
            memberId: asNumber(id),
            memberFullName: name,
            organizationName,
          })),
        ),
      )
    })
    // directorOf is called just for its refusal. Courses with a subjectType and subjects of type 3
    // aren't offered, and a businessType that is neither course nor subject leads to the homework
    // tasks.
    api.get(at(push.contents), (request, response) => {
      directorOf(request)
      const { businessType, name = '' } = request.query
      const training = { name: '培训中心' }
      const rows: { id: string; name: string; categoryName: string; organization: { name?: string } }[] =
        Number(businessType) === ContentType.course
          ? state.resources.courses
              .filter(({ subjectType }) => subjectType === undefined)
              .map(({ id, name, organization = training }) => ({ id, name, categoryName: '门店运营', organization }))
          : Number(businessType) === ContentType.subject
            ? state.subjects.subjects
                .filter(({ subjectType }) => subjectType !== 3)
                .map(({ id, name, releaseOrgName }) => ({
                  id,
                  name,
                  categoryName: '岗位学习',
                  organization: { name: releaseOrgName ?? training.name },
                }))
            : state.homework.tasks.map(({ id, name }) => ({
                id,
                name,
                categoryName: '实践作业',
                organization: training,
              }))
      response.json(
        pageOf(
          request,
          rows.filter(row => row.name.includes(String(name))),
        ),
      )
    })

    /** Takes what was sent into a package, after every check. */
    function store(request: Request, publishes: boolean) {
      const own = directorOf(request)
      const {
        id,
        sendKey,
        name = '',
        coverPath = '',
        description = '',
        shelves = '',
        finishTime,
        attachments,
        pushObjects,
        audienceItems,
      } = request.body
      // An id means an edit and must name a package of this director. Without one, a sendKey this
      // director has used before finds the package it created.
      const known = id
        ? ownOf(request, id)
        : state.learningPackages.find(one => sendKey && one.senderId === own && one.sendKey === sendKey)
      // A repeated creation gets the existing package back as it is, so sending twice doesn't
      // leave two packages.
      if (known && !id) return known
      if (known?.status === 4) refuse(422, 40811, 'closed')
      if (!String(name).trim()) refuse(422, 40812, 'no name')
      // The number follows from the length of the list: with the five seeded packages the next one
      // is 5115. This stays unique only as long as packages aren't removed from the list.
      const packageId = known?.id ?? String(5110 + state.learningPackages.length)

      // The fields set here come after the spread and so win over what the client sent. A content
      // that was already in the package keeps its entry id; a new one gets package, position and
      // the end of its own id: content 82003 in second place of 5115 becomes 5115002003. The
      // sequence is numbered anew from the order of the list.
      const contents = listIn(pushObjects).map((item, index) => {
        const businessId = String(item.businessId)
        const former = known?.pushObjects.find(
          one => one.businessId === businessId && one.businessType === item.businessType,
        )
        return {
          ...item,
          id: former?.id ?? `${packageId}${String(index + 1).padStart(3, '0')}${businessId.slice(-3)}`,
          businessId,
          businessName: nameOfContent(state, item),
          isRequired: item.isRequired ? 1 : 0,
          sequence: index + 1,
          pushId: packageId,
        }
      })
      const files = listIn(attachments)
      if (files.length > 10 || contents.length > 100) refuse(422, 40813, 'too many')

      const people = peopleBelow(state, own)
      // Somebody already in the audience keeps the stored entry, the same object, without being
      // looked up again among the director's people. The check for removed members below relies on
      // that identity. Only newcomers have to be found in peopleBelow.
      const audience = listIn(audienceItems).map(({ joinId }, index): AudienceMember => {
        const stored = known?.audience.find(one => one.joinId === String(joinId))
        if (stored) return stored
        const person = people.find(({ id }) => id === String(joinId)) ?? refuse(403, 40814, 'not one of the director’s')
        return {
          id: `${packageId}-${index}-${person.id.slice(-4)}`,
          joinType: '5',
          joinId: person.id,
          joinName: person.name,
          organizationName: person.organizationName,
        }
      })
      // A set of the ids drops repeats, so three entries for two people give 2 < 3 and are
      // refused.
      if (audience.length > most || new Set(audience.map(({ joinId }) => joinId)).size < audience.length)
        refuse(422, 40815, 'too many, or one twice')
      // Once the deadline has passed, people may be added but not taken away. A copied entry would
      // count as removed here, because includes compares objects and not ids.
      if (known && outerStatus(known) >= 3 && known.audience.some(one => !audience.includes(one)))
        refuse(422, 40816, 'members keep what they have')

      // Text is read as Shanghai time, whatever zone the server runs in: "2031-05-01 18:00:00"
      // becomes 10:00 UTC. A number is taken as milliseconds, and 0 or nothing means no deadline.
      const deadline =
        typeof finishTime === 'string' && finishTime
          ? Date.parse(`${finishTime.replace(' ', 'T')}+08:00`)
          : Number(finishTime) || undefined
      // A draft may still lack people, required contents or a deadline that lies ahead; these are
      // demanded only when it is published.
      if (publishes) {
        if (!audience.length || !contents.some(({ isRequired }) => isRequired))
          refuse(422, 40817, 'nobody, or nothing required')
        if (deadline && deadline <= Date.now()) refuse(422, 40818, 'the deadline has passed')
      }
      // An existing package is changed in place, so its id, sender, status and times of creation
      // and publishing survive an edit. A new one starts as a draft.
      const found: StoredPackage = known ?? {
        id: packageId,
        name,
        senderId: own,
        status: 1,
        pushObjects: [],
        attachments: [],
        audience: [],
        createTime: Date.now(),
        sendKey,
      }
      // Comes after the last refusal, so a refused request leaves the stored package as it was.
      // Contents and audience are replaced as a whole, not merged.
      Object.assign(found, {
        name,
        coverPath,
        description,
        shelves,
        finishTime: deadline,
        attachments: files.map(file => ({ ...file, pushId: packageId })),
        pushObjects: contents,
        audience,
      })
      if (!known) state.learningPackages.push(found)
      return found
    }
    // Adding and editing share this handler, as the id in the body tells store which of the two is
    // meant.
    const save = (request: Request, response: { json: (answer: object) => unknown }) => {
      response.json({ id: store(request, false).id })
    }
    api.post(at(push.add), save)
    api.post(at(push.edit), save)
    api.post(at(push.publish), (request, response) => {
      const found = store(request, true)
      // Has to be read before publishTime is set on the next line. Publishing again keeps the
      // first time and sends no second notice.
      const isNew = !found.publishTime
      Object.assign(found, { status: 2, publishTime: found.publishTime ?? Date.now() })
      const { isNotice, noticeContent } = request.body
      if (isNew && Number(isNotice) === 1) {
        for (const { joinId } of found.audience) {
          // A text without content of its own falls back to the standard sentence. In the content
          // below, & is replaced before <; the other way round, the & of a fresh &lt; would be
          // escaped once more.
          const text = String(noticeContent || `您收到了新的学习包“${found.name}”`)
          ;(state.messages.notices[joinId] ??= []).unshift({
            id: `${found.id}${joinId.slice(-6)}`,
            subject: `新学习包：${found.name}`,
            createTime: Date.now(),
            isRead: false,
            content: `<p>${text.replace(/&/g, '&amp;').replace(/</g, '&lt;')}</p>`,
          })
        }
      }
      response.json({ id: found.id })
    })
  },
  actions: {
    /** The deadline of a package has passed. */
    endPackage({ state }, { id }) {
      // One minute back is enough for outerStatus to turn a sent package from 2 into 3. The id has
      // to exist, as nothing handles a missing package here.
      state.learningPackages.find(one => one.id === String(id))!.finishTime = Date.now() - 60_000
    },
  },
}
