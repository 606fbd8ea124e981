/*
 * Checks both directions of the talk with a native player: `eventOf` turns what a shell calls back
 * into an event name with its arguments, and `loadRequest` builds what the player is given. The
 * first test is a table of callbacks. The second relies on the signed-in store, the stubbed domain
 * and the root that `beforeEach` puts in place, and signs out halfway to see the same input as a
 * guest.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { VIDEO_CONST as code } from '@/commons/device/videoConst'
import { setVm } from '@/commons/root'
import { store } from '@/store'
import '@/store/features'
import { eventOf, type NativeCallback } from './callbacks'
import { loadRequest } from './loadRequest'

it('reads what the shells tell, each from where it puts it', () => {
  // For a note, harmony's time comes from `data` without its fraction, so '12.7' gives 12, while
  // iOS with '12' in `data` still gives its `currentTime` of 3. A code that isn't known gives
  // undefined.
  const cases: [NativeCallback, Parameters<typeof eventOf>[1], unknown][] = [
    [{ code: code.VIDEO_TIP_TIME, data: '0' }, 'android', ['timeoutCallback']],
    [{ code: code.VIDEO_TIP_TIME, data: '5' }, 'android', ['timeoutReset']],
    [
      { code: code.QUICK_NOTE, data: '12.7', currentTime: 3 },
      'harmony',
      ['addNote', { addNote: true, currentTime: 12 }],
    ],
    [{ code: code.QUICK_NOTE, data: '12', currentTime: 3 }, 'ios', ['addNote', { addNote: true, currentTime: 3 }]],
    [{ code: code.CLICK_BARRAGE_ADD_ONE, data: '{"id":"7"}' }, 'harmony', ['clickBarrageAddOne', { id: '7' }]],
    [{ code: code.PLAYER_AGAIN }, 'ios', ['playAgain']],
    [{ code: 999 }, 'ios', undefined],
  ]
  for (const [callback, shell, event] of cases)
    expect(eventOf(callback, shell), JSON.stringify(callback)).toEqual(event)
})

/**
 * Answers all dispatched actions without a request. The space in the token shows that it is
 * encoded on its way into the address: `guest+token`.
 */
const dispatch = vi.spyOn(store, 'dispatch').mockResolvedValue('guest token' as never)
beforeEach(() => {
  vi.stubGlobal('_domain_', 'https://learn.example.com/app/share')
  // The store is shared by the tests, so a sign-out in one of them has to be undone here.
  store.commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken: 't' })
  store.state.home.enableDetailBrowse = { course: true } as never
  setVm({
    $store: store,
    $router: { currentRoute: { value: { meta: { playsFor: 'course' }, query: { needM3U8Token: '1' } } } } as never,
  })
})

it('hands a member’s video over with its definitions, a guest’s with a token in its address and nothing that needs a login', async () => {
  const given = {
    sources: [{ src: 'https://x/a.m3u8' }],
    sourcesList: [{ id: '5', def: 0, path: 'a', size: 1 }],
    attachmentId: '5',
    showSetBtn: true,
  }
  expect(await loadRequest(given)).toMatchObject({
    courseRouteFlag: true,
    alivideoflag: true,
    hostUrl: 'https://learn.example.com',
    sourceList: given.sourcesList,
    options: { attachmentId: '5', showSetBtn: true },
  })
  // Has to stand before the sign-out: only the guest's request below fetches a token.
  expect(dispatch).not.toHaveBeenCalled()
  store.commit('USER_SIGNOUT')
  expect(await loadRequest(given)).toMatchObject({
    sourceList: [],
    options: {
      attachmentId: '',
      showSetBtn: false,
      ifOpenPreview: true,
      sources: [{ src: 'https://x/a.m3u8?access_token=guest+token' }],
    },
  })
})
