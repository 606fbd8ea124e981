/*
 * Registers the texts of the favourites page in both languages on import, spread over the profile,
 * home and knowledge groups.
 */
import { i18n } from '@/commons/texts/i18n'

// The lists are read by position: tabs[1] is 专题 and none[1] is its empty text, while status[2] is
// 直播中. Inserting or moving an entry shifts the meaning of those after it, so change both languages
// alike.
i18n.mergeMessages('zh', {
  profileStrings: {
    myCollection: {
      title: '我的收藏',
      tabs: ['课程', '专题', '直播', '知识'],
      none: ['还没有收藏课程', '还没有收藏专题', '还没有收藏直播', '还没有收藏知识'],
    },
  },
  homeStrings: {
    homeCollectionTime: '收藏时间',
    status: ['未发布', '未开始', '直播中', '已结束', '看回放'],
    estimated: '预估时长：',
    startsAt: '开始时间：',
  },
  knowledgeStrings: { knowledgePoints: '下载积分' },
})
i18n.mergeMessages('en', {
  profileStrings: {
    myCollection: {
      title: 'My favourites',
      tabs: ['Courses', 'Programmes', 'Live', 'Knowledge'],
      none: [
        'No favourite courses yet',
        'No favourite programmes yet',
        'No favourite live classes yet',
        'No favourite knowledge yet',
      ],
    },
  },
  homeStrings: {
    homeCollectionTime: 'Saved',
    status: ['Not published', 'Not started', 'Live', 'Ended', 'Replay'],
    estimated: 'Expected length: ',
    startsAt: 'Starts: ',
  },
  knowledgeStrings: { knowledgePoints: 'Points' },
})
