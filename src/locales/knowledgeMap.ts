/*
 * Supplies the words of the knowledge map in both languages: the names of its rings, the kinds and
 * states of learning content, and the panel with a person's study figures. Importing the module is
 * enough to register them, since both merges run at its top level.
 */
import { i18n } from '@/commons/texts/i18n'

// The numeric keys are the values to look up, not positions in a list. sectionType has 0 and 2 but
// no 1, so turning it into an array would move the topic from 2 to 1.
i18n.mergeMessages('zh', {
  knowledgeMapStrings: {
    title: '知识图谱',
    sectionType: { 0: '课程', 2: '专题' },
    ring: { content: '学习内容', subordinate: '下属', post: '岗位', position: '职务', tags: '群组', interested: '猜你感兴趣' },
    required: { 0: '选修', 1: '必修' },
    finish: { 0: '未开始', 1: '学习中', 2: '已完成' },
    hours: '{count} 学时', credit: '{count} 学分',
    studied: '{day}学过', never: '暂无', unplanned: '未安排', progress: '完成进度', nothingToShow: '暂无可查看内容',
    department: '所在部门', studyTime: '学习时长', finished: '完成情况', lastStudy: '最近学习',
    openPanel: '展开详情', closePanel: '收起详情',
    missing: { contents: '暂无相关的学习内容', groups: '您还没有加入群组', subordinates: '您还没有下属' },
  },
})

// The value {day} ends the English text but opens the Chinese one, so the sentence has to stay one
// text with a placeholder. Credits need a plural, “1 credit” but “3 credits”, while “h” serves for
// any number of hours.
i18n.mergeMessages('en', {
  knowledgeMapStrings: {
    title: 'Knowledge map',
    sectionType: { 0: 'Course', 2: 'Topic' },
    ring: { content: 'Learning', subordinate: 'My team', post: 'Position', position: 'Job', tags: 'Groups', interested: 'For you' },
    required: { 0: 'Elective', 1: 'Required' },
    finish: { 0: 'not started', 1: 'begun', 2: 'done' },
    hours: '{count} h', credit: '{count} {count:credit|credits}',
    studied: 'Last studied {day}', never: 'None', unplanned: 'No tasks', progress: 'Completed', nothingToShow: 'Nothing more to see here',
    department: 'Department', studyTime: 'Time studied', finished: 'Completed', lastStudy: 'Last studied',
    openPanel: 'Show details', closePanel: 'Hide details',
    missing: { contents: 'Nothing to study here yet', groups: 'You aren’t in a group yet', subordinates: 'Nobody reports to you' },
  },
})
