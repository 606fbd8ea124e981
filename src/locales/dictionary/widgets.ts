/** What the home's widgets say. */
export const widgets: Record<string, Record<string, string>> = {
  zh: {
    'jux.115739': '岗位', 'jux.113417': '未开始', 'jux.114257': '学习中', 'jux.113464': '已完成', 'jux.354825813176225792': '去学习',
    'jux.113476': '展开', 'jux.113590': '收起', 'jux.216829408311382016': '试看内容已播放完毕', 'jux.105186': '去学习',
    'jux.119399': '更多', 'jux.113561': '课程', 'jux.203308': '微课', 'jux.113625': '专题', 'jux.199988': '已关注', 'jux.199989': '关注',
    'jux.105235': '图片', 'jux.119018': '发布于', 'jux.274396490707898368': '发布讨论', 'jux.124190': '暂无简介',
    'jux.113322': '全部', 'jux.114008': '积分', 'jux.250099974044520448': '仅看有货', 'jux.113419': '销量', 'jux.113420': '积分',
    'jux.113647': '草稿', 'jux.113491': '进行中', 'jux.105074': '已结束', 'jux.113423': '已隐藏', 'jux.113639': '报名中', 'jux.273009910000783360': '主办方',
    'jux.105269': '最新', 'jux.307338596812197888': '最热',
  },
  en: {
    'jux.115739': 'Position', 'jux.113417': 'Not started', 'jux.114257': 'In progress', 'jux.113464': 'Done', 'jux.354825813176225792': 'Study',
    'jux.113476': 'More', 'jux.113590': 'Less', 'jux.216829408311382016': 'That was the preview', 'jux.105186': 'Study the course',
    'jux.119399': 'More', 'jux.113561': 'Course', 'jux.203308': 'Micro-course', 'jux.113625': 'Subject', 'jux.199988': 'Following', 'jux.199989': 'Follow',
    'jux.105235': 'Picture', 'jux.119018': 'Posted', 'jux.274396490707898368': 'Start a discussion', 'jux.124190': 'No introduction yet',
    'jux.113322': 'All', 'jux.114008': 'points', 'jux.250099974044520448': 'In stock', 'jux.113419': 'Sales', 'jux.113420': 'Points',
    'jux.113647': 'Draft', 'jux.113491': 'Under way', 'jux.105074': 'Ended', 'jux.113423': 'Hidden', 'jux.113639': 'Sign up now', 'jux.273009910000783360': 'Host',
    'jux.105269': 'Newest', 'jux.307338596812197888': 'Most liked',
  },
}
