const twoDigits = (value: number) => (Number.isFinite(value) ? String(Math.floor(value)).padStart(2, '0') : '00')

/** "75:05": minutes aren't wrapped. What isn't known yet shows as "00". */
export const clock = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`
