import { tryJson } from '@/commons/network/json'

/** Points of 100 for each ability, as a server's JSON text gives them; nothing of a text that can't be read. */
export function readScores(ruleScore?: string): Record<string, number> {
  const scores = tryJson<object>(ruleScore, {})
  if (typeof scores !== 'object' || Array.isArray(scores)) return {}
  return Object.fromEntries(
    Object.entries(scores)
      .map(([name, score]) => [name, Number(score)])
      .filter(([, score]) => Number.isFinite(score)),
  )
}
