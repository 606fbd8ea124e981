/*
 * Plays the server side of spoken practice: it lists tasks, keeps a record for each attempt, takes
 * answers, and gives out analyses, results, reviews and a ranking. An attempt starts with a new
 * record, collects answers under the ids of their questions, and is closed by ending it or by
 * starting the same task again. Analyses and reports become ready according to the settings in the
 * same state, which the action at the end can change. Access to a record or an answer goes through
 * two helpers that check its owner, and the free talk routes are given one of them.
 */
import { fileURLToPath } from 'node:url'
import {
  dialoguePracticeAPI as address,
  GENERATION_STATUS,
  reportStatus,
  taskEnded,
} from '../../../../src/api/dialoguePractice'
import type { PracticeTask, RankedLearner, ReviewEntry } from '../../../../src/apis/dialoguePractice'
import { findMember, organizationOf } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import { memberOf, pageOf, refuse, type Feature, type Platform, type Request } from '../../platform'
import { expectRecording, recordingOf, speakText, voiceAddress } from '../voices'
import { chatRoutes } from './chat'
import {
  analyse,
  coverage,
  questionsOf,
  reportCode,
  rowOf,
  scoresOf,
  seedRecords,
  statusOfAnalysis,
  type PracticeWorld,
  type StoredAnswer,
  type StoredRecord,
} from './records'
import { makeTasks, type Question, type StoredTask } from './tasks'

/**
 * Sent when an answer arrives for a practice that a later start of the same task has closed.
 */
const takenOver = 861011
/**
 * Sent both when a task that is over is started and when a new answer arrives for a practice that
 * has ended.
 */
const ended = 861021

