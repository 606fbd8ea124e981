/** Text that says why a work can't be handed in at this time; nothing when it can. Both ends count in. */
export function windowRefusal(now: number, startTime: number, endTime: number) {
  if (now < startTime) return 'homeStrings.homeWorkTips3'
  if (now > endTime) return 'homeStrings.homeWorkTips8'
}

/** A typed score in whole tenths of a point; nothing when it is no score. */
export function tenthsOf(number: string) {
  const typed = number.trim() || '0'
  const tenths = Math.round(Number(typed) * 10)
  return /^\d+(\.\d+)?$/.test(typed) && tenths <= 1000 ? tenths : undefined
}
