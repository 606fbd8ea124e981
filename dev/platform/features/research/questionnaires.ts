/*
 * Builds the questionnaires that the research feature starts with, dated relative to the moment
 * passed in. Small builders make one question each and draw its id from a counter shared by the
 * module, so ids depend on the order in which questions are built. `makeQuestionnaires` resets
 * that counter and then puts the questions together into papers that differ in period, audience
 * and subject.
 */
import type { QuestionOption, Questionnaire, ResearchQuestion } from '../../../../src/apis/research'

/**
 * The two added fields steer who may answer and what a record is about; the routes take them off
 * before they send the paper.
 */
export interface StoredQuestionnaire extends Questionnaire {
  /** Answered for a training class, a course or once for each of its lecturers. */
  evaluates?: { classId: string; lecturers?: { id: string; lecturerName: string }[] }
  /** Only this organisation may answer. */
  organizationId?: string
}

const day = 86_400_000
/**
 * Shared by all the builders below. `makeQuestionnaires` sets it back to 0.
 */
let next = 0
/**
 * The first id is 'rq-001'. Padding fills up to three digits and cuts nothing off, so the
 * thousandth would be 'rq-1000'.
 */
const questionId = () => `rq-${String(++next).padStart(3, '0')}`

/**
 * The name of an option is its position as text, and answers are stored by that name. A new option
 * in the middle would thus shift the meaning of answers already given. A pair adds fields:
 * `['其他时间（请说明）', { type: 11 }]` in fourth place becomes name '3' with that value and type 11.
 */
const options = (values: (string | [value: string, more: Partial<QuestionOption>])[]): QuestionOption[] =>
  values.map((value, position) => ({
    name: String(position),
    ...(typeof value === 'string' ? { value } : { value: value[0], ...value[1] }),
  }))

type More = Partial<ResearchQuestion>
/**
 * `more` is spread last, so it can replace any of the fields above it.
 */
const single = (content: string, values: Parameters<typeof options>[0], more: More = {}): ResearchQuestion => ({
  id: questionId(),
  type: 1,
  content,
  questionAttrs: options(values),
  ...more,
})
/**
 * Takes one id, through `single`. `type` has to follow the spread, or the 1 from `single` would
 * remain.
 */
const multiple = (content: string, values: Parameters<typeof options>[0], more: More = {}): ResearchQuestion => ({
  ...single(content, values, more),
  type: 2,
})
const text = (content: string, more: More = {}): ResearchQuestion => ({ id: questionId(), type: 5, content, ...more })
/**
 * Draws its own id before those of its rows. In the first questionnaire the matrix is 'rq-004',
 * its three rows are 'rq-005' to 'rq-007', and the closing text question gets 'rq-008'.
 */
const matrix = (
  content: string,
  rows: string[],
  values: Parameters<typeof options>[0],
  more: More = {},
): ResearchQuestion => ({
  id: questionId(),
  type: 9,
  content,
  ...more,
  subs: rows.map(row => {
    const id = questionId()
    // `options` runs once per row, so rows don't share option objects, and each option carries the
    // id of its row.
    return { id, content: row, questionAttrs: options(values).map(option => ({ ...option, questionId: id })) }
  }),
})

const required = true
/**
 * With `scored` the five options are worth 5, 4, 3, 2 and 1. Without it they have no `score` and
 * add nothing to the average of their dimension.
 */
const satisfaction = (scored = false) =>
  ['非常满意', '满意', '一般', '不满意', '非常不满意'].map((value, position): [string, Partial<QuestionOption>] => [
    value,
    scored ? { score: 5 - position } : {},
  ])
/**
 * Worth 4, 3, 2 and 1 from first to last. Questions can share this list because `options` copies
 * each entry into a new object.
 */
const agreement = ['完全符合', '比较符合', '不太符合', '完全不符合'].map(
  (value, position): [string, Partial<QuestionOption>] => [value, { score: 4 - position }],
)
/**
 * These ids serve as `businessId` in the records, one record per lecturer, so they must differ
 * from each other.
 */
const lecturers = [
  { id: 'lecturer-zhao', lecturerName: '赵明' },
  { id: 'lecturer-lin', lecturerName: '林晓梅' },
  { id: 'lecturer-ouyang', lecturerName: '欧阳文博（外聘）' },
]

