/*
 * Serves the signed-in member's past attempts at one exam from a seeded table of its own, separate
 * from the attempts in the exam state.
 */
import { activityAPI } from '../../../../src/api/activity'
import type { ExamRecord } from '../../../../src/apis/exam'
import { memberOf, type Feature } from '../../platform'

declare module '../../platform' {
  /** Attempts by "member/exam", the latest first. */
  interface PlatformState { examRecords: Record<string, ExamRecord[]> }
}

export const examRecords: Feature<'examRecords'> = {
  key: 'examRecords',
  // Only the first member gets records. Months in `Date.UTC` count from 0, so 11 is December.
  seed: ({ members: { members: [first] } }) => ({
    [`${first.id}/exam-store-2026`]: [
      { id: '61003', submitTime: Date.UTC(2026, 11, 20, 6, 12) },
      { id: '61002', submitTime: Date.UTC(2026, 11, 18, 2, 40), score: 86 },
      { id: '61001', submitTime: Date.UTC(2026, 11, 15, 9, 5), score: 52.5 },
    ],
  }),
  routes(api, { state }) {
    // The key uses the requester's own id, so nobody reads another member's list; an unknown exam
    // gives an empty one.
    api.get(`/${activityAPI.personalRecords}`, (request, response) => { response.json(state.examRecords[`${memberOf(request)}/${request.query.examId}`] ?? []) })
  },
}
