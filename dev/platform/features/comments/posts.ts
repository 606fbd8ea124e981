/*
 * Builds four sample posts for one home, in the same shape as other comments but with type 11.
 * Authors and reply texts are taken in turn from short lists, so any number of replies can be made
 * from them.
 */
import { pictureAddress } from '../../pictures'
import { makeId, type Reply, type StoredComment } from './seed'

const hour = 3_600_000
const answers = ['收到，今天就改。', '同意，我们店也这样做。', '请问周末怎么算？', '谢谢分享！', '可以发一份模板吗？']
const names = ['李娜', '王强', '赵明', '孙丽']
const people: Record<string, number> = { 李娜: 1, 王强: 2, 赵明: 4, 孙丽: 5 }
/**
 * Each name in `names` needs its digit in `people`; the ids then match those that `commentsOn`
 * gives its authors.
 */
const idOf = (name: string) => `730195826401738120${people[name]}`

/** What is discussed on a home: posts are comments on it. */
export function postsOn(homeId: string, now: number): StoredComment[] {
  // `place` wraps around the four names: place 5 gives the second. The praises are filled with
  // made-up readers, so that the Map's size equals the wanted count.
  const by = (place: number, content: string, createTime: number, praiseCount = 0): Reply => ({
    id: makeId(),
    memberId: idOf(names[place % names.length]),
    content,
    createTime,
    praises: new Map(Array.from({ length: praiseCount }, (_, index) => [`reader-${index}`, `praise-${makeId()}`])),
  })
  return (
    [
      [
        '<p class="a">Hello big world</p><img src="x" onerror="window.hurt = true"><script>window.hurt = true</script>',
        12,
        3,
      ],
      ['<p>置顶：春节期间的<strong>排班规则</strong>，请各店店长今天确认。</p>', 88, 21],
      ['<div>分享一个五分钟晨会模板</div><div>照着念就行</div>', 45, 40],
      ['<p>冷柜报警以后先找谁？</p>', 3, 9],
    ] as const
  ).map(([content, praiseCount, replyCount], index) => {
    // Posts lie five hours apart, the first at `now` and the fourth 15 hours before. Replies
    // follow their post by the minute: the last of 40 comes 39 minutes after it.
    const createTime = now - index * 5 * hour
    return {
      ...by(index, content, createTime, praiseCount),
      businessId: homeId,
      businessType: 11,
      commentImage: index ? [] : [{ imagePath: pictureAddress('排班表') }],
      topStatus: index === 1 ? 1 : 0,
      essenceStatus: index === 2 ? 1 : 0,
      replies: Array.from({ length: replyCount }, (_, place) =>
        by(place + 1, answers[place % answers.length], createTime + place * 60_000),
      ),
    }
  })
}
