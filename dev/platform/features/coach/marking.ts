/*
 * Marks one answer and explains the mark. Choices are compared by option name and essays by
 * keyword.
 */
import type { BankQuestion } from './bank'

const plain = (html = '') => html.replace(/<[^>]+>/g, '')

/** Marks as the AI would: an essay has to speak of most that matters, and say something about it. */
export function mark({ type, attrs, keywords = [] }: BankQuestion, answer: string) {
  const chosen = answer.split(',').filter(Boolean)
  const correct = attrs.filter(option => option.type === 0).map(({ name }) => name)
  // The order doesn't matter, but a missing or an extra choice makes it wrong: for "0,1" the
  // answer "1,0" is right and "0" is not.
  if (type !== 5) {
    const isRight = chosen.length === correct.length && correct.every(name => chosen.includes(name))
    return {
      isRight,
      analysis: isRight ? '<p>回答正确。</p>' : '<p>选择时漏看了题目中的条件，请对照正确答案再想一想原因。</p>',
    }
  }
  const named = keywords.filter(word => answer.includes(word))
  const missing = keywords.filter(word => !named.includes(word))
  // More than half of the keywords are needed: two of three pass, one doesn't.
  const isRight = answer.length >= 15 && named.length * 2 > keywords.length
  return {
    isRight,
    analysis: `<p>${isRight ? '要点基本完整。' : '还没有答到关键点。'}${named.length ? `您提到了${named.map(word => `“${word}”`).join('、')}。` : ''}</p>${missing.length ? `<p>建议补充：${missing.map(word => `<b>${word}</b>`).join('、')}。</p>` : ''}<p>参考思路：${plain(attrs[0].value)}</p>`,
  }
}
