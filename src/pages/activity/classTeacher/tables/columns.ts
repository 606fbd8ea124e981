/** `key2`: the field that holds the record with `key`. `flex`: the column's share of the width. */
export interface Column {
  title: string
  key: string
  key2?: string
  flex?: number
}
export type Cells = Record<string, any>
export const cellOf = (row: Cells, { key, key2 }: Column) =>
  (key2 ? row[key2]?.[key] : row[key]) as string | number | undefined
