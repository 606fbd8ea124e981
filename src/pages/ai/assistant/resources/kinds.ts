import type { FoundResource, RecommendedResource } from '@/apis/assistant'
import type { HeldResource } from '../conversation'

interface Kind {
  imgType: string
  typeName: string
}

const kind = (imgType: string, typeName: string): Kind => ({ imgType, typeName })
const article = kind('AISearchDefault', 'jux.105081')

/** What the AI search finds, by its own type codes. */
export const SearchResourceType: Record<number, Kind | undefined> = {
  1: kind('course', 'jux.105055'),
  2: kind('subject', 'jux.105075'),
  3: kind('gensee', 'jux.105059'),
  4: kind('knowledge', 'jux.105100'),
  5: kind('match', 'jux.105214'),
  6: kind('subExam', 'jux.105054'),
  7: kind('research', 'jux.105051'),
  8: kind('class', 'jux.105076'),
  9: kind('AISearchDefault', 'jux.105138'),
  10: kind('user', 'jux.105102'),
  11: kind('AITopic', 'jux.105179'),
  12: kind('AISearchDefault', 'jux.102023'),
  13: kind('gensee', 'jux.105059'),
  14: article,
  15: article,
  16: article,
  17: kind('user', 'jux.105053'),
  21: kind('AISearchDefault', 'jux.387018776274669568'),
  22: kind('class', 'jux.114323'),
  23: kind('knowledgeCircle', 'jux.107374'),
  24: kind('knowledgeCase', 'jux.477967888544829440'),
  25: kind('aiCoach', 'jux.399446444995645440'),
  26: kind('AISearchDefault', 'jux.442830297566941184'),
  27: kind('randomConnection', 'jux.397343307962912768'),
  28: kind('specialPractice', 'jux.397343274999877632'),
  29: kind('simulatedExam', 'jux.397343224852779008'),
  30: kind('AISearchDefault', 'jux.283436648652476416'),
  31: kind('AISearchDefault', 'jux.325857963828973568'),
  32: kind('AISearchDefault', 'jux.272964957665103872'),
}

/** What is recommended has codes of its own; the first eight mean the same. */
const recommendedKinds: Record<number, Kind | undefined> = {
  ...Object.fromEntries(Object.entries(SearchResourceType).slice(0, 8)),
  9: kind('AISearchDefault', 'jux.105086'),
  10: kind('studyBag', 'jux.107848'),
  11: article,
  101: kind('activity', 'jux.105236'),
}

/** Kinds of pinned resources by their business type. */
export const pinnedKinds: Record<number, Pick<RecommendedResource, 'cateid' | 'newLive' | 'subjectClass'> | undefined> =
  {
    1: { cateid: '8' },
    2: { cateid: '3' },
    3: { cateid: '6' },
    4: { cateid: '7' },
    6: { cateid: '101' },
    7: { cateid: '3', newLive: 1 },
    8: { cateid: '8', subjectClass: 1 },
    9: { cateid: '1' },
    10: { cateid: '2' },
    11: { cateid: '4' },
    12: { cateid: '5' },
  }

export const isRecommended = (resource: HeldResource): resource is RecommendedResource & HeldResource =>
  resource.cateid !== undefined

/** What is recommended shows by its kind where its service has no record of it. All else that has lost its name can't be told from others: it isn't shown. */
const isShown = (resource?: FoundResource | RecommendedResource) =>
  Boolean(resource?.name || (resource && isRecommended(resource) && recommendedKinds[Number(resource.cateid)]))

export const format = (list: (FoundResource | RecommendedResource)[]): HeldResource[] =>
  list.filter(isShown).map(resource => ({
    ...resource,
    ...(isRecommended(resource)
      ? recommendedKinds[Number(resource.cateid)]
      : SearchResourceType[Number(resource.resourceType)]),
  }))
