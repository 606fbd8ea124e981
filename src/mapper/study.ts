import '@/locales/study'
import { $t } from '@/commons/texts/i18n'

const table = <Name extends string>(group: string, names: readonly Name[]) =>
  Object.fromEntries(names.map(name => [name, `studyStrings.${group}.${name}`])) as Record<Name, string>

/** Keys of the texts of study dialogs and tips. */
export const tipsMap = table('tips', [
  'title',
  'gotIt',
  'iknow',
  'confirm',
  'cancel',
  'msg2',
  'msg3',
  'msg7',
  'msg10',
  'nextSection',
  'playAgain',
  'dlOpenEpubFailed',
  'courseSectionStudyTips',
  'courseChapterStudyTips',
  'errorTips1',
  'errorTips2',
  'commit',
  'hangcoursemsg0',
  'hangcoursemsg1',
  'hangcoursemsg2',
  'hangcoursemsg3',
  'hangcoursemsgbtn0',
  'hangcoursemsgbtn1',
] as const)

/** Keys of the labels of the course rules. */
export const ruleMap = {
  learnSequence: {
    title: 'studyStrings.rule.learnSequence',
    val1: 'studyStrings.rule.inOrder',
    val2: 'studyStrings.rule.free',
  },
  rule7: { title: 'studyStrings.rule.document', val: 'studyStrings.rule.documentTime' },
}
export const courseInfoMap = { seconds: 'studyStrings.rule.seconds' }

const languages = ['origin', 'zh', 'en', 'ar', 'es', 'fr', 'ru'] as const
/** Name of a subtitle language; one without a name shows its code. */
export const languageName = (code: string): string =>
  (languages as readonly string[]).includes(code) ? $t(`studyStrings.language.${code}`) : code
