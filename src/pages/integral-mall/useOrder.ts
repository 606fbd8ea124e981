/*
 * Prepares the order of one kind of goods and sends it. The store's `orderInfo` is the shared
 * state: choices are written to it through `editOrder`, and the computed values read them back.
 * `submit` checks them with `fault`, builds the data with `orderData` and hands it to `paying`,
 * which comes back with a fresh answer or with an order that is there already; both end in
 * `showResult`. `submitFlag` keeps a second submit out while an order is sent or a found one is
 * shown.
 */
import { computed, ref, shallowRef } from 'vue'
import { useRouter } from 'vue-router'
import {
  fetchGoodsDetail,
  fetchOrder,
  fetchOrders,
  type CreatedOrder,
  type GoodsDetail,
  type OrderData,
  type OrderLine,
} from '@/apis/mall'
import { isOutage } from '@/commons/network/http'
import { showLoader } from '@/commons/screen/behindLoader'
import { confirmBox } from '@/commons/screen/confirmBox'
import type { StillHere } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { tabStorage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { validators } from '@/commons/utils/validators'
import { payment } from '@/composables/payment'
import { useLoad } from '@/composables/useLoad'
import { useStillHere } from '@/composables/useStillHere'
import { store } from '@/store'
import { soundRows } from '@packages/utils/rows'
import {
  areasOf,
  beginOrder,
  editOrder,
  findStation,
  forgetGoods,
  goodsToOrder,
  orderKey,
  pointsIn,
  validateNumInput,
} from './order'

const text = (key: string) => $t(`integralMallStrings.${key}`) as string

/** The order of the goods that the address names: what it says stands in the store, so that it outlasts the way to the address page. */
export function useOrder(id: string) {
  const router = useRouter()
  const { hereNow } = useStillHere()
  const { integralMall } = store.state
  // Coming back to the same goods keeps the quantity and notes; another id starts again with one
  // piece.
  if (integralMall.orderInfo.goodsId !== id) void beginOrder(id)

  const info = computed(() => integralMall.orderInfo)
  const isPickup = computed(() => info.value.distributionMode === 'mode1')

  const goodsDetail = shallowRef<GoodsDetail>()
  const goods = useLoad(async () => {
    goodsDetail.value = await goodsToOrder(id)
  })
  const unitPrice = computed(() => goodsDetail.value?.integral ?? 0)
  // The quantity may be typed text. An empty field counts as 0, so the total is 0 and not NaN; "3"
  // at a price of 200 gives 600.
  const totalPrice = computed(() => unitPrice.value * (parseInt(String(info.value.goodsNum), 10) || 0))

  const stationList = computed(() => soundRows(integralMall.pickupStationList))
  const areas = computed(() => areasOf(stationList.value))
  const points = computed(() => pointsIn(stationList.value, info.value.selPickupArea))
  const station = computed(() => findStation(stationList.value, info.value.selPickupArea, info.value.selPickupPoint))

  // A chosen point survives a change of area only if the new area has one of that name; otherwise
  // it is emptied, so that no point stays chosen which the list doesn't offer.
  function chooseArea(selPickupArea?: string) {
    const { selPickupPoint = '' } = info.value
    void editOrder({
      selPickupArea,
      selPickupPoint: pointsIn(stationList.value, selPickupArea).includes(selPickupPoint) ? selPickupPoint : '',
    })
  }
  // The area is checked against the fresh list: one that is gone from it is emptied, and
  // `chooseArea` then checks the point as well.
  const stations = useLoad(async () => {
    await store.dispatch('getPickupStationList')
    const { selPickupArea = '' } = info.value
    chooseArea(areas.value.includes(selPickupArea) ? selPickupArea : '')
  })
  const addresses = useLoad(async () => {
    if (info.value.curSelAddress) return
    await store.dispatch('getAddressList')
    const usual = soundRows(integralMall.addressList).find(({ isDefault }) => Number(isDefault) === 1)
    // Asked again after the wait, since an address may have been chosen while the list was
    // loading.
    if (!info.value.curSelAddress && usual) await editOrder({ curSelAddress: usual })
  })
  const loadBalance = () =>
    store.dispatch('getIntegralInfo').catch(() => {
      /* the server knows it when the order comes */
    })
  void loadBalance()

  /** An order may have gone through, or somebody else taken the last piece. */
  const readAgain = () =>
    Promise.allSettled([
      loadBalance(),
      fetchGoodsDetail(id).then(found => {
        goodsDetail.value = found
      }),
    ])

  /** What is wrong with the order; the last fault counts. */
  function fault(): string | undefined {
    const { selPickupArea, curSelAddress, goodsNum = '', goodsNotes = '' } = info.value
    let message: string | undefined
    if (isPickup.value) {
      if (areas.value.length && !validators.required.fn(selPickupArea)) message = text('orderPlaceholder1')
      else if (!station.value) message = text('orderPlaceholder2')
    } else if (!curSelAddress) message = text('orderAddressSel')
    if (!validateNumInput(goodsNum)) message = text('orderNumError')
    if (!validators.checkEmoji.fn(goodsNotes)) message = validators.checkEmoji.message
    // Balance and stock are compared only once the form itself is in order. With 3 pieces at 200,
    // a balance of 500 and 2 in stock, the hint about the balance is set first and then replaced
    // by the one about the stock.
    if (message) return message
    const { integral } = integralMall.integralInfo
    // A balance that couldn't be loaded doesn't hold the order up; nor does an unknown stock,
    // which counts as infinite.
    if (integral !== undefined && integral < totalPrice.value) message = text('orderIntegralHint')
    if ((goodsDetail.value?.inventory ?? Infinity) < Number(goodsNum)) message = text('orderNumHint')
    return message
  }

  const itemsOf = (goodsCount: number) => JSON.stringify([{ goodsId: id, goodsCount }])
  // To be called after `fault` found nothing: for a pickup, the station is then sure to exist.
  function orderData(): OrderData {
    const { curSelAddress, goodsNum, goodsNotes = '' } = info.value
    const { id: addressId, recipient, recipientAddress, recipientNumber, postcode: postCode } = curSelAddress ?? {}
    return {
      ...(isPickup.value ? {} : { addressId, recipient, recipientAddress, recipientNumber, postCode }),
      payType: 1,
      expressType: isPickup.value ? 2 : 1,
      pickUpId: isPickup.value ? station.value!.id : '',
      notes: goodsNotes,
      orderItems: itemsOf(Number(goodsNum)),
    }
  }

  /** False while an order is on its way. */
  const submitFlag = ref(true)
  const paying = payment<OrderData, OrderLine>(
    `mall-${id}`,
    async ({ orderItems }) => {
      // Reads back the count that `itemsOf` wrote, so the two must keep the same shape.
      const [{ goodsCount }] = JSON.parse(orderItems) as { goodsCount: number }[]
      const { items } = await fetchOrders({ page: 1, pageSize: 20, status: '', name: '' })
      // Goods and count must both match: an order of 2 pieces isn't taken for one of 3.
      return soundRows(items).filter(
        line => String(line.mallGoods?.id) === id && Number(line.goodsCount) === goodsCount,
      )
    },
    {
      // A reload forgets the notes.
      isSame: (former, order) => former.orderItems === order.orderItems,
      timeOf: async ({ id }) => (await fetchOrder(id)).body.createTime,
    },
  )

  async function showResult(created: CreatedOrder, here: StillHere) {
    tabStorage.set(orderKey, JSON.stringify(created))
    // Whoever has gone on may be preparing the next order by now.
    if (info.value.goodsId === id) {
      // With the id emptied, even the next visit to these same goods begins a new order.
      forgetGoods()
      void beginOrder('')
    }
    if (here()) await router.replace('/integral-mall/orderResult')
    else toast(text('resultTitle'))
  }
  /** An order that arrived, though its answer didn't. */
  async function showFound(line: OrderLine, here: StillHere) {
    // When the details can't be fetched, what the list told of the order is enough to show it.
    const found = await fetchOrder(line.id).then(
      ({ body }) => body,
      () => undefined,
    )
    await showResult(
      { orderNumber: '', ...line, ...found, goodsName: line.mallGoods.name, expressType: line.mallOrder.expressType },
      here,
    )
  }
  const hereAtFirst = hereNow()
  // The condition turns false while `submit` is running, which shows its own result.
  void paying
    .findOnOpening(() => hereAtFirst() && submitFlag.value)
    .then(async line => {
      if (!line) return
      submitFlag.value = false
      await showFound(line, hereAtFirst)
      submitFlag.value = true
    })

  async function submit() {
    if (!submitFlag.value || !goodsDetail.value) return
    const message = fault()
    if (message) return toast(message)
    // Built before the first wait, so that later changes to the form don't alter what is sent.
    const order = orderData()
    const here = hereNow()
    submitFlag.value = false
    const hideLoader = showLoader()
    try {
      await store.dispatch('validate_order', { orderItems: itemsOf(1) })
      // Whoever has left meanwhile hasn't ordered yet.
      if (!here()) return
      const { answer, record } = await paying.pay(order, sendKey =>
        store.dispatch('submitOrder', { orderData: order, sendKey }),
      )
      if (record) await showFound(record, here)
      else await showResult({ ...answer, notes: order.notes }, here)
    } catch (failure) {
      // An outage while the payment is still open leaves it unknown whether the order arrived.
      // That is put as a question with a way to the orders, not reported as a failure.
      const isUnknown = paying.isOpen() && isOutage(failure)
      if (!isUnknown) toastError(failure, 2000, text('submitOrderFailed'))
      // Before the next try.
      await readAgain()
      // The loader has to go before the question appears. `finally` calls this again, so a second
      // call must do no harm.
      hideLoader()
      if (!isUnknown) return
      if (!here()) toast(text('orderUnknown'), 'bottom', 4000)
      else if (
        await confirmBox({ message: text('orderUnknown'), confirmText: text('toOrders'), cancelText: text('stay') })
      )
        await router.push('/profile/myOrder')
    } finally {
      // Reached on the early return too, and after the question is answered: until then no other
      // submit can begin.
      submitFlag.value = true
      hideLoader()
    }
  }

  return {
    info,
    isPickup,
    goodsDetail,
    goods,
    totalPrice,
    areas,
    points,
    chooseArea,
    stations,
    addresses,
    submitFlag,
    submit,
  }
}
