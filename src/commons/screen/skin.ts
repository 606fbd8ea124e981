import { rootVm } from '../root'
import { storage, storageKeys } from '../storage'

/** Colour roles of a skin by the property that they paint. A screen names a role as a class. */
const roles = {
  background: ['navBg', 'navSearch', 'newsBg', 'FooterNavBg', 'personalTopColor'],
  color: [
    'navIcon',
    'navSearchFont',
    'navFont',
    'FooterNavBtnBg',
    'FooterNavBtnOnBg',
    'FooterNavFont',
    'FooterNavOnFont',
    'channelColor',
  ],
} as const

type Role = (typeof roles)[keyof typeof roles][number]
export type Skin = { title: string; url: string; themeColor: string } & Record<Role, string>

const blue = '#2A70C9'
const red = '#CA2532'
const white = '#FFFFFF'

const presets: Record<number, Skin | undefined> = {
  1: {
    title: '科技蓝',
    url: 'images/skin/app-skin1.png',
    themeColor: blue,
    navBg: blue,
    navIcon: white,
    navSearch: '#2564B4',
    navSearchFont: '#92B1D9',
    navFont: white,
    newsBg: '#F56B6B',
    FooterNavBg: white,
    FooterNavBtnBg: '#999999',
    FooterNavBtnOnBg: blue,
    FooterNavFont: '#777777',
    FooterNavOnFont: blue,
    channelColor: blue,
    personalTopColor: blue,
  },
  2: {
    title: '经典红',
    url: 'images/skin/app-skin5.png',
    themeColor: red,
    navBg: red,
    navIcon: white,
    navSearch: '#D4505B',
    navSearchFont: white,
    navFont: white,
    newsBg: white,
    FooterNavBg: white,
    FooterNavBtnBg: '#999999',
    FooterNavBtnOnBg: red,
    FooterNavFont: '#666666',
    FooterNavOnFont: red,
    channelColor: '#666666',
    personalTopColor: red,
  },
}

/** The JSON text of a preset; nothing for an unknown number. */
export const initSkin = (number: number): string | undefined => presets[number] && JSON.stringify(presets[number])

export function currentSkin(): Skin {
  const stored = storage.json<Partial<Skin>>(storageKeys.skin)
  const preset = presets[rootVm.global.skin] ?? presets[1]!
  return stored?.themeColor ? { ...preset, ...stored } : preset
}

/** Channels of a "#rrggbb" colour, and the colour with an opacity. */
export function colorValue(hex: string, opacity = 1) {
  const [red, green, blue] = [1, 3, 5].map(start => parseInt(hex.slice(start, start + 2), 16))
  return { red, green, blue, rgba: `rgba(${red},${green},${blue},${opacity})` }
}

const tint = (hex: string) => {
  const { red, green, blue } = colorValue(hex)
  return `rgb(${[red, green, blue].map(channel => Math.round(255 - (255 - channel) * 0.06)).join(',')})`
}

export function deleteStyle(id = 'styles_js') {
  document.getElementById(id)?.remove()
}

export function addNewStyle(css: string, id = 'styles_js') {
  deleteStyle(id)
  const style = document.createElement('style')
  style.id = id
  style.textContent = css
  document.head.append(style)
}

const isColor = (value?: string): value is string => /^#[\da-f]{6}$/i.test(value ?? '')

function brightness(hex: string) {
  const { red, green, blue } = colorValue(hex)
  const [r, g, b] = [red, green, blue].map(channel =>
    channel / 255 <= 0.04 ? channel / 3295 : ((channel / 255 + 0.055) / 1.055) ** 2.4,
  )
  return 0.2126 * r + 0.7152 * g + 0.0722 * b
}
const contrast = (text: string, ground: string) => {
  const [dark, light] = [brightness(text), brightness(ground)].sort((one, other) => one - other)
  return (light + 0.05) / (dark + 0.05)
}
const darker = (hex: string) =>
  `#${[1, 3, 5]
    .map(start =>
      Math.round(parseInt(hex.slice(start, start + 2), 16) * 0.88)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`

/** Skins give the search field of the head colours that are hard to read on each other: then it takes those of the head. */
function readableSearch(skin: Partial<Skin>): Partial<Skin> {
  const { navBg, navFont, navSearch, navSearchFont } = skin
  if (![navBg, navFont, navSearch, navSearchFont].every(isColor) || contrast(navSearchFont!, navSearch!) >= 4.5)
    return skin
  return {
    ...skin,
    navSearchFont: navFont,
    navSearch: contrast(navFont!, navSearch!) >= 4.5 ? navSearch : darker(navBg!),
  }
}

/** Paints the client in a skin. What is no "#rrggbb" colour is left out: the record comes from outside. */
export function dynamicCss(given: Partial<Skin>) {
  const skin = readableSearch(given)
  const rules = Object.entries(roles).flatMap(([property, names]) =>
    names.filter(name => isColor(skin[name])).map(name => `#app .skinPeeler .${name}{${property}:${skin[name]}}`),
  )
  if (isColor(skin.navBg) && isColor(skin.navFont))
    rules.unshift(`:root{--nav-ground:${skin.navBg};--nav-text:${skin.navFont}}`)
  if (isColor(skin.themeColor))
    rules.unshift(`:root{--theme-color:${skin.themeColor};--theme-soft:${tint(skin.themeColor)}}`)
  addNewStyle(rules.join('\n'))
}

/** The company's skin, kept for the next start. */
export function saveSkin(skin: Partial<Skin>) {
  storage.set(storageKeys.skin, JSON.stringify(skin))
  dynamicCss(currentSkin())
}

/** For shells that draw the page under the status bar without telling the web view. Only for callers from outside. */
export const setStatueBarHeight = (pixels: number) =>
  document.documentElement.style.setProperty('--safe-top', `${pixels}px`)
