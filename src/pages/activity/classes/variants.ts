import type { ClassRecord } from '@/apis/train'

/** What tells classes in the company from those that others hold. */
export interface ClassVariant {
  /** Key of the page's title. */
  title: string
  /** Payment, stages, sign-ins, medals and mentions belong to the company's own classes. */
  isOwn: boolean
  /** The menu's entries that there are, by name. */
  offers: (name?: string) => boolean
}

export const classDetails: ClassVariant = { title: 'classDetails', isOwn: true, offers: () => true }
/** What is on today stands where the stages are. */
export const outClassDetails: ClassVariant = {
  title: 'outClassDetails',
  isOwn: false,
  offers: name => !['classAlbum', 'medal', 'mi', 'thinking'].includes(name ?? ''),
}

export const variantOf = ({ trainType }: Pick<ClassRecord, 'trainType'>) =>
  trainType === 1 ? outClassDetails : classDetails
