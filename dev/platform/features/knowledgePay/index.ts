import { longId } from '../../ids'
import { refuse, type Feature, type PlatformState } from '../../platform'

/** One movement of a member's study coins, in hundredths of a coin; what is spent is negative. `tradeType` is the code of `coinTradeType`. */
export interface CoinEntry { id: string, memberId: string, amount: number, tradeType: number, name: string, /** What it was for. */ businessId?: string, time: number }

declare module '../../platform' {
  interface PlatformState { knowledgePay: { coins: CoinEntry[] } }
}

export const coinsOf = ({ knowledgePay }: PlatformState, memberId: string) => knowledgePay.coins.filter(entry => entry.memberId === memberId)
export const coinBalanceOf = (state: PlatformState, memberId: string) => coinsOf(state, memberId).reduce((sum, { amount }) => sum + amount, 0)

/** Moves coins. No account falls below nothing. */
export function bookCoins(state: PlatformState, entry: Omit<CoinEntry, 'id' | 'time'> & { time?: number }) {
  if (entry.amount < 0 && coinBalanceOf(state, entry.memberId) + entry.amount < 0) refuse(422, 20220, 'too few coins')
  const booked = { time: Date.now(), ...entry, id: longId('coins', state.knowledgePay.coins.length) }
  state.knowledgePay.coins.push(booked)
  return booked
}

/** Study coins: one account for each member, from which courses, columns and rewards are paid. */
export const knowledgePay: Feature<'knowledgePay'> = {
  key: 'knowledgePay',
  seed({ members: { members } }) {
    const time = Date.now() - 200 * 86_400_000
    return { coins: members.map(({ id: memberId }, index): CoinEntry => ({ id: longId('coins', index), memberId, amount: index === 1 ? 500 : 20_000, tradeType: 1, name: '公司分配', time })) }
  },
}
