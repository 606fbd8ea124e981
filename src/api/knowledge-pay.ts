/** Addresses of the paid-knowledge service. */
export const knowledgePayAPI = { exchangeCoin: 'api/v1/knowledge-pay/coin-card/exchange' }
