/*
 * Builds the object through which a room's chat lines, questions and class details are written and
 * the page is asked to act. Its actions share one flag that `close` clears for good, so a late
 * call falls away. Chat lines and questions go through one helper.
 */
import { reactive } from 'vue'
import type { LiveDetail, LiveReplay } from '@/apis/live/types'
import type { ChatLine, LivePerson, LiveVisit, RoomState } from './channel'

/** A long class brings thousands of lines; a phone keeps these. */
export const mostLines = 500

const emptyRoom = (): RoomState => ({
  phase: 'idle',
  chats: [],
  questions: [],
  chatMute: { all: false, own: false },
  questionMute: { all: false, own: false },
  hasChat: false,
  chatTrouble: '',
  announcement: '',
})

/** What only the page can do for a room. */
export type PageParts = Pick<
  LiveVisit,
  'endWith' | 'leave' | 'toggleShare' | 'toggleFavourite' | 'showTab' | 'clearReplays'
>

/** `close` ends it: what comes later changes nothing that anybody sees. */
export function createVisit(
  live: LiveDetail,
  person: LivePerson,
  page: PageParts,
  replay?: LiveReplay,
): LiveVisit & { close: () => void } {
  const room = reactive(emptyRoom())
  let isOpen = true

  // A known id keeps its place in the list; a line without an id is appended even if it repeats
  // another.
  function put<Line extends { id?: string }>(lines: Line[], line: Line) {
    const place = line.id === undefined ? -1 : lines.findIndex(({ id }) => id === line.id)
    if (place >= 0) lines[place] = line
    else lines.push(line)
    // Drops the oldest: at 501 lines the first one goes.
    if (lines.length > mostLines) lines.splice(0, lines.length - mostLines)
  }
  // The flag is read at each call, not when wrapping, so `close` also stops functions handed out
  // before.
  const whileOpen =
    <Args extends unknown[]>(run: (...args: Args) => void) =>
    (...args: Args) => {
      if (isOpen) run(...args)
    }

  return {
    live,
    person,
    room,
    replay,
    isOpen: () => isOpen,
    close() {
      isOpen = false
    },
    addChat: whileOpen((line: ChatLine) => put(room.chats, line)),
    putQuestion: whileOpen(line => put(room.questions, line)),
    update: whileOpen(changes => {
      Object.assign(live, changes)
    }),
    endWith: whileOpen(page.endWith),
    leave: whileOpen(page.leave),
    toggleShare: whileOpen(page.toggleShare),
    // Not wrapped, because `whileOpen` returns nothing and a caller couldn't await the page's
    // work.
    toggleFavourite: async () => {
      if (isOpen) await page.toggleFavourite()
    },
    showTab: whileOpen(page.showTab),
    clearReplays: whileOpen(page.clearReplays),
  }
}
