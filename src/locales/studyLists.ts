/*
 * Holds the texts for the lists of courses and programmes: tabs, filters, the labels on an entry
 * and the messages for an empty result. They are merged into studyStrings, which subject.ts also
 * extends, so a new key at that level has to be unused there. The list texts avoid such clashes by
 * sitting one level deeper, under lists.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * In status both 2 and 4 read as finished and there is no 3, so code that tests for completion by
 * number has to accept both.
 */
const zh = {
  studyStrings: {
    courseTopNew: '最新', courseTopHot: '最热', courseTopPraise: '好评',
    lists: {
      courses: '课程', subjects: '专题', all: '全部', group: '集团', company: '本公司', others: '其他公司',
      vested: '课程归属', organization: '所属组织', allCourses: '全部课程', allTypes: '全部类型', filter: '筛选', channels: '频道', tags: '标签',
      price: '价格', membersOnly: '会员专享', hours: '{count}学时', credit: '{count}学分', credits: '{count}学分', visits: '{count}人浏览过', hot: '热门专题',
      status: { 0: '未开始', 1: '学习中', 2: '已完成', 4: '已完成' },
      kind: { 0: '普通专题', 1: '个性化专题', 2: '学习地图', 3: '外部专题' },
      noCourses: '没有符合条件的课程', noSubjects: '没有符合条件的专题', noEntries: '这个资源库还没有内容', libraryGone: '资源库信息已失效，请返回首页重新打开',
    },
  },
}

/**
 * credit and credits are separate keys, so the caller chooses between them by the count; visits
 * chooses its word inside the text. Chinese has the same wording for both credit keys, which makes
 * a wrong choice visible in English only.
 */
const en: typeof zh = {
  studyStrings: {
    courseTopNew: 'Newest', courseTopHot: 'Hottest', courseTopPraise: 'Best rated',
    lists: {
      courses: 'Courses', subjects: 'Programmes', all: 'All', group: 'Group', company: 'My company', others: 'Other companies',
      vested: 'Company', organization: 'Company', allCourses: 'All courses', allTypes: 'All types', filter: 'Filter', channels: 'Channels', tags: 'Tags',
      price: 'Price', membersOnly: 'Members', hours: '{count} h', credit: '{count} credit', credits: '{count} credits', visits: '{count} {count:visit|visits}', hot: 'Popular',
      status: { 0: 'Not started', 1: 'Studying', 2: 'Done', 4: 'Done' },
      kind: { 0: 'Programme', 1: 'Personal', 2: 'Learning map', 3: 'Partner' },
      noCourses: 'No course matches', noSubjects: 'No programme matches', noEntries: 'This library is still empty', libraryGone: 'Please open this library again from the home page',
    },
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
