/*
 * Fills state.classLife with sample data for the first class and lets its people read and change
 * it through routes. Seeding needs the classes, class work and home pages to be in the state
 * already. A typical handler finds the class, checks the asker's role in it, then looks up the
 * activity or vote and answers from memory. Rankings and medals are not stored but worked out per
 * request from trainees, comments and progress. Routes take the time from state.exam.now(), while
 * the seed uses Date.now().
 */
import { classLifeAPI } from '../../../../src/api/classLife'
import type { ClassFile, GroupFile, RankRow, StoredPhoto, VoteQuestion } from '../../../../src/apis/classLife'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { findMember } from '../members'
import { findClass } from '.'
import { kinds } from './content'
import { addServerPages, jobRoutes, type PlanReview } from './jobs'
import { needPart, needTrainee, traineeIn, traineesOf, type StoredTrainee } from './people'
import { activitiesOf, activityProgress, stageFor } from './progress'

/**
 * The answers run parallel to questions: the outer index is the question's place, the inner
 * numbers are option names. [[0], [1, 3]] picks option 0 of the first question and options 1 and 3
 * of the second. The chosen field is left out because it depends on who asks.
 */
export interface StoredVote {
  id: string
  classId: string
  name: string
  publisherId: string
  endTime: number
  questions: Omit<VoteQuestion, 'chosen'>[]
  /** Chosen options of each question, by member. */ answers: Map<string, number[][]>
}
interface ClassLife {
  /**
   * The classId selects the rows of a class and is stripped before they are sent; the same goes
   * for files.
   */
  photos: (StoredPhoto & { classId: string })[]
  files: (ClassFile & { classId: string })[]
  /** "activity/member" with the side taken. */
  sides: Map<string, number>
  /** "activity/trainee" with the time. */
  clockIns: Map<string, number>
  /**
   * activityId and groupName decide who sees a file, memberId who may delete it. None of the three
   * is sent.
   */
  groupFiles: (GroupFile & { activityId: string; groupName: string; memberId: string })[]
  votes: StoredVote[]
  /** Review of the study for a position that somebody has handed in. */
  planReview: PlanReview
}

declare module '../../platform' {
  interface PlatformState {
    classLife: ClassLife
  }
}

const hour = 3_600_000
const day = 24 * hour
const scenes = ['开班合影', '分组破冰', '陈列演练', '小组汇报', '门店参访', '收银台实测', '带教示范', '课间']

/** Colleagues who are no members here have a past of their own. */
export const pastOf = ({ memberId }: StoredTrainee, limit: number) => (Number(memberId.slice(-3)) * 7) % limit

