let clock = () => Date.now()

/** By what widgets and panels judge what has begun or ended: the server's time, which the application hands over. */
export const clockNow = () => clock()
export const setClock = (now: () => number) => { clock = now }
