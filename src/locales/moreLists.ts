/*
 * Adds headings and empty-list texts for courses, sharers, circles, branches and recommendations
 * to homeStrings. The English object is checked against the shape of the Chinese one before both
 * are registered on import.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * The entries of accountKinds are found by position: 0 is a person, 1 a team, 2 an organisation.
 * Reordering them changes what an index means.
 */
const zh = {
  homeStrings: {
    SCourse: '课程',
    SSpecial: '专题',
    accountKinds: ['个人', '团队', '机构'],
    noAccounts: '还没有分享号',
    noCircles: '还没有知识圈',
    noContents: '还没有分享内容',
    noTopics: '这段时间还没有热门话题',
    noQuestions: '这段时间还没有热门问题',
    noCourses: '还没有课程',
    noKnowledge: '这段时间还没有热门知识',
    noRecommended: '还没有推荐内容',
    noneInModule: '这里还没有课程或知识',
    noBranches: '还没有可以访问的分院',
    articleFailed: '文章暂时无法打开，请稍后重试',
    branches: '分院',
    companionCourses: 'AI伴学课程',
    companionClasses: 'AI伴学培训班',
    withCompanion: '边学边问，AI 随时陪伴',
    hotKnowledge: '热门知识',
    recommended: '为您推荐',
  },
}

/**
 * The typeof check sees accountKinds only as string[], so a missing or swapped entry here would
 * still compile. Keep its length and order equal to the Chinese list.
 */
const en: typeof zh = {
  homeStrings: {
    SCourse: 'Course',
    SSpecial: 'Programme',
    accountKinds: ['Person', 'Team', 'Organisation'],
    noAccounts: 'No sharers yet',
    noCircles: 'No circles yet',
    noContents: 'Nothing shared yet',
    noTopics: 'No popular topics in this period',
    noQuestions: 'No popular questions in this period',
    noCourses: 'No courses yet',
    noKnowledge: 'No popular knowledge in this period',
    noRecommended: 'No recommendations yet',
    noneInModule: 'No courses or knowledge here yet',
    noBranches: 'No branches to visit yet',
    articleFailed: 'This article can’t be opened now. Please try again.',
    branches: 'Branches',
    companionCourses: 'Courses with AI companion',
    companionClasses: 'Classes with AI companion',
    withCompanion: 'Ask while you learn',
    hotKnowledge: 'Popular knowledge',
    recommended: 'Recommended for you',
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
