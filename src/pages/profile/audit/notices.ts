/** What is judged. */
export const auditKinds = {
  question: 1,
  article: 2,
  share: 3,
  discussion: 4,
  reportedItem: 6,
  reportedAnswer: 7,
  reportedComment: 8,
} as const
const { question, article, share, discussion, reportedAnswer } = auditKinds

export const isContent = (type: number) => type >= question && type <= share
export const isReport = (type: number) => type >= auditKinds.reportedItem && type <= auditKinds.reportedComment

interface About {
  /** Title of what was written, or of the question under which it stands. */ title?: string
  /** Kind of what was reported. */ type?: number
}

const passed: Record<number, string | undefined> = {
  [question]: '恭喜您，您发表的内容【{1}】已通过管理员审核，快去看看吧。',
  [article]: '恭喜您，您发表的内容【{1}】已通过管理员审核，快去看看吧。',
  [share]: '恭喜您，您分享的内容【{0}】已通过管理员审核，快去看看吧。',
  [discussion]: '恭喜您，您发表的内容{0}【{1}】】已通过管理员审核，快去看看吧。',
}
const reported: Record<number, string | undefined> = {
  [question]: '您好，您在Plimo中的内容【{0}】已被用户举报。',
  [article]: '您好，您在Plimo中发表的内容【{0}】已被用户举报。',
  [share]: '您好，您分享到Plimo的内容【{0}】已被用户举报。',
}
const reportedTalk = '您好，您在Plimo【{0}】的讨论已被用户举报。'
const refused: Record<number, string | undefined> = {
  [question]: '非常遗憾的通知您，您发表的【{1}】没有通过管理员审核，不要灰心，再去提问试试吧。',
  [article]: '非常遗憾的通知您，您发表的【{1}】没有通过管理员审核，不要灰心，再去提问试试吧。',
  [share]: '非常遗憾的通知您，您分享的内容【{0}】没有通过管理员审核，不要灰心，再去分享试试吧。',
  [discussion]: '您好，您在Plimo【{0}】的讨论未通过审核。',
}

/** Names stand as they were written, whatever signs they hold. */
const filled = (text: string | undefined, first: string, second = first) =>
  text?.replace(/\{([01])\}/g, (_place, number) => (number === '0' ? first : second)) ?? ''

/** What the author is told; nothing where there are no words for it. */
export function passNotice(type: number, { title = '', type: reportedType = 0 }: About) {
  if (type === discussion) return filled(passed[type], '讨论', title)
  return filled(passed[type] ?? reported[reportedType] ?? (type === reportedAnswer ? reportedTalk : undefined), title)
}
export const refuseNotice = (type: number, { title = '' }: About) => filled(refused[type], title)
