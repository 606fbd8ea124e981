/*
 * Seeds the mall's goods and serves their pictures. Short rows hold what is particular to each
 * article, and the seed expands them into full records with derived stock, sales and release
 * times. Records live in the platform state, where findGoods looks one up by id and refuses with
 * 404 if there is none.
 */
import type { Goods } from '../../../../src/apis/mall'
import { longId } from '../../ids'
import { refuse, type Feature, type PlatformState } from '../../platform'
import { goodsPicture } from './pictures'

export interface StoredGoods extends Goods {
  masterImgPath: string
  categoryId: string
  description: string
  releaseTime: number
  /** How many one person may have. */ limit?: number
}

declare module '../../platform' {
  interface PlatformState {
    goods: { categories: { id: string; name: string }[]; items: StoredGoods[] }
  }
}

export const findGoods = ({ goods }: PlatformState, id: unknown) =>
  goods.items.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such goods')

const kinds = ['生活用品', '数码配件', '图书文具', '节日礼盒']
/**
 * Here kind is an index into kinds and picture the number in the image path; more overrides
 * whatever the seed derives.
 */
type Row = [name: string, integral: number, kind: number, picture: number, more?: Partial<StoredGoods>]
const chosen: Row[] = [
  ['奥瑞定制保温杯 500ml 雾霾蓝', 320, 0, 0],
  ['无线降噪蓝牙耳机', 2600, 1, 1, { limit: 1 }],
  ['《零售的本质》精装版', 180, 2, 2],
  ['桌面加湿器 静音款', 560, 1, 3, { inventory: undefined }],
  ['门店伙伴纪念帆布袋', 90, 0, 4],
  ['便携折叠雨伞', 150, 0, 5],
  ['智能手环（睡眠监测、心率提醒、支付宝公交卡三合一，送替换腕带）', 1280, 1, 6, { limit: 1 }],
  ['新年礼盒（坚果与茶）', 680, 3, 4, { inventory: 0 }],
  ['中秋礼盒（已售完）', 520, 3, 4, { inventory: 0 }],
  ['门店手账本', 60, 2, 2],
]
const things = [
  ['双层玻璃杯', 130, 0],
  ['纯棉帆布袋', 85, 4],
  ['晴雨两用伞', 190, 5],
  ['香薰加湿瓶', 240, 3],
  ['通勤午餐包', 165, 4],
] as const
/**
 * Crossed with the five things below, these give 25 rows, all of kind 0. Row 2, index 3 costs 240
 * + 14 + 3 = 257 and is sold out, since (2 + 3) % 5 is 0.
 */
const colours = ['海蓝', '米白', '墨绿', '樱粉', '浅灰']
/** Goods that make one category longer than a page. */
const coloured = colours.flatMap((colour, row) =>
  things.map(([name, integral, picture], index): Row => [
    `${name} ${colour}`,
    integral + row * 7 + index,
    0,
    picture,
    (row + index) % 5 ? {} : { inventory: 0 },
  ]),
)

/** What can be had for points. */
export const goods: Feature<'goods'> = {
  key: 'goods',
  seed: () => {
    const categories = kinds.map((name, index) => ({ id: String(7800 + index), name }))
    // Stock falls by 5 a row down to a floor of 5, reached at index 7. As more is spread last,
    // even an explicit undefined wins: index 3 would have 25 but ends with no figure. Its release
    // lies 8 + 51 % 41 = 18 days before the moment of seeding.
    return {
      categories,
      items: [...chosen, ...coloured].map(([name, integral, kind, picture, more], index) => ({
        id: index < 7 ? String(7000 + index) : longId('goods', index),
        name,
        integral,
        masterImgPath: `/files/goods/${picture}.svg`,
        categoryId: categories[kind].id,
        description: `${name}，兑换后三个工作日内发出。`,
        releaseTime: Date.now() - (8 + ((index * 17) % 41)) * 86_400_000,
        saleCount: 12 + ((index * 31) % 210),
        inventory: Math.max(5, 40 - index * 5),
        ...more,
      })),
    }
  },
  routes(api) {
    api.get('/files/goods/:index.svg', (request, response) => {
      response.type('svg').send(goodsPicture(Number(request.params.index)))
    })
  },
}
