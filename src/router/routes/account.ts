/*
 * Routes around one's own account: personal data, settings, addresses, mall orders, notices,
 * subordinates and approvals. Each page is wrapped so that the account texts load along with it,
 * and nothing is fetched until an address is visited. The flags in the meta are merely stored
 * here; other parts of the router act on them.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page, textsFrom } from '../page'

/**
 * Page and texts are requested side by side, and the router gets the page alone once both have
 * arrived. A page never shows without its texts, but if the texts fail to load, opening the page
 * fails too.
 */
const withTexts = textsFrom(() => import('@/locales/account'))

/**
 * Lets the records below say `{ keepAlive }`. The flag alone isn't enough for keepFlaggedViews in
 * keepAlive.ts: the page's component must have a name as well, or it isn't reported to the store.
 */
const keepAlive = true

/**
 * '/profile/myApproval' and '/profile/myApproval/:id' don't get in each other's way, since a path
 * has to match as a whole. They are siblings, so the detail replaces the list instead of appearing
 * inside it.
 */
export const accountRoutes: RouteRecordRaw[] = [
  page(
    '/profile/info',
    'profile-info',
    withTexts(() => import('@/pages/personalInfo/PersonalInfo.vue')),
  ),
  page(
    '/profile/summary',
    'profile-summary',
    withTexts(() => import('@/pages/personalInfo/ProfileSummary.vue')),
  ),
  page(
    '/profile/phone',
    'profile-phoneInput',
    withTexts(() => import('@/pages/personalInfo/PhoneInput.vue')),
  ),

  page(
    '/setting',
    'setting',
    withTexts(() => import('@/pages/setting/SettingIndex.vue')),
  ),
  page(
    '/setting/password',
    'setting-modify-password',
    withTexts(() => import('@/pages/setting/ModifyPassword.vue')),
  ),
  page(
    '/setting/push',
    'setting-push',
    withTexts(() => import('@/pages/setting/PushSettings.vue')),
  ),
  page(
    '/setting/about',
    'setting-about',
    withTexts(() => import('@/pages/setting/About.vue')),
  ),
  page(
    '/setting/document-preview',
    'setting-document-preview',
    withTexts(() => import('@/pages/setting/DocumentPreview.vue')),
  ),
  page(
    '/setting/language',
    'setting-language',
    withTexts(() => import('@/pages/setting/Language.vue')),
  ),

  page(
    '/profile/address',
    'profile-address',
    withTexts(() => import('@/pages/address/AddressManage.vue')),
  ),
  page(
    '/profile/setAddress/:type',
    'profile-setAddress',
    withTexts(() => import('@/pages/address/SetAddress.vue')),
  ),

  page(
    '/profile/myOrder',
    'profile-myOrder',
    withTexts(() => import('@/pages/mallOrder/MyOrder.vue')),
    { keepAlive },
  ),
  page(
    '/profile/orderDetail/:id',
    'profile-orderDetail',
    withTexts(() => import('@/pages/mallOrder/OrderDetail.vue')),
  ),
  page(
    '/profile/orderEvaluation/:id/:orderId',
    'profile-orderEvaluation',
    withTexts(() => import('@/pages/mallOrder/OrderEvaluation.vue')),
  ),
  page(
    '/order-search/:id',
    'order-search',
    withTexts(() => import('@/pages/mallOrder/SearchOrder.vue')),
    { keepAlive },
  ),

  page(
    '/profile/notice',
    'profile-notice',
    withTexts(() => import('@/pages/businessNotice/NoticeList.vue')),
    { keepAlive },
  ),
  page(
    '/profile/subordinate',
    'profile-subordinate',
    withTexts(() => import('@/pages/subordinates/SubordinateIndex.vue')),
  ),
  page(
    '/profile/myApproval',
    'profile-myApproval',
    withTexts(() => import('@/pages/approval/MyApproval.vue')),
  ),
  page(
    '/profile/myApproval/:id',
    'profile-myApproval-detail',
    withTexts(() => import('@/pages/approval/ApprovalDetail.vue')),
  ),
  page(
    '/profile/approvalList',
    'profile-approvalList',
    withTexts(() => import('@/pages/approval/ApprovalList.vue')),
    { recordInQuery: true },
  ),
]
