/*
 * Seeds and serves what members do in competitions, over state held in memory. The handlers work
 * out the member with memberOf, look up the competition, work or entry, turn down what isn't
 * allowed through refuse, and answer mostly through sendIds. Sign-ups, likes, votes and scores
 * live in state.matches and point by id to competitions and works in state.competitions, whose
 * counters are changed in place. The code after a refuse relies on it not returning. A work has
 * one entry per stage it reached, and judging goes by entry, while likes and votes go by work.
 */
import { widgetAPI } from '../../../../packages/service/api'
import { matchApi } from '../../../../src/api/match'
import type {
  JudgedWork,
  Operation,
  OwnWork,
  Registration,
  Stage,
  StageResult,
  WorkDetail,
} from '../../../../src/apis/microclass'
import {
  findCompetition,
  findWork,
  isOver,
  presentStage,
  worksFor,
  type StoredCompetition,
  type StoredStage,
  type StoredWork,
} from '.'
import { memberOf, pageOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { makeId } from '../comments/seed'
import { sendIds } from '../courseStudy/sendIds'
import { itemsOf, scoreTable } from './scoreTable'

/**
 * The rows serve as tables with a combined key: one registration per competition and member, one
 * operation per work, member and type, one score per entry and member. The handlers look for an
 * existing row before they push, and the lookups rely on that, as they take the first match.
 */
interface MatchesState {
  registrations: (Registration & { competitionId: string; memberId: string })[]
  /**
   * An operationType of 0 is a like, counted in praiseTotal, and 1 is a vote, counted in
   * voteTotal.
   */
  operations: { workId: string; memberId: string; operationType: Operation; createTime: number }[]
  /** By entry and juror; `answers` to the questions of a table, by their id. */
  scores: { entryId: string; memberId: string; score: number; answers?: Record<string, string> }[]
}

/**
 * Adds this feature's slice to the shared state type, so that `state.matches` is typed wherever
 * PlatformState is used.
 */
declare module '../../platform' {
  interface PlatformState {
    matches: MatchesState
  }
}

/**
 * A reviewStatus is 0 while a sign-up waits, 1 once approved, 2 when turned down with a note and 3
 * when cancelled. The order matters: signing up tests for less than 2, and approveSignUps takes 0
 * as false.
 */
const approved = 1
const cancelled = 3

const said = [
  '太实用了，明天晨会就放给大家看。',
  '请问背景音乐可以用吗？',
  '我们店也报名了！',
  '复赛什么时候公布？',
  '节奏可以再快一点。',
]

/** What members do in competitions: they sign up, like, vote, comment and judge. */
export const matches: Feature<'matches'> = {
  key: 'matches',
  // Needs members, competitions and comments to be filled already: it reads at least five members,
  // five competitions and five works, and the first two works need two entries each. It returns
  // its own slice but pushes the comments straight into the shared array.
  seed({ members: { members }, competitions: { items, works }, comments }) {
    const now = Date.now()
    // The hole skips the third member, who gets no sign-up or comment here but gives the seeded
    // score below, through `members[2]`.
    const [lina, wangqiang, , zhaoming, sunli] = members.map(({ id }) => id)
    // Adds `length` comments to one thing, the newest first and each 47 minutes older than the one
    // before. Texts repeat after five, so later ones get a number to stay distinct: index 7 takes
    // the third text with 8 behind it, and is 8 × 47 = 376 minutes old.
    const on = (businessId: string, length: number) => {
      for (let index = 0; index < length; index++) {
        comments.push({
          id: makeId(),
          businessId,
          businessType: 9,
          memberId: [zhaoming, lina, sunli, wangqiang][index % 4],
          content: `${said[index % said.length]}${index >= said.length ? `（${index + 1}）` : ''}`,
          createTime: now - (index + 1) * 47 * 60_000,
          praises: new Map(),
          replies: [],
        })
      }
    }
    // Comments on a competition are kept under its plain id, those on a work under the id of one
    // of its entries followed by `#1`.
    on(items[0].id, 25)
    on(`${works[0].entries[1].id}#1`, 2)
    on(`${works[0].entries[0].id}#1`, 3)
    // One member is approved in three competitions and another is turned down, so both outcomes
    // can be seen. The four operations alternate between like and vote, each 9,000,000 ms or two
    // and a half hours older than the last. They are not added to the totals of the works.
    return {
      registrations: [
        ...[0, 2, 4].map(place => ({ competitionId: items[place].id, memberId: lina, reviewStatus: approved })),
        {
          competitionId: items[1].id,
          memberId: wangqiang,
          reviewStatus: 2,
          reviewNote: '每家门店限报一人，贵店已有同事报名。',
        },
      ],
      operations: works.slice(1, 5).map(({ id: workId }, index) => ({
        workId,
        memberId: lina,
        operationType: (index % 2) as Operation,
        createTime: now - index * 9_000_000,
      })),
      scores: [{ entryId: works[1].entries[1].id, memberId: members[2].id, score: 850 }],
    }
  },
  // The helpers read `state.matches` afresh on each call. Don't keep its operations array in a
  // variable out here: taking back a like or vote replaces that array, and the variable would
  // still hold the old one.
  routes(api, { state }) {
    // Turns a path of the client's API into a route by cutting the query and adding the leading
    // slash: `a/b?c=1` becomes `/a/b`. Where `:id` is appended directly, the path itself has to
    // end in the slash.
    const at = (path: string) => `/${path.split('?')[0]}`
    // Gives the stored row itself, whatever its status, so signing up again and cancelling can
    // change it in place. Undefined if the member never signed up.
    const registrationOf = ({ id }: StoredCompetition, memberId: string) =>
      state.matches.registrations.find(one => one.competitionId === id && one.memberId === memberId)
    // Picks the fields of a stage that clients get. Others, such as isJudged, stay behind unless
    // they are named here too.
    const stageOf = ({
      id,
      name,
      status,
      startTime,
      worksCommitBegin,
      worksCommitEnd,
      resultPublish,
      isLast,
      isFinish,
    }: StoredStage): Stage => ({
      id,
      name,
      status,
      startTime,
      worksCommitBegin,
      worksCommitEnd,
      resultPublish,
      isLast,
      isFinish,
    })
    // Worked out on each call, so a competition that ends shows as finished without touching its
    // works. The vote handler uses the same isFinish to close voting.
    const infoOf = (work: StoredWork) => {
      const competition = findCompetition(state, work.competitionId)
      return { id: competition.id, name: competition.name, isFinish: isOver(competition) }
    }
    // The common shape of a work in lists, which the detail answer extends. Owner id, entries,
    // description and file are left out on purpose of the pick, so a new field of a work reaches
    // clients only once it is added here.
    const row = (work: StoredWork) => {
      const { id, name, coverPath, member, praiseTotal, voteTotal, browseTotal, competitionPrize, competitionName } =
        work
      return {
        id,
        name,
        coverPath,
        member,
        praiseTotal,
        voteTotal,
        browseTotal,
        competitionPrize,
        competitionName,
        competitionInfo: infoOf(work),
      }
    }
    // The entry in the competition's present stage, or else the last one. A work that dropped out
    // after its second stage thus still shows that second entry while the third stage runs.
    // Undefined only for a work without entries, which callers have to allow for.
    const presentEntry = (work: StoredWork) =>
      work.entries.find(({ stageId }) => stageId === presentStage(findCompetition(state, work.competitionId))?.id) ??
      work.entries.at(-1)
    // Takes an undefined entry id so that callers can pass `entry?.id` unchecked; no score is then
    // found. The row is the stored one, which keep() overwrites.
    const scoreOf = (entryId: string | undefined, memberId: string) =>
      state.matches.scores.find(score => score.entryId === entryId && score.memberId === memberId)
    /** Whether a work can't be changed any more: a juror has scored it, or its competition is over. */
    const isBeingJudged = (work: StoredWork) =>
      isOver(findCompetition(state, work.competitionId)) ||
      state.matches.scores.some(({ entryId }) => entryId === presentEntry(work)?.id)
    const isOperated = (workId: string, memberId: string, type: Operation) =>
      state.matches.operations.some(
        one => one.workId === workId && one.memberId === memberId && one.operationType === type,
      )

    api.get(at(matchApi.matchIndexBanner), (request, response) => {
      memberOf(request)
      response.json(
        sendIds(
          state.competitions.items
            .slice(0, 2)
            .map(({ id, coverPath }) => ({ id: `banner-${id}`, picturePath: coverPath, competitionId: id })),
        ),
      )
    })
    // Competitions with no currentStatus or with status 4 are left out of the list, though one
    // with status 4 can still be opened by id. Filtering comes before pageOf, so the pages are cut
    // from the listed competitions only.
    api.get(at(matchApi.matchIndexAll), (request, response) => {
      memberOf(request)
      const found = state.competitions.items.filter(({ currentStatus }) => currentStatus && currentStatus !== 4)
      response.json(
        sendIds(
          pageOf(
            request,
            found.map(
              ({
                id,
                name,
                coverPath,
                currentStatus,
                holdName,
                scjoinMemberCount,
                visits: browseTotal,
                competitionBegin,
                competitionEnd,
              }) => ({
                id,
                name,
                coverPath,
                currentStatus,
                holdName,
                scjoinMemberCount,
                browseTotal,
                competitionBegin,
                competitionEnd,
              }),
            ),
          ),
        ),
      )
    })
    // Homes ask here as well, also for guests.
    for (const guest of ['', '/guest']) {
      // Each round registers two paths for one handler, so the loop makes four routes: two for
      // members and two ending in `/guest`.
      api.get(
        [at(matchApi.matchDetailWorks) + guest, `/api/v1/${widgetAPI.poolWorks}${guest}`],
        (request, response) => {
          // Guest paths skip this, so the answer must not depend on who asks; it is built from the
          // query alone.
          if (!guest) memberOf(request)
          response.json(sendIds(pageOf(request, worksFor(state, request.query).map(row))))
        },
      )
    }
    // A competition without a currentStatus is answered like one that doesn't exist.
    api.get(`${at(matchApi.matchDetail)}:id`, (request, response) => {
      const memberId = memberOf(request)
      const competition =
        state.competitions.items.find(({ id, currentStatus }) => id === request.params.id && currentStatus) ??
        refuse(404, 900005, 'no such competition')
      // Counted before the fields are taken out below, so the answer includes this visit: 120
      // stored visits are sent as 121.
      competition.visits++
      // What isn't named here goes to the client through `shown`. A new field of a competition
      // that clients must not see has to be taken out here, as the jurors are. The stages are
      // taken out to be sent again through stageOf.
      const {
        stages,
        jurors: _jurors,
        content: _content,
        organization: _organization,
        visits: browseTotal,
        ...shown
      } = competition
      const registration = registrationOf(competition, memberId)
      response.json(
        sendIds({
          ...shown,
          browseTotal,
          backgroundPath: competition.coverPath,
          competitionProcess: stages.map(stageOf),
          competitionRegist: registration && {
            reviewStatus: registration.reviewStatus,
            reviewNote: registration.reviewNote,
          },
        }),
      )
    })
    // isPrize stands after the query so that a value sent by the caller can't replace it. The list
    // is not paged.
    api.get(at(matchApi.matchAwardWorks), (request, response) => {
      memberOf(request)
      response.json(sendIds(worksFor(state, { ...request.query, isPrize: 1 }).map(row)))
    })

    // A new sign-up waits with status 0 and leaves scjoinMemberCount alone; approveSignUps raises
    // it later.
    api.post(at(matchApi.matchSignup), (request, response) => {
      const memberId = memberOf(request)
      const competition = findCompetition(state, request.body.competitionId)
      if (isOver(competition)) refuse(422, 80005, 'over')
      const known = registrationOf(competition, memberId)
      // Below 2 means waiting or approved. Those turned down or cancelled may sign up again.
      if (known && known.reviewStatus < 2) refuse(422, 80006, 'signed up already')
      // The old row is used again, with its note cleared, so a member keeps one registration per
      // competition.
      if (known) Object.assign(known, { reviewStatus: 0, reviewNote: undefined })
      else state.matches.registrations.push({ competitionId: competition.id, memberId, reviewStatus: 0 })
      response.json({ result: 1 })
    })
    api.post(at(matchApi.matchCancelSignup), (request, response) => {
      const competition = findCompetition(state, request.body.competitionId)
      const known = registrationOf(competition, memberOf(request)) ?? refuse(422, 80009, 'not signed up')
      // Only approval raised the count, so only an approved sign-up lowers it. This has to be
      // tested before the status changes below; a second cancel then finds status 3 and doesn't
      // count down again.
      if (known.reviewStatus === approved) competition.scjoinMemberCount--
      known.reviewStatus = cancelled
      response.json({ result: 1 })
    })

    api.get(at(matchApi.ownCompetitions), (request, response) => {
      const memberId = memberOf(request)
      // 2 takes part, 3 cancelled, 4 without a prize, 5 with one. Who still waits has no label.
      const statusOf = (competition: StoredCompetition, { reviewStatus }: Registration) => {
        // A sign-up that was turned down gets no label either, just like one that waits.
        if (reviewStatus !== approved) return reviewStatus === cancelled ? 3 : undefined
        // Once the competition is over, a single work with a prize is enough for 5. Without one it
        // is 4, even if the member handed in nothing.
        if (isOver(competition))
          return state.competitions.works.some(
            work => work.competitionId === competition.id && work.memberId === memberId && work.competitionPrize,
          )
            ? 5
            : 4
        // While the competition runs, 2 needs a work handed in; an approved member without one
        // gets 1.
        return state.competitions.works.some(
          work => work.competitionId === competition.id && work.memberId === memberId,
        )
          ? 2
          : 1
      }
      // Starts from the registrations, so cancelled and refused ones are listed too, in the order
      // they were first made.
      const own = state.matches.registrations
        .filter(one => one.memberId === memberId)
        .map(registration => {
          const competition = findCompetition(state, registration.competitionId)
          const { id, name, coverPath, holdName } = competition
          return { id, name, coverPath, holdName, competitionRegist: { status: statusOf(competition, registration) } }
        })
      response.json(sendIds(pageOf(request, own)))
    })
    api.get(at(matchApi.ownWorks), (request, response) => {
      const memberId = memberOf(request)
      const { competitionId } = request.query
      // Without a competitionId, or with an empty one, the member's works from every competition
      // are listed.
      const own = state.competitions.works.filter(
        work => work.memberId === memberId && (!competitionId || work.competitionId === competitionId),
      )
      response.json(
        sendIds(
          pageOf(
            request,
            own.map((work): OwnWork => {
              const competition = findCompetition(state, work.competitionId)
              const entry = presentEntry(work)
              // workScoreLimit is true or absent, never false, since JSON drops undefined fields.
              // It follows the same isBeingJudged that makes the change below refuse, so the
              // client learns beforehand what it may edit.
              return {
                id: work.id,
                name: work.name,
                coverPath: work.coverPath,
                holdName: competition.holdName,
                tName: competition.name,
                sourceType: 0,
                competitionPrize: work.competitionPrize,
                workScoreLimit: isBeingJudged(work) || undefined,
                processWorks: entry && { review: entry.review, result: entry.result },
                competitionProcess: { isFinish: presentStage(competition)?.isFinish ? 1 : 0 },
              }
            }),
          ),
        ),
      )
    })
    // Ownership is tested before the judging state, so others learn only that the work isn't
    // theirs. Nothing is written until the checks have passed.
    api.put(`${at(matchApi.ownWorks)}/:id`, (request, response) => {
      const memberId = memberOf(request)
      const work = findWork(state, request.params.id)
      if (work.memberId !== memberId) refuse(403, 403, 'somebody else’s work')
      if (isBeingJudged(work)) refuse(422, 80024, 'being judged')
      const { name, coverPath } = request.body
      // Trimming serves the test only: a name of blanks is refused, but an accepted name is stored
      // with its spaces. A request without coverPath stores an empty one, so both fields have to
      // be sent.
      if (!String(name ?? '').trim()) refuse(400, 400, 'no name')
      Object.assign(work, { name: String(name), coverPath: String(coverPath ?? '') })
      response.json({ result: 1 })
    })
    api.get(at(matchApi.operatedWorks), (request, response) => {
      const memberId = memberOf(request)
      // Query values are text, hence Number; without an operationType it gives NaN, which matches
      // nothing. filter makes a new array, so sorting newest first leaves the stored order alone.
      const found = state.matches.operations
        .filter(one => one.memberId === memberId && one.operationType === Number(request.query.operationType))
        .sort((a, b) => b.createTime - a.createTime)
      response.json(
        sendIds(
          pageOf(
            request,
            found.map(({ workId, createTime }) => {
              const { id, name, member, competitionName } = findWork(state, workId)
              return { id, name, member, competitionProcess: { competitionName }, createTime }
            }),
          ),
        ),
      )
    })
    // Sets a like or vote to the wanted state rather than toggling it, so a repeated request
    // changes nothing and gets the same total.
    api.post(at(matchApi.operate), (request, response) => {
      const memberId = memberOf(request)
      const { worksId, isOperated: wanted } = request.body
      // Only the number 1 is a vote; other values count as a like.
      const operationType: Operation = request.body.operationType === 1 ? 1 : 0
      const work = findWork(state, worksId)
      // Votes end with the competition, while likes stay open.
      if (operationType && infoOf(work).isFinish) refuse(422, 80023, 'over')
      const total = operationType ? 'voteTotal' : 'praiseTotal'
      // Read before the list changes, as the sum below needs the state from before the request.
      const isDone = isOperated(work.id, memberId, operationType)
      if (wanted && !isDone)
        state.matches.operations.push({ workId: work.id, memberId, operationType, createTime: Date.now() })
      // Keeps each row that differs in work, member or type, which drops just this one. The array
      // is replaced, not changed in place.
      if (!wanted && isDone)
        state.matches.operations = state.matches.operations.filter(
          one => one.workId !== work.id || one.memberId !== memberId || one.operationType !== operationType,
        )
      // Wanted and not done gives 1 − 0 = +1, no longer wanted but done gives 0 − 1 = −1, and a
      // repeat gives 0. The total therefore moves only when a row was added or removed above.
      work[total] += Number(Boolean(wanted)) - Number(isDone)
      response.json({ total: work[total] })
    })

    api.get(`${at(matchApi.worksDetail)}:id`, (request, response) => {
      const memberId = memberOf(request)
      const work = findWork(state, request.params.id)
      // Raised before row() copies the total, so the answer counts this view.
      work.browseTotal++
      const stage = presentStage(findCompetition(state, work.competitionId))
      const entry = presentEntry(work)
      // The asking member's own score, so a juror sees what they gave and others get no
      // memberScoreRecord. A score of 0 still shows, because the row is tested and not its number.
      const score = scoreOf(entry?.id, memberId)
      response.json(
        sendIds({
          ...row(work),
          description: work.description,
          fileId: work.fileId,
          fileType: work.fileType,
          processWorks: entry && { id: entry.id },
          memberScoreRecord: score && { score: score.score },
          competitionProcess: stage && {
            id: stage.id,
            name: stage.name,
            juryType: stage.juryType,
            scoreTableId: stage.scoreTableId,
            jurySys: stage.jurySys,
          },
          competitionType: { id: work.competitionId },
          isPraised: isOperated(work.id, memberId, 0),
          isVoted: isOperated(work.id, memberId, 1),
        } satisfies WorkDetail),
      )
    })
    api.get(at(matchApi.stageResults), (request, response) => {
      memberOf(request)
      const work = findWork(state, request.query.worksId)
      const competition = findCompetition(state, work.competitionId)
      response.json(
        sendIds(
          work.entries.map((entry): StageResult => {
            // Relies on each entry's stageId naming a stage of the work's own competition; reading
            // the name of an absent stage would throw.
            const stage = competition.stages.find(({ id }) => id === entry.stageId)!
            const { name, status, isLast, isFinish, startTime, resultPublish } = stage
            // The prize belongs to the whole work, so it is shown with the last stage only and not
            // with earlier results.
            return {
              competitionProcess: { name, status, isLast, isFinish, startTime, resultPublish },
              result: entry.result,
              totalScore: entry.totalScore,
              competitionPrize: stage.isLast ? work.competitionPrize : undefined,
            }
          }),
        ),
      )
    })
    api.get(at(matchApi.matchProcessIds), (request, response) => {
      memberOf(request)
      // Entry ids have to be whole numbers written as text, since BigInt throws on other text.
      response.json(findWork(state, request.query.worksId).entries.map(({ id }) => BigInt(id)))
    })
    // Here competitionTypeId means the id of the competition, the same value the work's detail
    // sends as `competitionType.id`. At most six works are sent.
    api.get(at(matchApi.relatedWorks), (request, response) => {
      memberOf(request)
      response.json(
        sendIds(
          worksFor(state, {
            competitionId: request.query.competitionTypeId,
            competitionProcessId: request.query.competitionProcessId,
          })
            .slice(0, 6)
            .map(row),
        ),
      )
    })

    /** The entry, if the member may judge it now. */
    function judged(request: Request, id: unknown) {
      // Guards reading the score table as well as both ways of scoring. It finds the work through
      // the entry, then tests for a juror, then for an open stage. Ids are compared as text, so a
      // number in the body works too.
      const memberId = memberOf(request)
      const work =
        state.competitions.works.find(({ entries }) => entries.some(entry => entry.id === String(id))) ??
        refuse(404, 80010, 'no such entry')
      const competition = findCompetition(state, work.competitionId)
      if (!competition.jurors.includes(memberId)) refuse(403, 80017, 'not a juror')
      const entry = work.entries.find(entry => entry.id === String(id))!
      const stage = competition.stages.find(({ id }) => id === entry.stageId)!
      // A stage closes for jurors when it is finished or when endJudging has marked it, whichever
      // comes first.
      if (stage.isFinish || stage.isJudged) refuse(422, 80019, 'over')
      return { entry, stage, memberId }
    }
    // Scoring again overwrites the juror's earlier score instead of adding a second. A plain score
    // comes without answers, and Object.assign copies that undefined, so answers from an earlier
    // table don't linger beside a number they no longer explain.
    function keep(entryId: string, memberId: string, score: number, answers?: Record<string, string>) {
      const known = scoreOf(entryId, memberId)
      if (known) Object.assign(known, { score, answers })
      else state.matches.scores.push({ entryId, memberId, score, answers })
    }

    api.get(at(matchApi.judgedWorks), (request, response) => {
      const memberId = memberOf(request)
      const { name = '', isScored = '' } = request.query
      // A work yields one row or none. It is left out if it has no entry, if the member is no
      // juror of its competition, if that is over, or if the name doesn't contain the search text;
      // an empty text matches each name.
      const found = worksFor(state, {}).flatMap((work): JudgedWork[] => {
        const competition = findCompetition(state, work.competitionId)
        const entry = presentEntry(work)
        if (
          !entry ||
          !competition.jurors.includes(memberId) ||
          isOver(competition) ||
          !work.name.includes(String(name))
        )
          return []
        const score = scoreOf(entry.id, memberId)
        // An empty isScored lists both kinds, `1` only the scored and other values only the
        // unscored. The test is whether a row exists, so a given score of 0 counts as scored.
        return isScored === '' || Boolean(score) === (isScored === '1')
          ? [{ ...row(work), processWorks: { id: entry.id }, memberScoreRecord: score && { score: score.score } }]
          : []
      })
      response.json(sendIds(pageOf(request, found)))
    })
    // Answers one object per id in the comma-separated list, in the order asked: `ids=12,34` gives
    // two.
    api.get(`/api/v1/${widgetAPI.judgedWorks}`, (request, response) => {
      response.json(
        sendIds(
          String(request.query.ids)
            .split(',')
            .map(id => ({ id: findWork(state, id).id })),
        ),
      )
    })
    api.post(at(matchApi.juryMarkScore), (request, response) => {
      const { entry, stage, memberId } = judged(request, request.body.processWorksId)
      const { score } = request.body
      // The score must be a whole number, not text: 850 passes and "850" is refused. The upper
      // limit, itself allowed, is 10,000 if the stage has a jurySys and 1000 otherwise.
      if (!Number.isInteger(score) || score < 0 || score > (stage.jurySys ? 10_000 : 1000))
        refuse(422, 80020, 'out of range')
      keep(entry.id, memberId, score)
      response.json(true)
    })
    api.get(at(matchApi.scoreTable), (request, response) => {
      const { entry, memberId } = judged(request, request.query.processWorksId)
      // Made anew for each request, so the choices written into it below can't show up for another
      // juror.
      const table = scoreTable()
      const answers = scoreOf(entry.id, memberId)?.answers ?? {}
      // items are the table's own question objects, so setting choose on them fills in the table
      // that is sent. Unanswered ones get undefined, which JSON leaves out.
      for (const item of itemsOf(table)) item.choose = answers[item.id]
      response.json(table)
    })
    api.post(at(matchApi.scoreTable), (request, response) => {
      const { entry, memberId } = judged(request, request.body.processWorksId)
      // Turns the list into a lookup by question id; if an id comes twice, the later answer
      // counts.
      const answers = Object.fromEntries(
        (request.body.answers as { id: string; choose: string }[]).map(({ id, choose }) => [String(id), choose]),
      )
      const items = itemsOf(scoreTable())
      // Goes by the table's questions, not by what was sent, so a gap is noticed and answers to
      // unknown ids add nothing to the score. Questions without options need an answer as well but
      // count 0. A refusal here comes before keep, so no partial score is stored.
      const scores = items.map(({ id, questionAttrs }) => {
        if (!answers[id]) refuse(422, 900001, 'not answered')
        // The answer is the option's name, such as `good`, not its label. An option worth 0
        // passes, as `??` refuses only when no option was found.
        return questionAttrs
          ? (questionAttrs.find(({ name }) => name === answers[id])?.score ?? refuse(422, 900000, 'no such option'))
          : 0
      })
      // Answering good, good, fair and poor to the four questions with options, in table order,
      // gives 2250 + 1500 + 1000 + 0 = 4750.
      keep(
        entry.id,
        memberId,
        scores.reduce((sum, score) => sum + score, 0),
        answers,
      )
      response.json({ result: 1 })
    })
  },
  actions: {
    /** Sign-ups that wait are approved. */
    approveSignUps({ state }: { state: PlatformState }) {
      for (const one of state.matches.registrations) {
        // Skips every status but 0, so running this twice neither counts a member twice nor
        // revives a refused or cancelled sign-up.
        if (one.reviewStatus) continue
        one.reviewStatus = approved
        findCompetition(state, one.competitionId).scjoinMemberCount++
      }
    },
    /** From now on nobody may judge. */
    endJudging({ state }: { state: PlatformState }) {
      // Marks the stages of every competition, after which judged() refuses both scoring and
      // reading the table. isFinish stays as it is, so results and voting are not affected by this
      // mark.
      for (const { stages } of state.competitions.items) for (const stage of stages) stage.isJudged = true
    },
  },
}
