import { widgetAPI } from '../../../../packages/service/api'
import type { StudyTaskRecord, TodoRecord } from '../../../../packages/service/human'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import { approvals, markPapers, openReports, openWorks, satisfiedResearchs } from '../messages/work'
import { packageTasks } from '../learningPackages'
import { isNewer } from '../lives'
import { asNumber } from '../resources'
import { item, plain, type WidgetPart } from './part'

const hour = 3_600_000

interface TasksState {
  /** Tasks of the process centre, by account. */
  process: Record<string, { busName: string; createTime: number }[]>
  /** To-dos that no other feature knows, by account. */
  todos: Record<string, TodoRecord[]>
  /** Companies with the newer plans of training on the job. */
  usesNewOjt: boolean
}

declare module '../../platform' {
  interface PlatformState {
    tasks: TasksState
  }
}

const accountOf = ({ members }: PlatformState, memberId: string) =>
  members.members.find(({ id }) => id === memberId)!.account

const memberOfAccount = ({ members }: PlatformState, account: string) =>
  members.members.find(member => member.account === account)!.id

/** What the company has set a learner, by the codes of the services; what is done leaves the list. */
export function studyTasks(state: PlatformState, memberId: string): (StudyTaskRecord & { pushTime: number })[] {
  // The 'p' keeps package ids apart from the numbered ones below, while `businessId` keeps the
  // plain id. Taking `finishTime` out by name stops the spread from passing the deadline on.
  const packages = packageTasks(state, memberId)
    .map(({ id, name: businessName, finishTime: _deadline, ...task }) => ({
      ...task,
      id: `p${id}`,
      businessId: id,
      businessName,
      businessType: 8,
    }))
    .filter(({ status }) => status !== 3)
  // The long list belongs to one account; anyone else gets packages alone, in the order
  // packageTasks gives.
  if (accountOf(state, memberId) !== 'lina') return packages
  const {
    resources: { courses },
    lives,
    classes,
    exam,
    research,
  } = state
  // These picks rely on seeded data: two courses, an older live, and courses of subjectType 1 and
  // 3. A missing one throws when its id is read below.
  const [course, second] = courses
  const older = lives.find(live => !isNewer(live))!
  const subject = courses.find(({ subjectType }) => subjectType === 1)!
  const outside = courses.find(({ subjectType }) => subjectType === 3)!

  // courseFinish 0 becomes 2 and 1 stays 1; any other result becomes 3, which the filter below
  // takes for done.
  const courseState = (id: string) =>
    (({ 0: 2, 1: 1 }) as Record<number, number>)[courseFinish(state, findCourse(state, id), memberId)] ?? 3
  // An attempt that was started but not handed in still leaves the exam open; `submitTime`
  // decides.
  const examState = (examId: string) =>
    exam.attempts.some(attempt => attempt.memberId === memberId && attempt.examId === examId && attempt.submitTime)
      ? 3
      : 2
  const researchState = (questionnaireId: string) =>
    research.records.some(
      record => record.memberId === memberId && record.questionnaireId === questionnaireId && record.submitTime,
    )
      ? 3
      : 2
  // Undefined when the member has no such survey; its row below then falls back to id '0' and
  // status 1.
  const [rating] = satisfiedResearchs(state, memberId)

  // The place in this array sets id, registerType and push time. A row put in the middle therefore
  // renumbers those below it and makes them older.
  const tasks: [code: number, businessId: string, businessName: string, status: number][] = [
    [100, course.id, course.name, courseState(course.id)],
    [200, 'exam-food', '食品安全月度测验', examState('exam-food')],
    [300, research.questionnaires[0].id, research.questionnaires[0].name, researchState(research.questionnaires[0].id)],
    [1, second.id, second.name, courseState(second.id)],
    [102, subject.id, subject.name, 1],
    [2, outside.id, outside.name, 2],
    [600, classes[0].id, classes[0].className, 1],
    [602, classes[2].id, classes[2].className, 2],
    [500, older.id, older.subject, 2],
    [400, lives[0].id, lives[0].subject, 2],
    [203, 'exam-personal', '内训师资格认证', examState('exam-personal')],
    [9, rating?.id ?? '0', '华东区储备店长训练营满意度评价', rating?.finishStatus ? 3 : 1],
    [9, 'satisfaction-gone', '已取消的讲师评价', 1],
    [605, '5103', '店长任职资格', 1],
    [604, '5104', '收银岗 带教 & 考核', 1],
    [105, '5105', '门店店长岗位学习', 1],
    [700, '5106', '2026 年学时学分目标', 1],
    [106, '5107', '安全生产履职学习', 2],
    [107, '5108', '华东区读书小组', 1],
    [18, '5109', '来自其他系统的任务', 4],
    [201, 'exam-once', '请督促：王强的合规承诺考试', 1],
  ]
  // Done tasks are filtered out after numbering, so the others keep their ids: with the first
  // course finished, the exam after it is still 5201, pushed 30 hours ago. `registerType` runs
  // from 1 to 8 and starts over, so index 8 has 1 again. A name beginning with 请督促 is about
  // somebody else's task, so that row carries the other member's id.
  const others = tasks
    .map(([businessType, businessId, businessName, status], index) => ({
      id: String(5200 + index),
      memberId: businessName.startsWith('请督促') ? memberOfAccount(state, 'wangqiang') : memberId,
      registerType: 1 + (index % 8),
      businessId,
      businessName,
      businessType,
      status,
      pushTime: Date.now() - index * 30 * hour,
    }))
    .filter(({ status }) => status !== 3)
  return [...others, ...packages].sort((first, second) => second.pushTime - first.pushTime)
}

