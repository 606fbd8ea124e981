/** An empty chapter may come without its list of sections. */
export const withSections = <T extends { courseChapterSections: unknown[] }>(chapters: T[] | null | undefined): T[] =>
  (chapters ?? []).map(chapter => ({
    ...chapter,
    courseChapterSections: (chapter as Partial<T>).courseChapterSections ?? [],
  }))
