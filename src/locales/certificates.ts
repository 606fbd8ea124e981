/*
 * Registers the Chinese and English texts for the certificates page, and two results of saving,
 * when it is imported.
 */
import { i18n } from '@/commons/texts/i18n'

// tabs goes by position and kinds by number. They agree from 1 to 4, but tab 5 holds imported
// certificates and has no entry in kinds, while 8 is a second number for exam certificates.
i18n.mergeMessages('zh', {
  profileStrings: {
    myExam: { saveSucc: '保存成功', saveFail: '保存失败' },
    myCert: {
      title: '我的证书',
      tabs: ['全部', '课程', '专题', '培训班', '考试', '外部导入'],
      getInfoFail: '获取证书信息失败',
      getModuleFail: '获取证书模板失败',
      pictureFail: '证书图片加载失败，请重试',
      none: '还没有获得证书',
      kinds: { 1: '课程证书', 2: '专题证书', 3: '培训班证书', 4: '考试证书', 8: '考试证书' },
      issued: '颁发于 {date}',
      until: '有效期至 {date}',
      forEver: '永久有效',
      save: '保存到相册',
      close: '关闭',
    },
  },
})
i18n.mergeMessages('en', {
  profileStrings: {
    myExam: { saveSucc: 'Saved', saveFail: 'Couldn’t be saved' },
    myCert: {
      title: 'My certificates',
      tabs: ['All', 'Courses', 'Programmes', 'Classes', 'Exams', 'Imported'],
      getInfoFail: 'The certificate’s details didn’t load',
      getModuleFail: 'The certificate’s template didn’t load',
      pictureFail: 'The picture didn’t load. Please try again.',
      none: 'No certificates yet',
      kinds: { 1: 'Course', 2: 'Programme', 3: 'Training class', 4: 'Exam', 8: 'Exam' },
      issued: 'Issued {date}',
      until: 'Valid until {date}',
      forEver: 'No expiry',
      save: 'Save to photos',
      close: 'Close',
    },
  },
})
