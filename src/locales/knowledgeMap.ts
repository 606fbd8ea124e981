import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  knowledgeMapStrings: {
    sectionType: { 0: '课程', 2: '专题' },
  },
})

i18n.mergeMessages('en', {
  knowledgeMapStrings: {
    sectionType: { 0: 'Course', 2: 'Topic' },
  },
})
