/*
 * Lets lecturers list, set up and edit live classes and fetch the links to them. Both forms pass
 * through `written`, which checks the fields and turns them into stored ones, while `own` guards
 * whatever touches an existing class. Everything works on the shared `state.lives`, so a change
 * here shows at once in the other live routes.
 */
import { liveAPI } from '../../../../src/api/live'
import type { LiveForm, LiveLecturer } from '../../../../src/apis/live/types'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Platform, type Request, type Router } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { findMember, organizationOf } from '../members'
import { findLive } from './index'
import { detailOf } from './reading'
import { LiveKind, type StoredLive } from './seed'

/**
 * A list that was left out counts as empty; text that does not parse is refused with 400.
 */
const read = <T>(text: string | undefined): T[] => {
  try {
    return JSON.parse(text ?? '[]') as T[]
  } catch {
    return refuse(400, 400, 'a list is broken')
  }
}

/** What lecturers do with their live classes. */
export function teachingRoutes(api: Router, platform: Platform) {
  const { state } = platform
  // The one who released a class has the same rights as its lecturers.
  const own = (request: Request, id: unknown) => {
    const live = findLive(state, id)
    const memberId = memberOf(request)
    return live.lecturerIds.includes(memberId) || live.releaseUserId === memberId
      ? live
      : refuse(403, 40332, 'not one of its lecturers')
  }

  api.get(`/${liveAPI.taught}`, (request, response) => {
    const memberId = memberOf(request)
    // `filter` makes a new array, so the sort below leaves the order of `state.lives` alone.
    // Sorting comes before paging, which puts the latest classes on the first page.
    const rows = state.lives.filter(
      live => live.kind !== LiveKind.newer && (live.lecturerIds.includes(memberId) || live.releaseUserId === memberId),
    )
    response.json(
      sendIds(
        pageOf(
          request,
          rows.sort((one, other) => other.startTime - one.startTime).map(live => detailOf(state, live)),
        ),
      ),
    )
  })

  function written(form: LiveForm): Partial<StoredLive> {
    const subject = String(form.subject ?? '').trim()
    // The form gives local time without a zone: 09:30 is read as 09:30 at UTC+8, which is 01:30
    // UTC. An unreadable time becomes NaN and is refused below.
    const startTime = Date.parse(`${String(form.startTime).replace(' ', 'T')}:00+08:00`)
    // Missing or wordy input becomes NaN, which `!(minutes > 0)` catches and `minutes <= 0` would
    // let through.
    const minutes = Number(form.estimateDuration)
    if (
      !/^[\u4e00-\u9fa5\w]+$/.test(subject) ||
      !startTime ||
      !(minutes > 0) ||
      !(form.viewPerson || form.viewPersonExternal)
    )
      refuse(400, 400, 'the form is not complete')
    // A class may keep its own name when edited; a new one has no id to match, so any equal
    // subject stops it.
    if (state.lives.some(live => live.subject === subject && live.id !== String(form.id)))
      refuse(422, 40312, 'the name exists')
    const lecturers = read<LiveLecturer>(form.lecturers)
    return {
      subject,
      startTime,
      endTime: startTime + minutes * 60_000,
      estimateDuration: minutes,
      coverPath: form.coverPath,
      genseeDesc: form.genseeDesc,
      viewPerson: form.viewPerson,
      isPublic: Boolean(form.viewPersonExternal),
      isDisplaySystem: form.isDisplaySystem,
      lecturerIds: lecturers.map(({ lecturerId }) => String(lecturerId)),
      audienceItems: read(form.audienceItems),
      releaseUserId: form.releaseUserId && String(form.releaseUserId),
      releaseOrgId: form.releaseOrgId,
      organizationId: form.organizationId,
    }
  }
  api.post(`/${liveAPI.establish}`, (request, response) => {
    const member = findMember(platform, memberOf(request))!
    // Both the id and the room name come from the length of the list, so lives must only be
    // appended, never removed. With 89 lives before it, the visitor key is 100000 + 704791 =
    // 804791; the remainder keeps it at six digits.
    const place = state.lives.length
    const live = {
      id: longId('live', place),
      kind: LiveKind.own,
      webCastId: `room-${place}`,
      viewNumber: 0,
      avgScore: 0,
      businessTopics: [],
      isRecord: 0,
      organization: organizationOf(platform, member.organizationId),
      visitorKey: String(100_000 + ((place * 7919) % 900_000)),
      ...written(request.body),
    } as StoredLive
    state.lives.push(live)
    response.json(sendIds({ id: live.id }))
  })
  api.post(`/${liveAPI.edit}`, (request, response) => {
    const live = own(request, request.body.id)
    // `written` refuses before anything is assigned, so a bad form leaves the class as it was.
    // Optional fields missing from the form overwrite the stored ones with undefined.
    Object.assign(live, written(request.body))
    response.json(sendIds({ id: live.id }))
  })

  const page = (request: Request) => `http://${request.get('host')}/app/wechat/#`
  api.get(`/${liveAPI.joinUrl}`, (request, response) => {
    const { id } = own(request, request.query.genseeId)
    response.json({
      insiderUrl: `${page(request)}/activity/genseeQN/${id}`,
      outsideUrl: `${page(request)}/activity/gensee-share/oravel?genseeflag=1&shareFrom=outside`,
    })
  })
  api.get(`/${liveAPI.attendeeJoinUrl}`, (request, response) => {
    const live = own(request, request.query.genseeId)
    // The key is made once and stored, so later calls give the same one.
    live.visitorKey ??= String(100_000 + Number(live.id.slice(-4)) * 7)
    response.json({
      attendeeToken: live.visitorKey,
      attendeeJoinUrl: live.isPublic ? `${page(request)}/activity/gensee-share/oravel?id=oravel_${live.id}` : undefined,
    })
  })
}
