/** Kinds of the voice search by their code: their type codes in the full-text search, and the title that the tabs give them. */
export const resultKinds: Record<number, { types: string; title: string } | undefined> = {
  1: { types: '1', title: 'course' },
  2: { types: '2', title: 'special' },
  3: { types: '6', title: 'exam' },
  4: { types: '7', title: 'activity' },
  5: { types: '3,13', title: 'gensee' },
  6: { types: '8,22', title: 'class' },
  7: { types: '4', title: 'knowledge' },
  8: { types: '5', title: 'competition' },
  10: { types: '10', title: 'expert' },
  12: { types: '12', title: 'shop' },
}
