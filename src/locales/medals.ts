/*
 * Registers the Chinese and English wording of a medal wall, from growth ranking to share poster.
 * Importing the module is what adds the texts, since it exports nothing.
 */
import { i18n } from '@/commons/texts/i18n'

const zh = {
  medalStrings: {
    title: '勋章墙', records: '获得记录', ranking: '成长排行', medals: '勋章', growth: '成长值', place: '排名', of: '{name}的勋章',
    obtained: '已获得 {count}', open: '待解锁 {count}', none: '还没有获得勋章', noGrowth: '还没有成长值记录', noRanking: '还没有同事上榜', count: '{count} 枚勋章',
    worn: '佩戴中', wear: '佩戴', takeOff: '取消佩戴', poster: '分享海报', nowWorn: '已佩戴', takenOff: '已取消佩戴', rank: '第 {place} 名',
    next: '距 Lv.{level} 还差 {count} {unit}', progress: '{quantity}/{next} {unit}', highest: '已达最高等级',
    close: '关闭', saved: '海报已保存到相册', saveFailed: '海报保存失败，请重试', noPicture: '海报中的图片未能加载，请检查网络后重试', code: '扫码查看勋章墙', special: '特别勋章',
  },
}

/**
 * Typing this as typeof zh makes a missing or extra key a compile error, but placeholders inside
 * the strings go unchecked. The medals label takes a count in English only, so callers have to
 * pass one although the Chinese text ignores it. Named placeholders may change order: next puts
 * level first in Chinese and last here.
 */
const en: typeof zh = {
  medalStrings: {
    title: 'Medals', records: 'History', ranking: 'Ranking', medals: '{count:Medal|Medals}', growth: 'Growth', place: 'Place', of: '{name}’s medals',
    obtained: 'Earned: {count}', open: 'Still to earn: {count}', none: 'No medals yet', noGrowth: 'No growth yet', noRanking: 'Nobody is ranked yet', count: 'Medals: {count}',
    worn: 'Worn', wear: 'Wear', takeOff: 'Take off', poster: 'Make a poster', nowWorn: 'You wear this medal now', takenOff: 'Taken off', rank: 'No. {place}',
    next: '{count} {unit} to go until Lv.{level}', progress: '{quantity}/{next} {unit}', highest: 'Highest level reached',
    close: 'Close', saved: 'The poster is among your photos', saveFailed: 'The poster couldn’t be saved. Please try again.', noPicture: 'A picture of the poster didn’t load. Check your network and try again.', code: 'Scan to see the medals', special: 'Special medal',
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
