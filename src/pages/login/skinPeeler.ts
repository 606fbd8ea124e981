/*
 * Adds a style block that tints the login's controls with the current skin's theme colour, solid
 * or at a set opacity.
 */
import { addNewStyle, colorValue, currentSkin } from '@/commons/screen/skin'

/** Shades of the company's colour for the login's controls. */
export function setSkinPeeler() {
  const { themeColor } = currentSkin()
  // Only six hex digits will do, such as #1a2b3c; with #abc or a colour's name no style is added.
  if (!/^#[\da-f]{6}$/i.test(themeColor)) return
  const at = (opacity: number) => colorValue(themeColor, opacity).rgba
  addNewStyle(
    `
.login .modes [aria-selected=true]::after{border-color:${themeColor}!important;box-shadow:0 2px 4px ${at(0.44)}!important;background:${at(0.93)}!important}
.login .filled .icon{color:${at(0.5)}!important}
.login .get-code:not(:disabled){color:${at(0.93)}!important;border-color:${at(0.93)}!important;background:${at(0.1)}!important}
.login .submit{background:${themeColor};box-shadow:0 6px 6px ${at(0.3)}!important}`,
    'styleSkinPeeler',
  )
}
