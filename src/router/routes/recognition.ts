/*
 * Builds the face recognition routes at each call and passes every page loader through withTexts,
 * which ties it to the recognition texts.
 */
import { page, textsFrom } from '../page'

const withTexts = textsFrom(() => import('@/locales/recognition'))

/**
 * Routes are found by name letter for letter: the name rencognition belongs to the path
 * /recognition.
 */
export const recognitionRouter = () => [
  page(
    '/recognition',
    'rencognition',
    withTexts(() => import('@/pages/recognition/Recognition.vue')),
    { title: '平台验证' },
  ),
  page(
    '/recognitionSetting',
    'rencognitionSetting',
    withTexts(() => import('@/pages/recognition/RecognitionSetting.vue')),
    { title: '人脸识别设置' },
  ),
  page(
    '/recognitionLogin',
    'recognitionLogin',
    withTexts(() => import('@/pages/recognition/RecognitionLogin.vue')),
    { title: '人脸识别登录' },
  ),
]
