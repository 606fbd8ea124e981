/*
 * Runs conversations: openTurn records a question as a turn of a session, answer decides what to
 * say, and stream sends it in small pieces as server-sent events while writing the same pieces
 * into the turn. Other routes then work on the recorded turn by its chatId, adding tasks or search
 * results, a rating or a favourite mark, and the last group lists, shows and deletes sessions.
 * Sessions, turns, the id counter and the scripted replies live in state.aigc. Access runs through
 * a chain of checks, from userOf to ownSession to ownTurn, and userOf is returned so that other
 * routes can apply the same right.
 */
import { setTimeout as pause } from 'node:timers/promises'
import { assistantAPI, ChatType, publicQueryStatusEnum } from '../../../../src/api/assistant'
import type { AnswerPiece, AskRequest } from '../../../../src/apis/assistant'
import { memberOf, refuse, type Platform, type Request, type Response, type Router } from '../../platform'
import { findEntries, entriesFor } from '../search/entries'
import { studyTasks, todos } from '../widgets/tasks'
import { furtherQuestions, intentionsOf, keywordOf, write } from './answers'
import type { Session, StoredTurn } from './state'

export function chatRoutes(api: Router, { state }: Platform) {
  const world = () => state.aigc
  /** Members with the right to use the assistant; others get nothing from any of its addresses. */
  const userOf = (request: Request) => {
    const memberId = memberOf(request)
    return state.home.aiMembers.includes(memberId) ? memberId : refuse(403, 130401, 'no right to use the assistant')
  }
  // An unknown id and another member's session are refused alike, so the reply doesn't tell which
  // it was.
  const ownSession = (memberId: string, id: string) => {
    const session = world().sessions.find(one => one.id === id)
    return session?.memberId === memberId ? session : refuse(403, 130402, 'no such conversation')
  }
  // A turn has no owner of its own; its session decides. Once the session is deleted, its turns
  // are refused here as well.
  const ownTurn = (memberId: string, id: unknown) => {
    const turn = world().turns.find(one => one.id === String(id)) ?? refuse(404, 130403, 'no such turn')
    ownSession(memberId, turn.sessionId)
    return turn
  }

  // Finds or creates the turn for a request. An orderNo resumes an existing turn, a chatId goes on
  // from a kept one, a sessionId adds to that session, and with none of them a new session begins.
  function openTurn(memberId: string, ask: AskRequest): StoredTurn {
    const { sessions, turns } = world()
    if (ask.orderNo)
      return (
        turns.find(turn => turn.orderNo === ask.orderNo && ownTurn(memberId, turn.id)) ??
        refuse(404, 130403, 'no such turn')
      )
    const kept = ask.chatId ? ownTurn(memberId, ask.chatId) : undefined
    // One counter feeds all three ids: 7 gives c7, o7 and, if a session is created, s7. Its parity
    // also decides how replies are wrapped.
    const id = String(world().next++)
    let session: Session | undefined = ask.sessionId ? ownSession(memberId, ask.sessionId) : undefined
    // A kept turn outranks the sessionId. Its continuation is a session of its own, marked by
    // favoriteOf: the first such request finds none and creates it below, later ones find it
    // again.
    if (kept) session = sessions.find(({ favoriteOf }) => favoriteOf === kept.id)
    if (!session) {
      session = {
        id: `s${id}`,
        memberId,
        businessType: ask.businessType,
        knowledgeId: ask.knowledgeId ?? '',
        resourceId: ask.resourceId ?? '',
        businessName: ask.businessName ?? '',
        favoriteOf: kept?.id,
        updateTime: 0,
      }
      sessions.push(session)
    }
    // Set for old and new sessions alike, because the lists sort by it; the 0 above never outlasts
    // this call.
    session.updateTime = Date.now()
    const turn: StoredTurn = {
      id: `c${id}`,
      orderNo: `o${id}`,
      sessionId: session.id,
      question: ask.question,
      businessType: ask.businessType,
      asked: 0,
      isRunning: false,
      searchSource: 1,
    }
    turns.push(turn)
    return turn
  }

  /** What the service has to say to a request, before it is cut into pieces. */
  function answer(memberId: string, ask: AskRequest, turn: StoredTurn): AnswerPiece {
    // A resumed turn keeps the wording it was first answered with, so the answer stays the same
    // even if the request carries another question.
    const question = (turn.rewriteQuestion = ask.orderNo ? turn.rewriteQuestion || ask.question : ask.question.trim())
    // Only looked at here: stream removes the entry after this call, because it still needs the
    // entry's cutAfter and failAfter. A scripted text may be empty and still counts, and content
    // in the piece overrides it.
    const scripted = world().script[0]
    if (scripted?.text !== undefined || scripted?.piece) return { content: scripted.text, ...scripted.piece }
    // Recognised intentions are returned alone, without any text. When none is found, the request
    // goes on to the ordinary answers below.
    if (ask.needIntentionRecognition && !ask.params) {
      const intentionList = intentionsOf(question)
      if (intentionList.length) return { intentionList }
    }
    // Compared with undefined because false is an answer too: it yields empty text, so the client
    // gets just the opening and the finishing message.
    if (ask.params?.isPublicDomain !== undefined)
      return {
        content: ask.params.isPublicDomain
          ? `公开资料中是这样说的：\n\n关于“${turn.question}”，各地做法不同，建议先向当地主管部门确认。`
          : '',
      }
    if (ask.questionInfo || [41, 228].includes(ask.businessType)) {
      const about = ask.questionInfo
        ? `这道题共 ${ask.questionInfo.totalScore} 分，您得了 ${ask.questionInfo.memberScore} 分。`
        : `${ask.businessName ? `这是《${ask.businessName}》中的题目。` : ''}\n\n> ${ask.suggestion ?? ''}`
      // When the handbook and courses have nothing on the exercise, the general advice stands by
      // itself.
      return {
        content: `${about}\n\n先看题目问的是什么，再逐个排除选项。${write(state, memberId, ask.suggestion ?? question)?.content ?? ''}`,
      }
    }
    if (ask.params?.resourceName)
      return { content: `《${ask.params.resourceName}》最贴近您的需要：内容不长，可以先学第一节，再回来问我。` }
    if (ask.businessType === 21 || ask.businessType === 22)
      return {
        content: `${ask.businessType === 21 ? '课程' : '本节'}要点：\n\n1. 先看销售额，再看客单价\n2. 和上周同一天比较\n3. 活动商品单独统计`,
      }
    if (ask.businessType === ChatType.CREATION) {
      const creation =
        world().creations.find(({ id }) => id === ask.resourceId) ?? refuse(404, 130404, 'no such assistant')
      return { content: `**${creation.name}**\n\n${question}\n\n—— 以上是初稿，您可以告诉我要改的地方。` }
    }
    // The pages are left out here; the source file route works them out again from the stored
    // question.
    const written = write(state, memberId, question)
    return written
      ? { content: written.content, sources: written.sources }
      : { publicQueryStatus: publicQueryStatusEnum.NO_SEARCH_CONFIRM }
  }

  async function stream(request: Request, response: Response) {
    const memberId = userOf(request)
    const ask = request.body as AskRequest
    // These checks come before writeHead, while a refusal can still set the HTTP status. After it,
    // the status is 200 and trouble can only be told as an event.
    if (!ask.question?.trim() || ask.history?.some(({ role, content }) => !role || !content))
      refuse(422, 422, 'no question, or a history without role or text')
    if (ask.history.length > 6) refuse(422, 422, 'the history is too long')
    // One conversation answers one question at a time. No await lies between this check and
    // setting isRunning, so two requests can't both slip through.
    if (
      ask.sessionId &&
      world().turns.some(turn => turn.sessionId === ownSession(memberId, ask.sessionId).id && turn.isRunning)
    )
      refuse(409, 130405, 'a turn of this conversation is running')

    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' })
    let isOpen = true
    // The loops look at isOpen before each piece, so a client that leaves stops the work, and the
    // turn keeps the part written so far.
    response.on('close', () => {
      isOpen = false
    })
    // What a piece brings may lie in the message itself.
    const isBare = world().next % 2 > 0
    // The blank line ends an event. A piece with content lies either beside code or inside data;
    // the choice is made once, before the counter moves, and holds for the whole stream.
    const send = (data: AnswerPiece) =>
      response.write(`data: ${JSON.stringify(isBare ? { code: 200, ...data } : { code: 200, data })}\n\n`)
    const fail = (code: number, msg: string) => response.end(`event: error\ndata: ${JSON.stringify({ code, msg })}\n\n`)
    // Tested before openTurn, so a member without credits leaves no turn behind.
    if (world().withoutCredits.has(memberId)) return void fail(130406, '您的 AI 额度已用完，请联系管理员')

    const turn = openTurn(memberId, ask)
    turn.isRunning = true
    turn.asked++
    // What isn't text, such as sources or intentions, waits in rest for the finishing message.
    const { content = '', ...rest } = answer(memberId, ask, turn)
    // shift uses up the script entry, so it affects one request. Without limits, Infinity means
    // that neither is ever reached.
    const { cutAfter = Infinity, failAfter = Infinity } = world().script.shift() ?? {}
    const { chatId, orderNo, sessionId } = { chatId: turn.id, orderNo: turn.orderNo, sessionId: turn.sessionId }
    // A resumed turn starts over, so the earlier answer must go, or the pieces would be appended
    // to it.
    turn.answer = ''
    turn.source = JSON.stringify(rest.sources ?? [])
    try {
      send({ chatId, orderNo, sessionId, rewrittenQuestion: turn.rewriteQuestion })
      if (ask.enableThinking && content) {
        const reasoning = `用户想知道“${turn.question}”。先查企业手册，再看有没有相关课程，最后整理成步骤。`
        turn.reasoning = reasoning
        for (let at = 0; at < reasoning.length && isOpen; at += 6) {
          send({ reasoning: reasoning.slice(at, at + 6) })
          await pause(world().pace)
        }
      }
      // Both limits are tested only at multiples of 8: cutAfter 10 takes effect at 16, after two
      // pieces, and not at all if the text is no longer than 16. If both are due, the cut comes
      // first.
      for (let at = 0; at < content.length && isOpen; at += 8) {
        if (at >= cutAfter) {
          // What was sent before still arrives: a busy phone takes its time to read it.
          await pause(1000)
          // Destroying the socket leaves the client with neither a finishing message nor an error
          // event, as when a network fails.
          return void request.socket.destroy()
        }
        if (at >= failAfter) return void fail(130407, '内容包含敏感词，已停止回答')
        const piece = content.slice(at, at + 8)
        turn.answer += piece
        send({ content: piece })
        await pause(world().pace)
      }
      // publicQueryStatus goes out as a string although its type says number; the cast only
      // satisfies the compiler.
      if (isOpen)
        send({
          ...rest,
          ...(rest.publicQueryStatus && { publicQueryStatus: String(rest.publicQueryStatus) as unknown as number }),
          finished: true,
        })
    } finally {
      // Must happen on every way out, including a cut or a failure, or the conversation would
      // answer 409 to each further question.
      turn.isRunning = false
      response.end()
    }
  }
  api.post(`/${assistantAPI.ask}`, stream)

  api.post(`/${assistantAPI.extension}`, (request, response) => {
    const memberId = userOf(request)
    const question = String(request.body.question)
    const keyword = keywordOf(state, memberId, question)
    const found = {
      keyword,
      relationQuestions: furtherQuestions(keyword),
      resourceTypes: /考试/.test(question) ? ['6'] : ['1', '2', '4'],
    }
    // Wrapped or as it is: clients know both.
    response.json(world().next % 2 ? { data: found } : found)
  })
  api.post(`/${assistantAPI.studyTasks}`, (request, response) => {
    const memberId = userOf(request)
    const turn = ownTurn(memberId, request.body.chatId)
    const tasks = studyTasks(state, memberId)
    const keyword = keywordOf(state, memberId, String(request.body.rewrittenQuestion))
    // Without a keyword nothing counts as matching; includes alone would accept every name. The
    // reply then falls back to the first six tasks, with isMatch false.
    const matching = tasks.filter(({ businessName }) => keyword && businessName.includes(keyword))
    // 1 stands for a course here.
    const found = {
      isMatch: Boolean(matching.length),
      relationQuestions: furtherQuestions(keyword),
      studyTaskDetailVos: (matching.length ? matching : tasks)
        .slice(0, 6)
        .map(({ businessId: id, businessName: name, businessType }) => ({
          id,
          name,
          businessType: businessType === 100 ? 1 : businessType,
        })),
    }
    // Kept on the turn as JSON text, so that the session detail can show the same tasks later, as
    // they were at the time of asking.
    Object.assign(turn, { intentionType: 'STUDY_TASK', studyTask: JSON.stringify(found) })
    response.json(found)
  })
  api.post(`/${assistantAPI.todoTasks}`, (request, response) => {
    const memberId = userOf(request)
    const turn = ownTurn(memberId, request.body.chatId)
    const counts = new Map<number, number>()
    // Tallies by type: tasks of types 3, 3 and 5 give two of type 3 and one of type 5, in order of
    // first appearance.
    for (const { businessType } of todos(state, memberId)) counts.set(businessType, (counts.get(businessType) ?? 0) + 1)
    const found = {
      todoTaskCntList: [...counts].map(([type, num]) => ({ type, num })),
      relationQuestions: [],
      isMatch: counts.size > 0,
      keyword: '',
    }
    Object.assign(turn, { intentionType: 'TODO_TASK', untreatedTask: JSON.stringify(found) })
    response.json(found)
  })
  api.get(`/${assistantAPI.publicSearch}`, (request, response) => {
    userOf(request)
    response.json({ result: String(world().publicSearch) })
  })

  api.get(`/${assistantAPI.searchResources}`, (request, response) => {
    const memberId = userOf(request)
    const { keywords = '', resourceTypes = '' } = request.query
    // No keywords means an empty result, not the whole catalogue.
    const found = keywords
      ? findEntries(entriesFor(state, memberId), String(resourceTypes).split(','), String(keywords))
      : []
    response.json(
      found.slice(0, 8).map(({ id, name, resourceType, coverPath, type: knowledgeType }) => ({
        id,
        name,
        resourceType,
        coverPath,
        knowledgeType,
      })),
    )
  })
  api.post(`/${assistantAPI.resources}`, (request, response) => {
    const { chatId, studyExtension, searchSource } = request.body
    Object.assign(ownTurn(userOf(request), chatId), { intentionType: 'SEARCH', studyExtension, searchSource })
    response.json({ result: 1 })
  })
  api.get(`/${assistantAPI.pinned}`, (request, response) => {
    userOf(request)
    const {
      resources: { courses },
      lives,
    } = state
    // Relies on at least two courses and one live being present in the state.
    response.json([
      { businessType: 9, businessId: String(courses[0].id), force: 1 },
      { businessType: 9, businessId: String(courses[1].id) },
      { businessType: 7, businessId: String(lives[0].id) },
    ])
  })
  api.get(`/${assistantAPI.recommend}`, (request, response) => {
    userOf(request)
    const {
      resources: { courses, research },
      competitions,
    } = state
    // At most eleven rows in a fixed order of kinds. pageSize cuts from the end, so competitions
    // are the first to go.
    const rows = [
      ...courses.slice(0, 6).map(({ id, subjectType }) => ({ itemid: String(id), cateid: subjectType ? '2' : '1' })),
      { itemid: '5201', cateid: '4' },
      ...research.slice(0, 2).map(({ id }) => ({ itemid: String(id), cateid: '7' })),
      ...competitions.items.slice(0, 2).map(({ id }) => ({ itemid: String(id), cateid: '5' })),
    ]
    response.json(rows.slice(0, Number(request.query.pageSize)))
  })
  api.get(`/${assistantAPI.details.knowledge}`, (request, response) => {
    userOf(request)
    // Rows come in stored order, not in that of the ids, and unknown ids are skipped silently.
    response.json(state.knowledge.items.filter(({ id }) => String(request.query.ids).split(',').includes(String(id))))
  })

  api.post(`/${assistantAPI.rating}`, (request, response) => {
    ownTurn(userOf(request), request.body.chatId).likeStatus = Number(request.body.likeStatus)
    response.json({ result: 1 })
  })
  api.post(`/${assistantAPI.favorite}`, (request, response) => {
    ownTurn(userOf(request), request.body.chatId).favorite = Boolean(request.body.favorite)
    response.json({ result: 1 })
  })

  // Conversations that are kept.
  const turnsOf = ({ id }: Session) => world().turns.filter(({ sessionId }) => sessionId === id)
  // Turns are appended as they are asked, so the first one names the conversation.
  const listed = (session: Session) => ({ ...session, name: turnsOf(session)[0]?.question ?? '', detailType: 1 })
  api.get(`/${assistantAPI.sessions}`, (request, response) => {
    const memberId = userOf(request)
    const { favorite, businessType, knowledgeId, resourceId, page = 1, pageSize = 10 } = request.query
    const own = world().sessions.filter(session => session.memberId === memberId)
    // Favourites give one row per kept turn, with a chatId and a blank session id, while
    // detailType tells the two kinds apart. The ordinary list leaves out sessions that continue a
    // kept turn; those are reached through that turn.
    const rows = favorite
      ? own.flatMap(session =>
          turnsOf(session)
            .filter(turn => turn.favorite)
            .map(turn => ({ ...session, id: '', chatId: turn.id, name: turn.question, detailType: 2 })),
        )
      : own
          .filter(
            session =>
              !session.favoriteOf &&
              (!businessType || String(session.businessType) === businessType) &&
              (!knowledgeId || session.knowledgeId === knowledgeId) &&
              (!resourceId || session.resourceId === resourceId),
          )
          .map(listed)
    // Both branches build a new array, so sorting in place doesn't disturb the stored sessions.
    rows.sort((one, other) => other.updateTime - one.updateTime)
    response.json({
      items: rows.slice((Number(page) - 1) * Number(pageSize), Number(page) * Number(pageSize)),
      recordCount: rows.length,
    })
  })
  api.delete(`/${assistantAPI.sessions}:id`, (request, response) => {
    const session = ownSession(userOf(request), request.params.id)
    // ownSession has proved that the session exists; otherwise indexOf would give -1 and splice
    // would remove the last one.
    world().sessions.splice(world().sessions.indexOf(session), 1)
    response.json({ result: 1 })
  })
  api.get(`/${assistantAPI.sessionsOfKnowledge}`, (request, response) => {
    const memberId = userOf(request)
    const own = world()
      .sessions.filter(session => session.memberId === memberId && session.knowledgeId === request.query.knowledgeId)
      .sort((one, other) => other.updateTime - one.updateTime)
    response.json(own.slice(0, 3).map(listed))
  })
  api.get(`/${assistantAPI.sessionDetail}`, (request, response) => {
    const memberId = userOf(request)
    const { sessionId, chatId } = request.query
    const kept = chatId ? ownTurn(memberId, chatId) : undefined
    // The test for kept is needed: ordinary sessions have an undefined favoriteOf and would
    // otherwise match a missing turn.
    const goneOn = world().sessions.find(({ favoriteOf }) => kept && favoriteOf === kept.id)
    const turns = kept ? [kept, ...(goneOn ? turnsOf(goneOn) : [])] : turnsOf(ownSession(memberId, String(sessionId)))
    // Newest first, so the cut drops the oldest turns. Internal fields are taken out before
    // sending.
    response.json(
      [...turns]
        .reverse()
        .slice(0, Number(request.query.pageSize) || 50)
        .map(({ sessionId: _session, orderNo: _order, asked: _asked, isRunning: _isRunning, ...turn }) => turn),
    )
  })

  api.get(`/${assistantAPI.sourceConfig}`, (request, response) => {
    userOf(request)
    response.json({ showSource: true })
  })
  api.get(`/${assistantAPI.sourceFile}`, (request, response) => {
    const memberId = userOf(request)
    const { attachmentId, chatId } = request.query
    const file = state.files.items.find(({ id }) => id === attachmentId) ?? refuse(404, 404, 'no such file')
    const turn = chatId ? ownTurn(memberId, chatId) : undefined
    // Pages exist for the handbook alone. They are computed again from the turn's stored wording,
    // so they match the chapters its answer drew on as long as the handbook is unchanged; without
    // a chatId there are none.
    const pages = attachmentId === '8811' ? (write(state, memberId, turn?.rewriteQuestion ?? '')?.pages ?? []) : []
    response.json({ name: file.filename, chatSourceVos: pages.map(page => ({ page })) })
  })

  return { userOf }
}
