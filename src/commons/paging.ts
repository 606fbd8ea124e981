/** What a list asks for, counted from page 1. */
export interface PageRequest { page: number, pageSize: number }

/** What a service answers: the rows of the page, and how many there are in all. */
export interface Page<T = Record<string, any>> { items: T[], recordCount: number }
