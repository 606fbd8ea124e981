/** Cards that a module shows at most, by its layout style. */
export const counts: Record<number, number> = { 1: 4, 2: 3, 3: 3, 4: 3, 5: 4, 6: 5 }
