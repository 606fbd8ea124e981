import { $t } from '@/commons/texts/i18n'
import type { FilterGroup } from '@/components/ListFilterBox/filter'

/** A group of a filter: the texts of its choices by value, "all" before them. */
export const choices = (title: string, paramName: string, names: Record<string, string>): FilterGroup => ({
  title: $t(`studentStrings.${title}`) as string,
  paramName,
  filterValue: '',
  items: [
    { name: $t('jux.common.property.all') as string, value: '', isShowAll: true },
    ...Object.entries(names).map(([value, name]) => ({ value, name })),
  ],
})
export const textsOf = (key: string) => $t(`studentStrings.${key}`) as unknown as Record<string, string>
