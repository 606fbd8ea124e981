/*
 * Makes full courses out of the short entries in the platform's lists and finds courses and
 * sections by id. A course is built when first asked for, from its list entry and the outline for
 * its name, and then kept in state.courseStudy.courses. Ids of chapters and sections are computed
 * from the course id and the position, so a rebuilt course gets the same ones. findSection relies
 * on this to trace a section back to a course that hasn't been built yet.
 */
import { SectionType } from '../../../../src/apis/course-study/types'
import type { PlatformState } from '../../platform'
import { refuse } from '../../platform'
import { organizations } from '../members/organizations'
import { spokenFile, subtitleFiles } from '../media/renditions'
import { outlineOf } from './outlines'
import type { Section, StoredCourse } from './state'

/** Ids as long as the real platform's. */
const makeId = (kind: number, courseId: string, chapter: number, section = 0) =>
  `74${kind}0000000${courseId.slice(-6).padStart(6, '0')}${chapter}${String(section).padStart(2, '0')}`

/**
 * The lists hold differently shaped courses; only the id is sure to be there, so build() supplies
 * defaults for much of the rest.
 */
type Listed = Record<string, any> & { id: string }

/** Wherever a list of the platform names a course, it can be opened. */
function listedCourse({ resources, courses, home, catalogue, partner }: PlatformState, id: string): Listed | undefined {
  // The last resort, for a course known only from the recent ones. It brings just a name and a
  // cover, and build() fills in the remainder.
  const recent = Object.values(home.recentCourses).find(({ courseId }) => String(courseId) === id)
  return (
    resources.courses.find(course => course.id === id && course.subjectType === undefined) ??
    courses.find(course => course.id === id) ??
    catalogue.courses.find(course => course.id === id) ??
    partner.courses.find(course => course.id === id) ??
    (recent && { id, name: recent.courseName, coverPath: recent.coverPath })
  )
}

function build(state: PlatformState, listed: Listed): StoredCourse {
  // The outline is chosen by name. Its course fields are spread after the defaults in the object
  // below, so they win over both those and the list entry.
  const { course, chapters } = outlineOf(listed.name)
  const { id } = listed
  return {
    id,
    name: listed.name,
    cover: listed.coverPath,
    coverPath: listed.coverPath,
    description: listed.description ?? `<p>${listed.name}，适合门店与职能部门的同事。</p>`,
    avgScore: listed.avgScore ?? 86,
    source: 0,
    addType: 1,
    learnSequence: 0,
    publishClient: listed.publishClient ?? 0,
    visits: listed.visits ?? 120,
    courseHour: listed.courseHour ?? 1,
    credit: listed.credit ?? 1,
    lecturer: '赵明',
    organization: listed.organization ?? organizations.find(({ id }) => id === 'org-training'),
    faceFlag: 0,
    courseTopics: [
      { id: '8100', name: '门店运营', group: 1 },
      { id: '8101', name: '新人必修', group: 0 },
    ],
    courseAttachments: listed.courseAttachments ?? [
      { attachmentId: '8811', attachmentType: 1, name: '门店运营手册.pdf', isCloud: 0, courseId: id },
    ],
    ...course,
    courseChapters: chapters.map(({ name, learnSequence = 0, sections }, chapter) => {
      // Positions count from 1. The first digit after 74 tells the kind: 2 chapter, 3 section, 4
      // resource, 5 attachment, 6 convert record. Kind 4 for chapter 2, section 3 of a course
      // ending in 123456 gives 7440000000123456203.
      const chapterId = makeId(2, id, chapter + 1)
      return {
        id: chapterId,
        name,
        learnSequence,
        courseChapterSections: sections.map(({ file, trial, ...outline }, index): Section => {
          const own = (kind: number) => makeId(kind, id, chapter + 1, index + 1)
          const resourceId = own(4)
          // Stored under both ids, so the file is found by resource or by attachment. This happens
          // while building, so a file is unknown until its course has been opened.
          if (file) state.courseStudy.files.set(resourceId, file).set(own(5), file)
          return {
            id: own(3),
            resourceId,
            attachmentId: own(5),
            courseId: id,
            chapterId,
            required: 0,
            isCloud: 0,
            completedRule: -1,
            courseChapterSectionDetail: null,
            exerciseCount: outline.exercise?.length ?? 0,
            segmentCount: outline.segment?.length ?? 0,
            ...(outline.guideStudyFlag && {
              convertRecordId: own(6),
              convertFileId: `${spokenFile},${subtitleFiles.origin},${subtitleFiles.origin}`,
            }),
            ...(trial && { isTrialWatch: 1 }),
            ...(outline.sectionType === SectionType.survey && { resourceId: state.resources.research[0].id }),
            ...outline,
          }
        }),
      }
    }),
  }
}

/**
 * Returns the same object on each call, so changes made to a course last. An unknown id is refused
 * before anything is stored.
 */
export function findCourse(state: PlatformState, id: unknown): StoredCourse {
  const { courses } = state.courseStudy
  const key = String(id)
  const known = courses.get(key)
  if (known) return known
  const course = build(state, listedCourse(state, key) ?? refuse(404, 40201, 'no such course'))
  courses.set(key, course)
  return course
}

export const sectionsOf = ({ courseChapters }: StoredCourse) =>
  courseChapters.flatMap(({ courseChapterSections }) => courseChapterSections)

/** Finds a section by its own id or by that of what it shows. */
export function findSection(state: PlatformState, id: unknown): { course: StoredCourse; section: Section } {
  const key = String(id)
  const matches = ({ id, resourceId, attachmentId }: Section) => [id, resourceId, attachmentId].includes(key)
  const within = (course: StoredCourse) => {
    const section = sectionsOf(course).find(matches)
    return section && { course, section }
  }
  // Built courses come first, which also finds ids an outline has set itself and that don't follow
  // makeId.
  for (const course of state.courseStudy.courses.values()) {
    const found = within(course)
    if (found) return found
  }
  // Courses are made when first opened; another server may have made them before a restart.
  const course = [
    ...state.resources.courses,
    ...state.courses,
    ...state.catalogue.courses,
    ...state.partner.courses,
  ].find(({ id }) => id.slice(-6) === key.slice(10, 16))
  // Characters 10 to 15 of a made id are the last six of its course id, which picks the course to
  // build. The section is then searched again, since matching digits alone don't prove it exists.
  return (course && within(findCourse(state, course.id))) ?? refuse(404, 40202, 'no such section')
}
