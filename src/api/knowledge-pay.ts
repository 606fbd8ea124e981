/** Addresses of the paid-knowledge service. Those that end in "/" are followed by an order's id. */
export const knowledgePayAPI = {
  exchangeCoin: 'api/v1/knowledge-pay/coin-card/exchange',
  cloudToken: 'api/v1/knowledge-pay/cloud-pay/token',
  preOrder: 'api/v1/knowledge-pay/order/pre-order',
  ownOrders: 'api/v1/knowledge-pay/order/student-list',
  assigned: 'api/v1/knowledge-pay/distribution/student-list',
  order: 'api/v1/knowledge-pay/order/detail/',
  refund: 'api/v1/knowledge-pay/order/refund/',
  balance: 'api/v1/knowledge-pay/account/total-amount',
  coinRecords: 'api/v1/knowledge-pay/account/record-list',
}
