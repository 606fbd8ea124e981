import { GENERATION_STATUS } from '@/api/dialoguePractice'
import { getAnalyzeBatch } from '@/apis/dialoguePractice'

/** The analysis of an answer, as its bubble shows it. */
export interface AnalysisPanel {
  answerId: string
  status: number
  analysis: string
  suggestion: string
}

const rounds = 7
const pause = 10_000

let panels: AnalysisPanel[] = []
let left = 0
/** The loop that runs: a request on its way, or the wait after it. */
let loop: { timer?: ReturnType<typeof setTimeout> } | undefined

const pending = () => panels.filter(({ answerId, status }) => answerId && status === GENERATION_STATUS.GENNING)

/** Takes part in the next poll. */
export function setAnalyze(panel: AnalysisPanel) {
  panels.push(panel)
  left = rounds
}

/** Forgets all panels; for whoever leaves. */
export function clearAnalyze() {
  clearTimeout(loop?.timer)
  loop = undefined
  panels = []
  left = 0
}

async function step(own: NonNullable<typeof loop>): Promise<void> {
  const waiting = pending()
  if (!waiting.length || left <= 0) {
    for (const panel of waiting) panel.status = GENERATION_STATUS.NOT_EXIST
    loop = undefined
    return
  }
  try {
    const answers = await getAnalyzeBatch(waiting.map(({ answerId }) => answerId).join(','))
    if (own !== loop) return
    for (const { id, code, analysis = '', suggestion = '' } of answers || []) {
      for (const panel of panels)
        if (panel.answerId === String(id)) Object.assign(panel, { status: Number(code), analysis, suggestion })
    }
  } catch {
    /* One of the tries is used up. */
  }
  if (own !== loop) return
  own.timer = setTimeout(() => {
    left--
    void step(own)
  }, pause)
}

/** Asks for all analyses that are still being written, together, every 10 s and seven times at most. */
export function getAllAnalyze() {
  left = rounds
  if (loop) return
  for (const panel of panels) if (panel.status === GENERATION_STATUS.NOT_EXIST) panel.status = GENERATION_STATUS.GENNING
  loop = {}
  void step(loop)
}
