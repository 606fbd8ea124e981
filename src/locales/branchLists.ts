/*
 * Registers the Chinese and English texts for lists of activities, courses and knowledge items
 * when it is imported; it exports nothing.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  branchListStrings: {
    category: '分类',
    topic: '标签',
    fileType: '类型',
    joined: '{count} 人参与',
    sections: '{count} 节',
    credit: '{count} 学分',
    courseHour: '{count} 学时',
    noActivities: '没有符合条件的活动',
    noStudy: '没有符合条件的课程',
    noKnowledge: '没有符合条件的知识',
    unfinished: '学习中',
    finished: '已完成',
    points: '{count} 积分',
    allTypes: '全部类型',
    picture: '图片',
    other: '其他',
  },
})
// The count forms name the singular before the plural, so the wording is made for 1 section and 3
// sections; Chinese gets by with one form.
i18n.mergeMessages('en', {
  branchListStrings: {
    category: 'Category',
    topic: 'Topic',
    fileType: 'Type',
    joined: '{count} joined',
    sections: '{count} {count:section|sections}',
    credit: '{count} {count:credit|credits}',
    courseHour: '{count} {count:class hour|class hours}',
    noActivities: 'No activities match',
    noStudy: 'No courses match',
    noKnowledge: 'No knowledge items match',
    unfinished: 'In progress',
    finished: 'Done',
    points: '{count} {count:point|points}',
    allTypes: 'All types',
    picture: 'Picture',
    other: 'Other',
  },
})
