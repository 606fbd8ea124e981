import { tryJson } from '../network/json'

/** A line of subtitles or of a spoken text; times in milliseconds. */
export interface Cue {
  text: string
  start: number
  end: number
}

const stamp = /(?:(\d+):)?(\d{2}):(\d{2})[.,](\d{3})/
const toMs = (text: string) => {
  const [, hours = 0, minutes = 0, seconds = 0, ms = 0] = stamp.exec(text) ?? []
  return ((Number(hours) * 60 + Number(minutes)) * 60 + Number(seconds)) * 1000 + Number(ms)
}

const fromVtt = (text: string): Cue[] =>
  text
    .replace(/\r\n?/g, '\n')
    .split(/\n{2,}/)
    .flatMap(block => {
      const lines = block.split('\n')
      const at = lines.findIndex(line => line.includes('-->'))
      if (at < 0) return []
      const [start, end] = lines[at].split('-->').map(toMs)
      return [
        {
          start,
          end,
          text: lines
            .slice(at + 1)
            .join('\n')
            .replace(/<[^>]*>/g, '')
            .trim(),
        },
      ]
    })

/** Reads a cue file: a list of cues, as parsed JSON or as text, or plain WebVTT. A line without a beginning follows the one before. */
export function readCues(content: unknown): Cue[] {
  const list = typeof content === 'string' ? (tryJson<unknown>(content, undefined) ?? fromVtt(content)) : content
  const cues: Cue[] = []
  for (const cue of Array.isArray(list) ? list : []) {
    const start = Number(cue?.start ?? cues[cues.length - 1]?.end ?? 0)
    if (typeof cue?.text === 'string' && Number.isFinite(start)) cues.push({ ...cue, start, end: Number(cue.end) })
  }
  return cues
}

/** Index of the cue at a position, or -1 between two. */
export function cueAt(cues: Cue[], seconds: number): number {
  const now = seconds * 1000
  return cues.findIndex(({ start, end }) => now >= start && now < end)
}
