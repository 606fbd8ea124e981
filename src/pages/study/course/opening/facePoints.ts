import { generateFaceCheckGatherHoursApi, getFaceCheckGatherHoursApi } from '@/apis/course-study/sections'
import type { GatherPoint, Section } from '@/apis/course-study/types'

/** The seconds of a video at which the learner's face is checked. */
export async function getFacePoints({ id, courseId }: Section): Promise<GatherPoint[]> {
  const place = { courseId, sectionId: id }
  await generateFaceCheckGatherHoursApi(place)
  return getFaceCheckGatherHoursApi(place)
}