/** What waits for a member: the open work that other features know, and what was seeded. */
export function todos(state: PlatformState, memberId: string): TodoRecord[] {
  const papers = markPapers(state, memberId).map(({ targetId, createTime, examRecord }): TodoRecord => ({
    id: `t${targetId}`,
    businessType: 1,
    name: examRecord!.exam.name,
    createTime,
    businessId: targetId,
    examRecord: { submitTime: examRecord!.submitTime, exam: examRecord!.exam, member: examRecord!.member },
  }))
  const works = openWorks(state, memberId).map(
    ({ id, createTime, studyTask, taskName, taskId, member, submitName, commitTime }): TodoRecord => ({
      id: `t${id}`,
      businessType: 0,
      name: studyTask?.name ?? taskName!,
      createTime,
      businessId: id,
      fromBusinessId: taskId,
      studyTask,
      member,
      submitMemberName: submitName,
      commitTime,
    }),
  )
  const reports = openReports(state, memberId).map(({ id, createTime, classInfo }): TodoRecord => ({
    id: `t${id}`,
    businessType: 3,
    name: classInfo!.className!,
    createTime,
    businessId: id,
  }))
  const ratings = satisfiedResearchs(state, memberId)
    .filter(({ finishStatus }) => !finishStatus)
    .map(({ id, classActivity }): TodoRecord => ({
      id: `t${id}`,
      businessType: 8,
      name: classActivity.businessName,
      createTime: classActivity.createTime,
      businessId: id,
    }))
  // The first is about a course; what the others are about is in none of the sources.
  const waiting = approvals(state, memberId).map(
    ({ processInstanceId, approvalContent, startTime }, index): TodoRecord => ({
      id: `t${processInstanceId}`,
      businessType: 2,
      name: approvalContent,
      createTime: startTime,
      businessId: `${index ? 1 : state.resources.courses[0].id}_${index}`,
      fromBusinessId: processInstanceId,
    }),
  )
  // A learning package waits until it is done or over.
  const packages = packageTasks(state, memberId)
    .filter(({ status }) => status < 3)
    .map(({ id, name, pushTime: createTime, finishTime: endTime }): TodoRecord => ({
      id: `tp${id}`,
      businessType: 13,
      name,
      createTime,
      endTime,
      businessId: id,
    }))
  // The prefixes keep the sources apart: 't' for open work, 'tp' for packages, 's' for seeded
  // entries. An account without seeded to-dos adds none.
  return [
    ...papers,
    ...works,
    ...reports,
    ...ratings,
    ...waiting,
    ...packages,
    ...(state.tasks.todos[accountOf(state, memberId)] ?? []),
  ].sort((first, second) => second.createTime - first.createTime)
}

const processOf = (state: PlatformState, memberId: string) => state.tasks.process[accountOf(state, memberId)] ?? []

