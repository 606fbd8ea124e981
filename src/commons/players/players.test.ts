/*
 * Checks the helpers behind the players: watched time, saved positions, rates, switches,
 * subtitles, cues and playlist addresses. What they remember goes through localStorage, which the
 * tests also write and read directly, and the member, login and company settings come from a stub
 * handed to setVm. Both are set anew before each test, as is the playlist flag that one test turns
 * off.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { setVm } from '../root'
import { cueAt, readCues } from './cues'
import { m3u8replace, replaceCloudFileUrl, replacem3u8resources } from './m3u8helper'
import { readSwitch, rememberedSubtitles, writeSwitch } from './playerSettings'
import { setLocalCurrentTime, takeLocalCurrentTime } from './resumePosition'
import { offeredRates, rememberedRate, rememberRate } from './speedRules'
import { createWatchedTime } from './watchedTime'

const study = { alivideoflag: true }
const sys = { settingData: { domainValue: 'learn.example.com' } }
const login = { authorization: 'Bearer__a__b' }

beforeEach(() => {
  localStorage.clear()
  study.alivideoflag = true
  setVm({ $store: { state: { study, sys, login } } as never, global: { currentUser: { id: '7' } } as never })
})

it('counts what is watched, not what the clock shows', () => {
  const watched = createWatchedTime()
  const commits: number[] = []
  let now = 1
  const play = (seconds: number) => {
    for (let step = 0; step < seconds * 4; step++) if (watched.update((now += 250))) commits.push(now)
  }
  play(50)
  watched.pause(false, (now += 900))
  now += 20_000
  play(80)
  // Reports fall due at 80_651 and 140_651, since the 20 seconds of rest add nothing; a precision
  // of -3 accepts differences below 500 ms.
  expect(commits).toEqual([80_251, 140_501].map(at => expect.closeTo(at, -3)))
  // 49.75 s of the first stretch, 0.9 s up to the pause and 79.75 s of the second: the first
  // update of a stretch only sets the starting point.
  expect(watched.take()).toBeCloseTo(130.4, 0)
  now += 1000
  // A gap of exactly 1000 ms already counts as a stall, so nothing is added.
  watched.update(now)
  expect(watched.take()).toBe(0)
})

it('begins a new minute after the end, and hands the last seconds over', () => {
  const watched = createWatchedTime()
  // The clock starts at 1 because a last time of 0 means that there was no update yet.
  for (let now = 1; now < 50_000; now += 500) watched.update(now)
  watched.pause(true, 49_501)
  // Each run counts 49.5 s. Had the end not reset the period, the second would pass 60 s and
  // report; the untaken seconds of both still add up to 99.
  for (let now = 100_000; now < 150_000; now += 500) expect(watched.update(now)).toBe(false)
  expect(watched.take()).toBeCloseTo(99, 0)
})

it('keeps a position with its member and its file', () => {
  setLocalCurrentTime('a', 70.6)
  setLocalCurrentTime('b', 5)
  // Another member looks under another key, so this take neither finds nor removes the position of
  // member 7.
  setVm({ global: { currentUser: { id: '8' } } as never })
  expect(takeLocalCurrentTime('a')).toBeUndefined()
  setVm({ global: { currentUser: { id: '7' } } as never })
  expect([takeLocalCurrentTime('a'), takeLocalCurrentTime('a'), takeLocalCurrentTime('b')]).toEqual([70, undefined, 5])
  // The host knows a newer place, or a link names one.
  setLocalCurrentTime('a', 70, 10)
  // Saved for a beginning at 10, the place doesn't fit 60; that take removes it all the same, so
  // the matching 10 comes too late.
  expect([takeLocalCurrentTime('a', '60'), takeLocalCurrentTime('a', 10)]).toEqual([undefined, undefined])
})

it('offers the rates of the company and forgets one that it took back', () => {
  const rates = offeredRates('{"playSpeedSwitch":1}', '{"speed":{"1.5":"1","1.25":0,"1.0":1,"select":"1.0"}}')
  expect(rates).toEqual({ values: ['1.5', '1.0'], standard: '1.0' })
  rememberRate('videoRateContinue', '1.5')
  expect(rememberedRate('videoRateContinue', rates)).toBe('1.5')
  // Rates are compared as numbers: "1.50X" is 1.5, 2.0 isn't on offer, and a text without a number
  // counts as 1.
  for (const [stored, rate] of [
    ['1.5', '1.5'],
    ['1.50X', '1.5'],
    ['2.0x', '1.0'],
    ['倍速', '1.0'],
  ]) {
    localStorage.setItem('videoRateContinue', stored)
    expect(rememberedRate('videoRateContinue', rates), stored).toBe(rate)
  }
})

it('reads a switch as the learner left it, else as the company has it', () => {
  expect([readSwitch('autoCut'), readSwitch('autoCut', false)]).toEqual([true, false])
  writeSwitch('autoCut', false)
  expect(readSwitch('autoCut')).toBe(false)
})

it('chooses subtitles: off wins, a lost language falls back to the original', () => {
  const versions = [{ translateLanguageCode: 'origin' }, { translateLanguageCode: 'en' }]
  localStorage.setItem('subtitleLang', 'fr')
  expect(rememberedSubtitles(versions)).toBe(versions[0])
  expect(localStorage.getItem('subtitleLang')).toBe('origin')
  localStorage.setItem('subtitleLang', '0')
  expect(rememberedSubtitles(versions)).toBeUndefined()
})

it('reads cue lists and WebVTT alike', () => {
  const cues = [{ start: 1500, end: 3000, text: 'Stay\nsafe' }]
  // The blocks without an arrow and the number above the times are skipped, hours may be missing,
  // and the settings after the end time are ignored.
  expect(readCues('WEBVTT\r\n\r\n1\r\n00:01.500 --> 00:00:03.000 align:start\r\n<b>Stay</b>\r\nsafe\r\n')).toEqual(cues)
  expect(readCues(JSON.stringify(cues))).toEqual(cues)
  expect([readCues(null), readCues('<html>'), readCues([{ no: 'text' }])]).toEqual([[], [], []])
  // A cue includes its start but not its end.
  expect([cueAt(cues, 1.5), cueAt(cues, 3)]).toEqual([0, -1])
  // Without a start, a begins at 0 and b at 5000, the end of a, even though that end is a text.
  expect(
    cueAt(
      readCues([
        { end: '5000', text: 'a' },
        { end: 9000, text: 'b' },
      ]),
      5,
    ),
  ).toBe(1)
})

it('finds the playlist of a file', () => {
  // Only a "safe" in the folders falls away, not one in the host or the file's name; the query
  // goes with everything from ".mp4" on.
  const cases = [
    ['https://safe-train.example.com/files/safe/a.mp4?x=1', 'https://safe-train.example.com/files//a/index.m3u8'],
    ['https://x.example.com/safety-rules.mp4', 'https://x.example.com/safety-rules/index.m3u8'],
    ['files/a.mp4', 'files/a.mp4'],
    ['https://x.example.com/a.webm', 'https://x.example.com/a.webm'],
  ]
  for (const [address, playlist] of cases) expect(m3u8replace(address)).toBe(playlist)
  expect(m3u8replace('https://x.example.com/a.mp4', '/own.m3u8')).toBe('/own.m3u8')
  const list = () => [
    { def: 0, path: 'a', m3u8Path: 'b' },
    { def: 2, path: 'c' },
    { def: 11, path: 'd', m3u8Path: 'e' },
  ]
  // The last entry keeps its path because stored playlists are taken only for a def below 4.
  expect(replacem3u8resources(list(), true).map(({ path }) => path)).toEqual(['b', 'c', 'd'])
  study.alivideoflag = false
  expect(m3u8replace(cases[0][0], '/own.m3u8')).toBe(cases[0][0])
})

it('makes playlist addresses of cloud files with the whole token, and none for guests', () => {
  vi.stubGlobal('_domain_', 'https://other.example.com/app/share')
  const cloud = new URL(replaceCloudFileUrl('5', true, 'a.mp4?isCloud=1'))
  // The host is the company's, not the backend's; the token keeps its inner double underscore, and
  // the final 1 is carried over from the stored path.
  expect([cloud.protocol, cloud.host, ...cloud.searchParams.values()]).toEqual([
    'https:',
    'learn.example.com',
    '5',
    'a__b',
    '1',
  ])
  expect(replaceCloudFileUrl('5', false, '', true)).not.toContain('token')
})
