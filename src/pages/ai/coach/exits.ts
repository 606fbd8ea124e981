import { errorCodeOf } from '@/commons/network/http'

/** What ends a practice, by the server's code. */
const exits: Record<string, string | undefined> = {
  860023: 'jux.527700344088694784',
  860106: 'jux.397895823989542912',
  860354: 'jux.527700443904741376',
  860022: 'jux.527700493145870336',
  860014: 'jux.527700493145870336',
  860156: 'jux.527700493145870336',
}
/** The practice of a course names a point without questions. */
const courseExits: typeof exits = { ...exits, 860106: 'jux.527721730924482560' }

export const exitText = (failure: unknown, fromCourse = false) =>
  (fromCourse ? courseExits : exits)[errorCodeOf(failure)]
