import * as service from '@/apis/mall'
import type { Implemented } from '@/store/later'
import type { IntegralMallState, MallActions } from '.'

export const mallActions: Implemented<MallActions, IntegralMallState> = {
  async getAddressList({ commit }) { commit('SET_ADDRESS_LIST', await service.fetchAddresses()) },
  setDefaultAddress: (_, { addressId }) => service.makeAddressDefault(addressId),
  deleteAddress: (_, { addressId }) => service.removeAddress(addressId),
  getOrderDetails: (_, { id }) => service.fetchOrder(id),
  evaluationOrder: (_, { orderId }) => service.completeOrder(orderId),
  loadNoticeList: () => service.fetchNotices(),
}
