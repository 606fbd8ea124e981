import type { RouteRecordRaw } from 'vue-router'

/** The pages' texts come with them. */
const page = (path: string, name: string, title: string, load: () => Promise<unknown>): RouteRecordRaw =>
  ({ path, name, meta: { title }, component: async () => (await Promise.all([load(), import('@/locales/recognition')]))[0] as never })

export const recognitionRouter = () => [
  page('/recognition', 'rencognition', '平台验证', () => import('@/pages/recognition/Recognition.vue')),
  page('/recognitionSetting', 'rencognitionSetting', '人脸识别设置', () => import('@/pages/recognition/RecognitionSetting.vue')),
  page('/recognitionLogin', 'recognitionLogin', '人脸识别登录', () => import('@/pages/recognition/RecognitionLogin.vue')),
]
