/*
 * Gives the store its match actions: detail, sign-up, comments, award works and jury scores.
 * Nothing is kept; what the API function returns goes back to the caller.
 */
import * as service from '@/apis/microclass'
import { register } from '../registry'

declare module '@/commons/storeTypes' {
  interface Actions {
    getMatchDetail: typeof service.fetchCompetition
    postMatchSignup: typeof service.signUp
    getCancelMatchSignup: typeof service.cancelSignUp
    getMatchCommonList: typeof service.fetchMatchComments
    postReply: typeof service.postMatchComment
    getAwardWorks: typeof service.fetchAwardWorks
    worksDeatil: typeof service.fetchWork
    getJudgesList: typeof service.worksJuryApi
    juryMarkScore: typeof service.markScore
  }
}

/**
 * Vuex calls an action with its context first and the payload second, while the API functions take
 * the payload first. The wrapper drops the context, so dispatching getMatchDetail with x ends in
 * fetchCompetition(x).
 */
const action =
  <T, R>(run: (argument: T) => R) =>
  (_: unknown, argument: T) =>
    run(argument)

register('match', {
  actions: {
    getMatchDetail: action(service.fetchCompetition),
    postMatchSignup: action(service.signUp),
    getCancelMatchSignup: action(service.cancelSignUp),
    getMatchCommonList: action(service.fetchMatchComments),
    postReply: action(service.postMatchComment),
    getAwardWorks: action(service.fetchAwardWorks),
    worksDeatil: action(service.fetchWork),
    getJudgesList: action(service.worksJuryApi),
    juryMarkScore: action(service.markScore),
  },
})
