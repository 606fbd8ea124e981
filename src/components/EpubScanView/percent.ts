/** Whole percent of a download; nothing is known of a file without a size. */
export const percentOf = (loaded: number, total: number) =>
  total > 0 ? Math.round(Math.min(Number((loaded / total).toFixed(2)), 1) * 100) : 0