/** How many to-dos wait for a member, by the services that count them. All numbers of the client come from here. */
export function todoCounts(state: PlatformState, memberId: string) {
  const waiting = todos(state, memberId)
  const of = (...kinds: number[]) => waiting.filter(({ businessType }) => kinds.includes(businessType)).length
  const counts = {
    markPapersNum: of(1),
    worksNum: of(0, 6),
    approvalNum: of(2) + processOf(state, memberId).length,
    reportNum: of(3),
    teachingNum: of(5, 7),
    classNum: of(4, 8, 13),
    reviewNum: of(9, 99),
  }
  return { counts, total: waiting.length + processOf(state, memberId).length }
}

function seedTodos({ lives, classes, exam, competitions: { works } }: PlatformState, now: number): TasksState['todos'] {
  // The id is made of kind and age, so two entries of one account must differ in at least one of
  // them: the two lives for zhaoming are 2 and 3 hours old and become s5-2 and s5-3. Across
  // accounts an id can repeat, as s1-1 does.
  const todo = (businessType: number, name: string, hoursAgo: number, more: Partial<TodoRecord>): TodoRecord => ({
    id: `s${businessType}-${hoursAgo}`,
    businessType,
    name,
    createTime: now - hoursAgo * hour,
    ...more,
  })
  return {
    chenjing: [
      todo(1, '门店运营能力考试（已由其他老师评阅）', 1, { businessId: '61001' }),
      todo(4, classes[0].className, 3, { businessId: classes[0].id }),
      todo(5, '面授：陈列动线设计', 8, { businessId: '4401', fromBusinessId: classes[0].id, fromType: 11 }),
      todo(6, works[0].name, 9, { businessId: works[0].id }),
      todo(7, '门店店长岗位学习', 10, { businessId: '4403', fromBusinessId: '4404', submitMemberName: '李娜' }),
      todo(9, '区域经理竞聘笔试', 11, { businessId: '4405', fromBusinessId: 'exam-early' }),
      todo(99, '来自新版本的待办', 12, { businessId: '4406' }),
    ],
    zhaoming: lives
      .slice(0, 2)
      .map(({ id, subject }, index) => todo(5, subject, 2 + index, { businessId: id, fromType: 8 })),
    // Who may not mark any more hears it at the tap.
    wangqiang: [todo(1, exam.exams[0].name, 1, { businessId: '61003' })],
  }
}

/** Enough papers for several pages, all for one marker. */
function seedPapers({ exam: { attempts }, members: { members } }: PlatformState, now: number) {
  // Attempt 61101 has to be there already, and at least nine members, as the papers go round
  // members[3] to members[8].
  const model = attempts.find(({ id }) => id === '61101')!
  for (let index = 0; index < 25; index++) {
    // The papers were handed in 10 to 130 hours ago, five hours apart.
    const submitTime = now - (10 + index * 5) * hour
    // A deep copy, since a plain spread would leave all papers sharing the nested data of the
    // model, and a change to one would show in the others.
    attempts.push({
      ...structuredClone(model),
      id: String(62_000 + index),
      memberId: members[3 + (index % 6)].id,
      startTime: submitTime - hour,
      submitTime,
    })
  }
}

