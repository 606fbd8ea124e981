/*
 * Hands questionnaires to members, takes their answers and shows them the outcome. The `res` and
 * `tran` routes share the same helpers: `mayAnswer` guards audience and dates, `open` gives out
 * the paper, `check` and `keep` validate and store what comes back, and `showRecord` joins a
 * record with the results of all. Everything turns on `state.research.records`, with one record
 * per member, questionnaire and business; a record without `submitTime` is opened but not
 * answered. Where lecturers are rated, `tran.access` has to come before `batchSubmit`, because it
 * opens the records that the latter fills.
 */
import { res, tran } from '../../../../src/api/research'
import type { ResearchRow } from '../../../../src/apis/research'
import { findMember, organizationOf } from '../members'
import type { Organization } from '../members/organizations'
import { memberOf, pageOf, refuse, type Feature, type Platform, type Request } from '../../platform'
import { makeQuestionnaires, type StoredQuestionnaire } from './questionnaires'
import { answerable, colleaguesAnswers, withResults, type StoredRecord } from './results'

interface ResearchState {
  questionnaires: StoredQuestionnaire[]
  records: StoredRecord[]
}
/**
 * `researchRecordId` matters in `batchSubmit`, which sorts the answers of several records by it.
 */
interface SentAnswer {
  questionId: string
  answer: unknown
  remark?: string
  researchRecordId?: string
}

declare module '../../platform' {
  interface PlatformState {
    research: ResearchState
  }
}

/**
 * Climbs from the member's own organization through the parents until it meets `organizationId` or
 * runs out. With a team under a branch under the company, a team member is among all three, but a
 * member of the branch is not among the team. No `organizationId` admits everybody. The parent
 * chain must have an end, as a circle without the wanted id would keep the loop running.
 */
export const isAmong = (platform: Pick<Platform, 'state'>, memberId: string, organizationId?: string): boolean => {
  if (!organizationId) return true
  let own: Organization | undefined = organizationOf(platform, findMember(platform, memberId)?.organizationId ?? '')
  while (own && own.id !== organizationId) own = own.parentId ? organizationOf(platform, own.parentId) : undefined
  return Boolean(own)
}

