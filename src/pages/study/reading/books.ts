import { getZhangyueUrl } from '@/apis/course-study/subjects'
import { isBrowser } from '@/commons/utils/env'
import { openWebPage } from '@/commons/files/openWebPage'
import { webAddress } from '@/commons/network/url'

export interface Book {
  id: string
  name: string
  author?: string
  cover?: string
}

/** The list in runs of `size`; the last one holds the rest. */
export const inPages = <T>(list: T[], size: number): T[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, page) => list.slice(page * size, (page + 1) * size))

const phoneClient = 2
const readerOf = ({ id }: Book) =>
  getZhangyueUrl({ bookId: id, clientType: phoneClient }).then(
    answer => webAddress(answer?.url),
    () => undefined,
  )

/** Opens the platform's reader in a new window. Browsers grant one to the tap only, so it is there before its address. */
export async function openBook(book: Book) {
  const opened = isBrowser ? window.open('', '_blank') : null
  if (opened) opened.opener = null
  const url = await readerOf(book)
  if (!url) opened?.close()
  else if (opened) opened.location.replace(url)
  else if (!isBrowser) openWebPage(url, book.name)
}
