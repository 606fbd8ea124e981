import '@/locales/knowledgePay'
import { getCloudToken, getPreOrderNo, type GoodsType } from '@/apis/knowledge-pay'
import { callHandler } from '@/commons/bridge'
import { joinUrl } from '@/commons/network/url'
import { rootVm } from '@/commons/root'
import { hereNow } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { isAndroid, isBrowser, isIOS } from '@/commons/utils/env'
import { payment } from '@/composables/payment'
import { store } from '@/store'

const paths = { order: 'jux-cloud-pay/#/mobile-pay', pay: 'jux-cloud-pay/#/mobile-payment' }

interface Payer {
  /** Where the payment site returns to in a browser. */
  referer?: string
  /** Runs when the shell's payment page has been closed. */
  nativeCallback?: () => unknown
}

/** An address that others may see: a login in it stays here. */
export const withoutLogin = (address: string) =>
  address
    .replace(/([?&])[^=&#?]*(?:token|authorization|ticket|secret|password)[^=&#?]*=[^&#]*/gi, '$1')
    .replace(/([?&])&+/g, '$1')
    .replace(/[?&]+(?=#|$)/g, '')

function openPayment(
  kind: keyof typeof paths,
  token: string,
  orderId: string,
  { referer = location.href, nativeCallback }: Payer,
): Promise<void> | void {
  const site = store.state.sys.settingData?.cloudPaySite
  if (!site || !/^https?:\/\//i.test(site)) return toast($t('knowledgePayStrings.noSite'))
  const isApp = !isBrowser && (isIOS || isAndroid)
  const query = `token=${token}&orderId=${encodeURIComponent(orderId)}&companyId=${rootVm.global.currentUser?.rootOrganization?.id ?? ''}&referer=${encodeURIComponent(withoutLogin(referer))}&isApp=${isApp ? 1 : 0}`
  const url = `${joinUrl(site, paths[kind])}?${query}`
  if (!isApp) return location.replace(url)
  return callHandler('openWebView', { url, title: $t('knowledgePayStrings.payTitle') }).then(() => {
    nativeCallback?.()
  })
}

/** Whoever has left the page before the payment opens isn't taken there. Settles when the payment has been handed over; in the shell, when it is closed. */
async function handOver(
  ask: () => Promise<readonly [token: string, orderId: string]>,
  kind: keyof typeof paths,
  payer: Payer,
) {
  const here = hereNow()
  try {
    const [token, orderId] = await ask()
    if (here()) await openPayment(kind, token, orderId, payer)
  } catch (failure) {
    if (here()) toastError(failure)
  }
}

/** Pays for goods that are not ordered yet. */
export const payOrder = ({
  goodsId = '',
  goodsType,
  goodsNum,
  ...payer
}: Payer & { goodsId?: string; goodsType: GoodsType; goodsNum: number }) =>
  handOver(
    async () => {
      const order = { goodsId, goodsType, goodsNum }
      const [{ token }, { answer }] = await Promise.all([
        getCloudToken(),
        payment('order').pay(order, sendKey => getPreOrderNo(order, sendKey)),
      ])
      return [token, answer!.orderNo]
    },
    'order',
    payer,
  )

/** Pays for an order that waits for it. */
export const payOrderWithOrderId = ({ orderId, ...payer }: Payer & { orderId: string }) =>
  handOver(
    async () => {
      const { token = '' } = await getCloudToken()
      return [token, orderId]
    },
    'pay',
    payer,
  )
