/*
 * Plays a class as live HLS out of one recording. Every playlist request works out from the clock
 * which four pieces are on show and maps them round the recording's byte ranges, so nothing is
 * kept between requests. The playlist names piece.mp4, which the second route answers with the
 * recording itself.
 */
import { readFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import type { Platform, Router } from '../../platform'
import { findLive, liveStatus } from './index'

const at = (name: string) => fileURLToPath(new URL(`../media/files/${name}`, import.meta.url))
const seconds = 6
const shown = 4

/** A live class that runs sends the lesson round and round: a playlist that holds the last pieces, and ends with the class. */
export function streamRoutes(api: Router, { state }: Platform) {
  api.get('/files/live/:id/index.m3u8', async ({ params: { id } }, response) => {
    const live = findLive(state, id)
    const lines = (await readFile(at('sd.m3u8'), 'utf8')).split('\n')
    const map = lines.find(line => line.startsWith('#EXT-X-MAP'))!.replace('sd.mp4', 'piece.mp4')
    const pieces = lines.filter(line => line.startsWith('#EXT-X-BYTERANGE')).slice(0, -1)
    const isOver = liveStatus(live) === 3
    // Twenty minutes in, 1200 s / 6 gives 200, so pieces 196 to 199 are listed. `shown` keeps
    // `first` from falling below 0 early on, and after `endTime` the window stands still.
    const newest = Math.max(shown, Math.floor((Math.min(Date.now(), live.endTime) - live.startTime) / 1000 / seconds))
    const first = newest - shown
    // With 10 pieces and `first` at 8, the marker stands before piece 10. Once `first` is 10 no
    // marker is written, as the discontinuity sequence has risen to 1 instead.
    const rows = Array.from({ length: shown }, (_, index) => first + index).flatMap((number, index) => [
      ...(number % pieces.length === 0 && index ? ['#EXT-X-DISCONTINUITY'] : []),
      ...(index === 0 || number % pieces.length === 0 ? [map] : []),
      `#EXTINF:${seconds}.0,`,
      pieces[number % pieces.length],
      'piece.mp4',
    ])
    response
      .set('Cache-Control', 'no-store')
      .type('application/vnd.apple.mpegurl')
      .send(
        [
          '#EXTM3U',
          '#EXT-X-VERSION:7',
          `#EXT-X-TARGETDURATION:${seconds}`,
          `#EXT-X-MEDIA-SEQUENCE:${first}`,
          `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(first / pieces.length)}`,
          ...rows,
          ...(isOver ? ['#EXT-X-ENDLIST'] : []),
          '',
        ].join('\n'),
      )
  })
  api.get('/files/live/:id/piece.mp4', (_request, response) => {
    response.sendFile(at('sd.mp4'))
  })
}
