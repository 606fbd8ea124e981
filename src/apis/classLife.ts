import { classLifeAPI } from '@/api/classLife'
import { http, type Answer } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { classHttp } from './classAnswers'

/** `num`: what is ranked. */
export interface RankRow {
  name: string
  orgName?: string
  headPortraitPath?: string
  headPortrait?: string
  num: number
}
export interface StoredPhoto {
  path: string
  name: string
  createTime: number
  attachmentId: string
}
/** `extention`: kind of the file. */
export interface ClassFile {
  id?: string
  attachmentId: string
  extention: string
  attachName: string
}
/** `isGet` 1: shown grey. */
export interface ClassMedal {
  medalPath?: string
  medalName: string
  isGet: number
}

export interface DebateSide {
  rate?: number | string
  memberCount?: number
  name?: string
}
export interface Debate {
  title?: string
  propositionSide?: DebateSide
  oppositionSide?: DebateSide
  endTime?: number
  /** 7: ended. */
  status?: number
  /** Whom the member sides with; 0: nobody yet. */
  side?: number
}

export interface ActivityOfClass {
  classId: string
  classActivityId: string
}
/** The member's group in a discussion. `isLeader`: may clock the others in. */
export interface DiscussionGroup {
  title: string
  groupId: string
  groupName: string
  isLeader?: boolean
  memberCount: number
}
export interface ClockInMember {
  groupMemberId: string
  headPortraitPath?: string
  fullName: string
  name: string
  checkIn?: number
  checkInTime?: number
}
/** `attachmentType` 4: can't be looked at here. */
export interface GroupFile {
  attachmentId: string
  headPortraitPath?: string
  createrName: string
  name: string
  attachmentType: number
  mayDelete?: boolean
}

export interface VoteRow {
  id: string
  title: string
  name: string
  status: number
  statusName: string
  publishMember?: { fullName?: string }
  joinNumber: number
  endTime?: number
  /** 1: the member may delete it. */ ismove?: number
}
/** An option's `name` is its number, `value` its text. `count` comes once one may see the result. */
export interface VoteOption {
  name: number
  value: string
  count?: number
}
/** `type` 1 single choice, 2 multiple choice; `maxChoice` 0: no limit. */
export interface VoteQuestion {
  id: string
  content: string
  type: number
  maxChoice: number
  questionAttrs: VoteOption[]
  /** The member's own. */ chosen?: number[]
}
export interface Vote {
  id: string
  name: string
  endTime?: number
  status?: number
  joinNumber?: number
  dimensions: { questions: VoteQuestion[] }[]
}

const { get, post } = classHttp
const bodyOf = <T>({ body }: Answer<T>) => body

export const fetchRanking = (params: { listType: number; page: number; pageSize: number; classId: string }) =>
  get<Page<RankRow>>(classLifeAPI.ranking, params)
export const fetchPhotos = (params: { classId: string }) => get<StoredPhoto[]>(classLifeAPI.photos, params)
export const fetchClassFiles = (params: PageRequest & { classId: string }) =>
  get<Page<ClassFile>>(classLifeAPI.files, params).then(bodyOf)
export const fetchMedals = (params: { classId: string }) => get<ClassMedal[]>(classLifeAPI.medals, params)
export const fetchOtherMedals = (params: { classId: string; memberId: string }) =>
  get<ClassMedal[]>(classLifeAPI.otherMedals, params)

export const fetchDebate = (params: ActivityOfClass) => get<Debate>(classLifeAPI.debate, params)
/** Taking the side that one has already changes nothing. */
export const takeSide = (body: ActivityOfClass & { classStudentId: string; side: number }) =>
  post<unknown>(classLifeAPI.debateSide, body)
export const noteSpoken = (body: { businessId: string }) => post<unknown>(classLifeAPI.spoken, body)

export const fetchGroup = (params: ActivityOfClass) => get<DiscussionGroup>(classLifeAPI.group, params).then(bodyOf)
/** `open`: only who hasn't clocked in yet. */
export const fetchClockIns = (params: PageRequest & ActivityOfClass & { classStudentId: string; open?: 1 }) =>
  get<Page<ClockInMember>>(classLifeAPI.clockIns, params)
export const clockIn = (body: ActivityOfClass & { groupMemberIds: string }) =>
  post<{ count: number }>(classLifeAPI.clockIn, body).then(bodyOf)
export const fetchGroupFiles = (params: PageRequest & ActivityOfClass) =>
  get<Page<GroupFile>>(classLifeAPI.groupFiles, params).then(bodyOf)
export const deleteGroupFile = (id: string) => http.delete(classLifeAPI.groupFile + encodeURIComponent(id))

export const fetchVotes = (params: PageRequest & { classId: string }) =>
  get<Page<VoteRow>>(classLifeAPI.votes, params).then(bodyOf)
export async function fetchVote(id: string): Promise<Vote> {
  const { body } = await get<Vote>(classLifeAPI.vote + encodeURIComponent(id))
  for (const question of body.dimensions?.[0]?.questions ?? []) {
    question.chosen = question.chosen?.map(Number)
    for (const [index, option] of (question.questionAttrs ??= []).entries()) option.name = Number(option.name ?? index)
  }
  return body
}
export const deleteVote = (id: string) => http.delete(classLifeAPI.vote + encodeURIComponent(id))
/** `answers`: the chosen options by question, as JSON text. */
export const castVote = (body: { id: string; answers: string }) => post<unknown>(classLifeAPI.castVote, body)
