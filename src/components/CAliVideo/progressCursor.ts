const toSeconds = (text: string) => text.split(':').reduce((sum, part) => sum * 60 + (Number(part) || 0), 0)

/** The vendor's cursor stays behind when its page was hidden: puts it where the time display says. */
export function placeCursor(box: HTMLElement | undefined, isWanted: () => boolean, tries = 60) {
  const cursor = box?.querySelector<HTMLElement>('.prism-progress-cursor')
  if (!cursor) return
  // Without a style it was never placed yet.
  if (!cursor.getAttribute('style'))
    return void setTimeout(() => {
      if (tries && isWanted()) placeCursor(box, isWanted, tries - 1)
    }, 50)
  const timeOf = (name: string, fallback: string) =>
    toSeconds(box!.querySelector(`.prism-time-display .${name}`)?.textContent?.trim() || fallback)
  const duration = timeOf('duration', '0.1')
  const wanted = duration ? (timeOf('current-time', '0') / duration) * 100 : 0
  const margin = (10 / document.body.clientWidth) * 100
  if (Math.abs(wanted - (parseFloat(cursor.style.left) || 0)) > 2)
    cursor.style.left = `${Math.max(0, wanted - margin)}%`
}
