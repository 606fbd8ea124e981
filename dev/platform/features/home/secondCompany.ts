import type { FooterTab } from '../../../../src/apis/home'
import type { Platform } from '../../platform'

const glyph = (content: string) => `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${content}</svg>`)}`
const tab = (id: string, name: string, url: string, content: string): FooterTab => ({ id, name, url, img: glyph(content), show: 1 })

const footer = [
  tab('21', '院区', '/home', '<path d="M4 21V9l8-6 8 6v12z" fill="#ca2532"/><path d="M12 9v8M8 13h8" stroke="#fff" stroke-width="2.4"/>'),
  tab('22', '直播课', '/home/gensee/0', '<rect x="3" y="5" width="18" height="14" rx="3" fill="#ca2532"/><path d="M10 9v6l5-3z" fill="#fff"/>'),
  tab('23', '考核', '/home/exam', '<rect x="5" y="3" width="14" height="18" rx="2" fill="#ca2532"/><path d="M8 12l3 3 5-6" stroke="#fff" stroke-width="2" fill="none"/>'),
  tab('24', '问答', '/home/ask', '<path d="M4 4h16v12h-8l-5 5v-5H4z" fill="#ca2532"/><path d="M8 10h8" stroke="#fff" stroke-width="2"/>'),
  tab('25', '我', '/home/center', '<circle cx="12" cy="8" r="4.500" fill="#ca2532"/><path d="M4 21a8 8 0 0 1 16 0z" fill="#ca2532"/>'),
]

/** Serves another company: its own names, colours, footer and homes. Its pages stay those of the first one. */
export function changeCompany({ state }: Platform) {
  const [group, ...branches] = state.home.homes
  group.name = '仁济护理学院'
  branches.forEach((home, index) => { home.name = ['总院', '浦东院区'][index] ?? home.name })
  state.home.settings = { skin: { themeColor: '#CA2532', navBg: '#CA2532', navSearch: '#D4505B', navSearchFont: '#FFFFFF', FooterNavBtnOnBg: '#CA2532', FooterNavFont: '#666666', FooterNavOnFont: '#CA2532', personalTopColor: '#CA2532' } }
  state.home.navigation = {
    homeTopNavs: { homeConfig: [group, ...branches].slice(0, 3).map(({ id, name, type }) => ({ id, name, type })) },
    homeOrgNavConfig: { switchStyle: 'layout-2' },
    homeBottomNavConfig: footer,
  }
  state.texts.zh['jux.101945'] = '仁济护理'
}
