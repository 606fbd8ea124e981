/*
 * Holds, for each kind code, the titles, the cover, the look-up and the function that renames a
 * resource's fields to the names shared by the cards. A look-up takes ids joined by commas and
 * gives raw rows; normalise then turns each matched row into the shared shape. The result is
 * spread over the raw resource in mapResourceList, so a key set here wins and a key left out keeps
 * the raw value. Most normalisers start from common and overwrite what their service names
 * differently.
 */
import { getCourseSubjectSourceByIds, getGenseeSourceByIds } from '../../../service/course-study'
import { getExamSourceByIds, getResearchSourceByIds } from '../../../service/exam'
import { getLiveSourceByIds } from '../../../service/live'
import { getAdminHomeMatchInfoById } from '../../../service/micro-class'
import type { Row } from '../../../service/request'
import { getActivitySourceByIds, getTrainingSourceByIds } from '../../../service/training'

/**
 * The table's value type includes undefined, so a code without an entry, such as 5, has to be
 * checked before use.
 */
interface Kind {
  titleKey: string
  /** Kind of the host's default cover. */
  cover: string
  /**
   * Last resort for the picture: the one picked by the editor comes first, then the resource's
   * own.
   */
  defaultCover: string
  lookup: (ids: { ids: string }) => Promise<Row[]>
  /** Brings the names of the kind's own service onto those that all cards read. */
  normalise: (resource: Row) => Row
  /** How the AI module names the kind. */
  aiCode?: number
}

/**
 * Must be spread first in a normaliser, so that later keys replace these. Empty texts and a
 * missing score become '' and 0, while a missing name, time or cover stays undefined.
 */
const common = (resource: Row) => ({
  dataId: resource.id,
  dataName: resource.name,
  dataSummary: resource.description || '',
  description: resource.description || '',
  beginTime: resource.startTime,
  endTime: resource.endTime,
  dataImagePath: resource.coverPath,
  avgScore: resource.avgScore || 0,
  clientType: 0,
})

/** Prices arrive in hundredths. */
const prices = ({ coin, discountCoin, payType }: Row) => ({
  coin: (coin || 0) / 100,
  discountCoin: (discountCoin || 0) / 100,
  payType: payType || 0,
})

/**
 * Start and end come from beginDate and endDate here, which replace the startTime and endTime read
 * by common. With coin 1990 and discountCoin 990, prices gives 19.9 and 9.9.
 */
const course = (resource: Row) => ({
  ...common(resource),
  ...prices(resource),
  browseCount: resource.visits || 0,
  beginTime: resource.beginDate,
  endTime: resource.endDate,
  dataImage: resource.cover,
  clientType: resource.publishClient || 0,
  url: resource.url || '',
  credit: resource.credit || 0,
  courseHour: resource.courseHour || 0,
})

/**
 * The title is in subject, so the dataName from common is replaced. Kinds 2 and 7 share this
 * function but ask different services.
 */
const live = (resource: Row) => ({
  ...common(resource),
  dataName: resource.subject,
  dataSummary: resource.genseeDesc || '',
  browseCount: resource.viewNumber || 0,
  dataImage: resource.cover,
  url: resource.url || '',
})

/**
 * The empty dataImage is set on purpose of the spread: it replaces any dataImage in the raw row.
 */
const trainClass = (resource: Row) => ({
  ...common(resource),
  ...prices(resource),
  dataName: resource.className,
  dataSummary: resource.trainContentText || '',
  browseCount: resource.viewNumber || 0,
  dataImage: '',
})

/**
 * The cover is in coverIdPath, and the visits shown are the joinPersonTime of the exam.
 */
const exam = (resource: Row) => ({
  ...common(resource),
  dataSummary: resource.examNotes || '',
  browseCount: resource.joinPersonTime || 0,
  dataImagePath: resource.coverIdPath,
  dataImage: resource.coverId,
  clientType: resource.supportApp || 0,
})

const research = (resource: Row) => ({
  ...common(resource),
  dataSummary: resource.questionaryDetail || '',
  browseCount: resource.viewNumber || 0,
  dataImagePath: resource.coverIdPath,
  dataImage: resource.coverId,
})

/**
 * Both texts are blanked, which also hides a description in the raw row, since these keys win over
 * it. Only the start is renamed; the end still comes from endTime through common.
 */
const activity = (resource: Row) => ({
  ...common(resource),
  dataSummary: '',
  description: '',
  browseCount: resource.visits || 0,
  beginTime: resource.beginTime,
  dataImage: '',
  url: resource.url || '',
})

/**
 * Built without common, as both times have names of their own. No avgScore is set, so whatever the
 * raw row holds under that name stays.
 */
const competition = (resource: Row) => ({
  dataId: resource.id,
  dataName: resource.name,
  dataSummary: resource.content || '',
  description: resource.content || '',
  browseCount: resource.visits || 0,
  beginTime: resource.competitionBegin,
  endTime: resource.competitionEnd,
  dataImagePath: resource.coverPath,
  clientType: 0,
})

const picture = (name: string) => `images/default-cover/default_${name}`

/** What an editor may place into a custom layout, by the code of its kind. */
export const kinds: Record<number, Kind | undefined> = {
  1: {
    titleKey: 'jux.124847',
    cover: 'class',
    defaultCover: picture('class.jpg'),
    lookup: getTrainingSourceByIds,
    normalise: trainClass,
    aiCode: 3,
  },
  2: {
    titleKey: 'jux.113471',
    cover: 'live',
    defaultCover: picture('live.jpg'),
    lookup: getGenseeSourceByIds,
    normalise: live,
  },
  3: {
    titleKey: 'jux.113378',
    cover: 'exam',
    defaultCover: picture('exam.jpg'),
    lookup: getExamSourceByIds,
    normalise: exam,
    aiCode: 4,
  },
  4: {
    titleKey: 'jux.113431',
    cover: 'research',
    defaultCover: picture('research.jpg'),
    lookup: getResearchSourceByIds,
    normalise: research,
  },
  6: {
    titleKey: 'jux.124779',
    cover: 'activity',
    defaultCover: picture('external.png'),
    lookup: getActivitySourceByIds,
    normalise: activity,
  },
  7: {
    titleKey: 'jux.113471',
    cover: 'live',
    defaultCover: picture('live.jpg'),
    lookup: getLiveSourceByIds,
    normalise: live,
  },
  8: {
    titleKey: 'jux.118101',
    cover: 'class',
    defaultCover: picture('class.jpg'),
    lookup: getTrainingSourceByIds,
    // Same look-up and fields as kind 1, plus a url that is '' when the row has none.
    normalise: resource => ({ ...trainClass(resource), url: resource.url || '' }),
  },
  9: {
    titleKey: 'jux.113561',
    cover: 'course',
    defaultCover: picture('course.jpg'),
    lookup: getCourseSubjectSourceByIds,
    normalise: course,
    aiCode: 2,
  },
  10: {
    titleKey: 'jux.113625',
    cover: 'subject',
    defaultCover: picture('spceial.jpg'),
    lookup: getCourseSubjectSourceByIds,
    normalise: course,
  },
  13: {
    titleKey: 'jux.125011',
    cover: 'match',
    defaultCover: picture('match.jpg'),
    lookup: getAdminHomeMatchInfoById,
    normalise: competition,
  },
}
