import sha256 from 'crypto-js/sha256.js'
import { Refusal } from './bridge'
import { openTicket, sealTicket } from './ticketCipher'

const { ticketKey, allowPlainAccounts } = signOnSettings

export const decode = (text: string) => ticketKey && openTicket(text, ticketKey)
export const encode = (text: string) => text && ticketKey && sealTicket(text, ticketKey)

const accountIn = (ticket: string) => decode(ticket).split('&')[1] ?? ''

/** What the older endpoint takes as proof. A plain account proves nothing, so the deployment must allow it. */
export function loginCodeOf(ticket: string, ticketType: string): string {
  if (ticketType === '1') return ticket
  if (ticketType !== '2') return encode(accountIn(ticket))
  if (!allowPlainAccounts) throw new Refusal(0, {})
  return encode(ticket)
}

/** Tells the cached logins of two people apart without keeping a name. */
export const digestOf = (ticket: string, ticketType: string) =>
  sha256(['1', '2'].includes(ticketType) ? ticket : accountIn(ticket) || ticket).toString()
