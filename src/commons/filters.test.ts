/*
 * Checks the display texts and picture addresses against a table of actual and expected values.
 * The calls sit inside the table, so they all run while it is being built, with the root and the
 * locale set by then; the loop afterwards only compares.
 */
import { expect, test } from 'vitest'
import { businessType, shareType } from '@/mapper'
import {
  formatScore,
  getCoverUrl,
  getImageIdPath,
  getThousand,
  imgRedirectToCDN,
  numberWithUnit,
  rootPath,
  toDate,
  typeToText,
} from './filters'
import { portraitAddress } from './files/pictures'
import { i18n } from './texts/i18n'
import { setVm } from './root'

test('display texts and picture addresses', () => {
  // One base address ends in a slash and the other doesn't, yet the expected addresses have
  // exactly one slash before the path.
  const settingData = {
    resourceConfigs: [{ id: 'default', viewUrl: 'https://files.example.com/', cdnViewUrl: 'https://cdn.example.com' }],
  }
  // Has to come before the table, because the address helpers read the settings and the login from
  // this root. Of "Bearer__t1" only "t1" is expected in an address.
  setVm({ $store: { state: { sys: { settingData }, login: { authorization: 'Bearer__t1' } }, getters: {} } as any })
  // The counts show where rounding falls: 10000 isn't above the limit and stays whole, while 11500
  // / 10000 * 100 gives 114.99999999999999 in floating point, which is cut to 114 and shown as
  // 1.14.
  const cases: [text: unknown, expected: unknown][] = [
    [getCoverUrl('a.png', 'course'), ''],
    [getCoverUrl('', 'unknown'), undefined],
    [rootPath('/engine/images/a.png'), 'http://127.0.0.1/engine/images/a.png'],
    [rootPath('group/a.png'), 'https://files.example.com/group/a.png'],
    [rootPath(null), ''],
    [
      ['group/a.png', '/files/group/a.png', 'https://a.example/a.png', null].map(path => portraitAddress(path)),
      [
        'https://files.example.com/group/a.png',
        '/files/group/a.png',
        'https://a.example/a.png',
        'static/covers/person.svg',
      ],
    ],
    [imgRedirectToCDN('engine/images/a.png'), 'https://cdn.example.com/engine/images/a.png'],
    [getImageIdPath('9001'), 'http://127.0.0.1/api/v1/human/file/preview/9001?access_token=t1'],
    [getImageIdPath('/engine/a.png'), 'http://127.0.0.1/engine/a.png'],
    [toDate(new Date(2024, 2, 5, 9, 3).getTime()), '2024-03-05'],
    [toDate(new Date(2024, 2, 5, 9, 3).getTime(), 'YYYY.MM.DD hh:mm'), '2024.03.05 09:03'],
    [toDate(0), ''],
    [[85, '92', null].map(formatScore), ['8.5', '9.2', '0.0']],
    [[9999, 12_950, null].map(numberWithUnit), ['9999', '1.2万', '0']],
    [
      [9999, 10_000, 10_001, 11_500, 12_345, 15_000, null].map(getThousand),
      ['9999', '10000', '1万', '1.14万', '1.23万', '1.5万', '0'],
    ],
    [
      [typeToText(5, 'coinTradeType'), typeToText(16, 'coinTradeType'), typeToText(2, 'coinType')],
      ['退款 ', undefined, '支出'],
    ],
    [
      [businessType()[9], shareType()[7], shareType()[12]],
      [undefined, '【APP】', undefined],
    ],
  ]
  for (const [text, expected] of cases) expect(text).toEqual(expected)
  i18n.locale = 'en'
  // Outside Chinese the unit starts at 1000: 1250 / 100 is cut to 12, then divided by 10.
  expect(numberWithUnit(1250)).toBe('1.2k')
  i18n.locale = 'zh'
})
