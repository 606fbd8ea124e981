import { getPracticeExamSourceByIds } from '../../../service/exam'
import { getBranchResourceInCustom, getResourceInCustom, type ConfiguredRow } from '../../../service/system'

/** A mock exam as the editor picked it, with how often it has been visited. */
export interface PracticeRecord extends ConfiguredRow {
  browseCount: number
  dataImagePath: string
  updateId: string
}

type Found = Awaited<ReturnType<typeof getPracticeExamSourceByIds>>

/** An exam that was deleted since stays, with the name that was saved. */
export const mapResourceList = (rows: ConfiguredRow[], found: Found): PracticeRecord[] =>
  rows.map(row => ({
    ...row,
    browseCount: found.find(({ id }) => String(id) === String(row.dataId))?.visitors ?? 0,
    dataImagePath: row.appImagePath || 'images/default-cover/default_exam.jpg',
    updateId: row.id,
  }))

export async function initData(moduleHomeConfigId: string, size: number, preview?: boolean): Promise<PracticeRecord[]> {
  if (!moduleHomeConfigId) return []
  const asked = { moduleHomeConfigId, clientType: '2' }
  const rows =
    (preview
      ? (await getResourceInCustom({ ...asked, page: 1, pageSize: size })).items
      : await getBranchResourceInCustom({ ...asked, size })) ?? []
  return rows.length
    ? mapResourceList(rows, await getPracticeExamSourceByIds({ ids: rows.map(({ dataId }) => dataId).join(',') }))
    : []
}
