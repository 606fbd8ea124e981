import type { Post } from './index.vue'

/** What the layout editor shows. */
export const posts: Post[] = [
  '新品到店以后，陈列什么时候换？',
  '晨会怎么开才不超过十分钟？',
  '老顾客很久没来了，怎么联系合适？',
  '分享一张排班表',
  '冷柜报警先找谁？',
  '大家怎么记住新品卖点？',
  '退换货的小票丢了怎么办？',
  '有没有好用的盘点方法？',
  '周末人手不够，怎么调？',
  '新人带教有什么经验？',
].map((content, index) => ({
  id: String(index),
  content,
  memberName: '示例用户',
  createTime: Date.parse('2026-06-01T10:20:00+08:00'),
  commentCount: 2,
  praiseCount: index % 3 ? 1 : 21,
  topStatus: index === 0 || index === 3 ? 1 : 0,
  essenceStatus: index === 2 || index === 3 ? 1 : 0,
}))
