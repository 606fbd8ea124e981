/*
 * Builds the subjects the platform starts with: rows already among the resources, then names from
 * the outlines, then further names up to the target count. Each name picks an outline, whose items
 * are resolved to courses, lives or surveys. Building also changes the state it is given, adding
 * files and noting each subject's linked courses in courseStudy.subjects. It must therefore run
 * once, after the resources, lives, files, courses and partner have been seeded.
 */
import type { SubjectItem } from '../../../../src/apis/course-study/subjects'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'
import { isNewer } from '../lives'
import { furtherSubjects } from '../catalogue/content'
import type { StoredSubject } from '.'
import { outlines, type ItemOutline, type SubjectOutline } from './outlines'

/** A list of three pages. */
const subjectCount = 45

/** Ids as long as the real platform's. */
const makeId = (kind: number, subject: number, chapter = 0, item = 0) =>
  `749${kind}000000000${String(subject).padStart(3, '0')}${chapter}${String(item).padStart(2, '0')}`

const plain: SubjectOutline = {
  chapters: [
    {
      name: '专题课程',
      items: [
        { sectionType: 10, course: '新员工入职第一课', required: 1 },
        { sectionType: 10, course: '商务邮件写作', required: 0 },
      ],
    },
  ],
}
/**
 * A key needs to be only the start of the name, and the first match in the order of the outlines
 * wins. Names without a match share the plain outline.
 */
const outlineOf = (name: string) => Object.entries(outlines).find(([start]) => name.startsWith(start))?.[1] ?? plain

export function makeSubjects({ resources, lives, files, courseStudy, partner }: PlatformState): StoredSubject[] {
  const courses = [...resources.courses.filter(({ subjectType }) => subjectType === undefined), ...partner.courses]
  // A resource row with a subjectType is a subject, one without it a course. Rows with an address
  // of their own are left out here.
  const known = resources.courses.filter(({ subjectType, url }) => subjectType !== undefined && !url)
  const special = Object.keys(outlines).filter(name => !known.some(subject => subject.name.startsWith(name)))
  // Outline names come before the further ones, so the cut falls on the latter: with 10 known
  // rows, 35 names are added.
  const more = [...special, ...furtherSubjects].slice(0, subjectCount - known.length)

  // These ids are the attachmentIds 8821 and 8822 in the outline of the shop opening, so they must
  // stay equal.
  files.items.push(
    {
      id: '8821',
      filename: '开业物料清单.xlsx',
      url: 'study-files/benefits.xlsx',
      extention: 'xlsx',
      contentType: 'text/html',
      size: 4096,
    },
    {
      id: '8822',
      filename: '把货架讲成故事.epub',
      url: 'documents/shelf-stories.epub',
      extention: 'epub',
      contentType: 'application/epub+zip',
      size: 16_161,
    },
  )

  /** Items that name one of the company's lists take its first entry. */
  const listed: Record<string, string> = {
    live: lives[0].id,
    gensee: lives.find(live => !isNewer(live))!.id,
    survey: resources.research[0].id,
  }

  function itemOf({
    course: start,
    ...outline
  }: ItemOutline): Pick<SubjectItem, 'name' | 'resourceId'> & Partial<SubjectItem> {
    // Without the check on start, an item that names no course would be compared with an undefined
    // prefix.
    const course = courses.find(({ name }) => start && name.startsWith(start))
    const { name = course?.name ?? '', resourceId = course?.id ?? '' } = outline
    // The outline may replace the assumed 540 seconds, but name and resourceId come last because
    // they are already resolved. A resourceId of 'live' becomes the id of the first live, while
    // 'exam-food' is not listed and passes unchanged.
    return { courseTime: course ? 540 : 0, ...outline, name, resourceId: listed[resourceId] ?? resourceId }
  }

  const build = (name: string, index: number, row?: Record<string, any>): StoredSubject => {
    const { chapters, photos = [], attachments = [], ...outline } = outlineOf(name)
    // The first argument of makeId keeps the kinds apart: 0 for subjects, 1 for chapters, 2 for
    // items. Chapters and items are numbered by position, so reordering an outline changes their
    // ids.
    const id: string = row?.id ?? makeId(0, index)
    const linked = chapters
      .flatMap(({ items }) => items)
      .filter(({ course }) => course)
      .map(item => itemOf(item).resourceId)
    courseStudy.subjects.set(id, linked)
    // The outline is spread after the defaults, so its description beats even the one of the
    // resource row. Two linked courses give a total of 2 * 540 + 5 = 1085 seconds.
    return {
      id,
      name,
      coverPath: row?.coverPath ?? pictureAddress(name),
      description: row?.description ?? `<p>${name}，适合门店与职能部门的同事。</p>`,
      visits: row?.visits ?? 320 + index * 37,
      avgScore: row?.avgScore ?? 88,
      totalTimeSecond: linked.length * 540 + 5,
      courseHour: 6,
      credit: 4,
      subjectType: 0,
      publishClient: 0,
      learnSequence: 0,
      url: '',
      releaseOrgName: '培训中心',
      releaseTime: Date.now() - 56 * 86_400_000,
      label: row?.label ?? 2,
      coin: row?.coin,
      discountCoin: row?.discountCoin,
      subjectTopics: [
        { id: '8100', name: '门店运营', group: 1 },
        { id: '8101', name: '服务', group: 0 },
      ],
      ...outline,
      photos: photos.map((photo, position) => ({
        src: position === 6 ? 'uploads/deleted' : pictureAddress(photo),
        name: photo,
      })),
      subjectAttachments: attachments,
      subjectChapters: chapters.map(({ name, learnSequence = 0, items }, chapter) => ({
        id: makeId(1, index, chapter + 1),
        name,
        learnSequence,
        courseChapterSections: items.map((item, position): SubjectItem => ({
          id: makeId(2, index, chapter + 1, position + 1),
          required: 0,
          sectionType: item.sectionType,
          ...itemOf(item),
        })),
      })),
    }
  }
  return [
    ...known.map((row, index) => build(row.name, index + 1, row)),
    ...more.map((name, index) => build(name, known.length + index + 1)),
  ]
}
