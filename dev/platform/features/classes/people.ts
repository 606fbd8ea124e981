import type { Classmate } from '../../../../src/apis/train'
import { longId } from '../../ids'
import { memberOf, refuse, type PlatformState, type Request } from '../../platform'
import { findMember, organizationOf } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import type { StoredClass } from './seed'

export interface StoredTrainee extends Omit<Classmate, 'id'> {
  /** Id of the record that makes a member a trainee. */
  id: string
  classId: string
  /** 1 waits for approval, 2 admitted, 3 refused. */
  status: 1 | 2 | 3
  /** What the member wrote, or why the teacher refused. */
  reason?: string
  signUpTime?: number
  /** The report with which their department sent them. */
  reportId?: string
  /** When they came to the class. */
  reportTime?: number
}

const groups = ['旭日组', '远航组', '匠心组', '同行组']
const surnames = [...'赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦尤许何吕施张孔曹严华金魏陶姜']
const givenNames = ['晓雨', '志远', '思琪', '建军', '佳宁', '明哲', '雨桐', '海涛', '静怡', '国强', '若曦']

export const colleagueName = (index: number) =>
  surnames[(index * 5 + 3) % surnames.length] + givenNames[(index + 4) % givenNames.length]

export function makeTrainee(
  state: Pick<PlatformState, 'members'>,
  classId: string,
  memberId: string,
  more: Partial<StoredTrainee> = {},
): StoredTrainee {
  const { name = '', organizationId = '', phoneNumber } = findMember({ state: state as PlatformState }, memberId) ?? {}
  return {
    id: `${classId}${memberId.slice(-6)}`,
    classId,
    memberId,
    fullName: name,
    orgName: organizationOf({ state: state as PlatformState }, organizationId).name,
    phoneNumber,
    groupName: groups[0],
    status: 2,
    ...more,
    get headPortraitPath() {
      return portraitOf(state as PlatformState, memberId, this.fullName)
    },
  }
}

/** The members of the company first, then colleagues from other places: 45 in the running class. */
export function makeTrainees(state: PlatformState): StoredTrainee[] {
  const [running] = state.classes
  const colleagues = Array.from({ length: 45 - running.traineeIds.length }, (_, index): StoredTrainee =>
    makeTrainee(state, running.id, longId('colleague', 100 + index), {
      fullName: surnames[(index * 7) % surnames.length] + givenNames[index % givenNames.length],
      orgName: index % 3 ? '上海门店管理部' : '华东大区',
      phoneNumber: `1390000${2100 + index}`,
      groupName: groups[index % groups.length],
    }),
  )
  const arrived = Date.now() - 12 * 86_400_000
  colleagues.forEach((colleague, index) => {
    if (index % 7) colleague.reportTime = arrived + index * 60_000
  })
  const reasons = ['店长推荐我来，想学排班和陈列', '去年错过了，这次一定全程参加', '']
  const waiting = [
    [running.id, 3],
    ['8703', 6],
  ].flatMap(([classId, count]) =>
    Array.from({ length: Number(count) }, (_, index) =>
      makeTrainee(state, String(classId), longId('colleague', 200 + index), {
        fullName: colleagueName(index),
        orgName: index % 2 ? '杭州湖滨银泰店' : '上海徐家汇店',
        phoneNumber: `1390000${2200 + index}`,
        groupName: '',
        status: 1,
        reason: reasons[index % 3],
        signUpTime: Date.now() - (index + 1) * 5 * 3_600_000,
      }),
    ),
  )
  return [
    ...state.classes.flatMap(({ id, traineeIds }) => traineeIds.map(memberId => makeTrainee(state, id, memberId))),
    ...colleagues,
    ...waiting,
  ]
}

export const traineesOf = ({ classWork: { trainees } }: PlatformState, classId: string) =>
  trainees.filter(trainee => trainee.classId === classId && trainee.status === 2)
export const traineeIn = ({ classWork: { trainees } }: PlatformState, classId: string, memberId: string | undefined) =>
  trainees.find(trainee => trainee.classId === classId && trainee.memberId === memberId)

/** Who learns in a class is its trainee there, whatever they are elsewhere. */
export function roleIn(
  state: PlatformState,
  { id, lecturerIds, teacherIds }: StoredClass,
  memberId: string | undefined,
) {
  const own = traineeIn(state, id, memberId)
  const isTrainee = own?.status === 2
  return {
    own,
    isTrainee,
    isLecturer: !isTrainee && lecturerIds.includes(memberId ?? ''),
    isTeacher: !isTrainee && teacherIds.includes(memberId ?? ''),
  }
}

/** The asking member's trainee record; refuses all others. */
export function needTrainee(state: PlatformState, request: Request, found: StoredClass) {
  const { own, isTrainee } = roleIn(state, found, memberOf(request))
  return isTrainee ? own! : refuse(403, 30301, 'no trainee of this class')
}
/** Refuses whoever isn't a teacher of the class. */
export const needTeacher = (state: PlatformState, request: Request, found: StoredClass) => {
  if (!found.teacherIds.includes(memberOf(request))) refuse(403, 30303, 'no teacher of this class')
}
/** Refuses whoever is neither a teacher nor a lecturer of the class. */
export const needStaff = (state: PlatformState, request: Request, found: StoredClass) => {
  const memberId = memberOf(request)
  if (!found.teacherIds.includes(memberId) && !found.lecturerIds.includes(memberId))
    refuse(403, 30303, 'no staff of this class')
}
/** Trainees and staff. */
export function needPart(state: PlatformState, request: Request, found: StoredClass) {
  const role = roleIn(state, found, memberOf(request))
  if (!role.isTrainee && !role.isLecturer && !role.isTeacher) refuse(403, 30301, 'not in this class')
  return role
}
