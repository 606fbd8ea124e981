import '@/locales/classTeacher'
import { $t } from '@/commons/texts/i18n'
import type { FilterGroup } from '@/components/ListFilterBox/filter'

/** A group of a filter panel: its choices stand under its name among the texts. The first one is chosen. */
export function filterGroup(paramName: string, values: unknown[]): FilterGroup {
  const { title, items } = $t(`teacherStrings.filters.${paramName}`) as { title: string; items: string[] }
  return {
    title,
    paramName,
    filterValue: values[0],
    items: items.map((name, index) => ({ name, value: values[index] })),
  }
}
