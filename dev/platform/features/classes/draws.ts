/*
 * Serves prize draws to the teachers of a class: listing, winners, writing and publishing. Draws
 * live in `state.classTeaching.draws`, and their wins are stored inside them. Requests for one
 * draw go through `drawOf`, which finds it and then checks the teacher against the draw's own
 * class. New and changed draws both pass `written`, which checks the body and picks its fields. A
 * draw starts as a draft with status 0, and publishing lifts it to 1.
 */
import { classTeacherAPI } from '../../../../src/api/classTeacher'
import type { Draw, DrawRecord, DrawRow, StoredPrize } from '../../../../src/apis/center/teacher'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { findClass } from '.'
import { needTeacher, traineesOf } from './people'
import { once } from './once'

/**
 * The list of modules is left out because it holds nothing but the class; the answer for one draw
 * rebuilds it from `classId`.
 */
export interface StoredDraw extends Omit<Draw, 'lotteryActivityModuleList'> {
  id: string
  classId: string
  /**
   * 0 is a draft, and anything above counts as published when the draw is changed.
   */
  status: number
  prizes: StoredPrize[]
  /** Who has won what. */
  wins: { memberId: string; prize: string; time: number }[]
}

const day = 86_400_000

export function makeDraws(state: PlatformState): StoredDraw[] {
  const now = Date.now()
  const [running, ended] = state.classes
  // Spread before `skinId` in the first draw, so that its own skin wins.
  const kept = { moduleType: 2, type: 1, accessType: 1, skinId: 'skin1' }
  // The picture's id is made from the number of prizes: 5 gives 885.
  const prize = (awardsName: string, name: string, prizeNum: number, isReceived = 0): StoredPrize => ({
    awardsName,
    name,
    prizeNum,
    imgId: `88${prizeNum}`,
    imgPath: pictureAddress(name),
    isReceived,
  })
  // The wins below reach index 23 of this list, so the running class needs at least 24 trainees.
  // 24 wins fall on 21 of them, and three win twice. Every sixth win is a cup: 4 cups and 20 bags,
  // within the 5 and 30 on offer.
  const winners = traineesOf(state, running.id)
  return [
    {
      id: '8901',
      classId: running.id,
      name: '第三阶段学习之星抽奖',
      status: 2,
      beginTime: now - day,
      endTime: now + 3 * day,
      descriptionText: '完成第三阶段作业的学员都可以参加。',
      isLotteryAgain: 1,
      ...kept,
      skinId: 'skin3',
      prizes: [prize('一等奖', '降噪耳机', 1), prize('二等奖', '随行保温杯', 5, 1), prize('三等奖', '帆布袋', 30, 1)],
      wins: Array.from({ length: 24 }, (_, index) => ({
        memberId: winners[3 + (index % 21)].memberId,
        prize: index % 6 ? '帆布袋' : '随行保温杯',
        time: now - index * 2_400_000,
      })),
    },
    {
      id: '8902',
      classId: running.id,
      name: '结业抽奖',
      status: 0,
      beginTime: now + 15 * day,
      endTime: now + 17 * day,
      isLotteryAgain: 0,
      ...kept,
      prizes: [prize('幸运奖', '图书礼盒', 10)],
      wins: [],
    },
    {
      id: '8903',
      classId: ended.id,
      name: '工作坊结业抽奖',
      status: 1,
      beginTime: now - 6 * day,
      endTime: now - 4 * day,
      isLotteryAgain: 0,
      ...kept,
      prizes: [prize('纪念奖', '讲师徽章', 24)],
      wins: [],
    },
  ]
}

