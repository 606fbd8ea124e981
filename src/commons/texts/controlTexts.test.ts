/*
 * Mounts a Vant date picker to check that its built-in words are looked up when it renders, so
 * changing the locale also changes a picker that is already mounted.
 */
import { mount } from '@vue/test-utils'
import DatePicker from 'vant/es/date-picker'
import { expect, test } from 'vitest'
import { nextTick } from 'vue'
import { loadShippedTexts } from '@/locales'
import './controlTexts'
import { i18n } from './i18n'

test('controls speak the client’s words, and follow its language', async () => {
  await loadShippedTexts('en')
  const picker = mount(DatePicker)
  const buttons = () => picker.findAll('button').map(button => button.text())
  expect(buttons()).toEqual(['取消', '确定'])
  i18n.locale = 'en'
  await nextTick()
  expect(buttons()).toEqual(['Cancel', 'OK'])
  i18n.locale = 'zh'
})
