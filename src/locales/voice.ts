/*
 * Adds the texts for voice recording and playback to the shared i18n messages, one call per
 * language, as a side effect of being imported. Both calls carry the same keys, so a key added to
 * one belongs in the other too.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  voiceStrings: {
    nothingHeard: '没有听到您说的话，请再说一次',
    broken: '语音服务中断了，请重新录音',
    cutOff: '语音服务中断了，已听到的内容可以发送',
    refused: '无法使用麦克风',
    allow: '请在手机设置中允许使用麦克风，然后再试',
    pause: '停止播放',
    play: '播放语音',
    played: '{0}秒语音',
  },
})
i18n.mergeMessages('en', {
  voiceStrings: {
    nothingHeard: 'Nothing was heard. Please say it again',
    broken: 'The speech service broke off. Please record again',
    cutOff: 'The speech service broke off. You can send what was understood',
    refused: 'The microphone can’t be used',
    allow: 'Allow the microphone in your phone’s settings, then try again',
    pause: 'Stop',
    play: 'Listen',
    played: 'Voice of {0} s',
  },
})
