import type { EarningAspect, EarningRule, ExchangeRule, PointLevel } from '../../../../src/apis/points'
import { pictureAddress } from '../../pictures'

const rule = (
  ruleKey: string,
  descFirst: string,
  ruleScore: number,
  descSecond: string,
  ruleNum?: number,
  descThird?: string,
): EarningRule => ({ ruleKey, descFirst, ruleScore, descSecond, ruleNum, descThird })

/** How members earn points. The server knows no order, and the mall's aspect is none of the phone's. */
export const aspects: EarningAspect[] = [
  {
    aspectType: 'study',
    aspectDesc: '学习与考试',
    ruleList: [
      rule('course_finish', '完成一门课程，获得', 10, '积分'),
      rule('exam_pass', '通过一场考试，获得', 20, '积分，每天最多', 3, '次'),
      rule('study_time', '每学习 30 分钟，获得', 2, '积分，每天最多', 5, '次'),
    ],
  },
  { aspectType: 'mall', aspectDesc: '积分商城', ruleList: [rule('mall_order', '评价订单，获得', 1, '积分')] },
  {
    aspectType: 'knowledge',
    aspectDesc: '知识库',
    ruleList: [
      rule('lib_upload', '上传的知识通过审核，获得', 10, '积分'),
      rule('lib_view', '知识每被浏览', 1, '次，获得', 50, '积分'),
      rule('lib_download', '知识每被下载', 2, '次，获得', 10, '积分'),
    ],
  },
  {
    aspectType: 'bar',
    aspectDesc: '问答社区',
    ruleList: [
      rule('bar_answer', '回答问题，获得', 2, '积分，每天最多', 10, '次'),
      rule('bar_praise_num', '内容每被点赞', 5, '次，获得', 20, '积分'),
    ],
  },
  {
    aspectType: 'comment',
    aspectDesc: '评论',
    ruleList: [rule('comment_add', '发表评论，获得', 1, '积分，每天最多', 5, '次')],
  },
  {
    aspectType: 'knowledge_enjoy',
    aspectDesc: '知识分享',
    ruleList: [rule('enjoy_publish', '发布文章或视频，获得', 5, '积分，每天最多', 2, '次')],
  },
  {
    aspectType: 'userinfo',
    aspectDesc: '个人资料',
    ruleList: [rule('userinfo_portrait', '首次上传头像，获得', 5, '积分')],
  },
]

/** The first has no picture of its own. */
export const levels: PointLevel[] = [
  { gradeName: '新芽' },
  { gradeScore: 1000, gradeName: '青竹', cover: pictureAddress('青竹') },
  { gradeScore: 10_000, gradeName: '学习达人', cover: pictureAddress('学习达人') },
  { gradeScore: 100_000, gradeName: '终身学习者', cover: pictureAddress('终身学习者') },
]

/** Credits, then course hours: what one costs, and how many a member may get in a year. */
export const exchanges = (): (ExchangeRule & { yearly: number })[] => [
  { status: 1, integral: 100, yearly: 10 },
  { status: 1, integral: 50, yearly: 20 },
]
