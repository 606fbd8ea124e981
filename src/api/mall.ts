/** Addresses of the points mall. Those that end in "/" are followed by the address's id. */
export const mallApi = {
  imall: { goodList: 'api/v1/exam/mall/goods-front/page' },
  myMall: {
    myOrderList: 'api/v1/exam/mall/order-front/my-order-list',
    sureOrder: 'api/v1/exam/mall/order-front/receipt',
    orderDetails: 'api/v1/exam/mall/order-front/order-detail',
    evaluationOrder: 'api/v1/exam/mall/order-front/completeOrder',
  },
  notice: {
    /** What organisations announce to the member. */
    businessNotices: 'api/v1/system/announcement/personal',
  },
  orderApi: {
    setAddress: 'api/v1/human/mall/receiving-address',
    delAddress: 'api/v1/human/mall/receiving-address/',
    setDefaultAddress: 'api/v1/human/mall/receiving-address/set-default/',
    addressList: 'api/v1/human/mall/receiving-address/personal',
  },
}