/** What trainees do together: photos, debates, groups, votes, and who leads. */
export const classLife: Feature<'classLife'> = {
  key: 'classLife',
  // Only the first class gets photos, files and votes; lists for other classes come back empty.
  seed(state) {
    const {
      classes: [running],
      classWork,
    } = state
    addServerPages(state)
    const now = Date.now()
    // The class work must hold at least one group discussion and one debate, since their ids
    // become part of the keys below.
    const talk = classWork.activities.find(({ businessType }) => businessType === kinds.groupDiscussion)!
    const debate = classWork.activities.find(({ businessType }) => businessType === kinds.debate)!
    // Stored order counts here: the first trainee sets the group that gets clock-ins, and the
    // first two are the authors of the group files.
    const trainees = classWork.trainees.filter(({ classId, status }) => classId === running.id && status === 2)
    const [first, second] = trainees
    // The first three trainees are kept out of the seeded debate sides and votes, so they start
    // without having chosen.
    const colleagues = trainees.slice(3)
    // An option's name is its index in the list. Casting a vote relies on this when it looks
    // options up by name.
    const question = (id: string, content: string, type: number, maxChoice: number, options: string[]) => ({
      id,
      content,
      type,
      maxChoice,
      questionAttrs: options.map((value, name) => ({ name, value })),
    })
    // Voters are spread over the options in turn: 12 voters on three options give 4 each, on four
    // options 3 each. Each voter answers every question, as the vote route expects one entry per
    // question.
    const vote = (
      id: string,
      name: string,
      endTime: number,
      questions: StoredVote['questions'],
      voters: number,
    ): StoredVote => ({
      id,
      classId: running.id,
      name,
      publisherId: running.teacherIds[0],
      endTime,
      questions,
      answers: new Map(
        colleagues
          .slice(0, voters)
          .map(({ memberId }, index) => [
            memberId,
            questions.map(({ questionAttrs }) => [index % questionAttrs.length]),
          ]),
      ),
    })
    // Of the eleven seeded debaters, indexes 0, 3, 6 and 9 take side 2 and the other seven side 1.
    // Clock-ins skip the first four trainees and every third one after them, so the group's leader
    // still has people to clock in.
    return {
      planReview: { status: 1 },
      photos: Array.from({ length: 41 }, (_, index) => {
        // The counter rises with each round through the eight scenes, which keeps names distinct:
        // index 0 gives the first scene with 1, index 40 the same scene with 6.
        const name = `${scenes[index % scenes.length]} ${Math.floor(index / scenes.length) + 1}`
        return {
          classId: running.id,
          path: pictureAddress(name),
          name,
          createTime: now - (index * 7 + 2) * hour,
          attachmentId: String(88_100 + index),
        }
      }),
      files: [
        ['8811', 'pdf', '储备店长训练营手册.pdf'],
        ['8812', 'pdf', '带店计划模板.pdf'],
        ['8815', 'epub', '把货架讲成故事.epub'],
      ].map(([attachmentId, extention, attachName], index) => ({
        id: String(index + 1),
        classId: running.id,
        attachmentId,
        extention,
        attachName,
      })),
      sides: new Map(
        colleagues.slice(0, 11).map(({ memberId }, index) => [`${debate.id}/${memberId}`, index % 3 ? 1 : 2]),
      ),
      clockIns: new Map(
        trainees
          .filter(({ groupName }, index) => groupName === first.groupName && index > 3 && index % 3)
          .map(({ id }, index) => [`${talk.id}/${id}`, now - (index + 1) * hour]),
      ),
      groupFiles: (
        [
          ['8811', '收银台前的观察记录.pdf', first, 2],
          ['8812', '三十秒话术.pdf', second, 2],
          ['8813', '原始素材.zip', second, 4],
        ] as const
      ).map(([attachmentId, name, author, attachmentType]) => ({
        attachmentId,
        name,
        createrName: author.fullName,
        memberId: author.memberId,
        groupName: author.groupName ?? '',
        attachmentType,
        activityId: talk.id,
      })),
      votes: [
        vote(
          '8771',
          '下一次门店参访去哪里',
          now + 3 * day,
          [
            question('1', '您想参访哪家门店？', 1, 1, ['人民广场店', '静安寺店', '虹桥枢纽店']),
            question('2', '最想看什么？', 2, 2, ['陈列动线', '晨会', '收银排班', '后仓管理']),
          ],
          12,
        ),
        vote(
          '8772',
          '结业答辩的时间',
          now - day,
          [question('1', '哪一天更合适？', 1, 1, ['周五下午', '周六上午'])],
          31,
        ),
      ],
    }
  },
  routes(api, { state }) {
    jobRoutes(api, state)
    // Read through a function so that each request sees what the state holds then, not what it
    // held when the routes were registered.
    const life = () => state.classLife
    const now = () => state.exam.now()
    // The query wins over the body, which may be absent. A missing id is looked up as the text
    // "undefined" and refused like an unknown one.
    const classOf = (request: Request) => findClass(state, request.query.classId ?? request.body?.classId)
    // Lets in admitted trainees, lecturers and teachers. Handlers that act for a trainee call
    // needTrainee instead, which refuses staff.
    const needIn = (request: Request) => {
      const found = classOf(request)
      needPart(state, request, found)
      return found
    }
    const activityOf = ({ query, body }: Request) =>
      state.classWork.activities.find(({ id }) => id === String(query.classActivityId ?? body?.classActivityId)) ??
      refuse(404, 404, 'no such activity')
    const isMember = ({ memberId }: StoredTrainee) => Boolean(findMember({ state }, memberId))

    /** Finished courses or comments written in the class. */
    function valueOf(trainee: StoredTrainee, ofCourses: boolean) {
      // People without a member record have no progress to count, so their number comes from their
      // id and stays the same between requests. An id ending in 123 gives 861, hence 861 % 4 = 1
      // course or 861 % 17 = 11 comments.
      if (!isMember(trainee)) return pastOf(trainee, ofCourses ? 4 : 17)
      const activities = activitiesOf(state, trainee.classId)
      if (ofCourses)
        return activities.filter(
          activity =>
            activity.businessType === kinds.course &&
            activityProgress(state, activity, trainee.memberId)?.finishStatus === 1,
        ).length
      // Comments are matched by prefix, so those whose businessId extends the class's or an
      // activity's id count too. A comment that fits several places still counts once.
      const places = [trainee.classId, ...activities.map(({ id }) => id)]
      return state.comments.filter(
        ({ memberId, businessId }) =>
          memberId === trainee.memberId && places.some(place => String(businessId).startsWith(place)),
      ).length
    }
    api.get(`/${classLifeAPI.ranking}`, (request, response) => {
      const found = needIn(request)
      // Types 1 and 3 rank by finished courses, the others by comments; above 2 the rows are
      // groups instead of people. A missing type becomes NaN, which fails each comparison and so
      // ranks people by comments.
      const type = Number(request.query.listType)
      const ofCourses = type === 1 || type === 3
      const people = traineesOf(state, found.id).map((trainee): RankRow & { group: string } => ({
        name: trainee.fullName,
        orgName: trainee.orgName,
        headPortraitPath: trainee.headPortraitPath,
        num: valueOf(trainee, ofCourses),
        group: trainee.groupName ?? '',
      }))
      // A group's number is the sum over its people, not an average, so larger groups have an
      // advantage. Trainees without a group are added up under an empty name.
      const groups = [...new Set(people.map(({ group }) => group))].map((name): RankRow => ({
        name,
        num: people.filter(({ group }) => group === name).reduce((sum, { num }) => sum + num, 0),
      }))
      const rows: RankRow[] = type > 2 ? groups : people.map(({ group: _group, ...row }) => row)
      // Sorting has to come before paging, or each page would be ranked by itself. Equal numbers
      // keep their earlier order because the sort is stable.
      response.json(
        pageOf(
          request,
          rows.sort((one, other) => other.num - one.num),
        ),
      )
    })
    api.get(`/${classLifeAPI.photos}`, (request, response) => {
      const { id } = needIn(request)
      response.json(
        life()
          .photos.filter(({ classId }) => classId === id)
          .map(({ classId: _classId, ...photo }) => photo),
      )
    })
    api.get(`/${classLifeAPI.files}`, (request, response) => {
      const { id } = needIn(request)
      response.json(
        pageOf(
          request,
          life()
            .files.filter(({ classId }) => classId === id)
            .map(({ classId: _classId, ...file }) => file),
        ),
      )
    })

    // Stages without a medal are left out. Whether a medal is earned is worked out by stageFor for
    // the given member, so the same helper serves one's own medals and those of others.
    const medalsOf = (classId: string, memberId: string) =>
      state.classWork.stages
        .filter(stage => stage.classId === classId && stage.medalPath)
        .map(stage => {
          const { medalPath, name, isGet } = stageFor(state, stage, memberId)
          return { medalPath, medalName: name, isGet }
        })
    api.get(`/${classLifeAPI.medals}`, (request, response) => {
      response.json(medalsOf(needIn(request).id, memberOf(request)))
    })
    api.get(`/${classLifeAPI.otherMedals}`, (request, response) => {
      const found = needIn(request)
      // The asker needs a part in the class, but the other person just needs a trainee record
      // there, whatever its status.
      const other = traineeIn(state, found.id, String(request.query.memberId)) ?? refuse(404, 404, 'no such trainee')
      response.json(medalsOf(found.id, other.memberId))
    })

    api.get(`/${classLifeAPI.debate}`, (request, response) => {
      needIn(request)
      const { id, endTime } = activityOf(request)
      // The slash in the prefix keeps activity 12 from also matching the keys of activity 123.
      const taken = [...life().sides].filter(([key]) => key.startsWith(`${id}/`)).map(([, side]) => side)
      const sideOf = (side: number) => {
        const memberCount = taken.filter(one => one === side).length
        // A side nobody took is left undefined, which also avoids dividing by zero. Rates are
        // rounded separately: 7 of 11 gives 64 and 4 of 11 gives 36, but 1 and 7 of 8 give 13 and
        // 88.
        return memberCount ? { memberCount, rate: String(Math.round((memberCount / taken.length) * 100)) } : undefined
      }
      // A debate without an end counts as running, since comparing undefined with a number is
      // false.
      response.json({
        endTime,
        status: endTime! < now() ? 7 : 5,
        propositionSide: sideOf(1),
        oppositionSide: sideOf(2),
      })
    })
    api.post(`/${classLifeAPI.debateSide}`, (request, response) => {
      const { memberId } = needTrainee(state, request, classOf(request))
      const { id, endTime } = activityOf(request)
      const side = Number(request.body.side)
      if (side !== 1 && side !== 2) refuse(400, 400, 'no such side')
      if (endTime! < now()) refuse(422, 30321, 'over')
      // One key per member and debate: choosing again before the end replaces the earlier side, so
      // nobody is counted twice.
      life().sides.set(`${id}/${memberId}`, side)
      response.json({ result: 1 })
    })
    api.post(`/${classLifeAPI.spoken}`, (request, response) => {
      const memberId = memberOf(request)
      const businessId = String(request.body.businessId)
      // The comment must exist before this call, as the route marks the task done but doesn't
      // write the comment. A prefix match also accepts comments whose businessId continues the
      // given one.
      if (
        !state.comments.some(
          comment => String(comment.businessId).startsWith(businessId) && comment.memberId === memberId,
        )
      )
        refuse(422, 400, 'nothing said yet')
      // The member comes first in this key, the reverse of the keys in sides.
      state.classWork.done.add(`${memberId}/${businessId}`)
      response.json({ result: 1 })
    })

    // A group is the admitted trainees who share a groupName, in stored order, and its first one
    // is the leader. The filters pass on the stored objects themselves, which is why callers can
    // compare group[0] with the asker's record by identity.
    const groupOf = (classId: string, { groupName }: StoredTrainee) =>
      traineesOf(state, classId).filter(trainee => trainee.groupName === groupName)
    api.get(`/${classLifeAPI.group}`, (request, response) => {
      const found = classOf(request)
      const own = needTrainee(state, request, found)
      const group = groupOf(found.id, own)
      response.json({
        title: activityOf(request).businessName,
        groupId: `${activityOf(request).id}-${group[0].id}`,
        groupName: own.groupName,
        isLeader: group[0] === own,
        memberCount: group.length,
      })
    })
    api.get(`/${classLifeAPI.clockIns}`, (request, response) => {
      const found = classOf(request)
      const own = needTrainee(state, request, found)
      const { id } = activityOf(request)
      const rows = groupOf(found.id, own).map(trainee => {
        // The key uses the id of the trainee record, not the memberId as in sides. Without an
        // entry both checkIn and checkInTime stay undefined.
        const checkInTime = life().clockIns.get(`${id}/${trainee.id}`)
        return {
          groupMemberId: trainee.id,
          headPortraitPath: trainee.headPortraitPath,
          fullName: trainee.fullName,
          name: findMember({ state }, trainee.memberId)?.account ?? `sd${trainee.memberId.slice(-4)}`,
          checkIn: checkInTime && 1,
          checkInTime,
        }
      })
      // Any non-empty open narrows the list to those not yet clocked in, and it does so before
      // paging.
      response.json(pageOf(request, request.query.open ? rows.filter(({ checkIn }) => !checkIn) : rows))
    })
    api.post(`/${classLifeAPI.clockIn}`, (request, response) => {
      const found = classOf(request)
      const own = needTrainee(state, request, found)
      const group = groupOf(found.id, own)
      if (group[0] !== own) refuse(403, 30322, 'only the leader')
      // The ids arrive as JSON text and may be numbers, while stored ids are strings; without the
      // conversion includes would miss them.
      const ids = JSON.parse(String(request.body.groupMemberIds)).map(String) as string[]
      // Ids from outside the leader's group are dropped silently.
      const chosen = group.filter(({ id }) => ids.includes(id))
      // An earlier clock-in keeps its time, yet is still counted in the answer. Given three ids,
      // one foreign and one already clocked in, a single time is written and count is 2.
      for (const { id } of chosen)
        if (!life().clockIns.has(`${activityOf(request).id}/${id}`))
          life().clockIns.set(`${activityOf(request).id}/${id}`, now())
      response.json({ count: chosen.length })
    })
    api.get(`/${classLifeAPI.groupFiles}`, (request, response) => {
      const own = needTrainee(state, request, classOf(request))
      const { id } = activityOf(request)
      // mayDelete follows the same rule that the delete route enforces, so the two have to change
      // together.
      response.json(
        pageOf(
          request,
          life()
            .groupFiles.filter(({ activityId, groupName }) => activityId === id && groupName === own.groupName)
            .map(({ activityId: _activityId, groupName: _groupName, memberId, ...file }) => ({
              ...file,
              mayDelete: memberId === own.memberId,
            })),
        ),
      )
    })
    api.delete(`/${classLifeAPI.groupFile}:id`, (request, response) => {
      const file =
        life().groupFiles.find(({ attachmentId }) => attachmentId === request.params.id) ??
        refuse(404, 404, 'no such file')
      // Being in the same group is not enough: the file has to be the asker's own.
      if (file.memberId !== memberOf(request)) refuse(403, 30323, 'of somebody else')
      life().groupFiles = life().groupFiles.filter(other => other !== file)
      response.json({ result: 1 })
    })

    // 3 is over and 2 is running. At the exact endTime a vote still runs.
    const stateOf = ({ endTime }: StoredVote) => (endTime < now() ? 3 : 2)
    const voteOf = (id: unknown) =>
      life().votes.find(vote => vote.id === String(id)) ?? refuse(404, 404, 'no such vote')
    api.get(`/${classLifeAPI.votes}`, (request, response) => {
      const { id: classId } = needIn(request)
      // ismove is 1 just when the asker published the vote and nobody has answered, the two
      // conditions that the delete route checks.
      const rows = life()
        .votes.filter(vote => vote.classId === classId)
        .map(vote => ({
          id: vote.id,
          title: '',
          name: vote.name,
          status: stateOf(vote),
          statusName: stateOf(vote) === 3 ? '已结束' : '进行中',
          endTime: vote.endTime,
          joinNumber: vote.answers.size,
          publishMember: { fullName: findMember({ state }, vote.publisherId)?.name },
          ismove: Number(vote.publisherId === request.memberId && !vote.answers.size),
        }))
      response.json(pageOf(request, rows))
    })
    api.get(`/${classLifeAPI.vote}:id`, (request, response) => {
      const vote = voteOf(request.params.id)
      // The class is taken from the vote itself, so the request needs no classId and can't name a
      // different one.
      const { isTrainee } = needPart(state, request, findClass(state, vote.classId))
      const own = vote.answers.get(memberOf(request))
      const answers = [...vote.answers.values()]
      // Trainees see counts after they have voted or when the vote is over; staff see them at
      // once. Until then count is undefined.
      const seesResult = !isTrainee || Boolean(own) || stateOf(vote) === 3
      const questions = vote.questions.map((question, place) => ({
        ...question,
        chosen: own?.[place],
        questionAttrs: question.questionAttrs.map(option => ({
          ...option,
          count: seesResult ? answers.filter(answer => answer[place]?.includes(option.name)).length : undefined,
        })),
      }))
      response.json(sendIds({ id: vote.id, name: vote.name, endTime: vote.endTime, dimensions: [{ questions }] }))
    })
    api.post(`/${classLifeAPI.castVote}`, (request, response) => {
      const vote = voteOf(request.body.id)
      const { memberId } = needTrainee(state, request, findClass(state, vote.classId))
      // The end and the earlier vote are checked before the answers are parsed, so a late or
      // repeated vote gets its own code whatever it contains.
      if (stateOf(vote) === 3) refuse(422, 30324, 'over')
      if (vote.answers.has(memberId)) refuse(422, 30325, 'voted already')
      const answers = JSON.parse(String(request.body.answers)) as number[][]
      // Each question needs at least one choice and no more than its limit: one for type 1,
      // otherwise maxChoice, where 0 allows as many as there are options. With four options and a
      // maxChoice of 2, [0, 3] passes, while [0, 1, 2] is too long and [4] names no option.
      const isWhole = vote.questions.every(({ type, maxChoice, questionAttrs }, place) => {
        const chosen = answers[place] ?? []
        return (
          chosen.length > 0 &&
          chosen.length <= (type === 1 ? 1 : maxChoice || questionAttrs.length) &&
          chosen.every(name => questionAttrs[name])
        )
      })
      if (!isWhole) refuse(400, 400, 'incomplete')
      // Stored whole and for good: the check above refuses a second vote by the same member.
      vote.answers.set(memberId, answers)
      response.json({ result: 1 })
    })
    api.delete(`/${classLifeAPI.vote}:id`, (request, response) => {
      const vote = voteOf(request.params.id)
      if (vote.publisherId !== memberOf(request)) refuse(403, 30303, 'of somebody else')
      // A vote with answers stays, even for its publisher, so nobody's answer is lost.
      if (vote.answers.size) refuse(422, 30334, 'somebody has voted')
      life().votes = life().votes.filter(other => other !== vote)
      response.json({ result: 1 })
    })
  },
  actions: {
    /** Ends a debate at once. */
    endDebate: ({ state }: { state: PlatformState }, { id }) => {
      // Changes the stored activity that the debate routes read, so the new end applies from the
      // next request. An id without an activity throws.
      state.classWork.activities.find(activity => activity.id === String(id))!.endTime = Date.now() - 1000
    },
  },
}
