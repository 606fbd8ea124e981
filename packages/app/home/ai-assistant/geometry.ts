const gap = 24
const columns: Record<string, number | undefined> = { 1: 5, 2: 1, 3: 2 }
const ratios: Record<number, number | undefined> = { 1: 240 / 900, 2: 300 / 1800, 3: 100 / 588 }

/** Width given as px stands for the whole width; columns are counted on the editor's canvas. */
export function stripGeometry({
  style,
  density,
  w,
  width,
  count,
}: {
  style?: unknown
  density?: string
  w?: number
  width: number
  count: number
}) {
  const canvas = Number(density?.split('x')[1]) || 0
  const part = canvas && w && w <= 24 ? w / canvas : 1
  const visible = Math.max(1, Math.round(part * (columns[String(style ?? 1)] ?? 5)))
  const slideWidth = Math.max(0, (width - gap * (visible - 1)) / visible)
  const total = slideWidth * count + gap * Math.max(0, count - 1)
  return {
    visible,
    slideWidth,
    slideHeight: slideWidth * (ratios[Number(style) || 1] ?? ratios[1]!),
    total,
    end: Math.min(0, width - total),
    step: width + gap,
  }
}
type Geometry = ReturnType<typeof stripGeometry>

/** Half a pixel of rounding is no further screen. */
export const next = (offset: number, { end, step }: Geometry) => (offset <= end + 0.5 ? 0 : offset - step)
export const previous = (offset: number, { end, step }: Geometry) => (offset >= -0.5 ? end : offset + step)
