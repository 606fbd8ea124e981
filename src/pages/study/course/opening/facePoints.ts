import { generateFaceCheckGatherHoursApi, getFaceCheckGatherHoursApi } from '@/apis/course-study'
import type { GatherPoint, Section } from '@/apis/course-study/types'
import { tryJson } from '@/commons/network/json'
import { store } from '@/store'

interface FaceConfig { faceContrastCourse?: unknown, faceNameAuthenticationCourse?: unknown }

/** Whether the company checks faces in courses at all. */
export function checksFaces(): boolean {
  const { faceContrastCourse, faceNameAuthenticationCourse } = tryJson<FaceConfig>(store.state.sys.ruleConfigAll.FACE_CONFIG?.value, {})
  return Number(faceContrastCourse) === 1 || Number(faceNameAuthenticationCourse) === 1
}

/** The seconds of a video at which the learner's face is checked. */
export async function getFacePoints({ id, courseId }: Section): Promise<GatherPoint[]> {
  const place = { courseId, sectionId: id }
  await generateFaceCheckGatherHoursApi(place)
  return await getFaceCheckGatherHoursApi(place) ?? []
}
