/** 75 seconds: 1' 15'' */
export function voiceLength(seconds = 0): string {
  const whole = Math.floor(seconds)
  const minutes = Math.floor(whole / 60)
  // 120 gives 2' 0'', 45 gives 45'', and less than one second gives an empty text.
  return whole > 0 ? `${minutes ? `${minutes}' ` : ''}${whole % 60}''` : ''
}
