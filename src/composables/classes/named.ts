interface Nameable {
  name?: string
  businessName?: string
  fullName?: string
  title?: string
}

/** The rows of a class's list that can be shown: badly kept ones have lost their names, and a stage like that would even lock the others. */
export const named = <T extends Nameable>(rows?: T[] | null): T[] =>
  (rows ?? []).filter(row => row && (row.name || row.businessName || row.fullName || row.title))
