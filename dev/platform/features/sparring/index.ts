/*
 * Runs the role-play practices: browsing projects down to scenes, starting a practice, answering,
 * hearing the partner and the coach, and reading reports and rankings. A practice is a record that
 * collects answers until it ends; texts are streamed in small pieces, and the review is put
 * together from the stored answers on request. Checks come before changes, so a refused request
 * leaves the records as they were. Settings such as the pace and the next report's failure sit in
 * the same state and can be changed while it runs.
 */
import { fileURLToPath } from 'node:url'
import { REPORT_STATUS, sparringAPI as address } from '../../../../src/api/sparring'
import type { RankedTrainee, ReviewEntry, ReviewRound, SparringScene, TextPiece } from '../../../../src/apis/sparring'
import {
  memberOf,
  pageOf,
  refuse,
  type Feature,
  type Platform,
  type PlatformState,
  type Request,
  type Response,
} from '../../platform'
import { findMember } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import { expectRecording, recordingOf } from '../voices'
import {
  codeOf,
  levelReport,
  listedRow,
  placeOf,
  placesOf,
  practiceReport,
  rankingOf,
  reachedIn,
  recordsOf,
  spokenTo,
  type Place,
  type SparringWorld,
  type StoredAnswer,
  type StoredProject,
  type StoredRecord,
} from './records'
import { seedRecords } from './seed'
import { advise, coachQuestions, judge, utter } from './talk'

/**
 * Sent when somebody answers in a practice that a newer one of theirs has replaced.
 */
const takenOver = 861011
/**
 * Serves two cases: starting a practice in a project that is over, and adding an answer to a
 * practice that has ended.
 */
const ended = 861021
const day = 86_400_000

/**
 * `days` counts from `now`, so the project with -6 is already over. The ten areas end 12 to 21
 * days ahead and alternate between two abilities.
 */
function makeProjects(now: number): StoredProject[] {
  const project = (id: string, name: string, days: number, abilities: string[], description = '') => ({
    id,
    name,
    description,
    abilities,
    endTime: now + days * day,
  })
  return [
    project(
      'sp-store',
      '门店服务实战对练',
      45,
      ['sell', 'serve'],
      '<p>和 AI 顾客练习最难开口的几次对话。每次练习后都有教练点评和报告。</p>',
    ),
    project(
      'sp-lead',
      '新任店长：带人的第一个月',
      20,
      ['lead', 'serve'],
      '<p>从一次谈话开始，学会让同事愿意说、也愿意改。</p>',
    ),
    project('sp-last', '秋季旺季服务对练', -6, ['sell']),
    ...['华东', '华南', '华北', '西南', '东北', '华中', '西北', '直营', '加盟', '线上'].map((area, index) =>
      project(`sp-area-${index + 1}`, `${area}门店季度对练`, 12 + index, [index % 2 ? 'serve' : 'sell']),
    ),
  ]
}

const pause = (ms: number) =>
  new Promise(resolve => {
    setTimeout(resolve, ms)
  })

/**
 * Streams a text as server-sent events, five characters at a time, with `pace` milliseconds
 * between them. Twelve characters make pieces of 5, 5 and 2; a last event then carries the
 * remaining fields and `finished`.
 */
async function write(response: Response, { content, ...last }: TextPiece & { content: string }, pace: number) {
  response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' })
  // Cleared when the connection closes, so the loop stops instead of pacing through the rest of
  // the text for nobody.
  let isOpen = true
  response.on('close', () => {
    isOpen = false
  })
  // The blank line after the data is what ends an event in this format.
  const send = (data: TextPiece) => response.write(`data: ${JSON.stringify({ code: 200, data })}\n\n`)
  for (let at = 0; at < content.length && isOpen; at += 5) {
    send({ delta: content.slice(at, at + 5) })
    await pause(pace)
  }
  // Some servers write their codes as text.
  send({ ...last, ...(last.score && { score: String(last.score) as unknown as number }), finished: true })
  response.end()
}

/**
 * Takes the script out of a scene, such as its steps, reactions and dimensions, so the client gets
 * just what it may show. `isOver` is worked out at each request from the project's end.
 */
function sceneOf({ project, ability, scene }: Place): SparringScene {
  const {
    key: _key,
    opening: _opening,
    steps: _steps,
    reactions: _reactions,
    end: _end,
    giveUp: _giveUp,
    dimensions: _dimensions,
    ...shown
  } = scene
  return { ...shown, projectId: project.id, abilityId: ability.id, isOver: project.endTime < Date.now() }
}

