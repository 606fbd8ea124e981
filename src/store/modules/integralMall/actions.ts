/*
 * Carries out the mall actions by calling the mall API; the module's index imports it on demand.
 * Addresses, pick-up stations and the balance are committed to the store, while the other answers
 * go straight back to the caller.
 */
import * as service from '@/apis/mall'
import type { Implemented } from '@/store/later'
import type { IntegralMallState, MallActions } from '.'

export const mallActions: Implemented<MallActions, IntegralMallState> = {
  async getAddressList({ commit }) {
    commit('SET_ADDRESS_LIST', await service.fetchAddresses())
  },
  // The stored list doesn't follow by itself: getAddressList has to be dispatched afterwards.
  setDefaultAddress: (_, { addressId }) => service.makeAddressDefault(addressId),
  deleteAddress: (_, { addressId }) => service.removeAddress(addressId),
  getOrderDetails: (_, { id }) => service.fetchOrder(id),
  evaluationOrder: (_, { orderId }) => service.completeOrder(orderId),
  loadNoticeList: () => service.fetchNotices(),
  getSysNotice: (_, type) => service.fetchNotices(type),
  getNoticeList: (_, page) => service.fetchMallNotices(page),
  getNoticeDetails: (_, id) => service.fetchMallNotice(id),
  async getPickupStationList({ commit }) {
    commit('SET_PICKUP_STATIONS', await service.fetchStations())
  },
  async getIntegralInfo({ commit }) {
    // Replaces the former balance only once the new one has arrived.
    commit('SET_INTEGRAL_INFO', await service.fetchBalance())
  },
  validate_order: (_, { orderItems }) => service.validateOrder(orderItems),
  submitOrder: (_, { orderData, sendKey }) => service.submitOrder(orderData, sendKey),
}
