let clock = () => Date.now()
let heard = async () => clock()

/** By what widgets and panels judge what has begun or ended: the server's time, which the application hands over. */
export const clockNow = () => clock()
/** The same for what is asked of the server only once: a phone's wrong clock would decide else. */
export const heardClock = () => heard()
export function setClock(now: () => number, heardNow: () => Promise<number>) {
  clock = now
  heard = heardNow
}
