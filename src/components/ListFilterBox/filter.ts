export interface FilterItem {
  name: string
  value: any
  isShowAll?: boolean
}
export interface FilterGroup {
  title: string
  paramName: string
  items: FilterItem[]
  filterValue?: any
}
export interface FilterChip {
  name: string
  value: any
  paramName: string
}
export type FilterResult = Record<string, any>

/** What a group's choice reads like outside the panel; "all" needs the group's title to make sense there. */
const chipName = ({ name, isShowAll }: FilterItem, title: string, language: string) =>
  isShowAll ? `${name}${language === 'en' ? ' ' : ''}${title}` : name

/** The choices of all groups, and a chip for each. */
export function readChoices(groups: FilterGroup[], language: string) {
  const chips = groups.map<FilterChip>(({ title, paramName, items, filterValue }) => {
    const item = items.find(({ value }) => value === filterValue)
    return { paramName, value: item?.value ?? '', name: item ? chipName(item, title, language) : '' }
  })
  return { chips, result: Object.fromEntries(chips.map(({ paramName, value }) => [paramName, value])) as FilterResult }
}
