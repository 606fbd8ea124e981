/*
 * Adds texts for choosing, taking, uploading and keeping a picture to componentsStrings. The
 * player texts extend the same group, so key names must stay distinct across both modules.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  componentsStrings: {
    componentsCallPhoneSelect: '从相册选择',
    componentsPhotograph: '拍照',
    componentsCancel: '取消',
    componentsUploadError: '上传失败，请重试',
    componentsKeepPicture: '长按图片保存到手机',
    componentsClose: '关闭',
  },
})
i18n.mergeMessages('en', {
  componentsStrings: {
    componentsCallPhoneSelect: 'Choose from album',
    componentsPhotograph: 'Take a photo',
    componentsCancel: 'Cancel',
    componentsUploadError: 'Upload failed. Please try again.',
    componentsKeepPicture: 'Press and hold the picture to save it',
    componentsClose: 'Close',
  },
})
