/*
 * Provides the labels for the pages about lecturers: introduction, online and classroom courses,
 * schedule, and what to show when one of these is empty.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  lecturerStrings: {
    lecturer: '讲师',
    lecturers: '讲师',
    introduction: '讲师简介',
    noIntroduction: '暂无简介',
    whole: '查看全部',
    online: '线上课程',
    face: '面授课程',
    calendar: '授课安排',
    noOnline: '还没有线上课程',
    noFace: '还没有面授课程',
    noLessons: '近期没有授课安排',
    none: '还没有讲师',
  },
})
// lecturer and lecturers are the same word in Chinese but not in English, so the two keys can't be
// joined.
i18n.mergeMessages('en', {
  lecturerStrings: {
    lecturer: 'Lecturer',
    lecturers: 'Lecturers',
    introduction: 'About the lecturer',
    noIntroduction: 'No introduction yet',
    whole: 'Read more',
    online: 'Online courses',
    face: 'Classroom',
    calendar: 'Schedule',
    noOnline: 'No online courses yet',
    noFace: 'No classroom courses yet',
    noLessons: 'Nothing scheduled',
    none: 'No lecturers yet',
  },
})
