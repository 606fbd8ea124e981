/*
 * Turns a draft of a learning package into what the server gets, and tells what keeps it from
 * being published. Both forms carry their lists as JSON text and number attachments and contents
 * anew, so the places kept in the draft don't matter. `savedForm` also serves to notice changes:
 * its text is compared with the one from when the draft was opened.
 */
import type {
  AudienceMember,
  LearningPackage,
  PackageForm,
  PushAttachment,
  PushObject,
} from '@/apis/course-study/packages'
import { companyDateTime } from '@/commons/utils/companyTime'

export const limits = { attachments: 10, contents: 100, members: 200, name: 50, description: 500, notice: 200 }
export const draftStatus = 1
export const publishedStatus = 2
export const closedStatus = 4

/**
 * `businessId` wins over `id`, which may be that of the row; with neither the result is empty, and
 * `sentContents` drops such an item.
 */
export const businessIdOf = ({ businessId, id }: PushObject) => String(businessId || id || '')
export const nameOf = ({ businessName, name }: PushObject) => businessName || name || ''
/** Ids of courses, subjects, homework and the server's rows may be equal. */
export const contentKey = (item: PushObject) => `${item.businessType}/${businessIdOf(item)}`

const codes: [extensions: string[], attachmentType: number, contentType: number][] = [
  [['doc', 'docx', 'xls', 'xlsx', 'ppt', 'pptx', 'txt', 'pdf'], 1, 1],
  [['jpg', 'jpeg', 'png', 'gif'], 2, 2],
  [['zip', 'rar'], 4, 10],
  [['mp3'], 5, 3],
  [['mp4'], 6, 4],
  [['epub'], 7, 5],
]
/** By the last extension: "updfile.mp3" is a sound. */
export function attachmentCodes(name: string) {
  // Without a dot, or with nothing after the last one, this is empty and matches no row, so both
  // codes become 10.
  const extension = /\.([^./]+)$/.exec(name.toLowerCase())?.[1] ?? ''
  const [, attachmentType, contentType] = codes.find(([extensions]) => extensions.includes(extension)) ?? [[], 10, 10]
  return { attachmentType, contentType }
}

/** Places follow the list: what was taken out leaves no gap. */
export const numbered = <T extends object>(list: T[]) => list.map((item, index) => ({ ...item, sequence: index + 1 }))

export function withAttachment(
  draft: LearningPackage,
  { filename: name, id: attachmentId }: { filename: string; id: string },
): PushAttachment[] {
  const attachments = draft.attachments ?? []
  return [
    ...attachments,
    { name, pushId: draft.id ?? '', attachmentId, ...attachmentCodes(name), sequence: attachments.length + 1 },
  ]
}

/**
 * An empty list becomes an empty text here; publishing goes past this and sends [].
 */
const textOf = (list: object[]) => (list.length ? JSON.stringify(list) : '')

/** What has no id stands for nothing that one could study. */
const sentContents = (items: PushObject[] = []) =>
  numbered(
    items.filter(businessIdOf).map(item => ({
      businessId: businessIdOf(item),
      businessName: item.name || item.businessName || '',
      businessType: item.businessType,
      isRequired: item.isRequired ? 1 : 0,
    })),
  )

const shared = ({ id, name = '', coverPath = '', description = '', shelves = '' }: LearningPackage) => ({
  ...(id && { id }),
  name,
  coverPath,
  description,
  shelves,
})

/**
 * A field that is missing here could be edited without the draft counting as changed, and then no
 * copy of it would be kept.
 */
export const savedForm = (draft: LearningPackage, audience: AudienceMember[]): PackageForm => ({
  ...shared(draft),
  finishTime: draft.finishTime,
  status: draft.status,
  attachments: textOf(numbered(draft.attachments ?? [])),
  pushObjects: textOf(sentContents(draft.pushObjects)),
  audienceItems: textOf(audience),
})

export const publishedForm = (draft: LearningPackage, audience: AudienceMember[]): PackageForm => ({
  ...shared(draft),
  finishTime: companyDateTime(draft.finishTime),
  attachments: JSON.stringify(numbered(draft.attachments ?? [])),
  pushObjects: JSON.stringify(sentContents(draft.pushObjects)),
  audienceItems: JSON.stringify(audience.map(({ joinId, joinName, joinType }) => ({ joinId, joinName, joinType }))),
})

/** Key of what stands in the way of publishing. */
export function refusalToPublish(
  { name, pushObjects = [], finishTime }: LearningPackage,
  audience: AudienceMember[],
  now: number,
) {
  // Emptiness has to be asked first: `some` on an empty list is false and would answer
  // noneRequired.
  if (!name?.trim() || !pushObjects.length || !audience.length) return 'incomplete'
  if (!pushObjects.some(({ isRequired }) => isRequired)) return 'noneRequired'
  // A deadline equal to `now` is already over. Without one nothing is compared, and undefined
  // means that the package may be published.
  if (finishTime && finishTime <= now) return 'deadlineOver'
}
