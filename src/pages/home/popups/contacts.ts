import type { HomeMember } from '@/apis/home'

type Contact = Pick<HomeMember, 'phoneNumber' | 'email'>

/** Contact data that a kind of login asks for, in the order in which they are asked for. */
const needed: Record<string, (keyof Contact)[] | undefined> = {
  1: ['phoneNumber', 'email'],
  2: ['email'],
  3: ['phoneNumber'],
}

export const neededContacts = (accountType?: string) => needed[String(accountType)] ?? []

/** The member's contact data as the check shows them: what the login asks for counts only once it is confirmed. */
export const shownContacts = (
  { phoneNumber, email, loginAccountType }: Contact & { loginAccountType?: string },
  confirmed: Contact,
): Contact => {
  const asked = neededContacts(loginAccountType)
  return {
    phoneNumber: asked.includes('phoneNumber') && !confirmed.phoneNumber ? '' : phoneNumber,
    email: asked.includes('email') && !confirmed.email ? '' : email,
  }
}
