/*
 * Builds a small world for tests of study logs: the platform's real log routes, the client's real
 * study modules and a faked clock between them. load brings up a page, open starts a section on
 * it, and pass moves time, delivers requests and answers and lets the open media play. The test's
 * weather decides what becomes of each request. The server's state, localStorage and requests
 * under way outlive a page, while its timers, listeners and answers don't. A test calls load
 * before opening anything and end when it is done.
 */
import { vi } from 'vitest'
import { studyAPI } from '../src/api/study'
import { systemAPI } from '../src/api/system'
import type { Answer } from '../src/commons/network/http'
import { logRoutes } from '../dev/platform/features/courseStudy/logs'
import { progressOf, sectionProgress } from '../dev/platform/features/courseStudy/progress'
import { emptyState, type Section, type StoredCourse } from '../dev/platform/features/courseStudy/state'
import { ApiError, type PlatformState, type Router } from '../dev/platform/platform'

/**
 * What becomes of a request. "late": it reaches the server after 10 s; "slow": its answer takes 10 s; "lost": counted, but
 * nobody hears of it; "twice": the browser repeats it by itself. Numbers: so many ms there and back.
 */
export type Weather =
  'fine' | 'failing' | 'dead' | 'lost' | 'late' | 'slow' | 'twice' | readonly [there: number, back: number]

const member = 'learner'

/**
 * The stand-in server's own study logs, a phone and its clock, without a browser: pages live, sleep and die as the test
 * says, and a whole life of study takes a moment.
 */
