/*
 * Serves practice papers, from opening one to judging it and keeping what went wrong. Entering
 * stores an attempt and sends copies of its questions; submitting finds that attempt again, judges
 * it against the question bank, and updates the bank's statistics, the member's wrong book and the
 * collected questions. The lists are worked out from the same state. An attempt has to be entered
 * before it can be submitted, and a second submission changes nothing.
 */
import { practice as address } from '../../../../src/api/practice'
import type {
  PracticeAnswerRecord,
  PracticeAttempt,
  PracticeCategory,
  PracticeQuestion,
} from '../../../../src/apis/practice'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { categories, makePractices, type BankQuestion, type StoredPractice } from './practices'

/**
 * `fromWrong` tells a repetition of wrong questions from a full run. `submitted` stays undefined
 * until the answers are judged, and from then on closes the attempt.
 */
interface StoredAttempt {
  id: string
  practiceId: string
  memberId: string
  fromWrong: boolean
  questionIds: string[]
  submitted?: { right: number; time: string }
}

interface PracticeState {
  questions: BankQuestion[]
  practices: StoredPractice[]
  attempts: StoredAttempt[]
  /** Questions that a member answered wrong or collected, by "member/practice". */
  wrongBook: Record<string, string[]>
  /** Collected questions by member. */
  favorites: Record<string, string[]>
}

declare module '../../platform' {
  interface PlatformState {
    practice: PracticeState
  }
}

const copyMark = '-copy-'

