/*
 * Checks the way from certificate data to markup: values are numbered by place, escaped and put
 * into the template, the portrait is set, and the filter drops what its lists don't name. The
 * choice of a certificate's kind from tab and template type is checked beside it.
 */
import { expect, test } from 'vitest'
import { certificateHtml, setCertUserHead } from './certificateHtml'
import { courseValues, examValues, fillTemplate, kindOf } from './certificateText'
import { setVm } from '@/commons/root'

const issueTime = new Date(2026, 2, 5).getTime()
const entry = { id: '1', name: '门店安全考试' }

test('a template is filled with text, whatever a name holds; each place once', () => {
  const values = courseValues(
    { fullName: '<img onerror="x">{3}$&', courseName: '陈列', issueTime, num: 'A1', username: 'li<na' },
    entry,
  )
  // The second `{1}` stays because a number is filled once, and `{9}` because no value has it. The
  // `{3}` inside the name survives since inserted text isn't scanned again. Without an
  // `effectiveTime`, place 7 reads 永久.
  expect(fillTemplate('{0}|{1}{1}|{3}-{4}-{5}|{7}|{8}|{9}<br&gt;<u style="text-decoration:underline;">', values)).toBe(
    '&#60;img onerror=&#34;x&#34;&#62;{3}$&#38;|陈列{1}|2026-3-5|永久|<span class="member">li&#60;na</span>|{9}<br/><u style="font-size: 0;">',
  )
})

test('an exam names whoever has issued it, and how it went', () => {
  const data = {
    issueTime,
    scoreLevel: 0,
    member: { fullName: '李娜', name: 'lina', organization: { name: '市场部' } },
  }
  const text = (more: object) =>
    fillTemplate('{1} {2} {3} {10}', examValues({ ...data, ...more }, { ...entry, effectiveTime: issueTime }, '奥瑞'))
  expect(text({ exam: { organizationName: '总部' } })).toBe('门店安全考试 不及格 总部 2026-03-05')
  expect(text({ exam: {} })).toContain('市场部')
  expect(text({ member: {}, scoreLevel: 3 })).toContain('优秀 奥瑞')
})

test('the tab tells the kind before the template does', () => {
  // `kindOf(4, 3)` is a class: that check comes first and accepts either source, so type 3
  // outweighs tab 4. `kindOf(0)` has neither source and stays undefined.
  expect([
    kindOf(0, 8),
    kindOf(0, 1),
    kindOf(0),
    kindOf(1),
    kindOf(3, 1),
    kindOf(4, 3),
    kindOf(4, 1),
    kindOf(5, 2),
  ]).toEqual(['exam', 'course', undefined, 'course', 'class', 'class', 'exam', 'subject'])
})

test('texts keep their places; scripts and foreign pictures go', () => {
  setVm({
    global: { backendUrl: location.origin } as never,
    $store: { state: { sys: { settingData: {} } }, getters: {} } as never,
  })
  const html = certificateHtml(
    '<p style="position: absolute; left: 4px; line-height: 2; background: url(//x.example)" onclick="a()">甲</p><script>a()</script><iframe src="/x"></iframe><img src="https://x.example/a.png"><img src="/files/a.png">',
  )
  // The foreign image keeps its tag but loses its address, which leaves a bare `src`. `background`
  // and `onclick` go because neither is listed.
  expect(html).toMatch(
    /^<p style="position:\s?absolute; left:\s?4px; line-height:\s?2;">甲<\/p><img src><img src="[^"]*\/files\/a\.png">$/,
  )
  expect(
    setCertUserHead('<img class="logo" src="b"><img src="old" class="head" width="5">', 'https://a.example/头.png'),
  ).toBe('<img class="logo" src="b"><img src="https://a.example/%E5%A4%B4.png" class="head" width="5">')
  expect(certificateHtml(setCertUserHead('<img class="head">', 'static/covers/user.svg'))).toBe(
    `<img src="${location.origin}/static/covers/user.svg" class="head">`,
  )
})