export async function studyWorld() {
  // Date and performance are both faked but serve different ends: Date is the phone's clock, which
  // a test may set, while performance.now runs on evenly and times the deliveries.
  vi.useFakeTimers({
    now: new Date('2026-03-02T08:00:00Z'),
    toFake: ['Date', 'performance', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  })
  localStorage.clear()
  const state = { courseStudy: emptyState(), rules: {}, resources: { courses: [] } } as unknown as PlatformState
  const sections = ['video', 'second', 'document'].map(
    id =>
      ({
        id,
        resourceId: `${id}-file`,
        courseId: 'course',
        chapterId: 'chapter',
        name: id,
        ...(id === 'document' ? { sectionType: 1 } : { sectionType: 6, totalTime: 3600 }),
      }) as Section,
  )
  state.courseStudy.courses.set('course', {
    id: 'course',
    courseChapters: [{ id: 'chapter', courseChapterSections: sections }],
  } as StoredCourse)
  state.courseStudy.registrations.set(`${member}/course`, { id: 'registration', at: 0 })
  const routes = new Map<string, (request: object, response: object) => void>()
  // The routes register themselves on this minimal router. The leading slash is cut off, so that
  // they are found by the paths the client uses.
  logRoutes({ post: (path: string, route: () => void) => routes.set(path.slice(1), route) } as unknown as Router, state)

  const world = {
    state,
    sections,
    /** Ms between two looks at what happens. */
    step: 250,
    weather: (_path: string): Weather => 'fine',
    /** How far the phone's clock is ahead of the server's. */
    ahead: 0,
    requests: [] as { path: string; body: any; status: number }[],
    notices: 0,
    // Asks the server's state directly, so the weather has no part in it.
    counted: (sectionId: string) => progressOf(state, member, sectionId),
  }

  /** What is on its way, whether its page lives or not. */
  let underWay: { at: number; arrive: () => void }[] = []
  // Deliveries are no timers of the page, so a request that has left still reaches the server
  // after its page is gone.
  const later = (delay: number, arrive: () => void) => {
    underWay.push({ at: performance.now() + delay, arrive })
  }

  /** Ends the requests that the page waits for. */
  const waiting = new Set<() => void>()

  // Status 0 stands for no answer at all, as with a lost connection or a timeout.
  const makeFailure = (status: number, errorCode?: number) =>
    ({ status, ok: false, body: errorCode ? { errorCode } : '' }) as Answer

  function serve(path: string, body: object): { status: number; body: any } | undefined {
    const phoneTime = Date.now()
    // The handler runs on the server's clock and the phone's is put back afterwards. With ahead at
    // 60,000 and the phone at 08:01, the server sees 08:00.
    vi.setSystemTime(phoneTime - world.ahead)
    let answer: { status: number; body: any } | undefined
    // Body and answer pass through JSON as on a real connection: the two sides share no objects,
    // and undefined fields vanish.
    const request = {
      memberId: member,
      sealed: true,
      body: JSON.parse(JSON.stringify(body)),
      get: () => 'Bearer__t',
      socket: { destroy() {} },
    }
    try {
      if (path === systemAPI.serverTime) answer = { status: 200, body: { time: Date.now() } }
      else if (path.startsWith(studyAPI.course.progress))
        answer = {
          status: 200,
          body: { sections: sections.map(section => sectionProgress(section, progressOf(state, member, section.id))) },
        }
      else
        routes.get(path)!(request, {
          json: (body: object) => {
            // JSON.stringify throws on a bigint, so those become strings first. The handler must
            // answer before it returns, because the answer is read right after the call.
            answer = {
              status: 200,
              body: JSON.parse(
                JSON.stringify(body, (_key, value: unknown) => (typeof value === 'bigint' ? String(value) : value)),
              ),
            }
          },
        })
    } catch (error) {
      // An ApiError is an answer like any other; anything else is a mistake in the test or the
      // server and ends the test.
      if (!(error instanceof ApiError)) throw error
      answer = { status: error.status, body: { errorCode: error.errorCode } }
    }
    vi.setSystemTime(phoneTime)
    world.requests.push({ path, body, status: answer?.status ?? 0 })
    return answer
  }

  // Number of the living page. Timers and requests remember the number they began with, and do
  // nothing for the page once it has changed.
  let page = 0
  const listeners: (() => void)[] = []
  const watchListeners = (target: EventTarget) => {
    const add = target.addEventListener.bind(target)
    // Each listener leaves a way to remove it, so that the next load can clear window and document
    // of the old page.
    vi.spyOn(target, 'addEventListener').mockImplementation((type: string, listener: any) => {
      add(type, listener)
      listeners.push(() => target.removeEventListener(type, listener))
    })
  }
  for (const name of ['setTimeout', 'setInterval'] as const) {
    const set = window[name] as (run: () => void, delay?: number) => any
    vi.spyOn(window, name).mockImplementation(((run: () => void, delay?: number) => {
      const owner = page
      // An interval of a dead page still ticks on the faked clock, but its work is skipped.
      return set(() => {
        if (owner === page) run()
      }, delay)
    }) as any)
  }
  watchListeners(window)
  watchListeners(document)
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible')

  const request = (path: string, body: object = {}, patience = 30_000) =>
    new Promise<any>((resolve, reject) => {
      const owner = page
      const weather = world.weather(path)
      const answer = (delay: number, result?: { status: number; body: any }) =>
        later(delay, () => {
          // The page that asked is gone: its promise stays open for good, as nobody is left to
          // hear the answer.
          if (owner !== page) return
          if (result?.status === 200) resolve(result.body)
          else reject(makeFailure(result?.status ?? 0, result?.body.errorCode))
        })
      const abort = () => reject(makeFailure(0))
      waiting.add(abort)
      // The page gives up after its patience, but the request itself travels on and may still be
      // counted. Settling the promise a second time has no effect.
      setTimeout(abort, patience)
      // Neither of these two reaches serve, so they change nothing on the server and don't appear
      // in world.requests.
      if (weather === 'dead') return answer(60)
      if (weather === 'failing') return answer(60, { status: 500, body: {} })
      // Gives 10,000 and 60 for late, 60 and 10,000 for slow, and 60 both ways otherwise.
      const [there, back] =
        typeof weather === 'object' ? weather : [weather === 'late' ? 10_000 : 60, weather === 'slow' ? 10_000 : 60]
      later(there, () => {
        const first = serve(path, body)
        if (weather === 'lost') answer(60)
        else if (weather === 'twice') answer(60, serve(path, body))
        else answer(back, first)
      })
    })

  /** A page comes up; the one before it is gone for good. */
  async function load() {
    // Counts up before anything else, so that timers and answers of the old page are already cut
    // off while the new one loads.
    page++
    waiting.clear()
    listeners.splice(0).forEach(stop => stop())
    // Fresh modules forget what they held in memory, while localStorage stays: just what a new
    // page would find. Everything below must therefore be imported here and not at the top.
    vi.resetModules()
    visibility.mockReturnValue('visible')
    const { http } = await import('../src/commons/network/http')
    Object.assign(http, {
      post: async (path: string, body: object) => ({ body: await request(path, body) }),
      get: async (path: string, { timeout }: { timeout?: number } = {}) => ({ body: await request(path, {}, timeout) }),
    })
    const { rootVm, setVm } = await import('../src/commons/root')
    const study = {
      logIds: {} as Record<string, string>,
      useNativeOpenFlag: false,
      courseInfo: {},
      activeSectionData: {},
      resourceStudyConfig: {},
    }
    let localCreateTime: number | undefined
    const commit = (name: string, payload: any) => {
      if (name === 'SET_LOCAL_CREATE_TIME') localCreateTime = payload
      else if (name === 'SET_STUDY_LOG_ID') study.logIds[payload.key] = payload.val
    }
    // The creation time is taken out as it is used, so it goes with one report and the next must
    // set its own.
    const report = (path: string) => (payload: object) => {
      const createTime = localCreateTime
      localCreateTime = undefined
      return request(path, { ...payload, createTime })
    }
    const actions: Record<string, (payload: any) => Promise<unknown>> = {
      startProgress: async sectionId =>
        (study.logIds[sectionId] = (await request(studyAPI.log.start, { sectionId })).id),
      commitVideoProgress: report(studyAPI.log.media),
      commitDocProgress: report(studyAPI.log.document),
    }
    setVm({
      $store: {
        commit,
        dispatch: (name: string, payload: unknown) => actions[name](payload),
        state: {
          login: { authorization: 'Bearer__t' },
          study,
          persistence: { courseRule: { processRule: { ruleSwitch: 1 } } },
        },
      } as any,
    })
    rootVm.global.currentUser = { id: member }
    // These share the http and root prepared above, because all of them come from the same fresh
    // set of modules.
    const [{ createStudyLog }, { uploadOfflineStudy }, { hearPlaces, newestPlace }, { rootBus }] = await Promise.all([
      import('../src/commons/study/studyLog'),
      import('../src/commons/study/offlineCarry'),
      import('../src/commons/study/ledger'),
      import('../src/commons/bus'),
    ])

    /** Plays a section, or shows a document. */
    function open(sectionId: string, isDocument = false) {
      const section = sections.find(({ id }) => id === sectionId)!
      // The server's place is made known first; newestPlace then decides where the medium starts.
      hearPlaces([{ resourceId: section.resourceId, lessonLocation: world.counted(sectionId).lessonLocation }])
      const medium = {
        isPlaying: false,
        untaken: 0,
        at: newestPlace({ id: sectionId, lessonLocation: world.counted(sectionId).lessonLocation }),
        parts: [] as [number, number][],
      }
      const log = createStudyLog(
        section,
        isDocument
          ? undefined
          : () => {
              // A player can't be asked before it stands.
              const { medium } = opened
              // Reading the watched seconds also empties them, so that each second is handed over
              // once.
              const studyTime = medium.untaken
              medium.untaken = 0
              return {
                studyTime,
                lessonLocation: Math.floor(medium.at),
                resourceTotalTime: section.totalTime!,
                completedLocation: JSON.stringify(medium.parts),
              }
            },
      )
      // A failed report counts as a notice and doesn't end the test as an unhandled rejection.
      const tell = (work: Promise<unknown>) => {
        work.catch(() => {
          world.notices++
        })
      }
      const opened = {
        medium,
        log,
        play() {
          // Every start opens a new part of no length, which pass then stretches. Playing from 0
          // to 10 and then from 30 to 45 gives [[0,10],[30,45]].
          medium.parts.push([Math.floor(medium.at), Math.floor(medium.at)])
          medium.isPlaying = true
        },
        pause() {
          medium.isPlaying = false
          tell(log.commit())
        },
        commit() {
          tell(log.commit())
        },
        close() {
          medium.isPlaying = false
          players.delete(opened)
          tell(log.close())
        },
      }
      players.add(opened)
      tell(log.start())
      return opened
    }
    // Both names hold the same new set, so the players of the old page are no longer watched by
    // pass.
    const players = (playing = new Set<ReturnType<typeof open>>())
    return { open, uploadOfflineStudy, newestPlace, rootBus }
  }
  let playing = new Set<{ medium: { isPlaying: boolean; untaken: number; at: number; parts: [number, number][] } }>()

  /** Time goes by; what plays is watched. Gives the watched seconds. */
  async function pass(seconds: number) {
    const { step } = world
    let watched = 0
    // Each round runs the page's timers, then the deliveries, then the play. With steps of 250 ms
    // a fine request sent at 0 reaches the server at 250; its answer, due at 310, arrives at 500.
    for (let time = 0; time < seconds * 1000; time += step) {
      await vi.advanceTimersByTimeAsync(step)
      const due = underWay.filter(({ at }) => at <= performance.now())
      // Taken out before they run, since an arrival may put its own answer on the list; that one
      // waits for the next round.
      underWay = underWay.filter(entry => !due.includes(entry))
      due.forEach(({ arrive }) => arrive())
      await vi.advanceTimersByTimeAsync(0)
      for (const { medium } of playing) {
        if (!medium.isPlaying) continue
        // A step of 250 ms adds 0.25 s, so four steps from second 10 stretch the part [10,10] to
        // [10,11].
        medium.untaken += step / 1000
        medium.at += step / 1000
        medium.parts[medium.parts.length - 1][1] = Math.floor(medium.at)
        watched += step / 1000
      }
    }
    return watched
  }

  const show = (isShown: boolean) => {
    visibility.mockReturnValue(isShown ? 'visible' : 'hidden')
    document.dispatchEvent(new Event('visibilitychange'))
  }

  return Object.assign(world, {
    load,
    pass,
    show,
    /** Somebody sets the phone's clock. */
    setClock(change: number) {
      // Both move by the same amount, so the server's time, which is the phone's less ahead, stays
      // as it was.
      vi.setSystemTime(Date.now() + change)
      world.ahead += change
    },
    /** The server forgets the logs that are open. */
    loseLogs() {
      state.courseStudy.logs.clear()
    },
    /** The page ends as a browser ends it, which also lets go of its requests; without this it crashes. */
    async leave() {
      // Copied before pagehide, so that what the page sends in its farewell isn't aborted with the
      // rest.
      const underWayThen = [...waiting]
      window.dispatchEvent(new Event('pagehide'))
      underWayThen.forEach(abort => abort())
      show(false)
      // Lets the page handle its aborted requests before the test goes on.
      await vi.advanceTimersByTimeAsync(0)
    },
    end() {
      // Retires the last page as load would, then gives back the real clock and the spied
      // functions.
      page++
      listeners.forEach(stop => stop())
      vi.useRealTimers()
      vi.restoreAllMocks()
    },
  })
}
