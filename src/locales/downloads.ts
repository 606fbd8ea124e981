/*
 * Registers the download notices in both languages on import.
 */
import { i18n } from '@/commons/texts/i18n'

// settingsdownloaded goes into commonsStrings, a group that other files extend too, so its key
// must stay unique there.
i18n.mergeMessages('zh', {
  commonsStrings: { settingsdownloaded: '已加入下载列表' },
  downloadStrings: { running: '正在下载', failed: '下载失败', busy: '正在下载其他文件，请稍后再试' },
})

i18n.mergeMessages('en', {
  commonsStrings: { settingsdownloaded: 'Added to downloads' },
  downloadStrings: {
    running: 'Downloading',
    failed: 'Download failed',
    busy: 'Another file is being downloaded. Please try again later.',
  },
})
