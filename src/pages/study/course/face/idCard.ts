/** 15 digits of an old card, or 18, of which the last may be an X. */
export const isIdCard = (text: string) => /^(\d{15}|\d{17}[\dXx])$/.test(text)
