/*
 * Hooks the prize-draw requests into the store under the name lottery. Each action drops the Vuex
 * context and passes its one payload on to an API function, and the answer goes straight back to
 * the dispatcher: no state or mutation is registered here.
 */
import * as service from '@/apis/lottery'
import { register } from '../registry'

declare module '@/commons/storeTypes' {
  interface Actions {
    getLotteryInfo: typeof service.fetchLottery
    /** Who has won lately. */
    getRecords: typeof service.fetchWinners
    /** The member's own draws. */
    lotteryRecord: typeof service.fetchOwnDraws
    lotteryDetail: typeof service.fetchExchange
    lotteryNotice: typeof service.fetchLotteryNotice
  }
}

register('lottery', {
  actions: {
    getLotteryInfo: (_, query: Parameters<typeof service.fetchLottery>[0]) => service.fetchLottery(query),
    getRecords: (_, query: Parameters<typeof service.fetchWinners>[0]) => service.fetchWinners(query),
    lotteryRecord: (_, query: Parameters<typeof service.fetchOwnDraws>[0]) => service.fetchOwnDraws(query),
    lotteryDetail: (_, id: string) => service.fetchExchange(id),
    lotteryNotice: (_, id: string) => service.fetchLotteryNotice(id),
  },
})
