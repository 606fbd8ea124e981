/*
 * Mounts the editors of a member's record with the request for saving mocked, types into them,
 * confirms, and checks three things: the body that was sent, the text the panel shows and whether
 * it asked to be closed. The saving itself runs through useEditor and the real store, so the later
 * tests also follow what happens after a lost answer and what the store holds afterwards. Mocks
 * are reset before each test, which therefore sets up the answers it needs.
 */
import '@/store/features'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Component } from 'vue'
import * as api from '@/apis/person-edit'
import { $t, i18n } from '@/commons/texts/i18n'
import { makeAnswer } from '@/commons/network/http'
import { fetchMySelf } from '@/apis/profile'
import { store } from '@/store'
import { eventually } from '../../../tests/eventually'
import EditAccount from './EditAccount.vue'
import EditChangeSummary from './EditChangeSummary.vue'
import EditCredentialsNumber from './EditCredentialsNumber.vue'
import EditMail from './EditMail.vue'
import EditName from './EditName.vue'

vi.mock('@/apis/person-edit')
vi.mock('@/apis/profile', async original => ({
  ...(await original<object>()),
  fetchMySelf: vi.fn(async () => ({ id: '1' })),
}))

/**
 * Mounted as already open: closing then changes the open state, and that is what emits input with
 * false.
 */
const open = (editor: Component, props: object = {}) =>
  mount(editor, { props: { value: true, ...props }, global: { mocks: { $t } } })

/**
 * Fills the inputs in the order they stand in the panel, confirms, and lets settled promises run
 * on. A request that is still pending stays so.
 */
async function enter(editor: ReturnType<typeof open>, ...texts: string[]) {
  const inputs = editor.findAll('input')
  for (const [index, text] of texts.entries()) await inputs[index].setValue(text)
  await editor.get('.sure').trigger('click')
  await flushPromises()
}
/**
 * The bodies handed to the request, also those of requests that failed.
 */
const sent = () => vi.mocked(api.editPersonApi).mock.calls.map(([body]) => body)

beforeEach(() => {
  vi.resetAllMocks()
  // The expected messages are Chinese, so the language must be set before a panel is mounted.
  i18n.locale = 'zh'
})

const identity = { credentialName: '身份证', credentialType: 1 }

// An object as the last entry holds the fields that must be sent; a string is part of the message
// that must show while nothing is sent. So 17 digits and "x" go out as typed, while "Y" in the
// same place is stopped in the panel.
test.each<[title: string, editor: Component, props: object, text: string, expected: object | string]>([
  ['a name', EditName, {}, '李 娜', { name: '李 娜' }],
  ['an account with Chinese marks', EditAccount, { textVal: 'lina' }, 'lina！【2】', { account: 'lina！【2】' }],
  ['an account with "@"', EditAccount, { textVal: 'lina' }, 'li@na', '账号 仅支持'],
  ['an account with a blank', EditAccount, { textVal: 'lina' }, 'li na', '账号 仅支持'],
  [
    '17 digits and "x"',
    EditCredentialsNumber,
    identity,
    '31010119920312402x',
    { credentialValue: '31010119920312402x', credentialType: 1 },
  ],
  ['17 digits and "Y"', EditCredentialsNumber, identity, '31010119920312402Y', '身份证输入不合法'],
  ['16 digits', EditCredentialsNumber, identity, '3101011992031240', '身份证输入不合法'],
  [
    'any number of a passport',
    EditCredentialsNumber,
    { credentialName: '护照', credentialType: 2 },
    'E1234',
    { credentialValue: 'E1234', credentialType: 2 },
  ],
])('%s', async (_title, editor, props, text, expected) => {
  const panel = open(editor, { summary: '学无止境', ...props })
  await enter(panel, text)
  if (typeof expected === 'string') {
    expect(panel.text()).toContain(expected)
    expect(sent()).toEqual([])
  } else {
    // The summary goes along with fields that have nothing to do with it, because submitClick puts
    // it into each update.
    expect(sent()).toEqual([{ sourceFrom: 1, summary: '学无止境', ...expected }])
    expect(panel.emitted('input')).toEqual([[false]])
  }
})

