/*
 * Holds the address list and the order being prepared, and passes mall requests on to the API.
 * Only getAddressList puts its answer into the state; the other requests return theirs to whoever
 * dispatched them. The order gets into the state by SET_ORDER_INFO, which editMutation can commit
 * for a component.
 */
import type { Module } from 'vuex'
import {
  completeOrder, fetchAddresses, fetchNotices, fetchOrder, makeAddressDefault, removeAddress,
  type Address,
} from '@/apis/mall'

/** The mall order being prepared. */
export interface OrderInfo { curSelAddress?: Address, [field: string]: unknown }

export interface IntegralMallState { addressList: Address[], orderInfo: OrderInfo }

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_ADDRESS_LIST: Address[]
    SET_ORDER_INFO: OrderInfo
  }
  interface Actions {
    /** Commits a mutation by its name. */
    editMutation: <K extends keyof Mutations>(change: { mutation: K, value: Mutations[K] }) => void
    getAddressList: () => void
    setDefaultAddress: (query: { addressId: string }) => ReturnType<typeof makeAddressDefault>
    deleteAddress: (query: { addressId: string }) => ReturnType<typeof removeAddress>
    getOrderDetails: (query: { id: string }) => ReturnType<typeof fetchOrder>
    evaluationOrder: (query: { orderId: string }) => ReturnType<typeof completeOrder>
    loadNoticeList: typeof fetchNotices
  }
}

export const integralMall: Module<IntegralMallState, unknown> = {
  state: () => ({ addressList: [], orderInfo: {} }),
  mutations: {
    SET_ADDRESS_LIST(state, addresses: Address[]) { state.addressList = addresses },
    SET_ORDER_INFO(state, order: OrderInfo) { state.orderInfo = order },
  },
  actions: {
    editMutation({ commit }, { mutation, value }: { mutation: string, value: unknown }) { commit(mutation, value) },
    // Commits only after the fetch has succeeded, so a failure leaves the former list standing and
    // rejects the dispatch.
    async getAddressList({ commit }) { commit('SET_ADDRESS_LIST', await fetchAddresses()) },
    setDefaultAddress: (_, { addressId }: { addressId: string }) => makeAddressDefault(addressId),
    // Leaves addressList untouched; the removed address stays in it until the list is fetched
    // again.
    deleteAddress: (_, { addressId }: { addressId: string }) => removeAddress(addressId),
    getOrderDetails: (_, { id }: { id: string }) => fetchOrder(id),
    evaluationOrder: (_, { orderId }: { orderId: string }) => completeOrder(orderId),
    loadNoticeList: () => fetchNotices(),
  },
}
