/*
 * Builds the lottery's starting data and defines the shapes in which it is stored. makeLotteries
 * gives each lottery its own prizes and entrants and covers the situations a client can meet:
 * open, not started, over, too dear, drawn by hand and closed. makeDraws then derives a member's
 * past draws from one lottery's prizes. Times are relative to now, so the data doesn't age.
 */
import type { DrawResult, ExchangeRecord, LotteryInfo, Prize } from '../../../../src/apis/lottery'
import type { PlatformState } from '../../platform'

/** `stock` of a blank is endless. */
export interface StoredPrize extends Prize {
  id: string
  isPrize: 0 | 1
  /**
   * 1 for goods that are sent, 0 for points; a blank has 0 too, so check isPrize first.
   */
  prizeType: 0 | 1
  /**
   * What a points prize credits; goods and blanks have none.
   */
  integral?: number
  stock: number
}
export interface StoredLottery extends Omit<LotteryInfo, 'prizeList'> {
  source: number
  prizes: StoredPrize[]
  /** Who takes part in a draw that is made by hand. */ entrants: Set<string>
  isClosed?: boolean
  description?: string
}
/**
 * A draw as stored, with its owner, its lottery and the slot it stopped on.
 */
export interface StoredDraw extends ExchangeRecord, Pick<DrawResult, 'isPrize' | 'integral' | 'lotteryPrizeId'> {
  memberId: string
  lotteryId: string
  order: number
}

const day = 86_400_000

function prizesOf({ goods: { items } }: PlatformState): StoredPrize[] {
  // The index points into the seeded goods; with the calls below there must be at least six.
  const won = (index: number, stock: number) => ({
    name: items[index].name,
    imgPath: items[index].masterImgPath,
    isPrize: 1 as const,
    prizeType: 1 as const,
    stock,
  })
  const points = (integral: number) => ({
    name: `${integral} 积分`,
    isPrize: 1 as const,
    prizeType: 0 as const,
    integral,
    stock: 500,
  })
  const blank = { name: '谢谢参与', isPrize: 0 as const, prizeType: 0 as const, stock: Infinity }
  // The position gives the id and the slot: the first prize is 31100 in slot 1, the last 31107 in
  // slot 8. Slot 6 has no stock from the start.
  return [won(0, 8), points(20), blank, won(4, 20), points(50), won(1, 0), blank, won(5, 12)].map((prize, index) => ({
    id: String(31_100 + index),
    order: index + 1,
    ...prize,
  }))
}

export function makeLotteries(state: PlatformState, now = Date.now()): StoredLottery[] {
  // The script would set window.hurt, which reveals a page that runs markup from the server.
  const description =
    '<p>每次抽奖消耗积分，活动期间不限次数。</p><ul><li>实物奖品须在 30 天内申请兑换，审核后寄出；</li><li>积分奖品兑换后立即到账。</li></ul><p>完整规则见 <a href="https://news.example.com/draw"><b>活动页</b></a>。</p><script>window.hurt = true</script>'
  const open = { startTime: now - 5 * day, endTime: now + 20 * day, integral: 30, description }
  // Later properties win, so entries override what they spread from open. The final map calls
  // prizesOf per lottery; a shared list would let one lottery use up another's stock.
  return [
    { id: '31001', name: '年终抽奖', source: 1, ...open },
    {
      id: '31002',
      name: '元宵抽奖',
      source: 1,
      ...open,
      startTime: now + 40 * day,
      endTime: now + 45 * day,
      description: undefined,
    },
    { id: '31003', name: '国庆抽奖', source: 0, ...open, startTime: now - 90 * day, endTime: now - 80 * day },
    { id: '31004', name: '店长专享大奖', source: 0, ...open, integral: 900_000 },
    { id: 'lottery-spring', name: '春季现场抽奖', source: 2, ...open },
    { id: '31005', name: '已下线的抽奖', source: 1, ...open, isClosed: true },
  ].map(lottery => ({ showType: 0, entrants: new Set<string>(), prizes: prizesOf(state), ...lottery }))
}

/** A member's draws, in every state. */
export const makeDraws = (
  memberId: string,
  { prizes }: StoredLottery,
  length: number,
  start: number,
  now = Date.now(),
): StoredDraw[] =>
  Array.from({ length }, (_, index) => {
    // Walks through slots 1 to 4: goods, points, blank, goods.
    const prize = prizes[[0, 1, 2, 3][index % 4]]
    // The status has a cycle of 3 against the prize's 4, so twelve draws meet every pairing. Index
    // 5 is a points prize with status 2.
    const exchangeStatus = prize.isPrize ? ([0, 1, 2] as const)[index % 3] : undefined
    // Index 0 lies two days back and each further one a day more, so the list runs from new to old
    // like the live one.
    const lotteryTime = now - (index + 2) * day
    // The optional parts appear when they apply: a claim time from status 1 on, an address for
    // claimed goods, a tracking number for goods with status 2.
    return {
      id: String(start + index),
      memberId,
      lotteryId: '31001',
      order: prize.order,
      isPrize: prize.isPrize,
      prizeType: prize.prizeType,
      integral: prize.integral,
      lotteryPrizeId: prize.id,
      lotteryPrizeName: prize.name,
      source: index % 3,
      lotteryTime,
      exchangeStatus,
      ...(exchangeStatus ? { exchangeTime: lotteryTime + 3_600_000 } : {}),
      ...(exchangeStatus && prize.prizeType
        ? { name: '李娜', phone: '13800001201', address: '上海市黄浦区南京东路 580 号奥瑞大厦 12 层市场部' }
        : {}),
      ...(exchangeStatus === 2 && prize.prizeType ? { expressNumber: `SF10${88_001 + index}` } : {}),
    }
  })