test('a refused update keeps the panel open with what was typed, and says why', async () => {
  vi.mocked(api.editPersonApi).mockRejectedValue(makeAnswer(422, { errorCode: 20204 }))
  const panel = open(EditAccount, { textVal: 'lina' })
  await enter(panel, 'wangqiang')
  expect(panel.text()).toContain('该账号已被使用')
  expect(panel.get('input').element.value).toBe('wangqiang')
  // The panel's open state hasn't changed, so there is no event at all, not even one with true.
  expect(panel.emitted('input')).toBeUndefined()
})

test('while a change is on its way a second tap does nothing; without an answer the panel says so and keeps what was typed', async () => {
  // Replaced once the request is made; calling it then ends the pending request with status 0, as
  // if no answer had come.
  let lose = () => {}
  vi.mocked(api.editPersonApi).mockImplementation(
    () =>
      new Promise((_, reject) => {
        lose = () => reject(makeAnswer(0, ''))
      }),
  )
  const panel = open(EditName)
  await enter(panel, '李娜娜')
  expect(panel.get('.sure').attributes('disabled')).toBeDefined()
  await panel.get('.sure').trigger('click')
  expect(sent()).toHaveLength(1)
  lose()
  // The message waits until hasArrived has asked for the record and not found the typed name
  // there, so it takes more than one turn.
  await eventually(() => expect(panel.text()).toContain('未能保存'))
  expect([panel.get('input').element.value, panel.get('.sure').attributes('disabled')]).toEqual(['李娜娜', undefined])
})

test('a change that has arrived though its answer got lost closes the panel', async () => {
  vi.mocked(api.editPersonApi).mockRejectedValue(makeAnswer(0, ''))
  // The record brings back the very name that was sent. hasArrived compares it with fullName,
  // finds them equal, and submitClick goes on as after a success.
  vi.mocked(fetchMySelf).mockResolvedValueOnce({ id: '1', fullName: '李娜娜' } as Awaited<
    ReturnType<typeof fetchMySelf>
  >)
  const panel = open(EditName)
  await enter(panel, '李娜娜')
  await eventually(() => expect(panel.emitted('input')).toEqual([[false]]))
})

test('a new motto is known at once: the next update carries it, whether the record comes back or not', async () => {
  store.commit('SET_MYSELF_MESSAGE', {
    id: '1',
    name: 'lina',
    fullName: '李娜',
    memberDetail: { summary: '学无止境', credentialValue: '7' },
  })
  // With the record refused, the new motto can reach the store just through the commit of
  // SET_MYSELF_SUMMARY.
  vi.mocked(fetchMySelf).mockRejectedValue(makeAnswer(500, {}))
  const panel = open(EditChangeSummary, { textVal: '学无止境', summary: '学无止境' })
  // This editor has a textarea, which enter doesn't look for, so the steps are written out.
  await panel.get('textarea').setValue('每天进步')
  await panel.get('.sure').trigger('click')
  await flushPromises()
  // The commit replaces the summary alone: credentialValue is still there.
  expect(store.getters.profileMySelfMessage?.memberDetail).toEqual({ summary: '每天进步', credentialValue: '7' })
})

test('only the first-login check takes a mail address without a code, and remembers it beside the known phone number', async () => {
  store.commit('HOME_SET_USER_FIRST_DATAS', { currentUser: { id: '1', initSetting: 0 } })
  store.commit('SET_INIT_UPDATE_USER_INFO', { phoneNumber: '13800000000', email: '' })
  // Outside the first login the panel has a second input beside the address.
  expect(open(EditMail).findAll('input')).toHaveLength(2)
  const panel = open(EditMail, { isFirstLogin: true })
  await enter(panel, 'a.b@x.com')
  // No summary was passed to the panel, so an empty one is sent.
  expect(sent()).toEqual([{ sourceFrom: 1, summary: '', newEmail: 'a.b@x.com' }])
  // The update holds no phone number, so submitClick takes the known one from the store instead of
  // blanking it.
  expect(store.state.home.initUpdateUserInfo).toEqual({ phoneNumber: '13800000000', email: 'a.b@x.com' })
})
