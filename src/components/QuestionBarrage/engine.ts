/** A question that learners asked at this place of the video. */
export interface Question {
  id?: string
  content?: string
  text?: string
  num?: number
  askTime?: number
}

interface Settings {
  el: HTMLCanvasElement
  /** Called with a question that was touched. */
  setHoverText: (text: string, question: Question) => void
  fontSize: number
  trackHeight: number
  trackPadding: number
  barrageList: Question[]
}
interface Moving {
  question: Question
  text: string
  width: number
  left: number
  track: number
}

/** px a second, of the page's own scale */
const speed = 60
export const textOf = ({ content, text }: Question) => content ?? text ?? ''

/** Lets questions float over a canvas, each in the first free track. */
export function createBarrage({ el, setHoverText, fontSize, trackHeight, trackPadding, barrageList }: Settings) {
  const context = el.getContext('2d')!
  // A copy, because `admit` takes questions off the front and the caller's list must stay whole.
  const waiting = [...barrageList]
  let moving: Moving[] = []
  // Not 0 while a frame is requested; `run` then asks for no second one.
  let frame = 0
  let last = 0
  let playing = false
  let hidden = false

  // Sizes are given in sixtieths of the canvas height: at 120px one unit is 2px. A canvas without
  // height counts as 1, which keeps divisions by it finite.
  const scale = () => el.clientHeight / 60 || 1
  const tracks = () => Math.max(1, Math.floor(60 / (trackHeight + trackPadding)))

  function admit(width: number) {
    for (let track = 0; track < tracks() && waiting.length; track++) {
      // A track is taken until the tail of each text in it is at least 24 units inside the right
      // edge.
      if (moving.some(item => item.track === track && item.left + item.width + 24 * scale() > width)) continue
      const question = waiting.shift()!
      const text = textOf(question)
      // The width depends on the context's font, so `draw` must set that before it calls `admit`.
      moving.push({ question, text, width: context.measureText(text).width, left: width, track })
    }
  }

  function draw(now: number) {
    frame = 0
    const ratio = window.devicePixelRatio || 1
    const { clientWidth: width, clientHeight: height } = el
    if (el.width !== Math.round(width * ratio))
      Object.assign(el, { width: Math.round(width * ratio), height: Math.round(height * ratio) })
    // A new canvas size resets the context, hence transform, font and colours are set again in
    // each frame.
    context.setTransform(ratio, 0, 0, ratio, 0, 0)
    context.clearRect(0, 0, width, height)
    // Leaving here requests no further frame; the texts keep their places until `showBarrage` runs
    // the loop again.
    if (hidden) return
    context.font = `${fontSize * scale()}px sans-serif`
    context.textBaseline = 'middle'
    context.shadowColor = 'rgba(0,0,0,.8)'
    context.shadowBlur = 3
    context.fillStyle = '#fff'
    // No step in the first frame after a stop, and at most 100 ms count after a long gap, so texts
    // don't jump. At 16 ms and scale 2 the step is 1.92px.
    const step = last ? (Math.min(now - last, 100) / 1000) * speed * scale() : 0
    last = now
    moving = moving.filter(item => (item.left -= step) + item.width > 0)
    admit(width)
    for (const { text, left, track } of moving)
      context.fillText(
        text,
        left,
        (track * (trackHeight + trackPadding) + trackHeight / 2 + trackPadding / 2) * scale(),
      )
    // The loop rests when nothing is left; `addBarrageList` wakes it.
    if (moving.length || waiting.length) run()
    else last = 0
  }
  const run = () => {
    if (playing && !frame) frame = requestAnimationFrame(draw)
  }
  const stop = () => {
    cancelAnimationFrame(frame)
    frame = last = 0
  }

  el.addEventListener('click', event => {
    // Reverses the placing in `draw`: with tracks of 20 units at scale 2, a click at y = 50 gives
    // floor(50 / 40) = track 1.
    const track = Math.floor(event.offsetY / ((trackHeight + trackPadding) * scale()))
    const hit = moving.find(
      item => item.track === track && event.offsetX >= item.left - 8 && event.offsetX <= item.left + item.width + 8,
    )
    if (!hit) return
    // Only a hit is kept from the elements around; other clicks pass on to them.
    event.stopPropagation()
    setHoverText(hit.text, hit.question)
  })

  return {
    addBarrageList(questions: Question[]) {
      waiting.push(...questions)
      run()
    },
    showBarrage() {
      hidden = false
      run()
    },
    hiddenBarrage() {
      hidden = true
      // Asked for directly, since `run` does nothing while paused and the canvas must still be
      // cleared once.
      requestAnimationFrame(draw)
    },
    play() {
      playing = true
      run()
    },
    pause() {
      playing = false
      stop()
    },
  }
}
