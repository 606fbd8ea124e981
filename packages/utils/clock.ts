let clock = () => Date.now()
let heard = async () => clock()

/** By what widgets and panels judge what has begun or ended: the server's time, which the application hands over. */
export const clockNow = () => clock()
/** The server's time for what is decided only once: waits for it, where a phone's wrong clock would decide else. */
export const heardClock = () => heard()
export function setClock(now: () => number, heardNow: () => Promise<number>) {
  clock = now
  heard = heardNow
}
