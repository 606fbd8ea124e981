import type { AssessmentProgress, ClassRecord, ClassStage } from '@/apis/train'

/** Stages lock one another only in classes that are assessed by stages and studied in order. */
export const hasLocks = (
  { chapterSortStudy, assessmentType }: Pick<ClassRecord, 'chapterSortStudy' | 'assessmentType'>,
  progress?: AssessmentProgress,
) => chapterSortStudy === 1 && assessmentType === 2 && (progress?.progressFlag ?? 0) > 0

/** The stage to open first, and for each whether it is locked. */
export function judgeStages(stages: Pick<ClassStage, 'studentAssessment'>[], locks: boolean) {
  const first = Math.max(
    0,
    stages.findIndex(({ studentAssessment }) => !studentAssessment),
  )
  return {
    first,
    locked: stages.map(({ studentAssessment }, position) => locks && !studentAssessment && position > first),
  }
}
