/*
 * Loads what one member has to do in a task and brings the answers of different requests into one
 * shape, chapters with sections. The kind of the task decides which requests are made. Kinds 1, 2
 * and 5 need two, which run together, and if either fails the whole load fails. Flat lists are
 * wrapped into a single chapter.
 */
import * as api from '@/apis/director'
import type { ShownTask } from './taskStatus'

/** What a member has to do in a task, and how far they are. */
export interface TaskProgress {
  name: string
  organizationName?: string
  chapters: api.ProgressChapter[]
}

/**
 * No items give no chapter, rather than an empty one.
 */
const inOne = (id: string, items: api.ProgressItem[] = []): api.ProgressChapter[] =>
  items.length ? [{ id, courseChapterSections: items }] : []
const everything = { page: 1, pageSize: 100 }

async function ofCourse(businessId: string, memberId: string): Promise<TaskProgress> {
  const of = { courseId: businessId, memberId }
  const [{ name, courseChapters }, sections] = await Promise.all([
    api.taskCourseDetailApi(of),
    api.taskSectionsDetailApi(of),
  ])
  // Ids are compared as text, so that 7 and '7' meet. Fields of the progress replace those of the
  // same name in the section; a section without progress stays as it is.
  const progress = new Map((sections ?? []).map(section => [String(section.id), section]))
  return {
    name,
    chapters: (courseChapters ?? []).map(chapter => ({
      ...chapter,
      courseChapterSections: chapter.courseChapterSections?.map(section => ({
        ...section,
        ...progress.get(String(section.id)),
      })),
    })),
  }
}

/** Only these kinds have something to look into. */
export async function loadProgress(
  { businessType, name }: ShownTask,
  businessId: string,
  memberId: string,
): Promise<TaskProgress> {
  switch (businessType) {
    case 1:
      return ofCourse(businessId, memberId)
    case 2: {
      const [chapters, organization] = await Promise.all([
        api.taskSubjectDetailApi({ courseId: businessId, memberId }),
        api.taskSubjectReleaseOrgApi({ id: businessId }),
      ])
      return { name, organizationName: organization?.releaseOrg?.name, chapters: chapters ?? [] }
    }
    // A status that is a number other than zero becomes 2, so 1 or '1' counts as done; a missing
    // one stays missing.
    case 5: {
      const [found, { items = [] }] = await Promise.all([
        api.classInfoByIdApi({ id: businessId, memberId }),
        api.classInfoStaffListByIdApi({ id: businessId, memberId, ...everything }),
      ])
      // Activities of a class are done or not.
      return {
        name: found.className,
        chapters: inOne(
          businessId,
          items.map(item => ({
            ...item,
            finishStatus: item.finishStatus === undefined ? undefined : Number(item.finishStatus) ? 2 : 0,
          })),
        ),
      }
    }
    case 8: {
      const { items = [] } = await api.taskPackageDetailApi({ pushId: businessId, memberId, ...everything })
      return {
        name,
        chapters: inOne(
          businessId,
          items.map(({ id, businessName, finishStatus }) => ({ id, name: businessName, finishStatus })),
        ),
      }
    }
  }
  // Other kinds end here without any request.
  return { name, chapters: [] }
}
