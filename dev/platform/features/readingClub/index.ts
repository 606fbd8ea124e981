/*
 * Offers two lists of books and hands out the address for a single one, which is looked up by id
 * in both lists.
 */
import { studyAPI } from '../../../../src/api/study'
import { pictureAddress } from '../../pictures'
import { refuse, type Feature } from '../../platform'

interface StoredBook {
  id: string
  name: string
  author: string
  cover: string
}

declare module '../../platform' {
  interface PlatformState {
    readingClub: { recommended: StoredBook[]; selected: StoredBook[] }
  }
}

/**
 * The index gives the ids 9600 to 9609, so the books must go through one common `map` before they
 * are split, or ids would repeat.
 */
const book = ([name, author]: [string, string], index: number): StoredBook => ({
  id: `960${index}`,
  name,
  author,
  cover: pictureAddress(name).replace('/files/', ''),
})

/** Books of an e-book platform that the company has an agreement with. */
export const readingClub: Feature<'readingClub'> = {
  key: 'readingClub',
  seed() {
    const books = (
      [
        ['把货架讲成故事', '陈立'],
        ['门店一日', '周敏'],
        ['顾客为什么回头', '王晓琳'],
        ['冷链三十年', '宋国平'],
        ['写给新店长的信（增订版，附实用表格）', '赵明'],
        ['数字不说谎', '林一帆'],
        ['慢下来服务', '孙丽'],
        ['会议少一半', '高远'],
        ['第一次带团队', '李娜'],
        ['街角的小店', '郑海'],
      ] as [string, string][]
    ).map(book)
    return { recommended: books.slice(0, 7), selected: books.slice(7) }
  },
  routes(api, platform) {
    const { state } = platform
    api.get(`/${studyAPI.books.list}`, (request, response) => {
      // The type arrives as text: '1' gives the recommended books, anything else the selected
      // ones.
      response.json(request.query.type === '1' ? state.readingClub.recommended : state.readingClub.selected)
    })
    api.get(`/${studyAPI.books.url}`, (request, response) => {
      const { recommended, selected } = state.readingClub
      const found =
        [...recommended, ...selected].find(({ id }) => id === request.query.bookId) ?? refuse(404, 404, 'no such book')
      // Unlike the stored cover, this address keeps its /files/ part and has the platform's origin
      // in front.
      response.json({ url: `${platform.origin}${pictureAddress(found.name)}` })
    })
  },
}