export const practice: Feature<'practice'> = {
  key: 'practice',
  // The ids in the wrong book follow from positions in the bank, so reordering the display
  // questions there changes what this entry means.
  seed: ({
    members: {
      members: [first],
    },
  }) => ({
    ...makePractices(Date.now()),
    attempts: [],
    favorites: {},
    wrongBook: { [`${first.id}/practice-display`]: ['pq-display-2', 'pq-display-3'] },
  }),
  routes(api, { state }) {
    const now = () => Date.now()
    const find = (id: unknown) =>
      state.practice.practices.find(practice => practice.id === String(id)) ?? refuse(404, 30601, 'no such practice')
    const wrongOf = (memberId: string, practiceId: string) =>
      state.practice.wrongBook[`${memberId}/${practiceId}`] ?? []
    const favoritesOf = (memberId: string) => state.practice.favorites[memberId] ?? []

    const copyOf = (question: BankQuestion, order: number, attemptId: string, memberId: string): PracticeQuestion => {
      const { id, type, content, options, parsing, answerTimes, rightTimes, wrongChoices, mediaId, mediaType } =
        question
      // Puts the position most often chosen wrongly first: { 0: 30, 2: 79 } gives "2". Without
      // wrong choices `worst` is undefined.
      const [worst] = Object.entries(wrongChoices).sort(([, first], [, second]) => second - first)
      // `name` has to follow the spread, or the option's text would replace the number.
      // `rightRate` is in millionths: 91 right of 200 gives 455000, and a question nobody answered
      // gives 0 instead of a division by zero.
      return {
        id: `${attemptId}${copyMark}${id}`,
        originalQuestionId: id,
        type,
        content,
        order,
        parsing,
        mediaId,
        mediaType,
        practiceQuestionAttrCopys: options.map(option => ({
          id: `${id}-${option.name}`,
          ...option,
          name: Number(option.name) as never,
        })),
        answerAnalysis: {
          answerTimes,
          rightRate: answerTimes ? Math.round((1_000_000 * rightTimes) / answerTimes) : 0,
          errorOptional: worst?.[0] ?? '',
        },
        isFavorite: favoritesOf(memberId).includes(id) ? 1 : 0,
      }
    }

    api.get(`/${address.enter}`, (request, response) => {
      const memberId = memberOf(request)
      const { id, name, ableTime, disableTime, questionIds } = find(request.query.practiceId)
      const fromWrong = request.query.from === 'wrong'
      if (ableTime > now()) refuse(422, 30602, 'not open yet')
      // A closed practice can still be entered for its wrong questions; one that hasn't opened yet
      // can't be entered either way.
      if (disableTime < now() && !fromWrong) refuse(422, 30603, 'closed')
      const asked = fromWrong ? wrongOf(memberId, id) : questionIds
      if (!asked.length) refuse(422, 30604, 'no wrong questions left')
      // The stored ids fix which questions may be answered later, even if the wrong book changes
      // in between.
      const attempt: StoredAttempt = {
        id: `attempt-${state.practice.attempts.length + 1}`,
        practiceId: id,
        memberId,
        fromWrong,
        questionIds: [...asked],
      }
      state.practice.attempts.push(attempt)
      const practiceQuestions = asked.map((questionId, order) =>
        copyOf(
          state.practice.questions.find(question => question.id === questionId)!,
          order + 1,
          attempt.id,
          memberId,
        ),
      )
      const answer: PracticeAttempt = {
        id: attempt.id,
        practiceId: id,
        memberId,
        practiceName: name,
        paper: { practiceQuestions, questionNum: practiceQuestions.length },
      }
      response.json(answer)
    })

    /** Judges for itself; what the client thinks of an answer doesn't count. */
    function submit(request: Request, fromWrong: boolean) {
      const memberId = memberOf(request)
      const attempt =
        state.practice.attempts.find(({ id }) => id === request.body.practiceRecordId) ??
        refuse(404, 30601, 'no such attempt')
      // A full run can't be handed in as a repetition of wrong questions, nor the other way round.
      // This stands before the repeated answer below, so nobody hears another member's result.
      if (
        attempt.memberId !== memberId ||
        attempt.practiceId !== request.body.practiceId ||
        attempt.fromWrong !== fromWrong
      )
        refuse(400, 30605, 'the attempt of something else')
      // A client that lost the answer sends the same again.
      if (attempt.submitted) return { rightNum: attempt.submitted.right }
      // Sets keep a question from being listed twice. They are written back after the loop, so a
      // refusal inside it leaves both lists as they were.
      const wrong = new Set(wrongOf(memberId, attempt.practiceId))
      const favorites = new Set(favoritesOf(memberId))
      let rightNum = 0
      for (const { originalQuestionId, answer, errorRule } of JSON.parse(
        String(request.body.answerRecords),
      ) as PracticeAnswerRecord[]) {
        if (!attempt.questionIds.includes(originalQuestionId)) refuse(400, 30605, 'a question of another paper')
        const question = state.practice.questions.find(({ id }) => id === originalQuestionId)!
        const chosen = answer.split(',').filter(Boolean)
        // Right means exactly the right options: where 0 and 2 are right, "0,2" passes, while "0"
        // and "0,1,2" fail.
        const isRight = question.options.every(option => chosen.includes(option.name) === Boolean(option.isRight))
        favorites[errorRule ? 'add' : 'delete'](originalQuestionId)
        // A question left blank doesn't touch the statistics.
        if (chosen.length) {
          question.answerTimes++
          if (isRight) {
            question.rightTimes++
            rightNum++
          }
          question.options.forEach((option, position) => {
            if (chosen.includes(option.name) && !option.isRight)
              question.wrongChoices[position] = (question.wrongChoices[position] ?? 0) + 1
          })
        }
        // A collected question enters the wrong book even when answered right, and leaves it with
        // a right answer that comes without `errorRule`. A blank one without that mark keeps
        // whatever place it had.
        if (errorRule || (chosen.length && !isRight)) wrong.add(originalQuestionId)
        else if (isRight) wrong.delete(originalQuestionId)
      }
      state.practice.wrongBook[`${memberId}/${attempt.practiceId}`] = [...wrong]
      state.practice.favorites[memberId] = [...favorites]
      attempt.submitted = { right: rightNum, time: String(request.body.time ?? '') }
      return { rightNum }
    }
    api.post(`/${address.submit}`, (request, response) => {
      response.json(submit(request, false))
    })
    api.post(`/${address.submitError}`, (request, response) => {
      response.json(submit(request, true))
    })

    const within = (nodes: PracticeCategory[], id: string): PracticeCategory | undefined => {
      for (const node of nodes) {
        const found = node.id === id ? node : within(node.children ?? [], id)
        if (found) return found
      }
    }
    // A category with everything under it: pc-safety gives pc-safety, pc-food and pc-fire.
    // Filtering by the chosen id alone would miss practices filed further down.
    const idsBelow = ({ id, children = [] }: PracticeCategory): string[] => [id!, ...children.flatMap(idsBelow)]
    const flat = (nodes: PracticeCategory[] = []): PracticeCategory[] =>
      nodes.flatMap(({ children, ...node }) => [node, ...flat(children)])

    api.get(`/${address.practicelassifyChild}`, (request, response) => {
      memberOf(request)
      const { parentId } = request.query
      // Parents come before their children. An unknown parent or a leaf ends in undefined, for
      // which `flat` takes an empty list.
      response.json(flat(parentId ? within(categories, String(parentId))?.children : categories))
    })

    const lineOf = ({ id, name, ableTime, disableTime, questionIds }: StoredPractice) => ({
      id,
      name,
      ableTime,
      disableTime,
      practiceQuestionNum: questionIds.length,
    })
    api.get(`/${address.mockTests}`, (request, response) => {
      memberOf(request)
      const { categoryId, mockId } = request.query
      const category = categoryId || mockId ? within(categories, String(categoryId || mockId)) : undefined
      // No category asked leaves `ids` undefined and filters nothing; an unknown one gives an
      // empty list and so no rows.
      const ids = categoryId || mockId ? (category ? idsBelow(category) : []) : undefined
      response.json(
        pageOf(
          request,
          state.practice.practices
            .filter(one => one.disableTime > now() && (!ids || ids.includes(one.categoryId)))
            .map(lineOf),
        ),
      )
    })
    api.get(`/${address.own}`, (request, response) => {
      const memberId = memberOf(request)
      const { statusType, isArchive } = request.query
      const rows = state.practice.practices
        .filter(({ ableTime }) => ableTime <= now())
        .map(one => {
          const { practiceQuestionNum, ...line } = lineOf(one)
          const taken = state.practice.attempts.filter(
            attempt =>
              attempt.memberId === memberId && attempt.practiceId === one.id && !attempt.fromWrong && attempt.submitted,
          )
          // A share from 0 to 1 over the submitted full runs: with 5 questions, runs of 3 and 4
          // right give 7 / 10 = 0.7. `copyOf` uses another scale.
          const rightRate = taken.length
            ? taken.reduce((sum, { submitted }) => sum + submitted!.right, 0) / (taken.length * practiceQuestionNum)
            : 0
          return { ...line, startStatus: one.disableTime > now() ? 1 : 2, examCount: taken.length, rightRate }
        })
      // The archive takes what was submitted at least once, open or closed, and ignores
      // `statusType`; otherwise 1 asks for open practices and 2 for closed ones.
      response.json(
        pageOf(
          request,
          rows.filter(row =>
            String(isArchive) === 'true' ? row.examCount > 0 : row.startStatus === Number(statusType),
          ),
        ),
      )
    })
    api.get(`/${address.wrong}`, (request, response) => {
      const memberId = memberOf(request)
      response.json(
        pageOf(
          request,
          state.practice.practices
            .map(({ id, name }) => ({ id, name, errorCount: wrongOf(memberId, id).length }))
            .filter(({ errorCount }) => errorCount),
        ),
      )
    })
  },
}
