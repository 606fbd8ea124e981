/*
 * Answers the requests of the activity centre by gathering exams, questionnaires, classes, lives
 * and other activities from the state of their own features. Only the banners are stored here; the
 * lists are built anew for each request, so a change elsewhere shows at once. Three lists split
 * the activities into running, coming and finished, each with its own order. Two more give a
 * member's own activities and the exams alone, with other parameters and another idea of the
 * present time.
 */
import { activityListAPI } from '../../../../src/api/activityCentre'
import type { ActivityBanner, ActivityRow, ExamRow } from '../../../../src/apis/activityCentre'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, type Feature, type Request } from '../../platform'
import { datedClasses } from '../classes'
import { sendIds } from '../courseStudy/sendIds'
import { maySee } from '../exam/exams'
import { isNewer } from '../lives'
import { isAmong } from '../research'
import { ownActivities } from './mine'

/**
 * dataGroup depends on the time that a request asks for, so it is added only when a page is sent.
 */
export type StoredActivity = Omit<ActivityRow, 'dataGroup'>

declare module '../../platform' {
  interface PlatformState {
    activityCentre: { banners: ActivityBanner[] }
  }
}

export const activityCentre: Feature<'activityCentre'> = {
  key: 'activityCentre',
  // The banners point to entries of the other features, so those have to be seeded before. Without
  // the exam 'exam-food', or with an empty list of questionnaires or lives, seeding throws.
  seed({ exam: { exams }, research: { questionnaires }, lives }) {
    const banner = (id: string, type: number, targetId: string, name: string): ActivityBanner => ({
      id,
      type,
      targetId,
      name,
      path: pictureAddress(name),
    })
    return {
      banners: [
        banner('banner-exam', 3, exams.find(({ id }) => id === 'exam-food')!.id, '食品安全月'),
        banner('banner-research', 4, questionnaires[0].id, '年度满意度调研'),
        banner('banner-live', 7, lives[0].id, '新品发布会'),
      ],
    }
  },
  routes(api, platform) {
    const { state } = platform
    // Shared by the mixed lists and the list of exams, so both hide the same ones.
    const exams = (memberId: string) => state.exam.exams.filter(exam => maySee(exam, memberId) && !exam.isClosed)

    // Brings five sources into one shape, told apart by dataType: 1 for classes, 2 for exams, 3
    // for questionnaires, 4 for the activities among the resources, and 0 or 7 for lives. mine.ts
    // looks its rules up by these numbers, so a new kind needs an entry there too.
    function activities(request: Request): StoredActivity[] {
      const memberId = memberOf(request)
      return [
        ...exams(memberId).map(({ id, name, startTime, endTime, coverIdPath }) => ({
          id,
          name,
          startTime,
          endTime,
          dataType: 2,
          coverPath: coverIdPath,
        })),
        ...state.research.questionnaires
          .filter(({ organizationId, evaluates }) => !evaluates && isAmong(platform, memberId, organizationId))
          .map(({ id, name, startTime, endTime }) => ({ id, name, startTime, endTime, dataType: 3 })),
        ...datedClasses(state).map(({ id, className: name, startTime, endTime, coverPath, trainType }) => ({
          id,
          name,
          startTime,
          endTime,
          dataType: 1,
          coverPath,
          trainType,
        })),
        ...state.lives.map(live => ({
          id: live.id,
          name: live.subject,
          startTime: live.startTime,
          endTime: live.endTime,
          dataType: isNewer(live) ? 7 : 0,
          coverPath: live.coverPath,
        })),
        ...state.resources.activities.map(({ id, name, beginTime, endTime, coverPath, url }) => ({
          id,
          name: String(name),
          startTime: Number(beginTime),
          endTime: Number(endTime),
          dataType: 4,
          coverPath: String(coverPath),
          url: String(url),
        })),
      ]
    }

    type Side = (activity: StoredActivity, now: number) => boolean
    // Registers one list. What is running is judged by the currentTime of the request, not by the
    // server's clock; without it the comparisons are false and the list is empty.
    const answer = (address: string, side: Side, order: (first: StoredActivity, second: StoredActivity) => number) =>
      api.get(`/${address}`, (request, response) => {
        const { page, pageSize, currentTime } = request.query
        const [number, size, now] = [page, pageSize, currentTime].map(Number)
        // Equal times are ordered by id, so that an entry can't change places between two pages.
        // The list is a fresh one, so sorting leaves the state alone.
        const rows = activities(request)
          .filter(activity => side(activity, now))
          .sort((first, second) => order(first, second) || (first.id < second.id ? -1 : 1))
        // Page 2 of size 10 takes the rows 10 to 19. dataGroup is 0 for what has started and 1 for
        // what is still to come.
        response.json(
          sendIds(
            rows
              .slice((number - 1) * size, number * size)
              .map((row): ActivityRow => ({ ...row, dataGroup: row.startTime <= now ? 0 : 1 })),
          ),
        )
      })
    // Both ends count as running: what ends exactly now is still in this list and not yet among
    // the finished. As long as an activity doesn't end before it starts, it is in exactly one of
    // the three lists.
    answer(
      activityListAPI.inProcessing,
      ({ startTime, endTime }, now) => startTime <= now && endTime >= now,
      (first, second) => first.endTime - second.endTime,
    )
    answer(
      activityListAPI.comeUp,
      ({ startTime }, now) => startTime > now,
      (first, second) => first.startTime - second.startTime,
    )
    // The latest end comes first here, the reverse of the running ones.
    answer(
      activityListAPI.complete,
      ({ endTime }, now) => endTime < now,
      (first, second) => second.endTime - first.endTime,
    )
    api.get(`/${activityListAPI.banners}`, (request, response) => {
      memberOf(request)
      response.json(sendIds(state.activityCentre.banners))
    })

    // `type` is a list such as '1,4' and means the learner's own numbers from mine.ts, not
    // dataType. A state of '2' asks for what is done, another value for what is open, and none for
    // both.
    api.get(`/${activityListAPI.mine}`, (request, response) => {
      const { type, state: asked } = request.query
      const rows = ownActivities(state, memberOf(request), activities(request)).filter(
        row =>
          (!type || String(type).split(',').includes(String(row.type))) &&
          (!asked || Boolean(row.isDone) === (asked === '2')),
      )
      response.json(sendIds(pageOf(request, rows)))
    })

    // Here the server's clock counts, and status picks the stage: 0 running, 1 coming, 2 finished.
    // Another status finds no stage and gives an empty list.
    api.get(`/${activityListAPI.exams}`, (request, response) => {
      const { size, pageNum, status } = request.query
      const now = Date.now()
      const stages: Side[] = [
        ({ startTime, endTime }) => startTime <= now && endTime >= now,
        ({ startTime }) => startTime > now,
        ({ endTime }) => endTime < now,
      ]
      // dataType is added only because the stages expect a whole activity; they look at the times
      // alone.
      const found = exams(memberOf(request)).filter(exam => stages[Number(status)]?.({ ...exam, dataType: 2 }, now))
      // Credits are sent in hundredths: 2 goes out as 200.
      response.json(
        found
          .slice((Number(pageNum) - 1) * Number(size), Number(pageNum) * Number(size))
          .map(({ id, name, joinNumber, credit, startTime, endTime }): ExamRow => ({
            id,
            name,
            joinNumber,
            credit: credit * 100,
            startTime,
            endTime,
          })),
      )
    })
  },
}
