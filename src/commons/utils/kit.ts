import { getLocalBackendUrl } from '../settings'
import { isAbsoluteUrl, joinUrl } from '../network/url'
import { xssFilter } from '../texts/richText'

/** Completes the picture addresses in the markup of a question: editors keep them relative to the platform. */
export const setFullImgUrl = (html: string): string =>
  html.replace(/(<img\b[^>]*?\ssrc\s*=\s*)(["'])(.*?)\2/gi, (whole, start: string, quote: string, source: string) =>
    !source || isAbsoluteUrl(source) ? whole : `${start}${quote}${joinUrl(getLocalBackendUrl(), source)}${quote}`,
  )

/** Markup of a stem, an option or an analysis, ready to be shown. */
export const questionHtml = (html: string | null | undefined): string => xssFilter(setFullImgUrl(html ?? ''), 'content')
