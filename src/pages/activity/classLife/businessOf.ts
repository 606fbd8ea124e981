/** What comments of a class are written on. */
export const businessOf = { class: 4, group: 21, debate: 22, reflections: 23 } as const
