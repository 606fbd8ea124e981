/**
 * Keeps the centre's wording in Chinese and English and turns it into one flat dictionary per
 * language. Each key has a pair with the Chinese first; the compiler can't notice a swapped pair,
 * as both are strings. The two tables stay apart and go through `byLanguage` once, when the module
 * loads, so a later change to a table doesn't reach the exports.
 */
type Texts = Record<string, [chinese: string, english: string]>

/** Names of applications and figures, in the company's dictionary. */
const entries: Texts = {
  'jux.centre.agency': ['待办', 'To-dos'],
  'jux.centre.notice': ['班级公告', 'Class notices'],
  'jux.centre.draw': ['班级抽奖', 'Class draws'],
  'jux.centre.vote': ['班级投票', 'Class votes'],
  'jux.centre.push': ['推送学习包', 'Send a package'],
  'jux.centre.lessons': ['授课记录', 'Lessons'],
  'jux.centre.topics': ['话题申请', 'Apply for a topic'],
  'jux.centre.matches': ['我的竞赛', 'My contests'],
  'jux.centre.studyTime': ['团队学习时长（分钟）', 'Team study minutes'],
  'jux.centre.hours': ['团队学时', 'Team class hours'],
  'jux.centre.credit': ['团队学分', 'Team credits'],
  'jux.centre.classes': ['管理的班级', 'Classes'],
  'jux.centre.students': ['学员总数', 'Trainees'],
}

/** Titles of pages and panels. The dictionary lacks them: only a page's own pack brings them. */
const titles: Texts = {
  'jux.centre.student': ['学员', 'Learner'],
  'jux.centre.director': ['主管', 'Director'],
  'jux.centre.teacher': ['班主任', 'Class teacher'],
  'jux.centre.lecturer': ['讲师', 'Lecturer'],
  'jux.centre.expert': ['专家', 'Expert'],
  'jux.centre.todos': ['待办与任务', 'To-dos and tasks'],
  'jux.centre.tasks': ['本月任务', 'Tasks this month'],
  'jux.centre.interest': ['谁在关注我', 'Who follows me'],
  'jux.centre.tools': ['常用工具', 'Tools'],
  'jux.centre.finished': ['学员完成动态', 'Latest completions'],
  'jux.centre.myClasses': ['我的班级', 'My classes'],
  'jux.centre.teaching': ['授课安排', 'Lessons'],
  'jux.centre.courses': ['在线课程', 'Online courses'],
  'jux.centre.contents': ['我的问答', 'My questions and discussions'],
  'jux.centre.followed': ['关注的话题', 'Topics I follow'],
  'jux.centre.managed': ['管理的话题', 'Topics I look after'],
  'jux.centre.subscribed': ['我的订阅', 'My subscriptions'],
  'jux.centre.followers': ['我的关注者', 'My followers'],
}

/**
 * The pair under 'jux.centre.vote' ends as '班级投票' in `zh` and 'Class votes' in `en`, both under
 * the same key. The return type admits undefined, so whoever asks for a language other than these
 * two has to deal with a missing dictionary.
 */
const byLanguage = (texts: Texts): Record<string, Record<string, string> | undefined> => ({
  zh: Object.fromEntries(Object.entries(texts).map(([key, [chinese]]) => [key, chinese])),
  en: Object.fromEntries(Object.entries(texts).map(([key, [, english]]) => [key, english])),
})
export const entryTexts = byLanguage(entries)
export const pageTexts = byLanguage(titles)
