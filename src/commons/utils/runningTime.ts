/** Ms by which the page's own clock has stood still while the phone slept, as far as the server's time has shown it. */
let slept = 0
export const noteSleep = (ms: number) => {
  slept += ms
}

/**
 * Ms on a clock that only runs: all durations and time-outs are differences of it, since the phone's clock may be set at any
 * time. After a sleep it is right again once the server has told its time.
 */
export const runningTime = () => performance.now() + slept
