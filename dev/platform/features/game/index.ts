/*
 * Runs a quiz game with levels, rankings and challenges between two members. A round is opened by
 * POST, takes answers one after the other and is ended by `close`, which alone decides on passing,
 * experience and points here. Progress isn't stored by itself: passed levels, experience, streaks
 * and errors left are worked out from `state.game.rounds` whenever they are needed. Hence a change
 * to a stored round shows at once in levels and ranking. Right answers leave the server only
 * through the review of a finished round.
 */
import { gameAPI } from '../../../../src/api/game'
import type {
  Challenger,
  GameAnswer,
  GameChallenge,
  GameLevel,
  GamePaper,
  GameQuestionRecord,
  GameRanking,
  GameResult,
  GameVerdict,
} from '../../../../src/apis/game'
import type { BankQuestion } from '../exam/questions'
import { findMember, organizationOf } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import { memberOf, pageOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { bookPoints } from '../points'
import { makeGames, makeRounds, type StoredChallenge, type StoredGame, type StoredRound } from './seed'

declare module '../../platform' {
  interface PlatformState {
    game: { games: StoredGame[]; rounds: StoredRound[]; challenges: StoredChallenge[] }
  }
}

/**
 * 0 gives A, 1 gives B; the letters run out after index 25.
 */
const keyOf = (index: number) => String.fromCharCode(65 + index)

/** True or false comes with "0" first, as authors' tools write it. */
const optionsOf = ({ id, type, options, answer }: BankQuestion) =>
  (type === 3 ? ['0', '1'].map(value => ({ id: `${id}-${value}`, value, isRight: value === answer })) : options).map(
    (option, index) => ({ ...option, name: keyOf(index) }),
  )

/**
 * Sorted names joined by commas, such as "A,C". `isRight` brings the member's keys into the same
 * form, so the order of ticking doesn't matter, but a missing or extra key makes the answer wrong.
 */
const rightAnswer = (question: BankQuestion) =>
  optionsOf(question)
    .filter(({ isRight }) => isRight)
    .map(({ name }) => name)
    .sort()
    .join()
/** Keys come in the order in which they were ticked. */
const isRight = (question: BankQuestion, answer: string) => answer.split(',').sort().join() === rightAnswer(question)

/** What is right stays here until the round is over. */
const asPlayed = (question: BankQuestion): GameQuestionRecord => ({
  id: question.id,
  type: question.type,
  content: question.content,
  questionAttrCopys: optionsOf(question).map(({ id, name, value }) => ({ id, name, value })),
})
/**
 * Starts from the played form and replaces its options by ones with the verdict. For an unanswered
 * question the default splits into one empty name, which matches no option, so nothing is marked
 * as chosen.
 */
const asReviewed = (question: BankQuestion, answer = ''): GameQuestionRecord => ({
  ...asPlayed(question),
  questionAttrCopys: optionsOf(question).map(option => ({
    ...option,
    isRight: Number(option.isRight),
    isChoose: Number(answer.split(',').includes(option.name)),
  })),
})

const rightOnes = ({ answers }: StoredRound) => answers.filter(({ isRight }) => isRight).length
/**
 * A wrong answer sets the count back, so what remains is the run at the end: right, wrong, right,
 * right gives 2.
 */
const lastStreak = ({ answers }: StoredRound) => answers.reduce((length, { isRight }) => (isRight ? length + 1 : 0), 0)
/**
 * Takes the closing streak after each answer and keeps the highest. The leading 0 covers a round
 * without answers, where `Math.max` would otherwise give -Infinity.
 */
const longestStreak = (round: StoredRound) =>
  Math.max(0, ...round.answers.map((_, index) => lastStreak({ ...round, answers: round.answers.slice(0, index + 1) })))
/**
 * With three errors allowed, five answers and three of them right, one is left. A game without
 * `errorTimes` gives undefined, which never equals the 0 that ends a round early.
 */
const errorsLeft = (game: StoredGame, round: StoredRound) =>
  game.errorTimes && Math.max(0, game.errorTimes - (round.answers.length - rightOnes(round)))

const findGame = ({ game }: PlatformState, id: unknown) =>
  game.games.find(one => one.id === String(id)) ?? refuse(404, 30701, 'no such game')
/**
 * Without a `gameId` the rounds of all games are taken, as `experienceOf` needs.
 */
const roundsOf = ({ game }: PlatformState, memberId: string, gameId?: string) =>
  game.rounds.filter(round => round.memberId === memberId && (!gameId || round.gameId === gameId))
/**
 * A set, because a level may have been passed in several rounds. Challenge rounds don't open
 * levels.
 */
const passed = (state: PlatformState, memberId: string, gameId: string) =>
  new Set(
    roundsOf(state, memberId, gameId)
      .filter(({ isPassed, challengeId }) => isPassed && !challengeId)
      .map(({ order }) => order),
  )
const experienceOf = (state: PlatformState, memberId: string) =>
  roundsOf(state, memberId).reduce((sum, { experience }) => sum + experience, 0)

/** Levels open one after the other. */
function levelsOf(state: PlatformState, game: StoredGame, memberId: string): GameLevel[] {
  const done = passed(state, memberId, game.id)
  // The first level not yet passed, even if a later one is: with 0 and 2 done it is 1. When all
  // are done it is -1, and no level is marked as current.
  const next = game.levels.findIndex((_, order) => !done.has(order))
  return game.levels.map(({ id, integral }, order) => ({
    id,
    order,
    integral,
    isPassed: done.has(order),
    cur: order === next,
  }))
}

/** What a round is worth, once. Challenges are played for the honour. */
function close(state: PlatformState, game: StoredGame, round: StoredRound, wasGivenUp = false) {
  const { integral, questions } = game.levels[round.order]
  const isWhole = round.answers.length === questions.length
  // Has to be read before the round itself is marked as passed below; otherwise each first pass
  // would look like a repeat and earn no points.
  const wasPassed = passed(state, round.memberId, game.id).has(round.order)
  // Where errors are limited, at least one must be left: three allowed means passing with two
  // wrong at most. Elsewhere 60 percent must be right, 3 out of 5.
  const isPassed =
    !wasGivenUp &&
    isWhole &&
    (game.errorTimes ? errorsLeft(game, round)! > 0 : rightOnes(round) >= questions.length * 0.6)
  Object.assign(round, { isOver: true, isPassed })
  // The round is over by now, but challenges and abandoned rounds keep their experience and points
  // as they were.
  if (round.challengeId || wasGivenUp) return
  // Four right answers bring 40 until the level has been passed and 4 afterwards. A failed round
  // earns them, too.
  round.experience = rightOnes(round) * (wasPassed ? 1 : 10)
  // Points are given only for the first pass of a level.
  if (!isPassed || wasPassed) return
  round.integral = integral
  // The booking carries the round's id, and the same amount is kept in the round for its result
  // page.
  bookPoints(state, { memberId: round.memberId, points: integral, kind: 'game', name: game.name, businessId: round.id })
}

function rankingOf(state: PlatformState, memberId: string, { type, gameId }: Record<string, unknown>) {
  const { members } = state.members
  const own = members.find(({ id }) => id === memberId)!.organizationId
  // With a game the value is the number of its levels passed, without one the experience from all
  // games.
  const valueOf = (id: string) => (gameId ? passed(state, id, String(gameId)).size : experienceOf(state, id))
  // Type 2 limits the list to the member's own organization. Members with a value of 0 are left
  // out before ranks are given. Equal values still get different ranks, in the order of the member
  // list, as the sort is stable.
  return members
    .filter(({ organizationId }) => Number(type) !== 2 || organizationId === own)
    .map(({ id, name, organizationId }) => ({
      id,
      memberName: name,
      headPortraitPath: portraitOf(state, id, name),
      departmentName: organizationOf({ state }, organizationId).name,
      value: valueOf(id),
    }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value)
    .map(({ value, ...row }, index) => ({
      ...row,
      rank: index + 1,
      ...(gameId ? { level: value } : { experience: value }),
    }))
}

export const game: Feature<'game'> = {
  key: 'game',
  seed(state) {
    const levels = ['见习店员', '初级店员', '资深店员', '金牌导购', '王牌店长']
    // The setting is JSON in a string, with the thresholds as strings inside it. Names and
    // thresholds are paired by index, so both lists must stay equally long.
    state.rules.GAME_LEVEL_SETTINGS = {
      value: JSON.stringify(levels.map((name, index) => ({ name, exp: String([0, 100, 300, 600, 1000][index]) }))),
      organizationId: 'org-root',
    }
    const games = makeGames()
    // Rounds are made from the same `games` that are returned, so their game ids and levels fit.
    return { games, rounds: makeRounds(state, games), challenges: [] }
  },
  routes(api, platform) {
    const { state } = platform
    // Somebody else's round gets the same 404 as one that doesn't exist.
    const ownRound = (request: Request) => {
      const memberId = memberOf(request)
      return (
        state.game.rounds.find(({ id, memberId: owner }) => id === request.params.id && owner === memberId) ??
        refuse(404, 30705, 'no such round')
      )
    }
    const findChallenge = (id: unknown) =>
      state.game.challenges.find(one => one.id === String(id)) ?? refuse(404, 30703, 'no such challenge')

    api.get(`/${gameAPI.member}`, (request, response) => {
      const experience = experienceOf(state, memberOf(request))
      // Who has never played has no figure.
      response.json(experience ? { experience: String(experience) } : {})
    })
    api.get(`/${gameAPI.list}`, (request, response) => {
      memberOf(request)
      // Type '1' asks for the games whose `list` is '1'; any other type, or none, gives the rest.
      const rows = state.game.games.filter(({ list }) => (list === '1') === (request.query.type === '1'))
      response.json(
        pageOf(
          request,
          rows.map(({ id, name, coverPath, type }) => ({ id, name, coverPath, type })),
        ),
      )
    })
    api.get(`/${gameAPI.levels}/:id`, (request, response) => {
      const found = findGame(state, request.params.id)
      // Flags change their form on the way out: `isPassed` becomes 1 or 0, `cur` the text '1' or
      // '0'.
      response.json({
        id: found.id,
        name: found.name,
        items: levelsOf(state, found, memberOf(request)).map(level => ({
          ...level,
          isPassed: Number(level.isPassed),
          cur: level.cur ? '1' : '0',
        })),
      })
    })
    api.get(`/${gameAPI.ranking}`, (request, response) => {
      const memberId = memberOf(request)
      const rows = rankingOf(state, memberId, request.query)
      // `mine` is looked up in the whole ranking, so members see their rank even when it is on
      // another page. It is undefined for those without a value.
      response.json({ ...pageOf(request, rows), mine: rows.find(({ id }) => id === memberId) } satisfies GameRanking)
    })

    api.post(`/${gameAPI.records}`, (request, response) => {
      const memberId = memberOf(request)
      const { gameId, challengeId } = request.body
      const order = Number(request.body.order)
      const found = findGame(state, gameId)
      // An `order` that isn't a number or lies outside the levels finds nothing and is refused.
      const level = levelsOf(state, found, memberId)[order] ?? refuse(404, 30701, 'no such level')
      // A challenge round skips the test for open levels; without a challenge, the level must be
      // passed or current.
      if (challengeId) {
        const { memberIds } = findChallenge(challengeId)
        // `push` returns the new length: the second member makes it 2 and is in, a third makes it
        // 3 and is taken out again before the refusal. Whoever is already in isn't added twice.
        if (!memberIds.includes(memberId) && memberIds.push(memberId) > 2) {
          memberIds.pop()
          refuse(422, 30704, 'accepted by somebody else')
        }
      } else if (!level.isPassed && !level.cur) refuse(422, 30702, 'level not open')

      // Ordinary rounds have no `challengeId`, so they never match a challenge round of the same
      // level.
      const isSame = (round: StoredRound) =>
        round.memberId === memberId &&
        round.gameId === found.id &&
        round.order === order &&
        round.challengeId === challengeId
      // An unfinished round is resumed. A finished one is skipped in ordinary play, so a new round
      // starts, but still found for a challenge, which then refuses a second try.
      let round = state.game.rounds.find(one => isSame(one) && (challengeId || !one.isOver))
      if (round?.isOver) refuse(422, 30706, 'played already')
      // The id comes from the number of rounds, so it stays unique only as long as rounds aren't
      // removed.
      if (!round)
        state.game.rounds.push(
          (round = {
            id: String(36_001 + state.game.rounds.length),
            memberId,
            gameId: found.id,
            order,
            challengeId,
            answers: [],
            isOver: false,
            isPassed: false,
            integral: 0,
            experience: 0,
          }),
        )
      // `answered` tells the client where to go on in a resumed round; the questions go out
      // without what is right.
      response.json({
        id: round.id,
        time: found.time,
        questions: found.levels[order].questions.map(asPlayed),
        answered: round.answers.length,
        errorTimes: errorsLeft(found, round),
      } satisfies GamePaper)
    })
    api.post(`/${gameAPI.records}/:id/answers`, (request, response) => {
      const round = ownRound(request)
      const found = findGame(state, round.gameId)
      const { questions } = found.levels[round.order]
      const answers = request.body.answers as GameAnswer[]
      // Answers may be sent again or in batches. With two stored, those for places 0 and 1 are
      // passed over, place 2 is taken and place 3 is refused until 2 is there. Answers before a
      // refused one stay stored.
      for (const { questionId, answer } of answers) {
        const place = questions.findIndex(({ id }) => id === questionId)
        if (place < 0 || place > round.answers.length) refuse(422, 30705, 'not the next question')
        // What was answered stays answered.
        if (place < round.answers.length || round.isOver) continue
        // The verdict is fixed on arrival, and the place in `answers` is the place of the
        // question, which review and streaks rely on.
        round.answers.push({ answer, isRight: isRight(questions[place], answer) })
        // Ends the round at the last question or with the last error allowed; later answers in the
        // same batch then have no effect.
        if (round.answers.length === questions.length || errorsLeft(found, round) === 0) close(state, found, round)
      }
      // `isRight` is about the first answer sent, while the other fields describe the round after
      // the whole batch. An empty batch gives -1 and so false.
      const first = questions.findIndex(({ id }) => id === answers[0]?.questionId)
      response.json({
        isRight: Boolean(round.answers[first]?.isRight),
        catenate: lastStreak(round),
        errorTimes: errorsLeft(found, round),
        isOver: round.isOver,
        isPassed: round.isPassed,
      } satisfies GameVerdict)
    })
    api.post(`/${gameAPI.records}/:id/abandon`, (request, response) => {
      const round = ownRound(request)
      // A finished round keeps its result; giving up matters only while it is running.
      if (!round.isOver) close(state, findGame(state, round.gameId), round, true)
      response.json({ result: 1 })
    })
    api.get(`/${gameAPI.records}/:id`, (request, response) => {
      const round = ownRound(request)
      const found = findGame(state, round.gameId)
      const { id, gameId, order, isPassed, integral, experience } = round
      // Only a passed, ordinary round in a game of type 1 leads on. In a game of five levels,
      // order 3 leads to 4, and 4 to nothing.
      const hasNext = isPassed && found.type === 1 && !round.challengeId && order + 1 < found.levels.length
      response.json({
        id,
        gameId,
        gameName: found.name,
        order,
        isPassed,
        integral,
        experience,
        correctNum: rightOnes(round),
        questionNum: found.levels[order].questions.length,
        maxCatenate: longestStreak(round),
        nextOrder: hasNext ? order + 1 : undefined,
      } satisfies GameResult)
    })
    api.get(`/${gameAPI.records}/:id/review`, (request, response) => {
      const round = ownRound(request)
      // The answer below marks the right options, so it must wait until nothing more can be
      // answered.
      if (!round.isOver) refuse(422, 30707, 'still being played')
      const { questions } = findGame(state, round.gameId).levels[round.order]
      response.json({
        paper: {
          questionNum: questions.length,
          questions: questions.map((question, index) => asReviewed(question, round.answers[index]?.answer)),
        },
      })
    })

    api.post(`/${gameAPI.challenges}`, (request, response) => {
      const memberId = memberOf(request)
      const { id: gameId } = findGame(state, request.body.gameId)
      // The joined ids equal the member's own only while nobody else has accepted. Such a waiting
      // challenge is reused; once somebody has joined, a new one is made.
      let challenge = state.game.challenges.find(one => one.gameId === gameId && one.memberIds.join() === memberId)
      if (!challenge)
        state.game.challenges.push(
          (challenge = { id: String(38_001 + state.game.challenges.length), gameId, memberIds: [memberId] }),
        )
      response.json({ id: challenge.id })
    })
    api.get(`/${gameAPI.challenges}/:id`, (request, response) => {
      const own = memberOf(request)
      const { id, gameId, memberIds } = findChallenge(request.params.id)
      // The number of questions is taken from the first level of the game.
      const {
        name: gameName,
        levels: [{ questions }],
      } = findGame(state, gameId)
      const players = memberIds.map((memberId): Challenger => {
        const round = state.game.rounds.find(one => one.challengeId === id && one.memberId === memberId)
        const { name } = findMember(platform, memberId)!
        // The round's id is given only for the member who asks, since `ownRound` would refuse them
        // the other's anyway.
        const player = {
          id: memberId,
          memberName: name,
          headPortraitPath: portraitOf(state, memberId, name),
          isMe: memberId === own,
          gameRecordId: memberId === own ? round?.id : undefined,
          isOver: Boolean(round?.isOver),
        }
        // Who still plays doesn't learn what there is to beat.
        return round?.isOver ? { ...player, correctNum: rightOnes(round), maxCatenate: longestStreak(round) } : player
      })
      response.json({ id, gameId, gameName, questionNum: questions.length, players } satisfies GameChallenge)
    })
  },
  actions: {
    /** "1" the red look, "0" the usual one. */
    gameTheme({ state }, { value }: { value: string }) {
      // The text is encoded once more, so "1" is stored with its quotes and has to be parsed by
      // whoever reads the rule.
      state.rules.GAME_THEME_CONFIG = { value: JSON.stringify(value), organizationId: 'org-root' }
    },
  },
}
