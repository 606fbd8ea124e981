/*
 * Adds actions to the store on import that pass their payload to the API and return the answer,
 * keeping no state. The dispatch types are derived from the actions object, so a new action is
 * typed without a second entry.
 */
import * as service from '@/apis/profileOwn'
import type { PageRequest } from '@/commons/paging'
import { register } from '../registry'

const actions = {
  getMyCollection: (_: unknown, request: service.FavouritesRequest) => service.fetchFavourites(request),

  getProfileLecturerInfo: () => service.fetchOwnLecturer(),
  getProfileLecturerActivity: (_: unknown, request: PageRequest) => service.fetchTaughtActivities(request),
  getProfileLecturerHistory: (_: unknown, request: PageRequest) => service.fetchTeachingRecords(request),
  setProfileLecturerInfo: (_: unknown, introduction: service.LecturerIntroduction) =>
    service.saveOwnLecturer(introduction),
}

type Named = typeof actions
/**
 * Drops the context from each signature. An action without parameters infers its payload as
 * unknown, so getProfileLecturerInfo becomes a call without arguments.
 */
type Called = {
  [Name in keyof Named]: Named[Name] extends (context: unknown, payload: infer Payload) => infer Answer
    ? unknown extends Payload
      ? () => Answer
      : (payload: Payload) => Answer
    : never
}

declare module '@/commons/storeTypes' {
  interface Actions extends Called {}
}

/** Comes with a member's favourites and a lecturer's own pages. */
register('profileOwn', { actions })
