/*
 * Keeps what members have saved and lets them list, look up, add and remove it. A record holds
 * only the owner, the thing's id and kind, and its title when saved; `detailsOf` fetches the rest
 * from the feature that owns the thing, at each listing. All routes share the one array
 * `state.favourites.saved`, while `made` supplies the numbers for new ids.
 */
import { profileOwnAPI } from '../../../../src/api/profileOwn'
import { courseAPI } from '../../../../src/api/study'
import type { Favourite } from '../../../../src/apis/profileOwn'
import { sendIds } from '../courseStudy/sendIds'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Feature, type PlatformState } from '../../platform'

/** Kinds of what can be kept. */
const kinds = { course: 1, subject: 2, live: 5, knowledge: 7 } as const

/**
 * A member has one record for a `businessId` when it comes through the POST route, whatever its
 * kind.
 */
interface StoredFavourite {
  id: string
  memberId: string
  businessId: string
  businessType: number
  collectName: string
  createTime: number
  /** Kind of a file that may be gone by now. */ fileType?: number
}

declare module '../../platform' {
  interface PlatformState {
    /**
     * `made` only grows and isn't lowered by a removal, so the id of a removed favourite isn't
     * given out again. The length of `saved` couldn't promise that.
     */
    favourites: { saved: StoredFavourite[]; made: number }
  }
}

const hour = 3_600_000

/** What the thing's owner tells of it; nothing when it has been withdrawn. */
function detailsOf(state: PlatformState, { businessId, businessType, fileType }: StoredFavourite): Partial<Favourite> {
  if (businessType === kinds.live) return { coverPath: state.lives.find(({ id }) => id === businessId)?.coverPath }
  // For a file that is gone, `type` falls back to the one noted when saving, while `resourceId`
  // and `name` are undefined. The list can still show `collectName`.
  if (businessType === kinds.knowledge) {
    const item = state.knowledge.items.find(({ id }) => id === businessId)
    return { resourceId: item?.resourceId, type: item?.type ?? fileType, name: item?.name }
  }
  // Only some servers add the cover of a course.
  return businessType === kinds.course
    ? { coverPath: state.resources.courses.find(({ id }) => id === businessId)?.coverPath }
    : {}
}

/** What members keep to find it again: courses and subjects from their computers, files and live classes from the phone, too. */
export const favourites: Feature<'favourites'> = {
  key: 'favourites',
  seed({ resources: { courses }, lives, knowledge: { items }, members: { members } }) {
    // The seed depends on a member with this account and fails without one.
    const own = members.find(({ account }) => account === 'lina')!.id
    const saved: StoredFavourite[] = []
    // The length is read before the push: the first record gets number 0 and is 5 hours old, the
    // next ones 36 and 67 hours.
    const keep = (businessType: number, businessId: string, collectName: string, fileType?: number) =>
      saved.push({
        id: longId('favourite', saved.length),
        memberId: own,
        businessId,
        businessType,
        collectName,
        fileType,
        createTime: Date.now() - (saved.length * 31 + 5) * hour,
      })

    // A `subjectType` tells subjects from plain courses in the same array, hence the two opposite
    // filters.
    for (const { id, name } of courses.filter(({ subjectType }) => !subjectType).slice(0, 11))
      keep(kinds.course, id, name)
    keep(kinds.course, '7480000000000009999', '旧版收银系统操作（已下架）')
    for (const { id, name } of courses.filter(({ subjectType }) => subjectType).slice(0, 4))
      keep(kinds.subject, id, name)
    for (const { id, subject } of [...lives.slice(0, 2), ...lives.filter(({ audience }) => audience).slice(0, 1)])
      keep(kinds.live, id, subject)
    // Up to twelve files, at 14 to 25, with their type noted for the time when the file is gone.
    for (const { id, name, type } of items.slice(14, 26)) keep(kinds.knowledge, id, name, type)
    // Numbers 0 to `saved.length - 1` are taken, so counting goes on right after them.
    return { saved, made: saved.length }
  },
  routes(api, { state }) {
    const address = `/${courseAPI().systemCollectUrl}`
    const all = () => state.favourites.saved
    api.get(`/${profileOwnAPI.favourites}`, (request, response) => {
      const memberId = memberOf(request)
      // The kind arrives as text in the query and is stored as a number. Sorting works on the
      // filtered copy, not on the stored array.
      const found = all()
        .filter(one => one.memberId === memberId && one.businessType === Number(request.query.businessType))
        .sort((one, other) => other.createTime - one.createTime)
      const { items, ...page } = pageOf(request, found)
      // The mapping drops owner and kind from the answer, but `detailsOf` needs them, so it gets
      // the full record through `items[index]`.
      response.json(
        sendIds({
          ...page,
          items: items.map(({ memberId: _owner, fileType: _type, businessType: _kind, ...one }, index) => ({
            ...one,
            ...detailsOf(state, items[index]),
          })),
        }),
      )
    })
    api.get(address, (request, response) => {
      const memberId = memberOf(request)
      response.json({
        id:
          all().find(one => one.memberId === memberId && one.businessId === String(request.query.businessId))?.id ?? '',
      })
    })
    api.post(address, (request, response) => {
      const memberId = memberOf(request)
      const { businessId, businessType, collectName, fileType } = request.body
      // Saving the same thing again adds nothing and answers with the id it already has.
      const kept = all().find(one => one.memberId === memberId && one.businessId === String(businessId))
      // The counter moves only when there is no earlier record.
      const id = kept?.id ?? longId('favourite', state.favourites.made++)
      if (!kept)
        all().push({
          id,
          memberId,
          businessId: String(businessId),
          businessType: Number(businessType),
          collectName: String(collectName),
          fileType,
          createTime: Date.now(),
        })
      response.json({ id })
    })
    api.delete(`${address}/:id`, (request, response) => {
      const memberId = memberOf(request)
      // The owner is part of the search, so somebody else's favourite gets the same 404 as an
      // unknown id.
      const place = all().findIndex(one => one.id === request.params.id && one.memberId === memberId)
      // Must end the request here: `splice` with -1 would remove the last favourite in the array,
      // whoever owns it.
      if (place < 0) refuse(404, 404, 'not a favourite of this member')
      all().splice(place, 1)
      response.json({ result: 1 })
    })
  },
}
