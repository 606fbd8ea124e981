import type { RouteLocationNormalized, RouteLocationNormalizedLoaded } from 'vue-router'
import { storage } from '@/commons/storage'

const key = 'COURSE_FROM_NAME'

const codes: Record<string, number | undefined> = {
  'course-list': 9,
  centerStudy: 13,
  profileJob: 14,
  'profile-mytasks': 15,
  profile: 15,
  'message-details-id': 16,
}

/** Joins what is reported of one visit. */
export const visitId = () => Date.now().toString(36) + Math.random().toString(36).slice(2, 8)

/** Remembers the page from which a course is opened. One without a name leaves the last one remembered. */
export const rememberOrigin = ({ name }: Pick<RouteLocationNormalized, 'name'>) => {
  if (name) storage.set(key, String(name))
}

/** The way that led to the course, for the statistics of the platform. */
export const entranceCode = ({ query }: Pick<RouteLocationNormalizedLoaded, 'query'>): string | number =>
  String(query.entrance ?? '') || codes[storage.get(key) ?? ''] || ''
