/*
 * Serves lecturers their own card, their introduction and the activities they teach. Each route
 * first passes through lecturer, which refuses members without that role, and then collects
 * activities from state.classWork by the lecturer's name. heldBy narrows these to the ones that
 * are over, and the card's hours and score as well as the teaching records rest on that. Only the
 * introductions are stored by this feature; the other figures are worked out at each request.
 */
import { profileOwnAPI } from '../../../../src/api/profileOwn'
import type { LecturerInfo, TaughtActivity, TeachingRecord } from '../../../../src/apis/profileOwn'
import { findClass } from '../classes'
import type { StoredActivity } from '../classes/content'
import { sendIds } from '../courseStudy/sendIds'
import { findMember } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import { memberOf, pageOf, refuse, type Feature, type Platform, type PlatformState, type Request } from '../../platform'

/**
 * The same text twice, once plain and once as HTML.
 */
interface Introduction {
  content: string
  contentRich: string
}

declare module '../../platform' {
  interface PlatformState {
    lecturing: { introductions: Record<string, Introduction | undefined> }
  }
}

const longest = 500
const hour = 3_600_000
/**
 * Caps an activity at eight hours, so one that runs over several days counts as a single day of
 * teaching. Without times it gives 0.
 */
const hoursOf = ({ startTime = 0, endTime = 0 }: StoredActivity) => Math.min(8, (endTime - startTime) / hour)
/** Between 92 and 98 per cent, each its own; what nobody has rated yet has none. */
const satisfactionOf = ({ id }: StoredActivity) => (Number(id) % 5 ? 9200 + ((Number(id) * 137) % 600) : undefined)

/**
 * Undefined for somebody who has written nothing. The card spreads the result, and spreading
 * undefined simply adds no fields.
 */
export const lecturerIntroduction = ({ lecturing }: PlatformState, memberId: string) =>
  lecturing.introductions[memberId]

/** What lecturers see of themselves: their card, and what they teach in the training classes. */
export const lecturing: Feature<'lecturing'> = {
  key: 'lecturing',
  seed({ members: { members } }) {
    const zhaoming = members.find(({ account }) => account === 'zhaoming')!.id
    return {
      introductions: {
        [zhaoming]: {
          content: '主讲陈列与动线。十年门店一线经验，带出过三十多位店长。',
          contentRich: '<p>主讲<strong>陈列与动线</strong>。</p><p>十年门店一线经验，带出过三十多位店长。</p>',
        },
      },
    }
  },
  routes(api, platform: Platform) {
    const { state } = platform
    const lecturer = (request: Request) => {
      const memberId = memberOf(request)
      if (!state.centre.identities[memberId]?.lecturer) refuse(403, 403, 'not a lecturer')
      return findMember(platform, memberId)!
    }
    // Activities are tied to lecturers by name and not by id, so the name noted there must be
    // exactly the member's. Latest come first, including those still ahead.
    const taughtBy = (name: string) =>
      state.classWork.activities
        .filter(({ activityLectures }) => activityLectures?.some(({ lecturerName }) => lecturerName === name))
        .sort((one, other) => other.startTime! - one.startTime!)
    // An activity without an end doesn't count as held, because comparing undefined with a number
    // is false.
    const heldBy = (name: string) => taughtBy(name).filter(({ endTime }) => endTime! < Date.now())
    const classInfo = (classId: string) => {
      const { id, className, status, organization } = findClass(state, classId)
      return { id, className, status, organization, implementOrganization: { name: '华东大区' } }
    }

    api.get(`/${profileOwnAPI.lecturer}`, (request, response) => {
      const { id, name } = lecturer(request)
      const held = heldBy(name)
      // Activities nobody has rated yet give an empty list and vanish, so they don't pull the
      // average down. Ratings are in hundredths of a per cent, 9200 being 92. The score is left
      // out if none remain, as reduce without a starting value fails on an empty list.
      const ratings = held.flatMap(activity => satisfactionOf(activity) ?? [])
      // Hours are sent in tenths: 12.5 hours become 125.
      response.json(
        sendIds({
          id: `9${id.slice(-4)}`,
          headPortraitPath: portraitOf(state, id, name),
          member: { fullName: name },
          lectureLevel: { name: '高级讲师' },
          ...lecturerIntroduction(state, id),
          times: Math.round(held.reduce((sum, activity) => sum + hoursOf(activity), 0) * 10),
          score: ratings.length
            ? Math.round(ratings.reduce((sum, rating) => sum + rating) / ratings.length)
            : undefined,
        } satisfies LecturerInfo),
      )
    })
    api.put(`/${profileOwnAPI.lecturer}`, (request, response) => {
      const { id } = lecturer(request)
      // Trimmed before the check, so spaces alone are refused and don't use up the 500 characters.
      const content = String(request.body.remark ?? '').trim()
      if (!content || content.length > longest) refuse(400, 400, 'no text, or too long a one')
      // Both forms are replaced together. If the rich text is missing it becomes empty, so the old
      // one can't remain beside a new plain text.
      state.lecturing.introductions[id] = { content, contentRich: String(request.body.remarkRich ?? '') }
      response.json({ result: 1 })
    })
    // Includes activities still to come, unlike the records below.
    api.get(`/${profileOwnAPI.lecturerActivities}`, (request, response) => {
      const { items, ...page } = pageOf(request, taughtBy(lecturer(request).name))
      response.json(
        sendIds({
          ...page,
          items: items.map(({ id, classId, businessName, startTime, classroomAddress }): TaughtActivity => ({
            id,
            classActivity: { businessName, startTime },
            classInfo: classInfo(classId),
            classRoomInfo: { classroomAddress },
          })),
        }),
      )
    })
    api.get(`/${profileOwnAPI.lecturerRecords}`, (request, response) => {
      const { items, ...page } = pageOf(request, heldBy(lecturer(request).name))
      // The cost is 30000 per counted hour, so two hours give 60000; activities whose id divides
      // by 3 have a cost of 0.
      response.json(
        sendIds({
          ...page,
          items: items.map((activity): TeachingRecord => ({
            id: activity.id,
            cost: Number(activity.id) % 3 ? Math.round(hoursOf(activity) * 30_000) : 0,
            classActivity: { businessName: activity.businessName, satisfaction: satisfactionOf(activity) },
            classInfo: classInfo(activity.classId),
          })),
        }),
      )
    })
  },
}
