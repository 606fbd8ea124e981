/*
 * Hands the 'game' actions to the store's registry. Each one passes its query on to the game
 * service and returns that promise, so nothing is kept in the state and a failure reaches the
 * caller.
 */
import * as service from '@/apis/game'
import { register } from '../registry'

declare module '@/commons/storeTypes' {
  interface Actions {
    /** A rule configuration by its key. */
    getRule: typeof service.fetchRule
    gameMemberInfo: typeof service.fetchMember
    getGameList: typeof service.fetchGames
    gameReview: typeof service.fetchReview
  }
}

register('game', {
  actions: {
    getRule: (_, query: Parameters<typeof service.fetchRule>[0]) => service.fetchRule(query),
    gameMemberInfo: () => service.fetchMember(),
    getGameList: (_, query: Parameters<typeof service.fetchGames>[0]) => service.fetchGames(query),
    gameReview: (_, query: Parameters<typeof service.fetchReview>[0]) => service.fetchReview(query),
  },
})
