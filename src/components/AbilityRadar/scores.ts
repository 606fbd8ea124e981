/** Points of 100 for each ability, as a server's JSON text gives them; nothing of a text that can't be read. */
export function readScores(ruleScore?: string): Record<string, number> {
  try {
    const scores: unknown = JSON.parse(ruleScore || '{}')
    if (!scores || typeof scores !== 'object' || Array.isArray(scores)) return {}
    return Object.fromEntries(Object.entries(scores).map(([name, score]) => [name, Number(score)]).filter(([, score]) => Number.isFinite(score)))
  } catch {
    return {}
  }
}

export interface ScoredSeries { name?: string, ruleScore?: string, color?: string }

/** Several practices on the same axes: each value belongs to its axis, in whatever order the practice names them. */
export function radarData(list: ScoredSeries[]) {
  const series = list.map(one => ({ ...one, scores: readScores(one.ruleScore) })).filter(({ scores }) => Object.keys(scores).length)
  const axes = [...new Set(series.flatMap(({ scores }) => Object.keys(scores)))]
  return { axes, series: series.map(({ name, color, scores }) => ({ name: name ?? axes[0], color, value: axes.map(axis => scores[axis] ?? 0) })) }
}
