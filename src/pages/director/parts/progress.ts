/** A share in percent; where there is nothing to learn, nothing is learnt. */
export const percentOf = (done = 0, total = 0) => (total > 0 ? (100 * done) / total : 0)

/** Two decimals, and none where it is whole. */
export const percentText = (percent: number) => `${percent.toFixed(2).replace('.00', '')}%`
