/*
 * Adds, as a side effect of being imported, the texts for general screens such as the search bar,
 * scanning and sign-in, and for the check before an exam. The two groups sit under separate
 * top-level keys, shellStrings and activityStrings. Both literals go straight into the merge, so
 * nothing here compares them: a key added to one language has to be added to the other by hand.
 */
import { i18n } from '@/commons/i18n'

// storeExamChckCodeError is chosen by number: 2 means a wrong exam password, 3 a wrong personal
// code, 4 both. The texts ending in Error inside examPwd ask for a field to be filled in; they
// don't say that an entry was wrong.
i18n.mergeMessages('zh', {
  shellStrings: {
    notThereYet: '{kind}暂未开放',
    comesLater: '这个页面还在准备中，敬请期待',
    entryNumber: '编号：{id}',
    search: '搜索课程、知识、考试',
    searchIn: '搜索{name}',
    voiceSearch: '语音搜索',
    scan: '扫一扫',
    messages: '消息',
    login: '登录',
    allHomes: '全部机构',
    invalidCode: '二维码无效，请再次扫码',
    foreignCode: '该链接为外部链接，为了您的账号安全，请返回重新扫描',
    coinExchanged: '兑换成功',
  },
  activityStrings: {
    exam: {
      examPwd: {
        title: '考试验证',
        tips: '本场考试需要验证，请输入监考老师提供的信息',
        examPword: '考试口令',
        examPwordError: '请输入考试口令',
        privateCode: '个人验证码',
        privateCodeError: '请输入个人验证码',
      },
      storeExamChckCodeError: { 2: '考试口令错误，请重新输入', 3: '个人验证码错误，请重新输入', 4: '考试口令和个人验证码均有误，请重新输入' },
    },
  },
})

// Placeholders keep their names but may move within the sentence: with kind “Chat”, notThereYet
// reads “Chat is not available yet”.
i18n.mergeMessages('en', {
  shellStrings: {
    notThereYet: '{kind} is not available yet',
    comesLater: 'We are still working on this page',
    entryNumber: 'No. {id}',
    search: 'Search courses, knowledge, exams',
    searchIn: 'Search {name}',
    voiceSearch: 'Voice search',
    scan: 'Scan',
    messages: 'Messages',
    login: 'Sign in',
    allHomes: 'All organisations',
    invalidCode: 'This QR code is not valid. Please scan again.',
    foreignCode: 'This link belongs to another company. To protect your account, please go back and scan again.',
    coinExchanged: 'Redeemed',
  },
  activityStrings: {
    exam: {
      examPwd: {
        title: 'Exam check',
        tips: 'Enter what your invigilator gave you to open this exam',
        examPword: 'Exam password',
        examPwordError: 'Please enter the exam password',
        privateCode: 'Personal code',
        privateCodeError: 'Please enter your personal code',
      },
      storeExamChckCodeError: { 2: 'Wrong exam password. Please try again.', 3: 'Wrong personal code. Please try again.', 4: 'Exam password and personal code are both wrong.' },
    },
  },
})
