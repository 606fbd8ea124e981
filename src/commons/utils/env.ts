/** Where the client runs. Fixed for the life of the page; several may be true at once. */
const agent = navigator.userAgent

export const isBrowser = !window.nativeShell
export const isHarmony = /harmony|openharmony/i.test(agent)
/** An iPad may call itself a Mac, which has no screen to touch. */
export const isIOS = /iphone|ipad|ipod/i.test(agent) || (/macintosh/i.test(agent) && navigator.maxTouchPoints > 1)
export const isAndroid = !isIOS && /android|harmony/i.test(agent)
export const isWXWork = /wxwork/i.test(agent)
export const isWechat = /micromessenger/i.test(agent)
export const isDingTalk = /dingtalk/i.test(agent)
export const isWeibo = /weibo/i.test(agent)
