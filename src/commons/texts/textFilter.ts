/*
 * Builds the filter for texts of the AI service from a list of tags with their attributes and a
 * few CSS properties for styles.
 */
import { FilterXSS, type IWhiteList } from 'xss'
import { isTag } from './richText'

const plain =
  'p br hr strong b em i u s del sub sup mark small h1 h2 h3 h4 h5 h6 ul li blockquote pre code table thead tbody tr div'
const whiteList: IWhiteList = {
  ...Object.fromEntries(plain.split(' ').map(tag => [tag, []])),
  ol: ['start'],
  th: ['align', 'colspan', 'rowspan'],
  td: ['align', 'colspan', 'rowspan'],
  span: ['style'],
  a: ['href', 'title'],
  img: ['src', 'alt', 'title'],
  input: ['type', 'checked', 'disabled'],
}

/** What may stand in a text that the AI service wrote. */
export const TextFilterXSS = new FilterXSS({
  whiteList,
  css: {
    whiteList: {
      color: true,
      'background-color': true,
      'font-weight': true,
      'font-style': true,
      'text-decoration': true,
    },
  },
  stripIgnoreTagBody: ['script', 'style'],
  // An empty string drops the tag, so an input stays only as a checkbox; undefined leaves the tag
  // to the library's usual handling.
  onTag: (tag, html) => (tag === 'input' && !/type="?checkbox/.test(html) ? '' : undefined),
  onIgnoreTag: (tag, html) => (isTag(tag, html) ? '' : undefined),
})
