/*
 * Adds the texts for managing downloads and opening files offline to profileStrings. The study
 * time texts use that group as well, but under a nested key, so the dl and offline prefixes here
 * keep the flat names apart.
 */
import { i18n } from '@/commons/texts/i18n'

// dlAllPaused labels the action of pausing everything, not a state. dlDeleteAsk tells the user
// that study time not yet uploaded survives the deletion; code that removes files has to keep to
// this.
i18n.mergeMessages('zh', { profileStrings: {
  dlTitle: '我的下载', dlEdit: '编辑', dlDone: '完成', dlChooseAll: '全选', dlDelete: '删除', dlDeleteAsk: '将删除已选的 {count} 个文件，未上传的学习时长会保留。',
  dlLoading: '正在下载', dlLoaded: '已下载', dlAllPaused: '全部暂停', dlwaiting: '已有任务正在下载，请稍候',
  dlTask: '下载任务', dlFinished: '下载完成', dlFailed: '下载失败',
  dlNoneLoading: '没有正在下载的内容', dlNoneLoaded: '还没有下载内容，可在课程或知识库中下载后离线学习',
  dlRunning: '下载中', dlPaused: '等待下载', dlSections: '{count} 个小节', dlPause: '暂停下载', dlResume: '继续下载', dlChoose: '选择', dlOpenList: '展开或收起小节', dlNotYet: '下载完成后才能打开', dlNotDeleted: '删除失败，请稍后再试',
  offlineCourseSuject: '离线学习', offlineOpenEpubFailed: '电子书打开失败', offlineMissing: '文件已不在手机上，请重新下载', offlineUnknown: '暂不支持离线打开这种文件', offlineFailed: '文件打开失败，请重新下载后再试', offlineReading: '正在阅读器中打开…',
} })
// dlFinished and dlFailed are in lower case because they are worded to continue a phrase, unlike
// their Chinese counterparts, which stand alone. In dlDeleteAsk a count of 1 calls for “file” and
// 2 for “files”.
i18n.mergeMessages('en', { profileStrings: {
  dlTitle: 'Downloads', dlEdit: 'Edit', dlDone: 'Done', dlChooseAll: 'Select all', dlDelete: 'Delete', dlDeleteAsk: 'Delete {count} selected {count:file|files}? Study time that hasn’t been uploaded yet stays.',
  dlLoading: 'Downloading', dlLoaded: 'Downloaded', dlAllPaused: 'Pause all', dlwaiting: 'Another download is running. Please wait.',
  dlTask: 'Download', dlFinished: 'finished', dlFailed: 'failed',
  dlNoneLoading: 'Nothing is being downloaded', dlNoneLoaded: 'Nothing downloaded yet. Get files from a course or the knowledge base to study offline.',
  dlRunning: 'Downloading', dlPaused: 'Waiting', dlSections: 'Sections: {count}', dlPause: 'Pause', dlResume: 'Resume', dlChoose: 'Select', dlOpenList: 'Show or hide the sections', dlNotYet: 'It can be opened once it has been downloaded', dlNotDeleted: 'Not deleted. Try again later.',
  offlineCourseSuject: 'Offline study', offlineOpenEpubFailed: 'The book can’t be opened', offlineMissing: 'The file is no longer on this phone. Please download it again.', offlineUnknown: 'Files of this kind can’t be opened offline', offlineFailed: 'The file can’t be opened. Please download it again.', offlineReading: 'Open in the reader…',
} })
