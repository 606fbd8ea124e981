/*
 * Registers the Chinese and English texts of the audio player for courses: its controls, the list
 * of sections, and the messages for sound that is missing or can't be loaded.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  listeningStrings: {
    title: '收听',
    loading: '加载中...',
    position: '播放进度',
    speed: '倍速',
    list: '列表',
    previous: '上一节',
    next: '下一节',
    play: '播放',
    pause: '暂停',
    failed: '音频加载失败',
    nothing: '该课程没有可以收听的内容',
    wholePage: '整页播放',
    gone: '播放信息已失效，请返回课程重新打开',
  },
})

// gone names only the remedy in English, while the Chinese text also says that the playback
// details are no longer valid.
i18n.mergeMessages('en', {
  listeningStrings: {
    title: 'Listening',
    loading: 'Loading...',
    position: 'Position',
    speed: 'Speed',
    list: 'List',
    previous: 'Previous section',
    next: 'Next section',
    play: 'Play',
    pause: 'Pause',
    failed: 'The sound could not be loaded',
    nothing: 'Nothing in this course can be listened to',
    wholePage: 'Whole page',
    gone: 'Please open this section again from its course',
  },
})
