/*
 * Builds one list out of pinned resources and what the recommendation service returns. The pins
 * are read first, because their number decides how many places are left to ask for. Both parts go
 * through withDetails, which asks the service of each kind for its records in one go, and format
 * at last adds icon and type name and drops what can't be shown. Trouble with pins or records only
 * makes the result poorer; a failed recommendation reaches the caller.
 */
import { aiRecommend, type RecommendedResource } from '@/apis/assistant'
import {
  askData,
  competitionData,
  courseData,
  daGuanRecommendedListApi,
  examData,
  externalActivity,
  externalsubjectClass,
  findLiveListApi,
  genseeData,
  knowledgeData,
  researchData,
  studyBags,
  topRecommend,
  trainData,
  type FindDetails,
} from '@/apis/resourceDetails'
import { tryJson } from '@/commons/network/json'
import type { HeldResource, KeyType } from '../conversation'
import { format, pinnedKinds } from './kinds'

const mostShown = 12

/** 102: live classes of the newer kind; 103: classes of a subject. */
const lookups: Record<string, FindDetails | undefined> = {
  1: courseData,
  2: courseData,
  3: genseeData,
  4: knowledgeData,
  5: competitionData,
  6: examData,
  7: researchData,
  8: trainData,
  9: askData,
  10: studyBags,
  11: daGuanRecommendedListApi,
  101: externalActivity,
  102: findLiveListApi,
  103: externalsubjectClass,
}

/**
 * The flags go before cateid: a pinned live class with cateid 3 and newLive is looked up under
 * 102, not under 3.
 */
const lookupKind = ({ cateid, newLive, subjectClass }: RecommendedResource) =>
  newLive ? '102' : subjectClass ? '103' : String(cateid)

/** Some services name their records otherwise. */
const named = (record: Record<string, any>) => ({
  ...record,
  name: record.name ?? record.subject ?? record.className ?? record.title,
  coverPath: record.coverPath ?? record.coverIdPath,
})

/** Completes resources with the records of their services. A service that fails leaves its own as they are. */
export async function withDetails(resources: RecommendedResource[], pinned: boolean): Promise<RecommendedResource[]> {
  // One request for each kind: courses 5 and 9 are asked for together as "5,9".
  const groups = new Map<string, string[]>()
  for (const resource of resources) {
    const kind = lookupKind(resource)
    groups.set(kind, [...(groups.get(kind) ?? []), resource.itemid])
  }
  // The kind is part of the key, so equal ids from two services don't overwrite each other.
  const found = new Map<string, Record<string, any>>()
  await Promise.all(
    [...groups].map(async ([kind, ids]) => {
      // A kind without a lookup and a rejected lookup both give an empty list, so Promise.all
      // still waits for the other kinds.
      const records = (await lookups[kind]?.({ ids: ids.join() }).catch(() => [])) ?? []
      for (const record of records) if (record) found.set(`${kind}/${record.id}`, named(record))
    }),
  )
  // Order and length stay those of the input. Fields of the record win over those of the resource.
  return resources.map(resource => {
    const record = found.get(`${lookupKind(resource)}/${resource.itemid}`)
    return record ? { ...resource, ...record, ...(pinned && { stick: true }) } : resource
  })
}

interface PinnedEntry {
  businessType: number
  businessId: string
  force?: number | string
}

/** The first resource that is always shown, and one of the others by chance. */
export async function pinnedResources(): Promise<RecommendedResource[]> {
  try {
    const entries = tryJson<PinnedEntry[]>((await topRecommend()).bodyText || '[]', [])
    const resources = entries.map(({ businessType, businessId, force }) => {
      // An unknown business type ends in the catch below, so there are no pins at all then.
      const kind = pinnedKinds[businessType]
      if (!kind) throw new Error(`no kind for ${businessType}`)
      return { isForced: Number(force) === 1, resource: { ...kind, itemid: String(businessId) } }
    })
    const others = resources.filter(({ isForced }) => !isForced)
    // With three others and a random 0.5 the index is 1, the second. Without others it is
    // undefined, which flatMap leaves out.
    const chosen = [resources.find(({ isForced }) => isForced), others[Math.floor(Math.random() * others.length)]]
    return await withDetails(
      chosen.flatMap(entry => entry?.resource ?? []),
      true,
    )
  } catch {
    return []
  }
}

/** What the platform recommends, what is pinned first. Fails when the recommendation does. */
export async function recommendResources(key: KeyType, resourceCnTypes?: string[]): Promise<HeldResource[]> {
  const pinned = await pinnedResources()
  // Two pins leave ten places. Doubles of pins are removed afterwards, so the list can end up
  // shorter than twelve.
  const found = await aiRecommend({ page: 1, pageSize: mostShown - pinned.length, key, resourceCnTypes })
  const isPinned = ({ itemid, cateid }: RecommendedResource) =>
    pinned.some(one => one.itemid === String(itemid) && one.cateid === String(cateid))
  return format([
    ...pinned,
    ...(await withDetails(
      (found ?? []).filter(resource => resource && !isPinned(resource)),
      false,
    )),
  ])
}
