/*
 * Registers the texts of the step-by-step course guide in both languages on import.
 */
import { i18n } from '@/commons/texts/i18n'

const zh = {
  guideStrings: {
    none: '打开有导学的小节后，这里会带您一步步学习',
    noText: '这一步没有文字说明',
    outdated: '课程内容有更新，导学可能与内容不完全一致',
    questions: '大家都在问',
    others: '换一批',
    practice: '练一练',
  },
}

/**
 * Typed by the Chinese object, so a key missing here or added only here fails to compile.
 */
const en: typeof zh = {
  guideStrings: {
    none: 'Open a section that has a guide to go through it step by step',
    noText: 'This step has no text',
    outdated: 'The course has changed. Its guide may not match it everywhere.',
    questions: 'Others ask',
    others: 'More',
    practice: 'Practise',
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
