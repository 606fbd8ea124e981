/*
 * Builds the boards the platform starts with: which widgets each one shows, who may open it and
 * whose figures it counts. makeBoards sets the release times back from the `now` it is given and
 * makes new objects at each call. Access and counting are separate matters: `readers` decides who
 * gets the board, while `departments` narrows the people in its statistics.
 */
import type { Board, WidgetItem } from '../../../../src/apis/dashboard'

/**
 * Readers are compared with a member's account, not the id, and departments with the exact name of
 * an organization. A name that matches nobody raises no error; the board then shows empty figures.
 * An empty `departments` list differs from a missing one: it lets nobody through.
 */
export interface StoredBoard extends Board {
  /** Only people of these departments are counted; without them everybody is. */
  departments?: string[]
  /** Accounts that may open it. */
  readers: string[]
  /**
   * Names may repeat: CourseStudyData stands twice on one board, told apart by the `type` in its
   * `extraParam`. So a name alone does not identify a widget.
   */
  widgets: WidgetItem[]
}

/**
 * `more` is spread last and could replace even the name. Where `extraParam` has a name too, it
 * repeats the alias by hand, so a new title has to be changed in both places.
 */
const widget = (name: string, alias: string, more: Partial<WidgetItem> = {}): WidgetItem => ({ name, alias, ...more })
/**
 * Milliseconds of 24 hours.
 */
const day = 86_400_000

/** One shows every kind of widget, one is a department's, and one belongs to others. */
export const makeBoards = (now: number): StoredBoard[] => [
  {
    id: 'board-1',
    name: '市场部学习概况',
    orgName: '市场部',
    releaseTime: now - 12 * day,
    readers: ['wangqiang', 'gaoyuan'],
    departments: ['市场部'],
    widgets: [
      widget('Course', '课程学习'),
      widget('LoginRate', '平台活跃率'),
      widget('PersonLoginRank', '登录最多的同事', {
        extraParam: { name: '登录最多的同事', count: 10 },
        moniType: '近一年',
      }),
      widget('CourseJoinCase', '课程学习趋势'),
      widget('DashTextCoursse', '课程点击量'),
    ],
  },
  {
    id: 'board-2',
    name: '全集团数字化学习运营看板',
    orgName: '奥瑞零售集团',
    releaseTime: now - 40 * day,
    readers: ['wangqiang', 'gaoyuan'],
    widgets: [
      widget('LoginCase', '登录概况'),
      widget('DashTextLearn', '累计学习时长（秒）'),
      widget('DashTextCoursse', '课程点击量'),
      widget('LoginRate', '平台活跃率'),
      widget('LoginTrend', '登录趋势', {
        extraParam: {
          name: '登录趋势',
          statIndex: { 'statIndex-1': 2, 'statIndex-2': 1, 'statIndex-3': 4, 'statIndex-4': '', 'statIndex-5': '' },
        },
      }),
      widget('LoginTime', '各时段登录'),
      widget('LoginTerminal', '登录终端', {
        extraParam: {
          name: '登录终端',
          terminal: { 'terminal-1': 1, 'terminal-2': 3, 'terminal-3': 4, 'terminal-4': 5, 'terminal-5': '' },
        },
      }),
      widget('LoginWay', '登录方式'),
      widget('LoginFrequency', '每月登录次数分布'),
      widget('LoginNumber', '本月登录次数'),
      widget('Gensee', '直播'),
      widget('GenseeCase', '直播开展情况'),
      widget('Exam', '考试'),
      widget('ExamCase', '考试情况'),
      widget('Train', '培训'),
      widget('TrainCase', '培训情况'),
      widget('Course', '课程学习'),
      widget('CourseJoinCase', '课程学习趋势'),
      widget('CourseStudyData', '近一年课程学习', { extraParam: { name: '近一年课程学习', type: 1 } }),
      widget('CourseStudyData', '近三十天课程学习', { extraParam: { name: '近三十天课程学习', type: 2 } }),
      widget('DashCourseTime', '各课程学习时长（小时）'),
      widget('DashCourseSatisfaction', '课程满意度'),
      widget('DashCourseQuality', '课程质量分析'),
      widget('DashColumnCourse', '课程完成率'),
      widget('DashLineCourse', '每月课程点击', { moniType: 1 }),
      widget('DashLineCourse', '每月完成率', { extraParam: { name: '每月完成率', type: 1 } }),
      widget('DashColumnLearn', '学习内容分布'),
      widget('DashLineLearn', '每月学习人数', { moniType: 2 }),
      widget('OrgLoginRank', '部门登录排行', { extraParam: { name: '部门登录排行', count: 10, type: 0 } }),
      widget('OrgResourceRank', '部门课程排行'),
      widget('OrgStudyRank', '部门学习人数排行'),
      widget('PersonLoginRank', '登录最多的同事', { extraParam: { name: '登录最多的同事', count: 10 } }),
      widget('DashShare', '知识使用'),
      widget('DashHot', '热门搜索词'),
    ],
  },
  {
    id: 'board-3',
    name: '培训中心讲师工作量',
    orgName: '培训中心',
    releaseTime: now - 5 * day,
    readers: ['chenjing'],
    departments: ['培训中心'],
    widgets: [widget('Train', '培训')],
  },
]
