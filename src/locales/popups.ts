/*
 * Supplies the texts of popups that welcome a user, have personal details checked, let topics be
 * chosen and announce a new medal. Two of the texts go into the shared homeStrings, the others
 * into popupStrings.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * The limit of 10 topics is written out in homeNotSelectMore, topicsText and chosen. These are
 * fixed words, not placeholders, so a new limit means editing the three texts in both languages,
 * along with the code that enforces it.
 */
const zh = {
  homeStrings: { IMessageText: '设置成功', homeNotSelectMore: '最多选择 10 个话题' },
  popupStrings: {
    ai: 'AI助手',
    close: '关闭',
    play: '播放',
    later: '以后再说',
    welcome: '{name}，欢迎加入',
    check: '请核对您的个人信息',
    needed: '必填',
    bind: '去填写',
    next: '下一步',
    organization: '部门',
    position: '主岗位',
    job: '职务',
    topics: '选择感兴趣的话题',
    topicsText: '最多 10 个，我们会据此为您推荐内容',
    chosen: '已选 {count}/10',
    skip: '跳过',
    done: '完成',
    more: '更多话题',
    noTopics: '暂时没有话题',
    needPhone: '请绑定手机号',
    needMail: '请绑定邮箱',
    photo: '更换头像',
    medal: '恭喜获得新勋章',
    medalWall: '查看勋章墙',
  },
}

/**
 * With 3 topics picked, chosen reads “3 of 10” here and “已选 3/10” in Chinese.
 */
const en: typeof zh = {
  homeStrings: { IMessageText: 'All set', homeNotSelectMore: 'You can choose up to 10 topics' },
  popupStrings: {
    ai: 'AI assistant',
    close: 'Close',
    play: 'Play',
    later: 'Later',
    welcome: 'Welcome, {name}',
    check: 'Please check your details',
    needed: 'Required',
    bind: 'Add',
    next: 'Next',
    organization: 'Department',
    position: 'Position',
    job: 'Job',
    topics: 'What are you interested in?',
    topicsText: 'Up to 10 topics. They help us recommend things to you.',
    chosen: '{count} of 10',
    skip: 'Skip',
    done: 'Done',
    more: 'More topics',
    noTopics: 'No topics yet',
    needPhone: 'Please add your phone number',
    needMail: 'Please add your email address',
    photo: 'Change the photo',
    medal: 'You have earned a medal',
    medalWall: 'See all medals',
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