/** Spoken practices: fixed questions, follow-ups, a digital human, and free talks. */
export const dialoguePractice: Feature<'dialoguePractice'> = {
  key: 'dialoguePractice',
  // The tasks come first because the records are made from them. `next` numbers new records,
  // `sounds` keeps the voice file of each question, and `pace` is the pause in milliseconds
  // between the pieces of a streamed text.
  seed(state) {
    const tasks = makeTasks(Date.now())
    return {
      tasks,
      records: seedRecords(state, tasks),
      next: 1,
      sounds: {},
      analysisTime: 6000,
      reportTime: 8000,
      pace: 30,
    }
  },
  routes(api, platform) {
    const { state } = platform
    const world = () => state.dialoguePractice
    const findTask = (id: unknown) =>
      world().tasks.find(task => task.id === String(id)) ?? refuse(404, 404, 'no such task')
    // An unknown id gets 404 and the record of another member 403.
    function ownRecord(request: Request, id: unknown): StoredRecord {
      const memberId = memberOf(request)
      const record = world().records.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such practice')
      return record.memberId === memberId ? record : refuse(403, 403, 'the practice of somebody else')
    }
    // Answer ids are given without their record, so all records are searched. The lines of a free
    // talk aren't among the task's questions, which is why an answer to one of them ends in 422
    // here.
    function ownAnswer(request: Request, id: unknown): { answer: StoredAnswer; question: Question; task: StoredTask } {
      const memberId = memberOf(request)
      const record =
        world().records.find(({ answers }) => answers.some(answer => answer.id === String(id))) ??
        refuse(404, 404, 'no such answer')
      if (record.memberId !== memberId) refuse(403, 403, 'the answer of somebody else')
      const answer = record.answers.find(one => one.id === String(id))!
      const task = findTask(record.taskId)
      return {
        answer,
        task,
        question:
          questionsOf(task).find(one => one.id === answer.questionId) ?? refuse(422, 422, 'no analysis of a free talk'),
      }
    }
    // A question is spoken when first needed and its file id is kept under the question's id, so
    // later requests get the same sound.
    const soundOf = ({ id, content }: Question) => (world().sounds[id] ??= speakText(state, content).fileId)
    // Picks the fields of a list entry by name, so questions with their model answers don't get
    // into the lists.
    const line = ({ id, name, cover, taskType, openChat, limitTime, endTime }: StoredTask): PracticeTask => ({
      id,
      name,
      cover,
      taskType,
      openChat,
      limitTime,
      endTime,
    })

    api.get(`/${address.recommended}`, (request, response) => {
      memberOf(request)
      response.json(
        world()
          .tasks.filter(({ isRecommended }) => isRecommended)
          .map(line),
      )
    })
    api.get(`/${address.tasks}`, (request, response) => {
      memberOf(request)
      const { taskType, openChat } = request.query
      // A non-empty `openChat` gives the free talks alone. Otherwise a `taskType` gives the tasks
      // of that type without the free talks, and with neither parameter everything is listed.
      response.json(
        pageOf(
          request,
          world()
            .tasks.filter(task =>
              openChat ? task.openChat : !taskType || (!task.openChat && task.taskType === Number(taskType)),
            )
            .map(line),
        ),
      )
    })
    api.get(`/${address.task}:id`, (request, response) => {
      memberOf(request)
      // Takes the questions, follow-ups and topic out of the answer, since they hold what the
      // learner is still to be asked. A new field of `StoredTask` that mustn't be sent has to be
      // named here too.
      const {
        questions: _questions,
        followUps: _followUps,
        topic: _topic,
        isRecommended: _isRecommended,
        id: _id,
        ...task
      } = findTask(request.params.id)
      const clip = (path?: string) => path && `${platform.origin}/${path}`
      // Some servers write their codes as text.
      response.json({
        ...task,
        taskType: String(task.taskType),
        status: String(task.status),
        digitalWaitUrl: clip(task.digitalWaitUrl),
        digitalSpeakUrl: clip(task.digitalSpeakUrl),
      })
    })
    api.get('/files/practice/:name', ({ params: { name } }, response) => {
      // Tested before the path is built, so no other name reaches the file system.
      if (!['waiting.webm', 'speaking.webm'].includes(name)) refuse(404, 404, 'no such clip')
      response.sendFile(fileURLToPath(new URL(`files/${name}`, import.meta.url)))
    })

    api.get(`/${address.rank}:id`, (request, response) => {
      const memberId = memberOf(request)
      const task = findTask(request.params.id)
      const best = new Map<string, RankedLearner>()
      for (const record of world().records) {
        // Attempts count only once their report is ready, so a practice still running or waiting
        // for its report doesn't change the ranking.
        if (record.taskId !== task.id || reportCode(world(), record) !== reportStatus.ready) continue
        const { score } = scoresOf(task, record)
        const time = record.answers.reduce((sum, { useTime }) => sum + useTime, 0)
        const former = best.get(record.memberId)
        const member = findMember(platform, record.memberId)!
        // Keeps one attempt for each member: the higher score, or at equal scores the shorter
        // time. After 80 points in 120, another 80 in 90 replaces it, while 75 in 60 doesn't.
        if (!former || former.score < score || (former.score === score && former.time! > time))
          best.set(record.memberId, {
            name: member.name,
            organization: organizationOf(platform, member.organizationId).name,
            head: portraitOf(platform.state, record.memberId, member.name),
            time,
            score,
          })
      }
      // Same order as above: score downwards, then time upwards.
      const tops = [...best].sort(([, one], [, other]) => other.score - one.score || one.time! - other.time!)
      const own = best.get(memberId)
      // Ranks begin at 1, and -1 stands for a member without a ranked attempt. Members with equal
      // score and time still get different ranks, by their place in the list.
      response.json({
        rank: own ? tops.findIndex(([id]) => id === memberId) + 1 : -1,
        time: own?.time,
        score: own?.score ?? -1,
        head: '',
        tops: tops.map(([, learner]) => learner),
      })
    })

    api.get(`/${address.records}`, (request, response) => {
      const memberId = memberOf(request)
      const { taskId } = request.query
      // `filter` makes a new array, so sorting it newest first leaves the stored records in their
      // order.
      const rows = world()
        .records.filter(record => record.memberId === memberId && (!taskId || record.taskId === taskId))
        .sort((one, other) => other.time - one.time)
      // This list doesn't say how many there are.
      response.json({ items: pageOf(request, rows).items.map(record => rowOf(state, record)) })
    })
    api.post(`/${address.records}`, (request, response) => {
      const memberId = memberOf(request)
      const task = findTask(request.body.taskId)
      if (task.status === taskEnded) refuse(422, ended, 'the task is over')
      // Both sides are turned into booleans, so a free talk without a `roleId` and another task
      // with one are refused alike.
      if (Boolean(task.openChat) !== Boolean(request.body.roleId))
        refuse(422, 422, 'a free talk needs a partner, nothing else does')
      // Starting again closes the member's open attempts at this task. `isTakenOver` lets a client
      // still on the old attempt learn why its answers are refused. This has to run before the new
      // record is added, or it would close that one as well.
      for (const record of world().records) {
        if (record.memberId !== memberId || record.taskId !== task.id || record.endedAt) continue
        record.isTakenOver = true
        record.endedAt = Date.now()
      }
      const record: StoredRecord = {
        id: `tr-${world().next++}`,
        taskId: task.id,
        memberId,
        roleId: request.body.roleId,
        time: Date.now(),
        answers: [],
        probes: 0,
        followUps: [],
        utterances: [],
      }
      world().records.push(record)
      // Positions count from 1, so three questions give `1,2,3`. A free talk has no fixed
      // questions and leaves the field out.
      response.json({
        id: record.id,
        questionSeq: task.openChat ? undefined : task.questions.map((_question, index) => index + 1).join(','),
      })
    })
    api.post(`/${address.end}:id`, (request, response) => {
      const record = ownRecord(request, request.params.id)
      // Ending twice changes nothing: the first end time stays, and the failure setting isn't used
      // up by a repeated request or by an attempt that was taken over.
      if (!record.endedAt) {
        record.endedAt = Date.now()
        // The setting moves to this record and is cleared, so it spoils one report.
        record.isFailed = world().failsNextReport
        world().failsNextReport = false
      }
      response.json({})
    })

    api.get(`/${address.question}`, (request, response) => {
      memberOf(request)
      const { taskId, index, needAnswer } = request.query
      const task = findTask(taskId)
      // `index` counts from 1, like `questionSeq`. A missing index turns into NaN and finds
      // nothing, which gives 404 just as 0 does.
      const question = questionsOf(task)[Number(index) - 1] ?? refuse(404, 404, 'no such question')
      // The model answer needs `needAnswer=1`, and tasks of type 1 don't give it even then.
      response.json({
        id: question.id,
        content: question.content,
        fileId: soundOf(question),
        answer: task.taskType === 1 || needAnswer !== '1' ? undefined : question.answer,
      })
    })
    api.get(`/${address.followUps}`, (request, response) => {
      const record = ownRecord(request, request.query.id)
      const { questions, followUps = [] } = findTask(record.taskId)
      // The number of follow-ups already given is the position of the next one. When none is left,
      // success without a `questionSeq` tells the client that there are no more.
      const next = followUps[record.followUps.length]
      if (!next) return void response.json({ code: GENERATION_STATUS.SUCCESS })
      // The service thinks for one question longer than it is asked for.
      if (record.probes++ % 2 === 0) return void response.json({ code: GENERATION_STATUS.GENNING })
      // Added before the number is worked out, so that it counts itself. With three fixed
      // questions, the first request is told to wait, the second gets 4, the third waits and the
      // fourth gets 5.
      record.followUps.push(next.id)
      response.json({ code: GENERATION_STATUS.SUCCESS, questionSeq: questions.length + record.followUps.length })
    })

    api.post(`/${address.answer}`, (request, response) => {
      const { recordId, taskId, questionId, answer: text, duration, useTime } = request.body
      const record = ownRecord(request, recordId)
      // Comes before the search for an earlier answer, so after a takeover even a repeated answer
      // is refused.
      if (record.isTakenOver) refuse(422, takenOver, 'taken over')
      if (record.taskId !== taskId || !String(text ?? '').trim()) refuse(422, 422, 'no answer of this practice')
      // The question may be a line of the free talk or one of the task's own questions; their ids
      // are looked up in both places.
      const isAsked =
        record.utterances.some(({ id }) => id === questionId) ||
        questionsOf(findTask(taskId)).some(({ id }) => id === questionId)
      if (!isAsked) refuse(422, 422, 'nobody asked that')
      // An answer is stored once for each question: sending it again returns the first id and
      // ignores the new text. The end of the practice is tested only for new answers, so a client
      // that lost the reply can still repeat its request afterwards.
      let answer = record.answers.find(one => one.questionId === questionId)
      if (!answer) {
        if (record.endedAt) refuse(422, ended, 'the practice is over')
        // Spreading the text counts whole characters, where `length` would count some of them
        // twice. Fewer than five mark the answer as broken: `好的` has two, so it is.
        answer = {
          id: `ta-${record.id}-${record.answers.length + 1}`,
          questionId,
          text,
          duration,
          useTime,
          time: Date.now(),
          isBroken: [...String(text)].length < 5,
        }
        record.answers.push(answer)
        // The answer's id is also the key under which `recordingFields` looks for the recording
        // later.
        expectRecording(state, answer.id, record.memberId)
      }
      response.json(answer.id)
    })
    api.get(`/${address.link}:id`, (request, response) => {
      const { answer, question } = ownAnswer(request, request.params.id)
      // The partner's bridging remark is chosen once, from a coverage of 60 upwards the approving
      // one, and kept. The review shows the same remark as `humanAnswer`.
      if (!answer.link) {
        const content =
          coverage(answer, question) >= 60
            ? '说得很清楚，那我们看看接下来的情况。'
            : '好的，我明白您的意思。我们接着往下。'
        answer.link = { content, fileId: speakText(state, content).fileId }
      }
      response.json(answer.link)
    })

    // Several answers are asked about at once, and one unknown or foreign id refuses the whole
    // request. The codes go out as text, and the analysis is added only to those that succeeded.
    api.get(`/${address.analyses}`, (request, response) => {
      response.json(
        String(request.query.ids)
          .split(',')
          .map(id => {
            const { answer, question } = ownAnswer(request, id)
            const code = statusOfAnalysis(world(), answer)
            return { id, code: String(code), ...(code === GENERATION_STATUS.SUCCESS ? analyse(answer, question) : {}) }
          }),
      )
    })
    api.get(`/${address.analysis}:id`, (request, response) => {
      const { answer, question, task } = ownAnswer(request, request.params.id)
      // For tasks of type 1 this analysis is held back until the task itself has ended, whatever
      // the state of the learner's own practice.
      if (task.taskType === 1 && task.status !== taskEnded) refuse(403, 403, 'the test isn’t over')
      response.json(analyse(answer, question))
    })
    api.post(`/${address.analysis}:id`, (request, response) => {
      const { answer } = ownAnswer(request, request.params.id)
      // Asking for the analysis anew clears the broken mark and sets the answer's time to now; the
      // text, the remark and the recording stay.
      Object.assign(answer, { isBroken: false, time: Date.now() })
      response.json({})
    })

    // What this attempt was asked: the lines of a free talk, or the fixed questions and those
    // follow-ups that were given out. Follow-ups it never reached are left out, so they don't
    // appear as unanswered.
    const asked = (record: StoredRecord): { id: string; content: string; fileId: string }[] => {
      const task = findTask(record.taskId)
      if (task.openChat) return record.utterances
      return [...task.questions, ...(task.followUps ?? []).filter(({ id }) => record.followUps.includes(id))].map(
        question => ({ id: question.id, content: question.content, fileId: soundOf(question) }),
      )
    }
    // Without a recording this is an empty object, so spreading it adds no fields.
    const recordingFields = (id: string) => {
      const recording = recordingOf(state, id)
      return recording ? { fileId: recording.fileId, filePath: voiceAddress(platform.origin, recording.fileId) } : {}
    }
    api.get(`/${address.result}:id`, (request, response) => {
      const record = ownRecord(request, request.params.id)
      const task = findTask(record.taskId)
      const row = rowOf(state, record)
      const isReady = row.code === reportStatus.ready
      const { score, abilities } = scoresOf(task, record)
      // Sorted upwards, the first entry is the lowest ability: of 70, 55 and 80 it takes the name
      // of the one with 55. There must be at least one ability, as the first entry is read without
      // a test.
      const weakest = Object.entries(abilities).sort(([, one], [, other]) => one - other)[0][0]
      // Before the report is ready, the scores by ability and the advice are left out, but
      // questions and answers are sent. `ruleScore` is JSON text inside the JSON, so clients parse
      // it a second time. An entry has the id of its answer, or that of the question if it wasn't
      // answered.
      response.json({
        ...row,
        task: { ...line(task), digital: task.digitalWaitUrl ? 1 : 0, status: task.status },
        ...(isReady
          ? {
              ruleScore: JSON.stringify(abilities),
              analysis: score >= 60 ? '整体表达清楚，能够抓住对方关心的问题。' : '回答还比较简短，很多要点没有说到。',
              suggestion: `下一次练习，请特别注意“${weakest}”。`,
            }
          : {}),
        answers: asked(record).map(({ id, content }) => {
          const answer = record.answers.find(({ questionId }) => questionId === id)
          return {
            id: answer?.id ?? id,
            question: content,
            ...(answer ? { answer: answer.text, duration: answer.duration, ...recordingFields(answer.id) } : {}),
          }
        }),
      })
    })
    api.get(`/${address.review}:id`, (request, response) => {
      const record = ownRecord(request, request.params.id)
      response.json(
        asked(record).map(({ id, content, fileId }): ReviewEntry => {
          // Unanswered questions stay in the review with their sound and the `roleId`, but without
          // an `id` of their own. The remark and the coach's opinion appear if they were asked for
          // during the practice.
          const answer = record.answers.find(({ questionId }) => questionId === id)
          const question = {
            id,
            content,
            fileId,
            filePath: voiceAddress(platform.origin, fileId),
            duration: state.voices.files.get(fileId)?.duration,
          }
          return {
            question,
            roleId: record.roleId,
            ...(answer
              ? {
                  id: answer.id,
                  answer: answer.text,
                  duration: answer.duration,
                  humanAnswer: answer.link?.content,
                  evaluate: answer.evaluate,
                  ...recordingFields(answer.id),
                }
              : {}),
          }
        }),
      )
    })

    // Handing over `ownRecord` gives the free talk the same 404 and 403 as the other routes.
    chatRoutes(api, state, ownRecord)
  },
  actions: {
    /** Settings of the spoken practice: `analysisTime`, `reportTime`, `neverAnalysed`, `failsNextReport` and others of its state. */
    setDialoguePractice: ({ state }: Platform, change: Partial<PracticeWorld>) => {
      // Merges into the existing object one level deep: settings that aren't named keep their
      // values, while a list such as `records` is replaced as a whole.
      Object.assign(state.dialoguePractice, change)
    },
  },
}
