/*
 * Serves study files whose bytes are computed from a size and a seed instead of being stored. The
 * route builds the content, cuts out the range asked for and sends it in paced pieces; contentOf
 * and digestOf are exported, so the same bytes can be made and compared elsewhere.
 */
import { createHash } from 'node:crypto'
import { refuse, type Feature } from '../../platform'

/**
 * The same size and seed give the same bytes every time, which lets a transfer resume across
 * requests.
 */
interface StudyFile {
  size: number
  seed: number
}

declare module '../../platform' {
  /** Study files by name. */
  interface PlatformState {
    downloads: Record<string, StudyFile>
  }
}

/** Bytes that differ everywhere, so that a piece put in the wrong place shows. */
export function contentOf({ size, seed }: StudyFile) {
  // The size must be a multiple of 4, or the last write would run past the end and throw. The
  // unfilled buffer is fine because each byte gets overwritten.
  const content = Buffer.allocUnsafe(size)
  let value = seed
  for (let at = 0; at < size; at += 4) {
    // Math.imul keeps the low 32 bits, and >>> 0 makes the result unsigned, as writeUInt32LE
    // rejects negative numbers.
    value = (Math.imul(value, 1664525) + 1013904223) >>> 0
    content.writeUInt32LE(value, at)
  }
  return content
}

export const digestOf = (content: Buffer) => createHash('sha256').update(content).digest('hex')

/**
 * With 10 ms after each piece, the file of 5 MiB takes 40 pieces and so at least 400 ms.
 */
const piece = 128 * 1024

export const downloads: Feature<'downloads'> = {
  key: 'downloads',
  seed: () => ({
    '门店服务标准（第一节）.mp4': { size: 5 * 1024 * 1024, seed: 1 },
    '门店服务标准（第二节）.mp4': { size: 1024 * 1024, seed: 2 },
    'loss-prevention-handbook.epub': { size: 256 * 1024, seed: 3 },
  }),
  routes(api, { state }) {
    api.get('/files/study/:name', async (request, response) => {
      const content = contentOf(state.downloads[String(request.params.name)] ?? refuse(404, 404, 'no such file'))
      const ranges = request.range(content.length)
      // -1 means that the range lies outside the file; the answer names the full size, so that the
      // client can correct itself.
      if (ranges === -1) return void response.status(416).set('Content-Range', `bytes */${content.length}`).end()
      const { start, end } = Array.isArray(ranges) ? ranges[0] : { start: 0, end: content.length - 1 }
      if (ranges) response.status(206).set('Content-Range', `bytes ${start}-${end}/${content.length}`)
      response.set({
        'Accept-Ranges': 'bytes',
        'Content-Type': 'application/octet-stream',
        'Content-Length': String(end - start + 1),
      })
      // As slow as a network, so that a transfer can be interrupted.
      for (let at = start; at <= end && !response.destroyed; at += piece) {
        response.write(content.subarray(at, Math.min(at + piece, end + 1)))
        await new Promise(resolve => setTimeout(resolve, 10))
      }
      response.end()
    })
  },
}
