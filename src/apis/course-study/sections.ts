/*
 * Calls for what a single course section needs while it is studied: quizzes, segments, files,
 * SCORM records and face checks. Most go through `get`, `post` or `getRows` and give the bare body
 * or its rows. Those typed `Answer` keep the whole answer, so their callers read `body`
 * themselves. No state is kept here; the one order that counts is that face check points are made
 * before they are read.
 */
import { studyAPI } from '@/api/study'
import { http, type Answer } from '@/commons/network/http'
import { coded, get, getRows, post } from './request'
import type {
  Exercise,
  FaceComparison,
  FileInfo,
  GatherParams,
  GatherPoint,
  ScormItem,
  Segment,
  VideoRendition,
} from './types'

const { section, file, face } = studyAPI
/**
 * Encoding keeps the id within one path segment: `a/b` is appended as `a%2Fb`.
 */
const at = (address: string, id: string) => address + encodeURIComponent(id)

export interface SectionOfCourse {
  courseId: string
  sectionId: string
}

/** A quiz needn't have an id: it is known by its second. */
export const getExercises = async (params: SectionOfCourse): Promise<Exercise[]> =>
  (await getRows<Partial<Exercise>>(section.exercises, params)).map(
    quiz => ({ ...quiz, id: String(quiz.id ?? `${params.sectionId}/${quiz.timeStart}`) }) as Exercise,
  )
export const getSegments = (params: SectionOfCourse) => getRows<Segment>(section.segments, params)
export const getCourseware = (resourceId: string) => get<{ viewUrl: string }>(at(section.courseware, resourceId))
/** Where the learner stopped listening to a document. */
export const pdfLocation = (body: { courseId: string; attachmentId: string; lessonLocation: number }) =>
  post(section.documentPosition, body)

/**
 * Goes straight to `http`, without `coded`, so the fields of this answer are not turned into
 * numbers.
 */
export const openScormRecord = (
  body: SectionOfCourse & { scormId: string; clientType: number },
): Promise<Answer<{ id: string }>> => http.post(section.scormRecord, body)
/**
 * `coded` lets `size`, `isCloud` or `translateFlag` arrive as text.
 */
export const getFile = (id: string, params?: object): Promise<Answer<FileInfo>> =>
  coded(http.get(at(file.info, id), { params }))
export const getRenditions = (id: string, params?: object): Promise<Answer<VideoRendition[]>> =>
  coded(http.get(at(file.renditions, id), { params }))
export const getCloudRenditions = (params: object): Promise<Answer<VideoRendition[]>> =>
  coded(http.get(file.cloudRenditions, { params }))
export const getScormItems = (attachmentId: string): Promise<Answer<ScormItem[]>> =>
  http.get(at(file.scormTree, attachmentId))
/** One record for each id, in their order. Where some are missing, nobody knows whose the others are. */
export async function getFileRecords(ids: string): Promise<FileInfo[]> {
  const records = await get<FileInfo[]>(file.records, { ids })
  // Two ids with one record give an empty list, and so does a missing body. Callers may therefore
  // pair ids and records by index whenever the list isn't empty.
  return records?.length === ids.split(',').length ? records : []
}

export const getProtectedAddress = (id: string) => get<{ url?: string }>(at(file.protectedAddress, id))

/** The seconds at which faces are checked are made first, then read. */
export const generateFaceCheckGatherHoursApi = (body: SectionOfCourse) => post(face.makePoints, body)
export const getFaceCheckGatherHoursApi = (params: SectionOfCourse) => getRows<GatherPoint>(face.points, params)
/**
 * `encrypt` stands after the spread, so it is sent as true whatever the caller passes.
 */
export const updateFullNameApi = (body: { fullName: string; idCard: string; encrypt?: true }) =>
  post<{ result: boolean; errorCode?: number }>(face.fullName, { ...body, encrypt: true })
export const getMemberIdentity = () => get<{ result: boolean }>(face.identity)

/**
 * The audit is sent and asked for by the same section and second.
 */
type GatherPlace = SectionOfCourse & { gatherHour: number }
export const faceCheckApi = (body: GatherParams & { imageUrl: string; attachmentId: string }) =>
  post<FaceComparison>(face.compare, body)
export const submitAuditFaceCheckApi = (body: GatherPlace) => post(face.audit, body)
/** 2: the review let the learner pass. */
export const getAuditStatusApi = (params: GatherPlace) => get<{ auditStatus: number }>(face.audit, params)
