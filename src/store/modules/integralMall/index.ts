/*
 * Defines the mall's state, its mutations and the types of its actions, but not the code of the
 * requests. The API is imported for its types alone, and the actions come through a dynamic import
 * handed to later, so neither is loaded along with the store. Apart from editMutation, what is
 * dispatched here ends up in mallActions, which commits the mutations below or returns the answer.
 */
import type { Module } from 'vuex'
import type * as service from '@/apis/mall'
import { later } from '@/store/later'

/** The mall order being prepared. It outlasts the way to the address page and back. */
export interface OrderInfo {
  /** The goods that the quantity and the notes belong to. */
  goodsId?: string
  /** How many, as typed. */
  goodsNum?: number | string
  goodsNotes?: string
  /** "mode1" is pick-up, anything else delivery. */
  distributionMode?: string
  selPickupArea?: string
  selPickupPoint?: string
  curSelAddress?: service.Address
}

export interface IntegralMallState {
  addressList: service.Address[]
  orderInfo: OrderInfo
  pickupStationList: service.PickupStation[]
  /** Unknown until the server has told it. */
  integralInfo: { integral?: number }
}

/**
 * The one list of signatures for the requests: the store's Actions extend it, mallActions
 * implements it and later is typed by it. A new request therefore concerns this interface,
 * actions.ts and the table of names given to later.
 */
export interface MallActions {
  getAddressList: () => void
  setDefaultAddress: (query: { addressId: string }) => ReturnType<typeof service.makeAddressDefault>
  deleteAddress: (query: { addressId: string }) => ReturnType<typeof service.removeAddress>
  getOrderDetails: (query: { id: string }) => ReturnType<typeof service.fetchOrder>
  evaluationOrder: (query: { orderId: string }) => ReturnType<typeof service.completeOrder>
  loadNoticeList: () => ReturnType<typeof service.fetchNotices>
  getSysNotice: (type: string) => ReturnType<typeof service.fetchNotices>
  getNoticeList: typeof service.fetchMallNotices
  getNoticeDetails: typeof service.fetchMallNotice
  getPickupStationList: () => void
  getIntegralInfo: () => void
  validate_order: (query: { orderItems: string }) => ReturnType<typeof service.validateOrder>
  submitOrder: (query: { orderData: service.OrderData; sendKey: string }) => ReturnType<typeof service.submitOrder>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_ADDRESS_LIST: service.Address[]
    SET_ORDER_INFO: OrderInfo
    SET_PICKUP_STATIONS: service.PickupStation[]
    SET_INTEGRAL_INFO: { integral?: number }
  }
  interface Actions extends MallActions {
    /** Commits a mutation by its name. */
    editMutation: <K extends keyof Mutations>(change: { mutation: K; value: Mutations[K] }) => void
  }
}

export const integralMall: Module<IntegralMallState, unknown> = {
  // The empty integralInfo leaves integral undefined, which differs from a balance of 0, so test
  // for undefined rather than for a falsy value.
  state: () => ({ addressList: [], orderInfo: {}, pickupStationList: [], integralInfo: {} }),
  mutations: {
    SET_ADDRESS_LIST(state, addresses: service.Address[]) {
      state.addressList = addresses
    },
    // Replaces the whole order and merges nothing. Committing { goodsNum: 2 } alone would lose the
    // chosen address and the notes; spread the present order first to keep them.
    SET_ORDER_INFO(state, order: OrderInfo) {
      state.orderInfo = order
    },
    SET_PICKUP_STATIONS(state, stations: service.PickupStation[]) {
      state.pickupStationList = stations
    },
    SET_INTEGRAL_INFO(state, info: { integral?: number }) {
      state.integralInfo = info
    },
  },
  actions: {
    // Defined here and not through later, so the commit has happened by the time dispatch returns,
    // without waiting for an import.
    editMutation({ commit }, { mutation, value }: { mutation: string; value: unknown }) {
      commit(mutation, value)
    },
    ...later<MallActions>(
      {
        getAddressList: 1,
        setDefaultAddress: 1,
        deleteAddress: 1,
        getOrderDetails: 1,
        evaluationOrder: 1,
        loadNoticeList: 1,
        getSysNotice: 1,
        getNoticeList: 1,
        getNoticeDetails: 1,
        getPickupStationList: 1,
        getIntegralInfo: 1,
        validate_order: 1,
        submitOrder: 1,
      },
      async () => (await import('./actions')).mallActions,
    ),
  },
}
