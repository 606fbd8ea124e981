import { getCourseList, type CourseLabel } from '../../../service/extension-biz'
import type { Row } from '../../../service/request'
import type { ConfiguredRow } from '../../../service/system'
import { kinds } from './kinds'

/** Short ids arrive as numbers from one service and as text from another. */
const isSame = (one: unknown, other: unknown) => String(one) === String(other)

/** A configured row joined with its resource, with the same names for every kind. */
export interface DisplayRecord extends Row {
  dataId: string
  dataType: number
  dataName: string
  dataSummary: string
  dataImagePath: string
  browseCount: number
  updateId: string
  resourceLabel?: string
  /** 0: for members, 1: paid, 2: free. */
  label?: number
  coin?: number
  discountCoin?: number
  payType?: number | string
  avgScore?: number
  subjectType?: number | string
}

const labelled = [9, 10]

/**
 * The records of configured rows, with one look-up for each kind present. A kind whose look-up fails is left out,
 * and so is a row whose resource is gone; only when nothing is left for a failure does the whole fail.
 * `notePartial` hears whether a look-up has failed.
 */
export async function resolveRows(
  rows: ConfiguredRow[] = [],
  branchId?: string,
  notePartial = (_isPartial: boolean) => {},
): Promise<DisplayRecord[]> {
  let failure: unknown
  const idsByKind = new Map<number, string[]>()
  for (const { dataType, dataId } of rows) {
    if (kinds[dataType]) idsByKind.set(dataType, [...(idsByKind.get(dataType) ?? []), dataId])
  }
  const labelledIds = labelled.flatMap(kind => idsByKind.get(kind) ?? [])
  const [labels, ...found] = await Promise.all([
    labelledIds.length ? getCourseList({ homeConfigId: branchId, ids: labelledIds.join(',') }).catch(() => []) : [],
    ...[...idsByKind].map(
      async ([kind, ids]) =>
        [
          kind,
          await kinds[kind]!.lookup({ ids: ids.join(',') }).catch(error => {
            failure = error
            return []
          }),
        ] as const,
    ),
  ])
  const records = mapResourceList(rows, new Map(found), labels)
  if (!records.length && failure) throw failure
  notePartial(Boolean(failure))
  return records
}

export function mapResourceList(
  rows: ConfiguredRow[],
  resources: Map<number, Row[]>,
  labels: CourseLabel[],
): DisplayRecord[] {
  return rows.flatMap(({ id, dataId, dataType, moduleConfigId, sort, appSort, appImagePath }) => {
    const kind = kinds[dataType]
    const resource = resources.get(dataType)?.find(found => isSame(found.id, dataId))
    if (!kind || !resource) return []
    const normalised: Row = kind.normalise(resource)
    const { resourceLabel, resourceRequire } =
      labels.find(label => isSame(label.id, dataId) && labelled.includes(dataType)) ?? {}
    const record: Row = {
      ...resource,
      ...normalised,
      dataImagePath: appImagePath || normalised.dataImagePath || kind.defaultCover,
      updateId: id,
      dataType,
      moduleConfigId,
      sort,
      appSort,
      resourceLabel,
      resourceRequire,
    }
    return [record as DisplayRecord]
  })
}

/** The records of these resources, in the order of the ids. */
export const pickByIds = (ids: string[] | undefined, records: DisplayRecord[]) =>
  (ids ?? []).flatMap(id => records.find(({ dataId }) => isSame(dataId, id)) ?? [])
