/** A failure whose words are meant for the person. */
export const plainFailure = (text: string) => Object.assign(new Error(text), { isPlain: true })
