/*
 * Plays visits of a learner in a simulated world and compares the seconds that were watched with
 * those the world has counted. A test loads a page, opens a section on it, and lets time go by
 * with `world.pass`, whose result is added up as watched; `world.weather` decides how each request
 * fares. What a page leaves in `localStorage` is there for the next load, so a later visit can
 * deliver what an earlier one couldn't. The difference must not be negative, which would be a
 * second counted twice, and may be positive only within a small limit.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { studyAPI } from '../../api/study'
import { systemAPI } from '../../api/system'
import { studyWorld, type Weather } from '../../../tests/studyWorld'
import type { OffcsRow } from '../utils/dbUtils/offcs'

/**
 * `vi.mock` is moved above the imports, so what its factory uses must be created by `vi.hoisted`,
 * which is moved up as well.
 */
const offline = vi.hoisted(() => ({ rows: [] as OffcsRow[], hangs: (): boolean => false }))
vi.mock('../utils/dbUtils/offcs', () => ({
  // A hanging database gives a promise that never settles: no error ever comes to wake whoever
  // waits for it.
  findOffcs: async (id: string) => (offline.hangs() ? new Promise(() => {}) : offline.rows.find(row => row.id === id)),
  listOffcs: async () => (offline.hangs() ? new Promise(() => {}) : [...offline.rows]),
  removeOffcs: async ({ id }: OffcsRow) => {
    offline.rows = offline.rows.filter(row => row.id !== id)
  },
}))

type World = Awaited<ReturnType<typeof studyWorld>>
let world: World
// Each page of a life loads its scripts anew.
vi.setConfig({ testTimeout: 30_000 })
beforeEach(async () => {
  world = await studyWorld()
  // Fills the same object anew, since the mock keeps hold of it; the rows and a hanging database
  // of one test don't reach the next.
  Object.assign(offline, { rows: [], hangs: () => false })
})
afterEach(() => {
  world.end()
})

const {
  log: { start, media },
} = studyAPI
const seconds = (id = 'video') => world.counted(id).studyTotalTime
/** The weather of the next requests to an address; then it is fine again. */
function next(path: string, ...weathers: Weather[]) {
  // Requests to other addresses, and those after the list is used up, get the weather that was set
  // before. With 'late', 'failing' the first request to the address is late, the second fails and
  // the third is as before. Setting `world.weather` anew drops what is left of the list.
  const former = world.weather
  world.weather = asked => (asked === path && weathers.length ? weathers.shift()! : former(asked))
}

