/** Enough of a phone number for its owner to know it. */
export const maskPhone = (phone: string) => `${phone.slice(0, 3)}****${phone.slice(7)}`

export const maskMail = (mail: string) => mail.replace(/^(.).*(?=@)/, '$1***')
