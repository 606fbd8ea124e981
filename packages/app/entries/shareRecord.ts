interface SharedEntry {
  id: string
  /** 1 question, 2 discussion. */
  subjectType: number
  title?: string
  question?: { title?: string }
  contentText?: string
}

function plainText(html: string) {
  const text = document.createElement('template')
  text.innerHTML = html
  return text.content.textContent?.trim() ?? ''
}

/** What others get to see of a question or a discussion that is shared. `linkTo` makes an address of the client one that opens anywhere. */
export function shareRecord({ id, subjectType, title, question, contentText = '' }: SharedEntry, linkTo: (address: string) => string) {
  const isDiscussion = subjectType === 2
  return {
    id,
    title: title || question?.title || '',
    description: plainText(contentText).slice(0, 60),
    thumb: '',
    businessType: isDiscussion ? 8 : 9,
    url: linkTo(`#/${isDiscussion ? 'dDetails' : 'qDetails'}/${id}/1`),
  }
}
