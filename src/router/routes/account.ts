import type { RouteMeta, RouteRecordRaw } from 'vue-router'

type Page = () => Promise<unknown>

/** The pages' texts come with them. */
const page = (path: string, name: string, load: Page, meta: RouteMeta = {}): RouteRecordRaw =>
  ({ path, name, meta, component: async () => (await Promise.all([load(), import('@/locales/account')]))[0] as never })

const keepAlive = true

export const accountRoutes: RouteRecordRaw[] = [
  page('/profile/info', 'profile-info', () => import('@/pages/personalInfo/PersonalInfo.vue')),
  page('/profile/summary', 'profile-summary', () => import('@/pages/personalInfo/ProfileSummary.vue')),
  page('/profile/phone', 'profile-phoneInput', () => import('@/pages/personalInfo/PhoneInput.vue')),

  page('/setting', 'setting', () => import('@/pages/setting/SettingIndex.vue')),
  page('/setting/password', 'setting-modify-password', () => import('@/pages/setting/ModifyPassword.vue')),
  page('/setting/push', 'setting-push', () => import('@/pages/setting/PushSettings.vue')),
  page('/setting/about', 'setting-about', () => import('@/pages/setting/About.vue')),
  page('/setting/document-preview', 'setting-document-preview', () => import('@/pages/setting/DocumentPreview.vue')),
  page('/setting/language', 'setting-language', () => import('@/pages/setting/Language.vue')),

  page('/profile/address', 'profile-address', () => import('@/pages/address/AddressManage.vue')),
  page('/profile/setAddress/:type', 'profile-setAddress', () => import('@/pages/address/SetAddress.vue')),

  page('/profile/myOrder', 'profile-myOrder', () => import('@/pages/mallOrder/MyOrder.vue'), { keepAlive }),
  page('/profile/orderDetail/:id', 'profile-orderDetail', () => import('@/pages/mallOrder/OrderDetail.vue')),
  page('/profile/orderEvaluation/:id/:orderId', 'profile-orderEvaluation', () => import('@/pages/mallOrder/OrderEvaluation.vue')),
  page('/order-search/:id', 'order-search', () => import('@/pages/mallOrder/SearchOrder.vue'), { keepAlive }),

  page('/profile/notice', 'profile-notice', () => import('@/pages/businessNotice/NoticeList.vue'), { keepAlive }),
  page('/profile/subordinate', 'profile-subordinate', () => import('@/pages/subordinates/SubordinateIndex.vue')),
  page('/profile/myApproval', 'profile-myApproval', () => import('@/pages/approval/MyApproval.vue')),
  page('/profile/myApproval/:id', 'profile-myApproval-detail', () => import('@/pages/approval/ApprovalDetail.vue')),
  page('/profile/approvalList', 'profile-approvalList', () => import('@/pages/approval/ApprovalList.vue'), { recordInQuery: true }),
]
