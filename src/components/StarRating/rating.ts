/** Touches in the last part of a star count as the whole star. */
export const positionIn = (size: number, x: number) => Math.min(100, Math.max(0, Math.round((100 / (0.92 * size)) * x)))

/** A rating is drawn up to the next step. */
export const upToStep = (rating: number, increment: number, maxRating: number) =>
  Math.min(maxRating, Math.ceil(rating / increment) * increment)

export function ratingAt(starId: number, position: number, { rtl = false, increment = 1, maxRating = 5 }) {
  const fraction = (rtl ? 100 - position : position) / 100
  return upToStep(Math.min(maxRating, Math.round((starId + fraction - 1) * 100) / 100), increment, maxRating)
}

/** Percent of each star that is filled. */
export const fillLevels = (rating: number, maxRating: number) =>
  Array.from({ length: maxRating }, (_, index) => Math.round(Math.min(1, Math.max(0, rating - index)) * 100))