export const research: Feature<'research'> = {
  key: 'research',
  // Needs two research resources and two classes to be there already, as their ids are taken by
  // position.
  seed({ resources, classes }) {
    const now = Date.now()
    const questionnaires = makeQuestionnaires(
      {
        survey: resources.research[0].id,
        devices: resources.research[1].id,
        class: classes[0].id,
        lecturedClass: classes[1].id,
      },
      now,
    )
    // Two questionnaires have `permitViewCount`, so this makes 2 × 23 = 46 records; the others
    // start with none.
    return {
      questionnaires,
      records: questionnaires.flatMap(questionnaire =>
        questionnaire.permitViewCount ? colleaguesAnswers(questionnaire, 23, now) : [],
      ),
    }
  },
  routes(api, platform) {
    const { state } = platform
    // A function and not a constant, because `keep` and `tran.access` replace the array; a
    // reference taken once would go on showing the old records.
    const records = () => state.research.records
    const find = (id: unknown) =>
      state.research.questionnaires.find(questionnaire => questionnaire.id === String(id)) ??
      refuse(404, 30501, 'no such questionnaire')
    // Finds opened records as well as submitted ones; callers tell them apart by `submitTime`.
    const recordOf = (memberId: string, { id }: StoredQuestionnaire, businessId: string) =>
      records().find(
        record => record.memberId === memberId && record.questionnaireId === id && record.businessId === businessId,
      )
    /** "0" and nothing both stand for no business. */
    const businessOf = (value: unknown) => (value && value !== '0' && value !== 'undefined' ? String(value) : '')

    // The audience comes first, so an outsider gets 403 whatever the dates are. Both ends of the
    // period still count as open.
    function mayAnswer(memberId: string, questionnaire: StoredQuestionnaire) {
      if (!isAmong(platform, memberId, questionnaire.organizationId)) refuse(403, 30502, 'not in the audience')
      if (questionnaire.startTime > Date.now()) refuse(422, 30503, 'not open yet')
      if (questionnaire.endTime < Date.now()) refuse(422, 30504, 'closed')
    }

    function open(request: Request, businessId: string) {
      const memberId = memberOf(request)
      const questionnaire = find(request.query.researchQuestionaryId)
      mayAnswer(memberId, questionnaire)
      if (recordOf(memberId, questionnaire, businessId)?.submitTime) refuse(422, 30505, 'answered already')
      // `evaluates` and `organizationId` serve the checks on this side and stay out of the paper.
      const { evaluates: _evaluates, organizationId: _organizationId, ...shown } = questionnaire
      // Without answers there are no records, or an empty list of them.
      return {
        researchQuestionary: { ...shown, ...(questionnaire.permitViewCount && { researchAnswerRecordMaps: [] }) },
      }
    }

    /** Questions without an answer stand in a record as well. */
    const leftOut = (questionnaire: StoredQuestionnaire, { answers }: StoredRecord) =>
      answerable(questionnaire)
        .filter(({ id }) => !answers.some(({ questionId }) => questionId === id))
        .map(({ id }) => ({ questionId: id, answer: null, remark: null }))

    function showRecord(request: Request) {
      // A record that is opened but not submitted counts as missing here.
      const record =
        records().find(({ id, submitTime }) => id === request.query.researchRecordId && submitTime) ??
        refuse(404, 30501, 'no such record')
      if (record.memberId !== memberOf(request)) refuse(403, 30502, 'the record of somebody else')
      const questionnaire = find(record.questionnaireId)
      // The results cover records of the same business, so the figures for one lecturer don't mix
      // with those for another.
      const {
        evaluates: _evaluates,
        organizationId: _organizationId,
        ...shown
      } = withResults(questionnaire, records(), record.businessId)
      return {
        researchQuestionary: {
          ...shown,
          researchAnswerRecordMaps: [{ researchAnswerRecords: [...record.answers, ...leftOut(questionnaire, record)] }],
        },
      }
    }

    // Works in two passes: the first turns what was sent into storable answers and drops the empty
    // ones, the second looks for what the paper demands among those left. An empty text for a
    // required question is therefore refused as missing. It changes no state, so callers can run
    // it ahead of storing.
    function check(questionnaire: StoredQuestionnaire, sent: SentAnswer[]) {
      const asked = answerable(questionnaire)
      const answers = sent.flatMap(({ questionId, answer, remark = '' }) => {
        const question =
          asked.find(({ id }) => id === questionId) ?? refuse(400, 30506, 'an answer to no question of this paper')
        const text = String(answer ?? '')
        // A choice arrives as option names joined by commas: '0,2' passes if the question has
        // options '0' and '2', while '0,9' fails on '9'. Type 5 is free text and has no options to
        // compare with.
        if (
          text &&
          question.type !== 5 &&
          !text.split(',').every(name => question.questionAttrs!.some(option => option.name === name))
        )
          refuse(400, 30506, 'no such option')
        return text ? [{ questionId, answer: text, remark: String(remark), createTime: Date.now() }] : []
      })
      const has = (id: string) => answers.some(({ questionId }) => questionId === id)
      // Goes through the questions themselves and not through `answerable`, because `required`
      // stands on the matrix. A matrix has no answer under its own id, so its rows are looked up
      // instead.
      for (const { id, type, required, minChoice = 0, subs } of questionnaire.dimensions.flatMap(
        ({ questions }) => questions,
      )) {
        if (required && !(type === 9 ? subs!.some(row => has(row.id)) : has(id)))
          refuse(422, 30506, 'a required answer is missing')
        const chosen = answers.find(({ questionId }) => questionId === id)
        // With `minChoice` 2, the answer '3' splits into one name and is refused. An optional
        // question left empty has no `chosen` and passes.
        if (type === 2 && chosen && chosen.answer.split(',').length < minChoice) refuse(422, 30506, 'too few choices')
      }
      return answers
    }

    // Callers run `mayAnswer` first, as dates and audience aren't looked at here. An opened record
    // hands its id on, so the id that `tran.access` gave out stays valid. `check` runs while the
    // record is built, before the array is replaced, so refused answers leave the stored records
    // as they were.
    function keep(memberId: string, questionnaire: StoredQuestionnaire, businessId: string, sent: SentAnswer[]) {
      const former = recordOf(memberId, questionnaire, businessId)
      if (former?.submitTime) refuse(422, 30505, 'answered already')
      const record: StoredRecord = {
        id: former?.id ?? `${questionnaire.id}-${memberId}-${businessId || 'own'}`,
        questionnaireId: questionnaire.id,
        memberId,
        businessId,
        answers: check(questionnaire, sent),
        submitTime: Date.now(),
      }
      state.research.records = [...records().filter(other => other !== former), record]
      return { researchRecordId: record.id }
    }

    // The answers come as JSON text inside the body; malformed text makes JSON.parse throw.
    const sentAnswers = (request: Request) => JSON.parse(String(request.body.researchAnswerRecords)) as SentAnswer[]

    api.get(`/${res.access}`, (request, response) => {
      const memberId = memberOf(request)
      const questionnaire = find(request.query.researchQuestionaryId)
      const record = recordOf(memberId, questionnaire, '')
      // Looked at before `mayAnswer`, so members still reach their record after the questionnaire
      // has closed.
      if (record?.submitTime)
        return void response.json({
          researchRecordId: record.id,
          permitViewCount: Boolean(questionnaire.permitViewCount),
        })
      mayAnswer(memberId, questionnaire)
      response.json({})
    })
    api.get(`/${tran.access}`, (request, response) => {
      const memberId = memberOf(request)
      const questionnaire = find(request.query.researchQuestionaryId)
      const { lecturers } = questionnaire.evaluates ?? {}
      const businessId = businessOf(request.query.businessId)
      // The record for the first lecturer stands for all of them, since `batchSubmit` submits them
      // together. A list of lecturers must therefore have at least one entry.
      const finished = recordOf(memberId, questionnaire, lecturers?.[0].id ?? businessId)
      if (finished?.submitTime) {
        const researchRecords = lecturers?.flatMap(({ id }) => {
          const record = recordOf(memberId, questionnaire, id)
          return record ? [{ id: record.id, businessId: id }] : []
        })
        return void response.json({ researchRecordId: finished.id, permitViewCount: true, lecturers, researchRecords })
      }
      mayAnswer(memberId, questionnaire)
      if (!lecturers) return void response.json({})
      const own = lecturers.map(
        ({ id }) =>
          recordOf(memberId, questionnaire, id) ?? {
            id: `${questionnaire.id}-${memberId}-${id}`,
            questionnaireId: questionnaire.id,
            memberId,
            businessId: id,
            answers: [],
          },
      )
      // The Set compares by identity, and records found by `recordOf` are the stored objects
      // themselves. With three lecturers the first visit adds three records and a second visit
      // adds none.
      state.research.records = [...new Set([...records(), ...own])]
      response.json({ lecturers, researchRecords: own.map(({ id, businessId }) => ({ id, businessId })) })
    })
    api.get(`/${res.researchDetail}`, (request, response) => {
      response.json(open(request, businessOf(request.query.businessId)))
    })
    api.get(`/${tran.researchDetail}`, (request, response) => {
      response.json(open(request, businessOf(request.query.classId)))
    })
    api.get(`/${res.detail}`, (request, response) => {
      response.json(showRecord(request))
    })
    api.get(`/${tran.researchView}`, (request, response) => {
      response.json(showRecord(request))
    })

    const submit = (business: 'businessId' | 'classId') => (request: Request) => {
      const memberId = memberOf(request)
      const questionnaire = find(request.body.researchQuestionaryId)
      mayAnswer(memberId, questionnaire)
      // An array of one, so the reply has the same form as that of `batchSubmit`.
      return [keep(memberId, questionnaire, businessOf(request.body[business]), sentAnswers(request))]
    }
    api.post(`/${res.submit}`, (request, response) => {
      response.json(submit('businessId')(request))
    })
    api.post(`/${tran.researchSubmit}`, (request, response) => {
      response.json(submit('classId')(request))
    })
    api.post(`/${res.batchSubmit}`, (request, response) => {
      const memberId = memberOf(request)
      const questionnaire = find(request.body.researchQuestionaryId)
      mayAnswer(memberId, questionnaire)
      const sent = sentAnswers(request)
      // These are the records that `tran.access` opened. Each one goes through `check`, so a
      // lecturer whose required answers are absent from the request holds up the whole batch.
      const own = records().filter(
        record => record.memberId === memberId && record.questionnaireId === questionnaire.id && !record.submitTime,
      )
      const parts = own.map(record => ({
        record,
        answers: sent.filter(({ researchRecordId }) => researchRecordId === record.id),
      }))
      // All or none.
      for (const { answers } of parts) check(questionnaire, answers)
      response.json(parts.map(({ record, answers }) => keep(memberId, questionnaire, record.businessId, answers)))
    })

    api.get(`/${res.list}`, (request, response) => {
      const memberId = memberOf(request)
      const { status = '0', classId } = request.query
      const now = Date.now()
      // The position is the `status` of the request: '0' running, '1' still to come, '2' over.
      // Another value finds no test and gives an empty list.
      const stages = [
        ({ startTime, endTime }: StoredQuestionnaire) => startTime <= now && endTime >= now,
        ({ startTime }: StoredQuestionnaire) => startTime > now,
        ({ endTime }: StoredQuestionnaire) => endTime < now,
      ]
      // With a `classId` the list holds the evaluations of that class at any stage and `status`
      // plays no part; without one, evaluations are left out.
      const found = state.research.questionnaires.filter(
        questionnaire =>
          isAmong(platform, memberId, questionnaire.organizationId) &&
          (classId
            ? questionnaire.evaluates?.classId === classId
            : !questionnaire.evaluates && stages[Number(status)]?.(questionnaire)),
      )
      response.json(
        pageOf(
          request,
          found.map(({ id, name, startTime, endTime }): ResearchRow => {
            // A member who rated three lecturers has three submitted records here, so members are
            // counted through a Set: `joinNumber` goes up by 1, not by 3.
            const answered = records().filter(record => record.questionnaireId === id && record.submitTime)
            return {
              id,
              name,
              startTime,
              endTime,
              joinNumber: new Set(answered.map(record => record.memberId)).size,
              finished: answered.some(record => record.memberId === memberId),
            }
          }),
        ),
      )
    })
  },
}
