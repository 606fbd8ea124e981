const exam = 'api/v1/exam/mall/'
const address = 'api/v1/human/mall/receiving-address'

/** Addresses of the points mall. Those that end in "/" are followed by an id. */
export const mallApi = {
  imall: {
    banner: `${exam}banner`,
    category: `${exam}goods-category`,
    recommendList: `${exam}goods-front/recommend-list`,
    /** What is exchanged most. */
    exchangeList: `${exam}goods-front/exchange-list`,
    /** The newest, the hottest and those of each category. */
    aggregateList: `${exam}goods-front/aggregate-list`,
    notice: `${exam}announcement`,
    goodList: `${exam}goods-front/page`,
    /** With "/" and the id. */
    goodDetail: `${exam}goods-front`,
    validateOrder: `${exam}order-front/validate-order`,
  },
  myMall: {
    myOrderList: `${exam}order-front/my-order-list`,
    sureOrder: `${exam}order-front/receipt`,
    orderDetails: `${exam}order-front/order-detail`,
    evaluationOrder: `${exam}order-front/completeOrder`,
  },
  notice: {
    noticeList: `${exam}announcement/get-page`,
    /** With "/" and the id. */
    noticeDetails: `${exam}announcement`,
    /** What organisations announce to the member. */
    businessNotices: 'api/v1/system/announcement/personal',
  },
  orderApi: {
    setAddress: address,
    delAddress: `${address}/`,
    setDefaultAddress: `${address}/set-default/`,
    addressList: `${address}/personal`,
    pickupStationList: `${exam}pick-up-station/list`,
    submitOrder: `${exam}order-front`,
    /** The member's balance. */
    integralInfo: `${exam}order-front/personal-integral`,
  },
}
