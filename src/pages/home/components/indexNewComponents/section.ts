import type { TemplateModule } from '@/apis/home'

/** What every section of a template home is handed: its rows and its settings. */
export interface SectionProps extends Omit<TemplateModule, 'moduleCode' | 'name' | 'extraParam'> {
  title: string
  itemArr: Record<string, any>[]
  /** The section's own record. */
  item: TemplateModule
  /** The place of a ranking among the home's rankings. */
  index: number
}

/** A section that hands its rows to the home to be opened. */
export interface OpeningEvents {
  open: [row: Record<string, any>]
  more: []
}