function reviewOf(state: PlatformState, record: StoredRecord): ReviewEntry[] {
  // The recording is looked up when the review is read, so `fileId` stays undefined as long as
  // there is none for the answer.
  const round = ({ id, text, duration, evaluate, reply }: StoredAnswer): ReviewRound => ({
    id,
    answer: { answerId: id, content: text, duration, fileId: recordingOf(state, id)?.fileId },
    evaluate,
    question: reply,
  })
  // The opening is a question without an answer, so it stands as an entry of its own. A practice
  // that nobody has opened yet starts with its answers.
  const entries: ReviewEntry[] = record.opening
    ? [{ id: record.opening.id, type: 'DialogItem', question: record.opening }]
    : []
  for (const answer of record.answers) {
    // Questions to the coach that follow each other share one entry. An answer, two questions to
    // the coach and another answer give three entries, the middle one holding two rounds. An
    // ordinary answer in between starts a new group.
    const last = entries.at(-1)
    if (!answer.isHelp) entries.push({ type: 'DialogItem', ...round(answer) })
    else if (last?.type === 'CoachHelp') last.dialogueList.push(round(answer))
    else entries.push({ type: 'CoachHelp', id: `help-${answer.id}`, dialogueList: [round(answer)] })
  }
  return entries
}

/** Role-plays: a partner who reacts to what is said, a coach, and reports that are made from the answers. */
export const sparring: Feature<'sparring'> = {
  key: 'sparring',
  seed(state) {
    const world: SparringWorld = {
      projects: makeProjects(Date.now()),
      records: [],
      next: 1,
      reportTime: 8000,
      pace: 30,
      rewritten: {},
    }
    // Filled in afterwards, because `seedRecords` needs a world that already has its projects and
    // counters.
    world.records = seedRecords(state, world)
    return world
  },
  routes(api, platform) {
    const { state } = platform
    // A function and not a constant, so that the handlers read the current sparring state at each
    // use.
    const world = () => state.sparring
    // An unknown id is a 404 and somebody else's practice a 403. Handlers that take a practice by
    // id go through here before they read or change it.
    function ownRecord(request: Request, id: unknown): StoredRecord {
      const memberId = memberOf(request)
      const record = world().records.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such practice')
      return record.memberId === memberId ? record : refuse(403, 403, 'the practice of somebody else')
    }
    const findProject = (id: string) =>
      world().projects.find(project => project.id === id) ?? refuse(404, 404, 'no such project')
    // `placesOf` gives one entry per scene, so an ability with three scenes appears three times.
    // The set counts it once, while `sceneCount` counts all three.
    const projectRow = ({ id, name, endTime }: StoredProject, memberId: string) => {
      const places = placesOf(world(), id)
      return {
        id,
        name,
        endTime,
        abilityCount: new Set(places.map(({ ability }) => ability.id)).size,
        sceneCount: places.length,
        ...reachedIn(world(), id, memberId),
      }
    }
    const end = (record: StoredRecord) => {
      // Ending twice changes nothing: the first time stays, and a later call can't use up the
      // planned failure.
      if (record.endedAt) return
      record.endedAt = Date.now()
      // The planned failure goes to the first practice that ends and is then switched off, so the
      // one after it gets its report.
      record.isFailed = world().failsNextReport
      world().failsNextReport = false
    }

    api.get(`/${address.projects}`, (request, response) => {
      const memberId = memberOf(request)
      const { items, ...page } = pageOf(request, world().projects)
      response.json({ ...page, items: items.map(project => projectRow(project, memberId)) })
    })
    api.get(`/${address.project}:id`, (request, response) => {
      const memberId = memberOf(request)
      const project = findProject(request.params.id)
      // The set drops repeated abilities and keeps the order in which they first appear.
      const ids = [...new Set(placesOf(world(), project.id).map(({ ability }) => ability.id))]
      response.json({
        ...projectRow(project, memberId),
        description: project.description,
        isOver: project.endTime < Date.now(),
        abilities: ids.map(id => ({
          id,
          abilityName: placesOf(world(), id)[0].ability.abilityName,
          sceneCount: placesOf(world(), id).length,
          ...reachedIn(world(), id, memberId),
        })),
      })
    })
    api.get(`/${address.ability}:id`, (request, response) => {
      const memberId = memberOf(request)
      const { id } = request.params
      // `placesOf` also takes ids of projects and scenes; the filter makes sure that this route
      // answers for abilities alone.
      const places = placesOf(world(), id).filter(({ ability }) => ability.id === id)
      if (!places.length) refuse(404, 404, 'no such ability')
      const { ability, project } = places[0]
      response.json({
        id,
        abilityName: ability.abilityName,
        description: ability.description,
        projectId: project.id,
        projectName: project.name,
        ...reachedIn(world(), id, memberId),
        scenes: places.map(({ scene }) => ({
          id: scene.id,
          sceneName: scene.sceneName,
          sceneDesc: scene.sceneDesc,
          ...reachedIn(world(), scene.id, memberId),
        })),
      })
    })
    api.get(`/${address.scene}:id`, (request, response) => {
      const memberId = memberOf(request)
      const scene = sceneOf(placeOf(world(), request.params.id))
      // Some servers write their codes as text.
      response.json({
        ...scene,
        firstSpeaker: String(scene.firstSpeaker),
        ...world().scene,
        ...reachedIn(world(), request.params.id, memberId),
      })
    })

    api.post(`/${address.record}`, (request, response) => {
      const memberId = memberOf(request)
      const { sceneId, manId, projectId, abilityId } = request.body
      const { project, ability, scene } = placeOf(world(), sceneId)
      if (project.endTime < Date.now()) refuse(422, ended, 'the project is over')
      // The partner must be on the scene's list with a type other than 2; a scene without a list
      // has nobody to practise with.
      const isPartner = scene.sparringOpenRelationConfigDtoList?.some(({ id, type }) => id === manId && type !== 2)
      // The client names project, ability and scene, and all three have to belong together.
      if (project.id !== projectId || ability.id !== abilityId || !isPartner) refuse(422, 422, 'no such partner')
      // A member has one open practice per scene. Older ones are marked and ended, which comes
      // after the checks so that a refused start leaves them running.
      for (const record of world().records) {
        if (record.memberId !== memberId || record.sceneId !== sceneId || record.endedAt) continue
        record.isTakenOver = true
        end(record)
      }
      // Starts without an opening or answers; an `endedAt` is set later by `end`.
      const record: StoredRecord = {
        id: `sr-${world().next++}`,
        sceneId,
        manId,
        memberId,
        time: Date.now(),
        answers: [],
      }
      world().records.push(record)
      response.json({ id: record.id })
    })
    api.post(`/${address.submit}:id`, (request, response) => {
      end(ownRecord(request, request.params.id))
      response.json({})
    })
    api.post(`/${address.answer}`, (request, response) => {
      const { recordId, questionId = '', answer: text, duration, useTime, isHelp, projectId } = request.body
      const record = ownRecord(request, recordId)
      // Comes before the search for an earlier answer, so after a takeover even a repeated one is
      // refused.
      if (record.isTakenOver) refuse(422, takenOver, 'taken over')
      if (placeOf(world(), record.sceneId).project.id !== projectId || !String(text ?? '').trim())
        refuse(422, 422, 'no answer of this practice')
      // The opening may be missing, hence the `?.` below. An answer may name the opening or any
      // reply so far; an empty `questionId` skips the check.
      const utterances = [record.opening, ...record.answers.map(({ reply }) => reply)]
      if (questionId && !utterances.some(utterance => utterance?.id === questionId))
        refuse(422, 422, 'nobody said that')
      // The flag may come as a number or as text, so both 1 and "1" mean the coach.
      const isCoach = Number(isHelp) === 1
      // Each utterance is answered once. To the coach one may say several things in a row.
      let answer = record.answers.find(
        one => Boolean(one.isHelp) === isCoach && one.questionId === questionId && (!isCoach || one.text === text),
      )
      // Sending the same answer again, for instance after a lost response, gives back the first
      // one's id and stores nothing new. That works even once the practice has ended, as the check
      // for its end applies to new answers alone.
      if (!answer) {
        if (record.endedAt) refuse(422, ended, 'the practice is over')
        // Numbered within the practice: the second answer of sr-3 is sa-sr-3-2.
        answer = {
          id: `sa-${record.id}-${record.answers.length + 1}`,
          questionId,
          text,
          duration: Number(duration) || 0,
          useTime,
          isHelp: isCoach,
        }
        record.answers.push(answer)
        // Uses the answer's id, under which `reviewOf` later looks for the recording.
        expectRecording(state, answer.id, record.memberId)
      }
      response.json(answer.id)
    })

    // Searches this practice alone, so the id of an answer from another one is a 404.
    const answerOf = (record: StoredRecord, id: unknown) =>
      record.answers.find(answer => answer.id === id) ?? refuse(404, 404, 'no such answer')
    api.post(`/${address.utterance}`, async (request, response) => {
      const { recordId, answerId } = request.body
      const record = ownRecord(request, recordId)
      // Without an `answerId` there is nothing to react to, and `utter` gets `undefined`. `step`
      // is taken out, so it never reaches the client.
      const { step: _step, ...utterance } = utter(state, record, answerId ? answerOf(record, answerId) : undefined)
      await write(response, utterance, world().pace)
    })
    api.post(`/${address.evaluation}`, async (request, response) => {
      const record = ownRecord(request, request.body.recordId)
      await write(response, judge(state, record, answerOf(record, request.body.answerId)), world().pace)
    })
    api.post(`/${address.coach}`, async (request, response) => {
      const record = ownRecord(request, request.body.recordId)
      const { step: _step, ...reply } = advise(state, record, answerOf(record, request.body.answerId))
      await write(response, reply, world().pace)
    })
    api.get(`/${address.questions}:id`, (request, response) => {
      // Called for its refusals alone; the questions are the same for all practices.
      ownRecord(request, request.params.id)
      response.json(coachQuestions)
    })

    api.get(`/${address.review}:id`, (request, response) => {
      const record = ownRecord(request, request.params.id)
      response.json({ entries: reviewOf(state, record) })
    })
    api.get(`/${address.report}:level/:id`, (request, response) => {
      const { level, id } = request.params
      // For 'practice' the id is that of a record and must be the member's own. At other levels it
      // names a place, and the report covers the asking member.
      response.json(
        level === 'practice'
          ? practiceReport(world(), ownRecord(request, id))
          : levelReport(world(), level, id, memberOf(request)),
      )
    })
    api.post(`/${address.report}:level/:id`, (request, response) => {
      const { level, id } = request.params
      const memberId = memberOf(request)
      // One practice, or the member's practices under the given place. Those whose report failed
      // lose the mark and count as being written from now on; the others stay as they are.
      const records = level === 'practice' ? [ownRecord(request, id)] : recordsOf(world(), id, memberId)
      for (const record of records)
        if (codeOf(world(), record) === REPORT_STATUS.GENERATED_FAILED)
          Object.assign(record, { isFailed: false, writtenFrom: Date.now() })
      // Noted by member, level and id, but not when nothing was said in any of the practices.
      if (records.some(record => spokenTo(record).length)) world().rewritten[`${memberId}/${level}/${id}`] = Date.now()
      response.json({})
    })

    // Both lists work alike; `level` just names what is missing in the refusal.
    for (const [path, level] of [
      [address.projectRecords, 'project'],
      [address.sceneRecords, 'scene'],
    ]) {
      api.get(`/${path}`, (request, response) => {
        const memberId = memberOf(request)
        const id = String(request.query.id)
        // Tells an unknown place from a known one where the member has no practice yet, which
        // gives an empty list.
        if (!placesOf(world(), id).length) refuse(404, 404, `no such ${level}`)
        // These lists don't say how many there are.
        response.json({
          items: pageOf(request, recordsOf(world(), id, memberId)).items.map(record => listedRow(world(), record)),
        })
      })
    }
    api.get(`/${address.rank}:level/:id`, (request, response) => {
      const memberId = memberOf(request)
      const list = rankingOf(world(), request.params.id).map(({ memberId: id, score, useTime }): RankedTrainee => {
        // Ranked members must exist among the members, as the name is read without a check.
        const { name } = findMember(platform, id)!
        return { score, useTime, name, headPortraitPath: portraitOf(platform.state, id, name) }
      })
      // The top three repeat the head of the full list. A member who isn't ranked gets a row with
      // nothing but the name.
      response.json({
        rankingVoList: list,
        rankingVoListForTop3: list.slice(0, 3),
        rankingVoForCurrentMember: list.find(({ name }) => name === findMember(platform, memberId)!.name) ?? {
          name: findMember(platform, memberId)!.name,
        },
      })
    })
  },
  site(site) {
    // The platform has signs of its own for kinds of files; here they look like the client's.
    site.get('/engine/images/knowledge/:file', ({ params: { file } }, response) => {
      // Names ending in "_pic.png" or "_img2.png" are served as they are, except other_pic.png.
      // That one and all other names get txt_pic.png, so an unknown kind still has a sign.
      response.sendFile(
        fileURLToPath(
          new URL(
            `../../../../static/images/home/${/^\w+_(pic|img2)\.png$/.test(file) && file !== 'other_pic.png' ? file : 'txt_pic.png'}`,
            import.meta.url,
          ),
        ),
      )
    })
  },
  actions: {
    /** Settings of the sparring partner: `reportTime`, `pace`, `failsNextReport`, `scene` (fields of all scenes) and others of its state. */
    setSparring: ({ state }: Platform, change: Partial<SparringWorld>) => {
      // Merges at the top level: fields that aren't named stay, while a new `scene` replaces the
      // former one as a whole. Streams already running keep the pace they began with.
      Object.assign(state.sparring, change)
    },
  },
}
