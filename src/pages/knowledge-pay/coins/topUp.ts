/** Sold amounts, in units of money. */
export const presets = [1, 2, 3, 10, 30, 50]
/** The position behind them: an amount of one's own. */
export const ownAmount = presets.length
const most = 1_000_000

/** What the field of the own amount makes of an entry. One that isn't an amount yet stays as it was typed. */
export function checkedCost(entry: string): string {
  const cost = Number(entry)
  if (cost > most) return String(most)
  if (cost < 0) return '1'
  return Math.floor(cost) > 0 ? String(Math.floor(cost)) : entry
}

/** Coins for an amount; 0 for what isn't one. Hundredths are the smallest part of a coin. */
export function coinsFor(cost: number | string, exchangeRate: number): number {
  const amount = Number(cost)
  return Number.isInteger(amount) && amount > 0 ? Math.round(amount * exchangeRate * 100) / 100 : 0
}
