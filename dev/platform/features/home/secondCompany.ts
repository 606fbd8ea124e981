/*
 * Turns the seeded state into that of a second company, by renaming homes and replacing settings,
 * navigation and page layouts in place. The footer entries point at drawings kept here, which the
 * home routes serve by name. Every change goes into the state alone, so a fresh seed undoes it.
 */
import type { FooterTab } from '../../../../src/apis/home'
import type { Platform } from '../../platform'

/** Drawings of the footer's entries, served as the files that the company uploaded. */
export const footerPictures: Record<string, string> = {
  shop: '<path d="M5 10h14v10H5zM3.5 4h17l1.5 5.5H2z" fill="#ca2532"/><path d="M10 20v-5.5h4V20" fill="#fff"/>',
  live: '<rect x="3" y="5" width="18" height="14" rx="3" fill="#ca2532"/><path d="M10 9v6l5-3z" fill="#fff"/>',
  exam: '<rect x="5" y="3" width="14" height="18" rx="2" fill="#ca2532"/><path d="M8 12l3 3 5-6" stroke="#fff" stroke-width="2" fill="none"/>',
  ask: '<path d="M4 4h16v12h-8l-5 5v-5H4z" fill="#ca2532"/><path d="M8 10h8" stroke="#fff" stroke-width="2"/>',
  me: '<circle cx="12" cy="8" r="4.5" fill="#ca2532"/><path d="M4 21a8 8 0 0 1 16 0z" fill="#ca2532"/>',
}
/**
 * The picture must be a key of footerPictures, because the route that serves this path looks it up
 * there. No isIcon is set, as img is a file here.
 */
const tab = (id: string, name: string, url: string, picture: string): FooterTab => ({
  id,
  name,
  url,
  img: `files/home/${picture}.svg`,
  show: 1,
})

const footer = [
  tab('21', '首页', '/home', 'shop'),
  tab('22', '直播课', '/home/gensee/0', 'live'),
  tab('23', '考核', '/home/exam', 'exam'),
  tab('24', '问答', '/home/ask', 'ask'),
  tab('25', '我', '/home/center', 'me'),
]

/** Serves another company: its own names, colours, footer and order of sections. */
export function changeCompany({ state }: Platform) {
  // These are the stored objects themselves, so assigning a name changes the state. The order of
  // the list matters: the main home has to be first.
  const [group, ...branches] = state.home.homes
  group.name = '麦香学院'
  // Only the first two branches get new names; from index 2 on the lookup gives undefined and the
  // old name stays.
  branches.forEach((home, index) => {
    home.name = ['华南区', '营运部'][index] ?? home.name
  })
  state.home.settings = {
    skin: {
      themeColor: '#CA2532',
      navBg: '#CA2532',
      navSearch: '#D4505B',
      navSearchFont: '#FFFFFF',
      FooterNavBtnOnBg: '#CA2532',
      FooterNavFont: '#666666',
      FooterNavOnFont: '#CA2532',
      personalTopColor: '#CA2532',
    },
  }
  // Has to follow the renaming, since the names are copied here. The first three homes are the
  // main one and its two branches; businessConfig is left out.
  state.home.navigation = {
    homeTopNavs: { homeConfig: [group, ...branches].slice(0, 3).map(({ id, name, type }) => ({ id, name, type })) },
    homeOrgNavConfig: { switchStyle: 'layout-2' },
    homeBottomNavConfig: footer,
  }
  state.texts.zh['jux.101945'] = '麦香烘焙'
  for (const page of Object.values(state.homePages.pages)) {
    // The layout is stored as text, so it is parsed, cut and written back. Seven sections become
    // the last four in reverse order, and a page with three or fewer ends up empty. Each further
    // run cuts again: four would become one.
    const layout = JSON.parse(page.layout)
    page.layout = JSON.stringify({ renderList: layout.renderList.slice(3).reverse() })
  }
}
