/*
 * Checks how a shared message is cut and filled up by `completed`, and how `sentTo` then words it
 * for each channel. The second test builds one record and sends it through several channels, so
 * `sentTo` must not change what it is given.
 */
import { expect, test } from 'vitest'
import { completed, sentTo, shareItemList } from './record'

const channel = (key: string) => shareItemList.find(item => item.key === key)!
/**
 * 120 characters, more than either limit.
 */
const long = '一二三四五六七八九十'.repeat(12)

test('a record is cut to what other apps show, as plain text, and bears no login', () => {
  const { title, description, thumb } = completed({
    id: '1',
    businessType: 1,
    title: long,
    description: `<p>${long}</p><script>x</script>`,
    thumb: 'https://files.example.com/a.png?access_token=secret',
  })
  // The 30 include the prefix for the kind of content, so less of the title itself remains.
  expect([title.length, title.startsWith('【'), description.length, description.startsWith('一')]).toEqual([
    30,
    true,
    100,
    true,
  ])
  expect(thumb).toContain('static/covers/topic.jpg')
  expect(completed({ thumb: 'https://files.example.com/a.png' }).thumb).toBe('https://files.example.com/a.png')
})

test('each channel gets its own words', () => {
  const record = completed({
    id: '1',
    title: '标题',
    description: '说明',
    media: { type: 7, webpageUrl: 'https://a.example.com/#/x' },
  })
  const words = (key: string, templates = {}, isNew = false) => {
    const { title, description } = sentTo(channel(key), record, templates, isNew)
    return [title, description]
  }
  expect(sentTo(channel('weixin'), record, {}, false)).toMatchObject({
    platform: 'wechat',
    flag: 0,
    url: 'https://a.example.com/#/x',
  })
  // For Weibo the last flag outranks the company's template: the fourth case repeats the title
  // although a template is given.
  expect([
    words('qzone'),
    words('xinlang'),
    words('xinlang', { weibo: '一起学' }),
    words('xinlang', { weibo: '一起学' }, true),
  ]).toEqual([
    ['标题', ''],
    ['标题', '说明'],
    ['一起学', '一起学'],
    ['标题', '标题'],
  ])
})
