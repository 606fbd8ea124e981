/*
 * Asks the server for the records, lists and figures of the centre, by GET. Most functions are
 * made by `reader` or call `read`, so they give the body of the answer after `settled`;
 * `teamRankApi` alone passes on the whole answer. Where a list needs details from a second
 * request, the rows of the first survive a failure of the second. `ownExpert` also keeps what it
 * got, in the host's store.
 */
import type { Page } from '../../src/commons/paging'
import { settled } from '@packages/utils/settled'
import { engineHostBinding, hostHttp } from '../common/host'
import { centreAPI } from './api'

type Query = Record<string, unknown>

/**
 * The root is read from the binding at each call, not on import, so one that is set later still
 * counts.
 */
const address = (path: string) => engineHostBinding.apiRoot + path
const ask = (path: string, params?: object) => hostHttp().get(address(path), { params })
/**
 * A request that fails rejects here too, so whoever can do without the answer has to catch it.
 */
const read = async <T>(path: string, params?: object): Promise<T> => settled((await ask(path, params)).body)
/**
 * Fixes the path and the answer's type once and leaves the params to each call. The type only
 * informs the compiler; it converts nothing in the body.
 */
const reader =
  <T>(path: string) =>
  (params?: Query) =>
    read<T>(path, params)

export interface Named {
  id?: string
  name?: string
}
export interface OrganizationPath extends Named {
  organizationName?: string
}
export interface MemberRecord {
  id?: string
  fullName: string
  /** The account. */
  name: string
  memberDetail?: { headPortraitPath?: string; [field: string]: unknown }
  integralGrade?: { gradeName?: string }
  majoyPosition?: Named
  organizationId?: string
  organization?: OrganizationPath
}
export interface VipCard {
  name: string
  shortName: string
}
export interface Summary {
  credit?: number
  courseHour?: number
  integral?: number
  studyTime?: number
  examTime?: number
}
export type AwaitCounts = Record<string, number | undefined>

export const memberInfoApi = reader<MemberRecord>(centreAPI.member)
export const vipCardApi = reader<VipCard | null>(centreAPI.vipCard)
export const studySummaryApi = reader<Summary>(centreAPI.studySummary)
/**
 * Without a `selectType` no query is sent at all, while 0 counts as a choice and goes to the
 * server.
 */
export const examTimeSummaryApi = ({ selectType }: { selectType?: unknown }) =>
  read<{ examTime?: number }>(
    centreAPI.examTime,
    selectType === '' || selectType === undefined ? undefined : { selectType },
  )
export const awaitCountApi = () => read<AwaitCounts>(centreAPI.awaitCount)

export interface RankedMember {
  memberId: string
  fullName: string
  value: number
}
/** The whole answer, not its body. */
export const teamRankApi = (params?: Query): Promise<{ body: Page<RankedMember> }> => ask(centreAPI.teamRank, params)
export interface DirectorCard {
  type: number
  range: number
  value?: number
  'd-name'?: string
}
export interface DirectorInfo {
  userInfo: MemberRecord
  position?: string
  organizationName?: string
  cardList?: DirectorCard[]
}
/**
 * Of `DirectorInfo` this answer is typed to hold `cardList` alone, so the caller has to get the
 * person, position and organisation elsewhere.
 */
export const superiorPersonInfoApi = reader<Omit<DirectorInfo, 'userInfo' | 'position' | 'organizationName'>>(
  centreAPI.director,
)
export const humanCenterApi = () => read<MemberRecord>(centreAPI.humanCenter)
export interface FinishRow {
  id: string
  completeTime: number
  memberName: string
  businessType: number
  name: string
}
export const myTeamMemberApi = reader<Page<FinishRow>>(centreAPI.teamMember)

export interface TeacherInfo {
  headUrl?: string
  name?: string
  account?: string
  organizationName?: string
}
export const classTeacherProfileApi = reader<TeacherInfo>(centreAPI.classTeacherProfile)
export const classTeacherInfoApi = reader<Record<string, number | undefined>>(centreAPI.classTeacherInfo)
/**
 * The caller names the type of the rows here, unlike in the functions made by `reader`, which fix
 * it.
 */
export const myManageClassApi = <T>(params: Query) => read<Page<T>>(centreAPI.myManageClass, params)

export interface OnlineCourse {
  id: string
  name: string
  coverPath?: string
  avgScore?: number
  studyCount?: number
  collectionCount?: number
}
export const lecturerCourseDetailApi = reader<Page<OnlineCourse>>(centreAPI.lecturerCourseDetail)
export const lecturerByMemberApi = reader<{ id: string; level?: string; introduction?: string }>(centreAPI.lecturer)
export interface Lesson {
  id: string
  businessType: number
  businessName: string
  activityStatus?: number
  classId?: string
  startTime?: number
  endTime?: number
  classroomAddress?: string
  joinNumber?: number
  satisfaction?: number
}
export const lessonRecordApi = reader<Page<Lesson>>(centreAPI.lessonRecord)

