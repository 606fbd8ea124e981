import { longId } from '../../ids'
import { refuse, type PlatformState } from '../../platform'

/** One movement of a member's study coins, in hundredths of a coin; what is spent is negative. `tradeType` is the code of `coinTradeType`. */
export interface CoinEntry {
  id: string
  memberId: string
  amount: number
  tradeType: number
  name: string
  /** What it was for. */ businessId?: string
  time: number
}

export const coinsOf = ({ knowledgePay }: Pick<PlatformState, 'knowledgePay'>, memberId: string) =>
  knowledgePay.coins.filter(entry => entry.memberId === memberId)
export const coinBalanceOf = (state: Pick<PlatformState, 'knowledgePay'>, memberId: string) =>
  coinsOf(state, memberId).reduce((sum, { amount }) => sum + amount, 0)

/** Moves coins. No account falls below nothing. */
export function bookCoins(
  state: Pick<PlatformState, 'knowledgePay'>,
  entry: Omit<CoinEntry, 'id' | 'time'> & { time?: number },
) {
  if (entry.amount < 0 && coinBalanceOf(state, entry.memberId) + entry.amount < 0) refuse(422, 20220, 'too few coins')
  const booked = { time: Date.now(), ...entry, id: longId('coins', state.knowledgePay.coins.length) }
  state.knowledgePay.coins.push(booked)
  return booked
}
