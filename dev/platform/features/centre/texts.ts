type Texts = Record<string, [chinese: string, english: string]>

/** Names of applications and figures, in the company's dictionary. */
const entries: Texts = {
  'page.centre.agency': ['待办', 'To-dos'],
  'page.centre.notice': ['班级公告', 'Class notices'],
  'page.centre.draw': ['班级抽奖', 'Class draws'],
  'page.centre.vote': ['班级投票', 'Class votes'],
  'page.centre.push': ['推送学习包', 'Send a package'],
  'page.centre.lessons': ['授课记录', 'Lessons'],
  'page.centre.topics': ['话题申请', 'Apply for a topic'],
  'page.centre.matches': ['我的竞赛', 'My contests'],
  'page.centre.studyTime': ['团队学习时长', 'Team study time'],
  'page.centre.hours': ['团队学时', 'Team class hours'],
  'page.centre.credit': ['团队学分', 'Team credits'],
  'page.centre.classes': ['管理的班级', 'Classes'],
  'page.centre.students': ['学员总数', 'Trainees'],
}

/** Titles of pages and panels. The dictionary lacks them: only a page's own pack brings them. */
const titles: Texts = {
  'page.centre.student': ['学员', 'Learner'],
  'page.centre.director': ['主管', 'Director'],
  'page.centre.teacher': ['班主任', 'Class teacher'],
  'page.centre.lecturer': ['讲师', 'Lecturer'],
  'page.centre.expert': ['专家', 'Expert'],
  'page.centre.todos': ['待办与任务', 'To-dos and tasks'],
  'page.centre.tasks': ['本月任务', 'Tasks this month'],
  'page.centre.interest': ['谁在关注我', 'Who follows me'],
  'page.centre.tools': ['角色工具', 'Tools of the roles'],
  'page.centre.finished': ['学员完成动态', 'Latest completions'],
  'page.centre.myClasses': ['我的班级', 'My classes'],
  'page.centre.teaching': ['授课安排', 'Lessons'],
  'page.centre.courses': ['在线课程', 'Online courses'],
  'page.centre.contents': ['我的问答', 'My questions and discussions'],
  'page.centre.followed': ['关注的话题', 'Topics I follow'],
  'page.centre.managed': ['管理的话题', 'Topics I look after'],
  'page.centre.subscribed': ['我的订阅', 'My subscriptions'],
  'page.centre.followers': ['我的关注者', 'My followers'],
}

const byLanguage = (texts: Texts): Record<string, Record<string, string> | undefined> => ({
  zh: Object.fromEntries(Object.entries(texts).map(([key, [chinese]]) => [key, chinese])),
  en: Object.fromEntries(Object.entries(texts).map(([key, [, english]]) => [key, english])),
})
export const entryTexts = byLanguage(entries)
export const pageTexts = byLanguage(titles)
