/** Addresses of the lottery service. */
export const lotteryAPI = { enter: 'api/v1/operation-center/lottery/front/enter' }