/** The teacher's side of the prize draws. */
export function drawRoutes(api: Router, state: PlatformState) {
  // Asks the exam feature's clock anew at each call, so the deadlines here move with that clock.
  const now = () => state.exam.now()
  // Gives back the class for which the teacher was checked, so callers go on with its id instead
  // of the one that was sent.
  const taught = (request: Request, classId: unknown) => {
    const found = findClass(state, classId)
    needTeacher(state, request, found)
    return found
  }
  // Applied to a class, not to a draw. One without an end runs until its status reaches 6.
  const isRunning = ({ status, endTime }: { status: number; endTime?: number }) =>
    status < 6 && (endTime ?? Infinity) > now()
  // The class comes from the stored draw, so a request can't name another class to get at it.
  const drawOf = (request: Request, id: unknown) => {
    const draw = state.classTeaching.draws.find(draw => draw.id === String(id)) ?? refuse(404, 404, 'no such draw')
    taught(request, draw.classId)
    return draw
  }
  function written(body: DrawRecord) {
    // Prizes arrive as JSON text inside the body and are stored as a list.
    const prizes = JSON.parse(body.prizeListJson) as StoredPrize[]
    // Written as a negation so that missing times fail too: comparing with undefined gives false.
    // Equal times are refused as well.
    if (!body.name || !(body.beginTime < body.endTime) || !prizes.length) refuse(400, 400, 'incomplete')
    // Fields are picked by name, so a body can't bring its own `id`, `status` or `wins`.
    const { name, beginTime, endTime, descriptionText, moduleType, type, accessType, skinId } = body
    return {
      name,
      beginTime,
      endTime,
      descriptionText,
      moduleType,
      type,
      accessType,
      skinId,
      isLotteryAgain: Number(body.isLotteryAgain),
      prizes,
    }
  }

  api.get(`/${classTeacherAPI.running}`, (request, response) => {
    if (!isRunning(taught(request, request.query.businessId))) refuse(422, 30332, 'the class has ended')
    response.json({ result: 1 })
  })
  api.get(`/${classTeacherAPI.draws}`, (request, response) => {
    const memberId = memberOf(request)
    const { classId } = request.query
    // Covers all the classes that the member teaches, or one of them if `classId` is given.
    // Somebody who teaches none gets an empty list instead of a refusal.
    const rows = state.classTeaching.draws.filter(
      draw => findClass(state, draw.classId).teacherIds.includes(memberId) && (!classId || draw.classId === classId),
    )
    // `winnerNum` counts people, not prizes: the 24 wins of the first draw show as 21.
    response.json(
      sendIds(
        pageOf(
          request,
          rows.map(({ id, name, classId, status, beginTime, endTime, wins }): DrawRow => ({
            id,
            name,
            className: findClass(state, classId).className,
            status,
            beginTime,
            endTime,
            winnerNum: new Set(wins.map(({ memberId }) => memberId)).size,
          })),
        ),
      ),
    )
  })
  // Starts from the trainees, so winners stand in the order of the class, and a win of somebody
  // who isn't a trainee doesn't show.
  const winnersOf = ({ classId, wins }: StoredDraw) =>
    traineesOf(state, classId).flatMap(({ memberId, fullName, orgName }) => {
      // A count of 0 returns an empty list, which `flatMap` drops.
      const prizeNum = wins.filter(win => win.memberId === memberId).length
      return prizeNum ? [{ memberId, member: { fullName }, organization: { name: orgName }, prizeNum }] : []
    })
  api.get(`/${classTeacherAPI.winners}`, (request, response) => {
    response.json(sendIds(pageOf(request, winnersOf(drawOf(request, request.query.activityId)))))
  })
  api.get(`/${classTeacherAPI.personalPrizes}`, (request, response) => {
    const { id, wins } = drawOf(request, request.query.activityId)
    // The index in the ids below counts within this member's wins, so the first one in draw 8901
    // is 89010.
    const own = wins.filter(({ memberId }) => memberId === request.query.memberId)
    response.json(
      pageOf(
        request,
        own.map(({ prize, time }, index) => ({ id: `${id}${index}`, lotteryPrizeName: prize, lotteryTime: time })),
      ),
    )
  })
  api.get(`/${classTeacherAPI.draw}:id`, (request, response) => {
    const { classId, name, beginTime, endTime, descriptionText, isLotteryAgain, prizes } = drawOf(
      request,
      request.params.id,
    )
    response.json({
      name,
      beginTime,
      endTime,
      descriptionText,
      isLotteryAgain,
      prizes,
      lotteryActivityModuleList: [{ businessId: classId }],
    })
  })
  api.post(`/${classTeacherAPI.draws}`, (request, response) => {
    // Checked before anything is written; the draw then takes the id of the class found here.
    const { id: classId } = taught(request, request.body.businessId)
    const { draws } = state.classTeaching
    response.json({
      id: once(state, request, () => {
        // One above the highest id: after 8903 comes 8904. `written` runs before `unshift` does,
        // so a refused body leaves the list as it was. New draws go to the front.
        const id = String(Math.max(...draws.map(({ id }) => Number(id))) + 1)
        draws.unshift({ id, classId, status: 0, ...written(request.body), wins: [] })
        return id
      }),
    })
  })
  api.put(`/${classTeacherAPI.draw}:id`, (request, response) => {
    const draw = drawOf(request, request.params.id)
    const { newBusinessId, businessId } = request.body
    const next = written(request.body)
    // A draw may move to another class. `drawOf` has checked the teacher for the old class, and
    // this checks the new one.
    const classId = taught(request, newBusinessId ?? businessId).id
    const isPublished = draw.status > 0
    // For a published draw three things count as a move: another class, a new start once it has
    // begun, and any change after its end.
    const isMoved =
      classId !== draw.classId || (now() >= draw.beginTime && next.beginTime !== draw.beginTime) || now() > draw.endTime
    // Old prizes must still be there by name and rank, but numbers may change and prizes may be
    // added: 40 bags instead of 30 pass, a missing bag doesn't.
    const keepsPrizes = draw.prizes.every(({ name, awardsName }) =>
      next.prizes.some(prize => prize.name === name && prize.awardsName === awardsName),
    )
    // Has to come before the assignment below, which changes the stored draw directly. Drafts skip
    // the lock.
    if (isPublished && (isMoved || !keepsPrizes)) refuse(422, 30335, 'locked')
    // `next` holds no id, status or wins, so those survive the change.
    Object.assign(draw, next, { classId })
    response.json({ id: draw.id })
  })
  api.post(`/${classTeacherAPI.publishDraw}`, (request, response) => {
    const draw = drawOf(request, request.body.id)
    // Lifts a draft to 1 and leaves other statuses alone, so publishing a draw at 2 again doesn't
    // set it back.
    draw.status ||= 1
    response.json({ result: 1 })
  })
}
