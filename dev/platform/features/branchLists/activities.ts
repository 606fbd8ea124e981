/*
 * Serves the activity lists of a branch. `rowsOf` brings exams, classes, lives, research and
 * outside activities into one row shape, then `list` filters, sorts and pages them in that order.
 * The exam list joins the current exams with the former ones that `addFormerExams` stores at
 * seeding, so seeding has to come before the first request. An exam's status is worked out from
 * the member's attempts and sign-ups, while classes, lives and outside activities get theirs from
 * their times and their position in the list.
 */
import { pictureAddress } from '../../pictures'
import { pageOf, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { branchListAPI } from '../../../../engine/branch/api'
import type { Activity } from '../../../../engine/branch/requests'
import { datedClasses } from '../classes'
import { sendIds } from '../courseStudy/sendIds'
import { isNewer } from '../lives'
import type { Exam } from '../exam/exams'
import { totalOf } from '../exam/attempts'
import { ownAttempts } from '../exam/records'

export type StoredActivity = Activity & { startTime: number; endTime: number; joinNumber: number }
type Source = 'exams' | 'classes' | 'specialClasses' | 'lives' | 'research' | 'outside'

const hour = 3_600_000
const day = 24 * hour
const examCount = 46

const themes = [
  '门店陈列',
  '食品安全',
  '会员运营',
  '冷链配送',
  '收银操作',
  '顾客服务',
  '新品知识',
  '消防安全',
  '数据分析',
  '带教能力',
  '直播销售',
]
/**
 * Steps of 4 through 11 themes share no factor with that length, so eleven indexes in a row meet
 * each theme once: index 3 gives 12 % 11 = 1, the second theme.
 */
const place = (index: number) => themes[(index * 4) % themes.length]

/** Exams of former months, which only the list pages still name. */
export function addFormerExams({ exam: { exams, formerExams } }: PlatformState, now: number) {
  // The former exams copy the fields they don't set themselves from this one, so an exam with this
  // id has to be seeded before.
  const model = exams.find(({ id }) => id === 'exam-food')!
  const known = exams.filter(({ audience, isClosed }) => !audience && !isClosed).length
  // Fills the list up to `examCount`: with 6 open exams 40 are made, with 46 or more none. The
  // filter for `known` has to stay the same as the one in `rowsOf`, or the total shifts.
  for (let index = 0; index < examCount - known; index++) {
    // The year drops by one after each round of eleven themes, which keeps the names apart.
    const name = `${place(index)}季度测验（${2025 - Math.floor(index / 11)}）`
    formerExams.push({
      ...model,
      id: `exam-former-${index}`,
      name,
      coverIdPath: index % 5 ? pictureAddress(name) : '',
      startTime: now - (40 + index * 13) * day,
      endTime: now - (33 + index * 13) * day,
      joinNumber: 60 + ((index * 71) % 500),
    })
  }
}

/** The words of the lists for how far a member is with an exam. */
function examState(state: PlatformState, exam: Exam, memberId?: string) {
  if (!memberId) return undefined
  // The last attempt alone decides, even if an earlier one had a better score. An attempt that
  // isn't handed in gives 7, one without a total yet gives 4. With a pass score of 60, a total of
  // 59 gives 5, 60 gives 6 and 90 gives 8.
  const last = ownAttempts(state, exam, memberId).pop()
  if (last) {
    const total = totalOf(exam, last)
    return !last.submitTime
      ? 7
      : total === null
        ? 4
        : total < exam.passScore
          ? 5
          : total >= 1.5 * exam.passScore
            ? 8
            : 6
  }
  // Reached only without an attempt. Where sign-up is needed, no entry gives 2, status 1 gives 1
  // and status 2 gives 11; without sign-up an exam is 3 until its end and has no state afterwards.
  const signUp = state.exam.signUps.find(entry => entry.examId === exam.id && entry.memberId === memberId)
  if (exam.signUp && signUp?.status !== 2) return signUp?.status === 1 ? 1 : 2
  return exam.signUp ? 11 : exam.endTime > Date.now() ? 3 : undefined
}

/**
 * A record counts only once it has a submit time, so a questionnaire that was merely begun still
 * gives 1.
 */
const researchState = (state: PlatformState, id: string, memberId?: string) =>
  state.research.records.some(
    record => record.questionnaireId === id && record.memberId === memberId && record.submitTime,
  )
    ? 2
    : 1

/** Not signed up, signed up or waiting, while it isn't over. */
const joining = (index: number, endTime: number) => (endTime < Date.now() ? 3 : index % 3)

export function activityRoutes(api: Router, { state }: Platform) {
  function rowsOf(source: Source, memberId?: string): StoredActivity[] {
    if (source === 'exams') {
      return [
        ...state.exam.exams.filter(({ audience, isClosed }) => !audience && !isClosed),
        ...state.exam.formerExams,
      ].map(exam => ({
        id: exam.id,
        name: exam.name,
        coverPath: exam.coverIdPath,
        startTime: exam.startTime,
        endTime: exam.endTime,
        joinNumber: exam.joinNumber,
        joinStatus: examState(state, exam, memberId),
      }))
    }
    if (source === 'research') {
      // Each start is moved back by one hour more than the one before, which spreads
      // questionnaires that share a start time. The rows carry no `joinStatus`; it is asked for by
      // id through the route for research states.
      return state.research.questionnaires
        .filter(({ evaluates, organizationId }) => !evaluates && !organizationId)
        .map(({ id, name, startTime, endTime }, index) => ({
          id,
          name,
          startTime: startTime - index * hour,
          endTime,
          joinNumber: 40 + index * 31,
        }))
    }
    if (source === 'classes' || source === 'specialClasses') {
      return datedClasses(state)
        .filter(({ classTypeFlag }) => classTypeFlag === (source === 'classes' ? 1 : 0))
        .map(
          ({ id, className: name, coverPath, startTime, endTime, viewNumber: joinNumber, classTypeFlag }, index) => ({
            id,
            name,
            coverPath,
            startTime,
            endTime,
            joinNumber,
            classTypeFlag,
            joinStatus: joining(index, endTime),
          }),
        )
    }
    // A live that hasn't begun has status 0; those begun alternate between 0 and 1 by position.
    if (source === 'lives') {
      return state.lives.filter(isNewer).map((live, index) => ({
        id: live.id,
        name: live.subject,
        coverPath: live.coverPath,
        startTime: live.startTime,
        endTime: live.endTime,
        joinNumber: live.viewNumber,
        joinStatus: live.startTime < Date.now() ? index % 2 : 0,
      }))
    }
    return state.resources.activities.map(({ id, name, coverPath, beginTime, endTime, visits, url }, index) => ({
      id,
      name: String(name),
      coverPath: String(coverPath),
      startTime: Number(beginTime),
      endTime: Number(endTime),
      joinNumber: Number(visits),
      joinStatus: joining(index, Number(endTime)),
      url: String(url),
    }))
  }

  const measures: Record<string, 'startTime' | 'endTime' | 'joinNumber' | undefined> = {
    1: 'startTime',
    2: 'endTime',
    3: 'joinNumber',
  }
  // Both borders belong to the running stage: an activity that starts or ends exactly at `now` is
  // still '2'.
  const stageOf = ({ startTime, endTime }: StoredActivity, now: number) =>
    startTime > now ? '1' : endTime >= now ? '2' : '3'

  function list(request: Request, sources: Source[]) {
    const { sortField, sortRole, topicId, topicTypeId, catalogId, currentTime, statisticsStatus, searchType } =
      request.query as Record<string, string | undefined>
    // `statisticsStatus` wins over `searchType`; if both are empty, no stage is left out. With
    // stages named, the request has to send `currentTime` too.
    const stages = (statisticsStatus || searchType || '').split(',').filter(Boolean)
    const { tags, places } = state.branchLists
    const rows = sources
      .flatMap(source => rowsOf(source, request.memberId))
      .filter((row, index) => {
        // Activities have no tags of their own, so one is derived from position and name length:
        // index 2 with a name of 6 letters takes tag 16 % `tags.length`. The index runs over the
        // rows of all sources asked for, before filtering, so a row may have another tag in a list
        // with other sources.
        const tag = tags[(index * 5 + row.name.length) % tags.length]
        return (
          (!stages.length || stages.includes(stageOf(row, Number(currentTime)))) &&
          (!topicId || topicId.split(',').includes(tag.id)) &&
          (!topicTypeId || tag.channelId === topicTypeId) &&
          (!catalogId || places[(index * 7 + row.name.length) % places.length].includes(catalogId))
        )
      })
    const measure = measures[sortField ?? '']
    // An unknown sort field keeps the order of the sources. A `sortRole` other than 'asc' sorts
    // from high to low.
    if (measure) rows.sort((first, second) => (sortRole === 'asc' ? 1 : -1) * (first[measure] - second[measure]))
    return sendIds(pageOf(request, rows))
  }

  const { activities } = branchListAPI
  const answer = (path: string, sources: (request: Request) => Source[]) =>
    api.get(`/api/v1/${path}`, (request, response) => {
      response.json(list(request, sources(request)))
    })
  answer(activities[1], () => ['exams'])
  answer(activities[2], ({ query: { type } }) =>
    type === '1' ? ['classes'] : type === '2' ? ['specialClasses'] : ['classes', 'specialClasses'],
  )
  answer(activities[4], () => ['lives'])
  answer(activities[5], () => ['research'])
  answer(activities[6], () => ['outside'])
  // The states come back in reverse order, so a caller has to match them by id. An id without a
  // submitted record, even an unknown one, gives 1.
  api.get(`/api/v1/${branchListAPI.researchStates}`, ({ query, memberId }, response) => {
    response.json(
      sendIds(
        String(query.ids)
          .split(',')
          .map(id => ({ id, joinStatus: researchState(state, id, memberId) }))
          .reverse(),
      ),
    )
  })
}
