export const letterOf = (position: number) => String.fromCharCode(65 + position)

const plain = (html = '') => new DOMParser().parseFromString(html, 'text/html').body.textContent!.trim()

/** The question with its options as plain text, for the AI assistant. */
export function getAnswerText({
  content,
  questionAttrCopys = [],
  type,
}: {
  content?: string
  type?: number
  questionAttrCopys?: { value?: string }[]
}): string {
  const hasOptions = type === undefined || [1, 2, 8].includes(type)
  return [
    plain(content),
    ...(hasOptions ? questionAttrCopys.map(({ value }, index) => `${letterOf(index)}. ${plain(value)}`) : []),
  ].join('\n')
}
