/*
 * Lets a member see and decide the approvals that wait for them. Lists, details and decisions work
 * on the same stored objects, so a decision moves an approval from the waiting list to the decided
 * one without another step. An approval starts as 'unApproved' and can be decided once, as
 * 'approved' or 'refused'.
 */
import { profileAPI } from '../../../../src/api/profile'
import type { ApprovalDetail } from '../../../../src/apis/profile'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'

declare module '../../platform' {
  /** Approvals by the member who decides. */
  interface PlatformState {
    approvals: Record<string, ApprovalDetail[]>
  }
}

const hour = 3_600_000

/**
 * Times count back from the moment of the call, so the examples don't grow old: the second one
 * began 26 hours before. Two are waiting and two are decided, which fills both lists.
 */
const makeApprovals = (now = Date.now()): ApprovalDetail[] => [
  {
    id: '93001',
    processInstanceId: '93001',
    approvalType: 0,
    approvalContent: '新零售门店陈列实战：从动线设计到季节主题',
    originator: '张晓燕',
    organizationName: '市场部',
    startTime: now - 2 * hour,
    status: 'unApproved',
    memberIds: '4200,4201,4202',
  },
  {
    id: '93002',
    processInstanceId: '93002',
    approvalType: 2,
    approvalContent: '直播｜双旦大促服务话术集训',
    originator: '王志强',
    organizationName: '上海徐家汇店',
    startTime: now - 26 * hour,
    status: 'unApproved',
    memberIds: '4205',
  },
  {
    id: '93003',
    processInstanceId: '93003',
    approvalType: 1,
    approvalContent: '店长成长营 · 第三期',
    originator: '李雨桐',
    organizationName: '杭州湖滨银泰店',
    startTime: now - 100 * hour,
    status: 'approved',
    memberIds: '4210,4211',
    opinion: '请安排好班次',
  },
  {
    id: '93004',
    processInstanceId: '93004',
    approvalType: 3,
    approvalContent: '2026 冬季内训师认证班',
    originator: '赵文博',
    organizationName: '市场部',
    startTime: now - 300 * hour,
    status: 'refused',
    memberIds: '4215',
    opinion: '名额已满，下一期优先',
  },
]

export const approvals: Feature<'approvals'> = {
  key: 'approvals',
  // Only this account has something to decide. The objects are made anew for each seed, since
  // decisions change them.
  seed: ({ members }) => ({ [members.members.find(({ account }) => account === 'wangqiang')!.id]: makeApprovals() }),
  routes(api, { state }) {
    // Other members get an empty list that isn't stored; nothing is added here, so that is enough.
    const own = (request: Request) => state.approvals[memberOf(request)] ?? []
    const find = (request: Request) =>
      own(request).find(({ processInstanceId }) => processInstanceId === request.params.id) ??
      refuse(404, 404, 'no such approval')

    api.get(`/${profileAPI.approvals}`, (request, response) => {
      // Every type other than 'unApproved' means the decided ones, approved and refused together.
      const waiting = request.query.type === 'unApproved'
      const { items, ...page } = pageOf(
        request,
        own(request).filter(({ status }) => (status === 'unApproved') === waiting),
      )
      // The list leaves out what only the detail shows, such as the opinion and the members
      // concerned, and repeats the start as createTime.
      response.json({
        ...page,
        items: items.map(({ id: _id, memberIds: _memberIds, opinion: _opinion, ...row }) => ({
          ...row,
          createTime: row.startTime,
        })),
      })
    })
    // True only while the approval still waits for this member; once decided, or in somebody
    // else's list, it is false. The parameter's spelling, processinessId, is part of the address.
    api.get(`/${profileAPI.approvalExists}`, (request, response) => {
      response.json(
        own(request).some(
          ({ processInstanceId, status }) =>
            processInstanceId === request.query.processinessId && status === 'unApproved',
        ),
      )
    })
    api.get(`/${profileAPI.approval}:id`, (request, response) => {
      response.json(find(request))
    })
    api.put(`/${profileAPI.approval}:id`, (request, response) => {
      const approval = find(request)
      // A second decision is refused before anything changes, so the first one and its opinion
      // stay.
      if (approval.status !== 'unApproved') refuse(422, 20212, 'decided already')
      // Only a real true approves: the text 'true' or a missing value refuses. A missing opinion
      // is stored as an empty text.
      Object.assign(approval, {
        status: request.body.agree === true ? 'approved' : 'refused',
        opinion: String(request.body.opinion ?? ''),
      })
      response.json(approval)
    })
  },
}