/** `ids`: questionnaires that homes and classes already name. */
export function makeQuestionnaires(
  ids: { survey: string; devices: string; class: string; lecturedClass: string },
  now: number,
): StoredQuestionnaire[] {
  // Without the reset a second call would go on counting, and the same questions would get other
  // ids than before.
  next = 0
  // Spread into the questionnaires that can be answered at once: they began five days ago and stay
  // open for ten more.
  const open = { startTime: now - 5 * day, endTime: now + 10 * day }
  // The member's list keeps this order. 'research-early' opens in three days and 'research-ended'
  // closed 40 days ago, so they appear under the other two stages; 'research-elsewhere' is for
  // members of 'org-research' and the organizations below it.
  return [
    {
      id: ids.survey,
      name: '2026 年度培训满意度调研',
      type: 1,
      permitViewCount: true,
      ...open,
      description:
        '<p>感谢您参与 2026 年的各项学习。请结合全年的真实感受作答，大约需要三分钟。</p><p>问卷结果只用于改进明年的课程安排，不会作为个人考核的依据；部门负责人只能看到汇总后的数据。如果您在今年转岗，请以现在的岗位为准。</p>',
      dimensions: [
        {
          name: '课程内容',
          questions: [
            single('您对今年的线上课程总体是否满意？', satisfaction(), { required }),
            multiple('您最希望明年增加哪些主题？', ['门店运营', '沟通与表达', '数据分析', '带教与管理', '身心健康'], {
              required,
              minChoice: 2,
              maxChoice: 3,
            }),
          ],
        },
        {
          name: '学习方式',
          questions: [
            single('您通常在什么时候学习？', ['上下班路上', '午休', '下班以后', ['其他时间（请说明）', { type: 11 }]]),
            matrix(
              '请评价以下学习方式对您的帮助',
              ['线上课程', '线下演练', '导师带教'],
              ['很有帮助', '有些帮助', '没有帮助'],
              { required },
            ),
          ],
        },
        { name: '建议', questions: [text('您对培训中心还有什么建议？')] },
      ],
    },
    {
      id: ids.devices,
      name: '门店设备使用情况调查',
      type: 1,
      ...open,
      dimensions: [
        {
          questions: [
            single('门店的移动收银设备是否够用？', ['够用', '高峰时段不够用', '经常不够用'], { required }),
            multiple('哪些设备最近一个月出现过故障？', [
              '扫码枪',
              '小票打印机',
              '电子价签',
              ['其他设备（请说明）', { type: 11 }],
              '没有故障',
            ]),
            text('请描述最影响营业的一次故障'),
          ],
        },
      ],
    },
    {
      id: 'research-assessment',
      name: '储备店长胜任力自评',
      type: 3,
      answerPaperRule: 2,
      permitViewCount: true,
      ...open,
      dimensions: [
        {
          name: '目标管理',
          description: '把公司的目标变成门店每天的安排。',
          questions: [
            single('我能把月度目标拆到每一天、每个人', agreement, { required }),
            single('目标落后时，我会在当天找到原因', agreement, { required }),
          ],
        },
        {
          name: '团队辅导',
          description: '让伙伴在工作中成长。',
          questions: [single('我每周至少与一位伙伴做一次一对一沟通', agreement, { required })],
        },
      ],
    },
    {
      id: 'research-class',
      name: '华东区储备店长训练营满意度评价',
      type: 2,
      ...open,
      evaluates: { classId: ids.class },
      dimensions: [
        {
          name: '课程安排',
          questions: [
            single('课程内容与岗位的结合程度', satisfaction(), { required }),
            multiple('哪些环节最有收获？', ['案例研讨', '门店演练']),
          ],
        },
        {
          name: '服务保障',
          questions: [
            matrix('请评价以下各项', ['教学场地', '食宿安排', '班主任服务'], satisfaction(), { required }),
            text('给训练营的一句话'),
          ],
        },
      ],
    },
    {
      id: 'research-lecturers',
      name: '讲师授课质量评价',
      type: 4,
      ...open,
      evaluates: { classId: ids.lecturedClass, lecturers },
      dimensions: [
        {
          name: '授课表现',
          questions: [
            single('讲解是否清楚、有条理', satisfaction(true), { required }),
            text('最有启发的一点', { required }),
          ],
        },
      ],
    },
    {
      id: 'research-early',
      name: '春节排班意向征集',
      type: 1,
      startTime: now + 3 * day,
      endTime: now + 12 * day,
      dimensions: [
        { questions: [single('春节期间您可以到岗的日期', ['除夕', '初一至初三', '初四以后'], { required })] },
      ],
    },
    {
      id: 'research-ended',
      name: '第三季度食堂满意度调查',
      type: 1,
      startTime: now - 60 * day,
      endTime: now - 40 * day,
      dimensions: [{ questions: [single('您对食堂的菜品是否满意？', satisfaction(), { required })] }],
    },
    {
      id: 'research-elsewhere',
      name: '研究院实验室安全问卷',
      type: 1,
      ...open,
      organizationId: 'org-research',
      dimensions: [{ questions: [single('实验前是否检查过通风设备？', ['是', '否'], { required })] }],
    },
  ]
}
