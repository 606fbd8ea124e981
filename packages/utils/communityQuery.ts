/** What a list of the sharer community asks for: 1 all, most read first; 2 all, newest first; 3 chosen ones, newest first; 4 chosen ones as configured. */
export type CommunityQueryType = 1 | 2 | 3 | 4

const ofGroup = (sortingRules: unknown): CommunityQueryType | undefined =>
  (({ 0: 1, 1: 2 }) as const)[String(sortingRules)]

/** For circles and accounts on a composed home. */
export const queryTypeOf = (companyType: unknown, sortingRules: unknown) =>
  companyType === '1' ? ofGroup(sortingRules) : 4

/** For shared articles there. */
export const contentTypeOf = (companyType: unknown, sortingRules: unknown) =>
  String(companyType) === '1' ? ofGroup(sortingRules) : String(companyType) === '3' ? 4 : undefined

/** For the sections of a template home, whose records hold numbers. */
export const templateTypeOf = (companyType: unknown, sortingRules: unknown): CommunityQueryType | undefined =>
  companyType === 1
    ? ofGroup(sortingRules)
    : companyType === 3
      ? ({ 1: 3, 2: 4 } as const)[String(sortingRules)]
      : undefined
