import type { Module } from 'vuex'
import type * as service from '@/apis/mall'
import { later } from '@/store/later'

/** The mall order being prepared. */
export interface OrderInfo { curSelAddress?: service.Address, [field: string]: unknown }

export interface IntegralMallState { addressList: service.Address[], orderInfo: OrderInfo }

export interface MallActions {
  getAddressList: () => void
  setDefaultAddress: (query: { addressId: string }) => ReturnType<typeof service.makeAddressDefault>
  deleteAddress: (query: { addressId: string }) => ReturnType<typeof service.removeAddress>
  getOrderDetails: (query: { id: string }) => ReturnType<typeof service.fetchOrder>
  evaluationOrder: (query: { orderId: string }) => ReturnType<typeof service.completeOrder>
  loadNoticeList: typeof service.fetchNotices
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_ADDRESS_LIST: service.Address[]
    SET_ORDER_INFO: OrderInfo
  }
  interface Actions extends MallActions {
    /** Commits a mutation by its name. */
    editMutation: <K extends keyof Mutations>(change: { mutation: K, value: Mutations[K] }) => void
  }
}

export const integralMall: Module<IntegralMallState, unknown> = {
  state: () => ({ addressList: [], orderInfo: {} }),
  mutations: {
    SET_ADDRESS_LIST(state, addresses: service.Address[]) { state.addressList = addresses },
    SET_ORDER_INFO(state, order: OrderInfo) { state.orderInfo = order },
  },
  actions: {
    editMutation({ commit }, { mutation, value }: { mutation: string, value: unknown }) { commit(mutation, value) },
    ...later<MallActions>(
      { getAddressList: 1, setDefaultAddress: 1, deleteAddress: 1, getOrderDetails: 1, evaluationOrder: 1, loadNoticeList: 1 },
      async () => (await import('./actions')).mallActions,
    ),
  },
}
