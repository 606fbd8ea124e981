/*
 * Holds as data what sets the kinds of text apart in the writing form: the texts it shows, what
 * must be filled in and whether a cover or a video goes with it. `kindOf` turns a flag from
 * outside into a key of that table, and the limits stand beside it. Switches that are left out
 * count as off.
 */
import { AskItemType } from '@/apis/ask-bar'

export type Kind = 'question' | 'article' | 'share' | 'discuss'

interface KindOfText {
  /** None: it stands under the title of its question. */
  type?: number
  /** Texts, by their keys. */
  newTitle: string
  editTitle: string
  titlePlace: string
  contentPlace: string
  needsTitle?: boolean
  needsContent?: boolean
  hasCover?: boolean
  hasVideo?: boolean
}

export const kinds: Record<Kind, KindOfText> = {
  question: {
    type: AskItemType.question,
    newTitle: 'askPutQuestionsTo',
    editTitle: 'askWriteAritclTips12',
    titlePlace: 'askWriteAritclTips8',
    contentPlace: 'askWriteAritclTips15',
    needsTitle: true,
    hasVideo: true,
  },
  article: {
    type: AskItemType.article,
    newTitle: 'askWriteAritcl',
    editTitle: 'askWriteAritclTips14',
    titlePlace: 'askWriteAritclTips4',
    contentPlace: 'askWriteAritclTips5',
    needsTitle: true,
    needsContent: true,
    hasCover: true,
    hasVideo: true,
  },
  share: {
    type: AskItemType.share,
    newTitle: 'askWriteShare',
    editTitle: 'askEditShare',
    titlePlace: 'askWriteAritclTips7',
    contentPlace: 'askWriteAritclTips10',
    needsContent: true,
    hasCover: true,
  },
  discuss: {
    newTitle: 'askWriteAritclTip20',
    editTitle: 'askWriteAritclTips13',
    titlePlace: 'askWriteAritclTips4',
    contentPlace: 'askWriteAritclTips9',
    needsContent: true,
  },
}

/**
 * Looks among the table's own keys, so a word such as 'toString', which objects inherit, is no
 * kind. A missing flag becomes 'undefined', isn't found and gives 'article'.
 */
export const kindOf = (flag: unknown): Kind => (Object.keys(kinds).includes(String(flag)) ? (flag as Kind) : 'article')

export const longestTitle = 60
export const mostPictures = 9
/** Emojis of a text are codes, not pictures. */
export const pictureCount = (html = '') => html.split('<img').length - 1
