import { getExercises, getSegments } from '@/apis/course-study/sections'
import type { Section } from '@/apis/course-study/types'
import type { PlayerOptions } from '../playing'
import { getFacePoints } from './facePoints'
import { getSubtitleList } from './subtitles'

/** What goes with a video. Without the face points and what asks at them it would play unchecked; without quizzes and subtitles it just plays. */
export async function loadCompanions(section: Section, checksFaces: boolean): Promise<Partial<PlayerOptions>> {
  const place = { courseId: section.courseId, sectionId: section.id }
  // A preview may show sections that were copied from others, which have the quizzes.
  const quizzes = { ...place, sectionId: section.initSectionId ?? section.id }
  const [facePoints, exercise, segment, subtitles] = await Promise.all([
    checksFaces ? getFacePoints(section) : undefined,
    section.exerciseCount ? getExercises(quizzes).catch(() => []) : [],
    section.segmentCount ? getSegments(place).catch(() => []) : [],
    getSubtitleList(section, 'video'),
    checksFaces && import('../face/CourseFaceVerification.vue'),
    section.showFrontBarrage && import('@/components/QuestionBarrage/index.vue'),
  ])
  return { ...subtitles, facePoints, exercise, segment, skipStatus: exercise[0]?.skipStatus ?? 0 }
}