export interface ClassActivity {
  id: string
  businessId: string
  [field: string]: unknown
}
/** Only for callers from outside. */
export const classActivityByIdsApi = reader<ClassActivity[]>(centreAPI.classActivityByIds)
/** Some companies' service puts its answer into `data`. */
export const satisfactionByIdsApi = async (params: { ids: string }): Promise<{ classActivity?: ClassActivity }[]> => {
  const answer = await read<
    { classActivity?: ClassActivity }[] | { data?: { classActivity?: ClassActivity }[] } | undefined
  >(centreAPI.satisfactionByIds, params)
  // A list is taken as it is and an object gives its `data`; no answer or no `data` gives an empty
  // list, so `monthTaskApi` can search the result without a check.
  return Array.isArray(answer) ? answer : (answer?.data ?? [])
}

export interface MonthTask {
  id?: string
  businessType: number
  businessId: string
  businessName: string
  status?: number
  /**
   * `monthTaskApi` fills this and `classActivity` for a rating whose activity was found.
   */
  toBusinessId?: string
  classActivity?: ClassActivity
}
/** The tasks of a month. A rating leads to its questionnaire, which is looked up beside it; a failed look-up leaves the rows without. */
export async function monthTaskApi(params?: Query): Promise<MonthTask[]> {
  const answer = await read<MonthTask[] | Page<MonthTask> | undefined>(centreAPI.monthTasks, params)
  // The tasks may come as a bare list or as a page; no answer counts as no tasks.
  const rows = Array.isArray(answer) ? answer : (answer?.items ?? [])
  // Through `Number` a type that comes as the text "9" counts as a rating as well.
  const ratings = rows.filter(({ businessType }) => Number(businessType) === 9).map(({ businessId }) => businessId)
  // A month without ratings spares the second request.
  if (!ratings.length) return rows
  const found = await satisfactionByIdsApi({ ids: ratings.join(',') }).catch(() => [])
  // Ids are compared as text, because 7 and "7" would not be equal otherwise. A rating with
  // `businessId` "7" finds the record whose activity has the id 7; if that activity's own
  // `businessId` is "q3", the row gets "q3" as `toBusinessId`. The order of the rows stays.
  return rows.map(row => {
    const classActivity = ratings.includes(row.businessId)
      ? found.find(record => String(record.classActivity?.id) === String(row.businessId))?.classActivity
      : undefined
    // A row with an activity is copied, not changed; the others are passed on as the same objects.
    return classActivity ? { ...row, classActivity, toBusinessId: classActivity.businessId } : row
  })
}

export interface InterestRow {
  /**
   * `jobName` is put in by `followMeApi`, from the look-up of positions.
   */
  member: { id: string; fullName: string; headPortraitPath?: string; organization?: Named; jobName?: string }
  sameAttentionExpertCount?: number
  /** 1: follows the member, 6: has looked at the member. */
  businessType: number
  updateTime?: number
  expert?: boolean
  /** 0: not followed by the member. */
  attentionStatus?: number
  /** Known after a follow made here. */
  followId?: string
}
/** What ends the member's follow of an expert. */
export const followOfApi = async (memberId: string) =>
  (await read<{ attention?: { id?: string } } | undefined>(`${centreAPI.expert}/${encodeURIComponent(memberId)}`))
    ?.attention?.id
/** Who follows the member or has looked at him. Positions are looked up beside; a failed look-up leaves the rows without. */
export async function followMeApi(params: Query): Promise<Page<InterestRow>> {
  const answer = await read<Page<InterestRow> | undefined>(centreAPI.followMe, params)
  // Rows without a member go first, as everything below, and whoever shows a row, relies on there
  // being one.
  const items = (answer?.items ?? []).filter(row => row?.member)
  const ids = items.map(({ member }) => member?.id).filter(Boolean)
  // `recordCount` is the server's own and is not lowered for rows dropped above: with 10 told and
  // one row dropped, it stays 10 beside 9 items. Other fields of the answer are kept.
  const page = { ...answer, recordCount: answer?.recordCount ?? 0, items }
  // With nobody to look up, the page is complete already.
  if (!ids.length) return page
  // The ids travel as one parameter holding a JSON list, such as ["3","8"], not joined by commas
  // as in `monthTaskApi`.
  const people = await read<{ id: string; majoyPosition?: Named }[]>(centreAPI.members, {
    memberIds: JSON.stringify(ids),
  }).catch(() => [])
  // `people` may be empty even after a request that went well, hence the `?.`. Somebody not found,
  // or found without a position, gives undefined.
  const jobOf = (id: string) => people?.find(person => String(person.id) === String(id))?.majoyPosition?.name
  // Row and member are both copied, so the objects of the answer stay as they came. `jobName` is
  // set in every row, to undefined where no position is known.
  return { ...page, items: items.map(row => ({ ...row, member: { ...row.member, jobName: jobOf(row.member?.id) } })) }
}

export const expertIntegralSummaryApi = reader<Record<string, number | undefined>>(centreAPI.expertIntegral)

/** The member's own record as an expert, asked for once. */
export async function ownExpert(): Promise<{ id: string }> {
  // The host must have put its store on the binding before this is called; without one the next
  // line throws.
  const store = engineHostBinding.store!
  // An `expertInfo` with an id spares the request. If the request fails, nothing is committed and
  // the caller gets the error, so a later call asks again. The result is read back from the store,
  // and so is whatever the mutation kept there.
  if (!store.state.expert.expertInfo.id) store.commit('expert/SET_EXPERT', await read(centreAPI.myExpert))
  return store.state.expert.expertInfo
}