/** Numbers that look random and come again with the same seed. */
function dice(seed: number) {
  // The multiplication drives the neighbouring seeds 1, 2, 3 far apart; `>>> 0` keeps the state an
  // unsigned number of 32 bits.
  let state = Math.imul(seed, 2_654_435_761) >>> 0
  const next = () => {
    state = (state + 0x6d2b79f5) >>> 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    // Dividing by 2 ** 32 gives 0 up to but not including 1, so the index in `of` can't reach the
    // length of the list.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
  return { next, of: <T>(faces: readonly T[]) => faces[Math.floor(next() * faces.length)] }
}

/** STUDY_LIVES=1000 plays more of them. */
test.each(Array.from({ length: Number(process.env.STUDY_LIVES ?? 12) }, (_, index) => index + 1))(
  'random life %i: every second watched counts once',
  async seed => {
    // This `next` is the dice's and hides the function of that name above.
    const { next, of } = dice(seed)
    const ids = ['video', 'second']
    const weathers: Weather[] = ['fine', 'fine', 'fine', 'failing', 'dead', 'lost', 'late', 'slow', 'twice']
    // Requests throw the same dice as the acts, so a seed repeats its life only while the requests
    // come in the same order. Three of nine faces are fine.
    world.weather = () => of(weathers)
    const jumps = [3_600_000, -3_600_000, 90_000, -90_000]
    if (next() < 0.5) world.setClock(of(jumps))
    // Thrown at each call, so the database can hang once and answer the next time.
    offline.hangs = () => next() < 0.2
    let page = await world.load()
    let player = page.open(ids[0])
    let watched = 0
    let crashes = 0
    for (let act = 0; act < 30; act++) {
      const action = of([
        'play',
        'play',
        'play',
        'play',
        'pause',
        'hide',
        'reload',
        'switch',
        'crash',
        'clock',
        'vanish',
      ] as const)
      // A 'play' during play matches no branch; only the time below goes by.
      if (action === 'play' && !player.medium.isPlaying) player.play()
      else if (action === 'pause') player.pause()
      else if (action === 'hide') {
        world.show(false)
        // What a medium plays in the background counts as watched too.
        watched += await world.pass(2)
        world.show(true)
      } else if (action === 'switch') {
        player.close()
        player = page.open(of(ids))
      } else if (action === 'clock') world.setClock(of(jumps))
      else if (action === 'vanish') world.loseLogs()
      else if (action === 'reload' || action === 'crash') {
        // A reload lets the page take its leave, a crash doesn't. Neither closes the player, so
        // the next page finds whatever was written down by then.
        if (action === 'reload') await world.leave()
        else crashes++
        page = await world.load()
        player = page.open(of(ids))
      }
      watched += await world.pass(next() * 12)
    }
    // The weather turns fine before the player closes, and the 100 seconds leave room for reports
    // that have to be repeated.
    world.weather = () => 'fine'
    player.close()
    await world.pass(100)
    const missing = watched - seconds('video') - seconds('second')
    // What is left of a second in each section waits for the next visit; a crash may cost what wasn't written down yet.
    const tails = JSON.parse(localStorage.getItem('studyTails_learner')!) as Record<string, { rest: number }>
    const rests = Object.values(tails).reduce((sum, { rest }) => sum + rest, 0)
    // Below 0 a second would have been counted twice, for which there is no allowance.
    expect(missing).toBeGreaterThanOrEqual(0)
    // Each crash may cost 0.75 s on top of the fractions that still wait. Three crashes and rests
    // of 0.4 and 0.5 s allow 3.15 s.
    expect(missing).toBeLessThanOrEqual(rests + crashes * 0.75)
    // Nothing may remain under `study_`. The key `studyTails_learner` doesn't begin so and may
    // stay.
    expect(Object.keys(localStorage).filter(key => key.startsWith('study_'))).toEqual([])
  },
)

type Page = Awaited<ReturnType<World['load']>>
/** Each plays what once went wrong and gives the seconds that were watched or read. */
const cases: Record<string, (page: Page) => Promise<number>> = {
  async 'a report takes 10 s, and the next one gets a 500'(page) {
    const player = page.open('video')
    await world.pass(1)
    player.play()
    const first = await world.pass(6)
    next(media, 'late', 'failing')
    // The second `commit` comes 8 seconds after this one, so it meets a report that is still on
    // its way.
    player.commit()
    const second = await world.pass(8)
    player.commit()
    const third = await world.pass(4)
    player.close()
    return first + second + third
  },
  async 'the answer that names the next log gets lost'(page) {
    const player = page.open('video')
    await world.pass(1)
    player.play()
    const first = await world.pass(6)
    world.state.courseStudy.renewals = 1
    next(media, 'lost')
    player.commit()
    const second = await world.pass(11)
    player.close()
    return first + second
  },
  async 'the log starts slowly, and one leaves'(page) {
    next(start, 'late')
    const player = page.open('video')
    // Play begins at once, without the second that other cases wait, so all that is watched falls
    // before the log has started.
    player.play()
    const watched = await world.pass(8)
    player.close()
    return watched
  },
  async 'the page closes during a slow report'(page) {
    const player = page.open('video')
    await world.pass(1)
    player.play()
    const first = await world.pass(8)
    next(media, 'late')
    player.commit()
    const second = await world.pass(5)
    await world.leave()
    const later = await world.load()
    // The later page plays nothing: whatever it adds to the count was left by the first.
    later.open('video')
    return first + second
  },
  async 'the page dies in the foreground'(page) {
    const player = page.open('video')
    await world.pass(1)
    player.play()
    const watched = await world.pass(40)
    // Loading without `world.leave()` is the death of the page; only what was written down during
    // play can be carried on.
    const later = await world.load()
    later.open('video')
    return watched
  },
  async 'the page closes on a dead connection, and another phone studies the section'(page) {
    const player = page.open('video')
    await world.pass(1)
    player.play()
    const first = await world.pass(9)
    world.weather = () => 'dead'
    await world.leave()
    world.weather = () => 'fine'
    // The entries are copied, so they outlive the clearing that makes this browser another phone.
    const here = Object.entries(localStorage)
    localStorage.clear()
    const elsewhere = (await world.load()).open('video')
    await world.pass(1)
    elsewhere.play()
    const second = await world.pass(12)
    elsewhere.close()
    await world.pass(1)
    // Puts the first phone's entries back over those of the second, after the second has had time
    // to report.
    for (const [key, value] of here) localStorage.setItem(key, value)
    const later = await world.load()
    later.open('video')
    return first + second
  },
  async 'a visit is unsent, the answer to the next one gets lost, and the page dies'(page) {
    const player = page.open('video')
    await world.pass(1)
    player.play()
    const first = await world.pass(8)
    world.weather = () => 'dead'
    await world.leave()
    // Only the reports fail: the visit gets its log but can't deliver, so two visits are unsent
    // when the next answer is lost.
    world.weather = path => (path === media ? 'failing' : 'fine')
    const again = (await world.load()).open('video')
    await world.pass(1)
    again.play()
    const second = await world.pass(9)
    world.weather = () => 'lost'
    again.commit()
    await world.pass(1)
    world.weather = () => 'fine'
    const later = await world.load()
    later.open('video')
    // The 1 is the second that went by after `commit`, while the medium was still playing; its
    // result wasn't added.
    return first + second + 1
  },
  async 'the browser repeats a report by itself'(page) {
    const player = page.open('video')
    await world.pass(1)
    player.play()
    const watched = await world.pass(20)
    next(media, 'twice')
    player.pause()
    return watched
  },
  async 'no page closes its last fraction of a second'(page) {
    let watched = 0
    for (let visit = 0; visit < 8; visit++) {
      const player = page.open('video')
      await world.pass(1)
      player.play()
      // Eight visits of 2.75 s make 22 s. If each dropped its 0.75 s, 6 s would be missing, far
      // beyond the 1.5 s allowed.
      watched += await world.pass(2.75)
      player.close()
      await world.pass(1)
    }
    return watched
  },
  async 'the phone is an hour fast without a network, and put right before the next visit'(page) {
    world.setClock(3_600_000)
    // The log can start while the clock is wrong, but no report arrives. The next visit delivers
    // after the clock has gone back an hour.
    world.weather = path => (path === start ? 'fine' : 'dead')
    const player = page.open('video')
    player.play()
    const watched = await world.pass(12)
    await world.leave()
    world.setClock(-3_600_000)
    world.weather = () => 'fine'
    const later = await world.load()
    later.open('video')
    return watched
  },
  async 'the offline database never answers'(page) {
    offline.hangs = () => true
    const player = page.open('video')
    player.play()
    const watched = await world.pass(9)
    player.close()
    return watched
  },
  async 'many short pieces on end'(page) {
    const player = page.open('video')
    await world.pass(1)
    let watched = 0
    // Forty pieces make small losses visible: 0.05 s for each would add up to 2 s, more than the
    // test allows.
    for (let piece = 0; piece < 40; piece++) {
      player.play()
      watched += await world.pass(3)
      player.pause()
    }
    player.close()
    return watched
  },
  async 'the log vanishes before its first report'(page) {
    const player = page.open('video')
    await world.pass(1)
    // The page still believes in its log, so the first report is the one to find it gone.
    world.loseLogs()
    player.play()
    const watched = await world.pass(8)
    player.close()
    return watched
  },
}
test.each(Object.entries(cases))('%s: counted once, and nobody is troubled', async (_, play) => {
  const watched = await play(await world.load())
  // Leaves a minute for reports that are repeated or late before the count is read.
  await world.pass(60)
  expect(watched - seconds()).toBeGreaterThanOrEqual(0)
  expect(watched - seconds()).toBeLessThanOrEqual(1.5)
  expect(world.notices).toBe(0)
})

test('a short piece isn’t taken for the one before it, though the time was read nearly a second wrong and the log opened late', async () => {
  world.step = 10
  world.setClock(-900)
  const first = (await world.load()).open('video')
  await world.pass(1)
  first.play()
  let watched = await world.pass(8)
  world.weather = () => 'dead'
  await world.leave()
  // Stops the medium of the page that was left, so it doesn't play on through the 30 seconds
  // before the next visit.
  first.medium.isPlaying = false
  await world.pass(30)
  world.weather = path =>
    path === systemAPI.serverTime ? [10, 970] : path === media ? [100, 10] : path === start ? [10, 10] : [600, 600]
  const player = (await world.load()).open('video')
  for (const piece of [5, 3, 6]) {
    player.play()
    watched += await world.pass(piece)
    player.pause()
  }
  await world.pass(40)
  // The shortest piece has 3 seconds, so a piece mistaken for an earlier one and left out would
  // exceed the limit.
  expect(watched - seconds()).toBeLessThan(1)
})

test('a document counts from its opening, though its log starts late; in the background it rests', async () => {
  const page = await world.load()
  next(start, 'failing')
  const reading = page.open('document', true)
  await world.pass(12)
  world.show(false)
  await world.pass(30)
  world.show(true)
  await world.pass(65)
  reading.close()
  await world.pass(1)
  // 12 and 65 seconds in the foreground make 77. With the 30 in the background it would be 107,
  // and without the time before the log started it would fall short.
  expect(seconds('document')).toBeGreaterThan(75.5)
  expect(seconds('document')).toBeLessThan(77.5)
  expect(world.notices).toBe(0)

  // Without its registration the learner is refused a log. Unlike the failed start above, this
  // must be told.
  world.state.courseStudy.registrations.clear()
  page.open('document', true)
  await world.pass(1)
  expect(world.notices, 'a refusal is told').toBe(1)
})

test('study that was taken over is told once and carried by the next visit', async () => {
  const page = await world.load()
  const overtaken = vi.fn()
  page.rootBus.on('antiBrushingCourse', overtaken)
  const player = page.open('video')
  await world.pass(1)
  player.play()
  await world.pass(9)
  // The logs are taken over before the pause, so the report that the pause sends is the first to
  // learn of it.
  for (const log of world.state.courseStudy.logs.values()) log.state = 'overtaken'
  player.pause()
  await world.pass(1)
  player.close()
  await world.pass(30)
  // The takeover is told once, by the event and not by a notice, and none of the 9 seconds has
  // been counted yet. The 30 seconds before show that it isn't told again.
  expect([overtaken.mock.calls.length, seconds(), world.notices]).toEqual([1, 0, 0])
  const later = await world.load()
  later.open('video')
  await world.pass(2)
  expect(seconds()).toBe(9)
})

test('without a network all watched parts and the last place are kept, across a reload', async () => {
  let player = (await world.load()).open('video')
  await world.pass(1)
  world.weather = () => 'dead'
  player.play()
  await world.pass(10)
  await world.leave()
  let page = await world.load()
  expect(page.newestPlace({ id: 'video', lessonLocation: 0 })).toBe(10)
  player = page.open('video')
  player.medium.at = 100
  // The second place is written at an earlier clock time than the first and must still win: 110,
  // not 10. The newest place can't be found by the clock alone.
  world.setClock(-3_600_000)
  player.play()
  await world.pass(10)
  await world.leave()
  world.weather = () => 'fine'
  page = await world.load()
  expect(page.newestPlace({ id: 'video', lessonLocation: 0 })).toBe(110)
  page.open('video')
  await world.pass(40)
  // The pieces are 10 seconds each, hence 20 in all, while the intervals name the first and last
  // second of each and must not be joined across the gap.
  expect(world.counted('video')).toMatchObject({
    studyTotalTime: 20,
    lessonLocation: 110,
    intervals: [
      [0, 10],
      [100, 110],
    ],
  })
})

test('what was left unsent brings nobody back who has gone on at another phone', async () => {
  const player = (await world.load()).open('video')
  await world.pass(1)
  player.play()
  await world.pass(10)
  player.pause()
  await world.pass(1)
  world.weather = () => 'dead'
  player.play()
  await world.pass(10)
  await world.leave()
  world.weather = () => 'fine'
  // Moves the counted place on directly, as study at another phone would. The unsent piece ends at
  // 20: its seconds are to be added, but its place must not replace 300.
  world.counted('video').lessonLocation = 300
  const page = await world.load()
  // Not awaited, since the time it needs goes by in the `pass` that follows.
  void page.uploadOfflineStudy()
  await world.pass(5)
  expect(world.counted('video')).toMatchObject({ studyTotalTime: 20, lessonLocation: 300 })
})

test('an offline record is reported once, with its own beginning; a refusal for good is told once', async () => {
  offline.rows = [
    {
      id: 'second',
      userId: 'learner',
      courseId: 'course',
      resourceId: 'second-file',
      lessonLocation: 50,
      resourceTotalTime: 3600,
      studyTime: 50,
      createTime: Date.now() - 90_000,
    },
  ]
  const page = await world.load()
  // The answer is lost, so the record may be sent again; the count must still be 50 and not 100,
  // and the row must be gone afterwards.
  next(media, 'lost')
  void page.uploadOfflineStudy()
  await world.pass(20)
  expect(world.counted('second')).toMatchObject({ studyTotalTime: 50, lessonLocation: 50 })
  expect(offline.rows).toEqual([])

  const player = page.open('video')
  await world.pass(1)
  player.play()
  await world.pass(8)
  // More than can have been studied: no log takes it.
  player.medium.untaken += 500
  player.commit()
  await world.pass(20)
  player.close()
  await world.pass(20)
  expect(world.notices).toBe(1)
  // The refused report takes the first 8 seconds with it and isn't tried again; the 20 seconds
  // played after it count.
  expect(seconds()).toBe(20)
})