function routes(api: Parameters<NonNullable<WidgetPart['routes']>>[0], { state }: Platform) {
  const at = (path: string) => `/api/v1/${path}`
  const ids = ({ query }: Request) => String(query.ids ?? query.businessIds ?? '').split(',')

  api.get(at(widgetAPI.studyTasks), (request, response) => {
    const { taskType, pushDateTime } = request.query
    const kind = Number(taskType) || 0
    // taskType is compared with the first digit of the code: 1 takes 1, 18 and those from 100 to
    // 107, while 2 takes 2, 200, 201 and 203. Without it, or with 0, no kind is left out. A date
    // that cannot be parsed gives NaN, and then no task matches.
    const found = studyTasks(state, memberOf(request)).filter(
      ({ businessType, pushTime }) =>
        (!kind || String(businessType)[0] === String(kind)) &&
        (!pushDateTime || pushTime >= Date.parse(String(pushDateTime))),
    )
    const { items, ...page } = pageOf(request, found)
    // `pushTime` served the order and the date filter; it is not part of the answer.
    response.json({
      ...page,
      items: items.map(({ pushTime: _pushed, ...task }) => ({ ...task, businessId: asNumber(task.businessId) })),
    })
  })
  api.get(at(widgetAPI.todos), (request, response) => {
    const { status, businessType, keyword = '' } = request.query
    // Finished to-dos are not kept, so a status other than zero finds nothing. Query values are
    // strings and '0' is truthy, so businessType 0 does filter, for open works.
    const found = Number(status)
      ? []
      : todos(state, memberOf(request)).filter(
          todo => (!businessType || todo.businessType === Number(businessType)) && todo.name.includes(String(keyword)),
        )
    const { items, ...page } = pageOf(request, found)
    // An undefined `fromBusinessId` is passed over, as String would turn it into the text
    // 'undefined'.
    response.json({
      ...page,
      items: items.map(todo => ({
        ...todo,
        businessId: asNumber(String(todo.businessId)),
        fromBusinessId: todo.fromBusinessId && asNumber(String(todo.fromBusinessId)),
      })),
    })
  })

  api.get(at(widgetAPI.satisfaction), (request, response) => {
    response.json(satisfiedResearchs(state, memberOf(request)).filter(({ id }) => ids(request).includes(String(id))))
  })
  api.get(at(widgetAPI.classReports), (request, response) => {
    // Reports are kept by member id, unlike the seeded to-dos, which are kept by account.
    response.json((state.messages.reports[memberOf(request)] ?? []).filter(({ id }) => ids(request).includes(id)))
  })
  api.get(at(widgetAPI.usesNewOjt), (_request, response) => {
    response.json(state.tasks.usesNewOjt)
  })
  api.get(at(widgetAPI.ojtTasks), (request, response) => {
    // Whatever id is asked for gets a plan; nothing is looked up in the state.
    response.json(ids(request).map(id => ({ ojtId: `plan-${id}`, ojtType: 2, ojtName: '收银岗 带教 & 考核' })))
  })
  api.get(at(widgetAPI.examRecords), (request, response) => {
    response.json(ids(request).map(id => ({ id, todoType: 1 })))
  })
  api.get(at(widgetAPI.invigilatedExams), (request, response) => {
    response.json(
      state.exam.exams
        .filter(({ id }) => ids(request).includes(id))
        .map(({ id, name, startTime }) => ({ id, name, startTime })),
    )
  })

  // The gateway takes JSON only, from who says that no right is asked for.
  const centre = (what: string, answer: (request: Request) => object) =>
    api.post(`/gwapi/v1/saas-stu/app/:version/flow/api/training/app/${what}`, (request, response) => {
      // Checked before `answer`, so a wrong request is refused before the member is looked up. A
      // missing permitEnable header is refused as well.
      if (!request.is('json') || request.get('permitEnable') !== 'false')
        refuse(400, 9000002, 'not a request for the gateway')
      response.json(answer(request))
    })
  const own = (request: Request) => processOf(state, memberOf(request))
  centre('myProcessTaskCount', request => ({ count: own(request).length }))
  // Gives the first `size` entries and knows no further pages, while the count above covers the
  // whole list. Without a size, NaN makes the slice empty.
  centre('myProcessTaskList', request => ({ data: { records: own(request).slice(0, Number(request.body.size)) } }))
}

const panelTexts = {
  accompanyConfig: { title: 'AI 陪学课程', subtitle: '边学边问，随时解惑' },
  coachConfig: { title: 'AI 伴学班', subtitle: '和同伴一起学' },
  sparringConfig: { title: 'AI对练', subtitle: '真实场景演练' },
  expertConfig: { title: 'AI专家', subtitle: '专业问题一问即答' },
  combatConfig: { title: 'AI教练', subtitle: '针对薄弱点练习' },
}

export const tasks: WidgetPart = {
  home: [
    item('AppTodoTasks', '我的待办', { noDataIsShow: true }),
    item('AppStudyTasks', '学习任务', { noDataIsShow: true, maxDataLength: 3 }),
    plain('AppAIAccompany', { moduleUniqeId: '88700', ...panelTexts }),
  ],
  list: [plain('AppAIAccompany', panelTexts)],
  seed(state) {
    const now = Date.now()
    // The first name is the newest at 4 hours old; the next are 24 and 44 hours old, and so on.
    const process = (names: string[]) =>
      names.map((busName, index) => ({ busName, createTime: now - (4 + index * 20) * hour }))
    state.tasks = {
      usesNewOjt: true,
      todos: seedTodos(state, now),
      process: {
        chenjing: process(['培训计划审批', '讲师聘任', '教材采购', '场地预订', '费用结算']),
        zhoujie: process(['年度培训需求确认', '外出培训申请', '学费报销']),
      },
    }
    seedPapers(state, now)
  },
  routes,
}
