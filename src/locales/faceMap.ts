/*
 * Registers the texts for face registration, face checks and the photo steps around an exam, when
 * it is imported.
 */
import { i18n } from '@/commons/texts/i18n'

// facePoint holds HTML, a div with a class and line breaks, so it has to be rendered as markup;
// shown as plain text, its tags would appear on the page. businessTypeMap is looked up by number,
// with 1 giving 考试.
i18n.mergeMessages('zh', {
  faceMapStrings: {
    startFace: '点击人脸识别',
    faceed: '人脸信息已采集',
    takePhotoFaceed: '采集完成',
    faceVerifying: '正在人脸校验…',
    serverBusy: '当前服务繁忙，请重试',
    faceVerifyFail: '没有检测到人脸或人脸不匹配',
    netOffline: '网络异常请检查网络',
    faceVerifyError: '验证中断',
    faceVerifySuccess: '验证通过',
    startVerify: '开始校验',
    reStartFace: '重新采集',
    reTryStartFace: '重试',
    skipStartFace: '跳过验证',
    applyReview: '申请复核',
    applyReviewed: '已申请复核',
    sendApplyReview: '申请复核已发送',
    keep: '继续',
    businessTypeMap: { 1: '考试' },
    uploadFileFail: '上传失败，请重试',
    uploading: '正在上传…',
    registerFace: '点击人脸注册',
    startTakePhoto: '点击拍照',
    resetTakePhoto: '重新拍照',
    registerFaceed: '人脸信息已注册',
    startRegisterFace: '开始注册',
    notRegisterFace: '未在系统中注册人脸,请先注册人脸',
    examForceSubmit: '您本次考试已被强制交卷',
    facePoint: '<div class="face-point-msg">当前考试已启用人脸对比/人脸拍照，请逐一检查以下内容：<br>1、图像采集设备（摄像头）正常；<br>2、所处环境光线良好；<br>3、脸部无遮挡物</div>',
    reviewCanExam: '人脸验证未通过，暂时无法继续考试，管理员复核后可继续考试',
    wiatReview: '等待复核中',
    cameraOff: '无法使用相机，请在系统设置中允许访问相机后重试',
    faceInWindow: '请正对屏幕，将脸部放入圆框内',
    okbtn: '确认',
  },
})

// These entries go into the same faceMapStrings group under the same keys as in Chinese, so
// renaming a key means changing it in both calls and wherever it is looked up.
i18n.mergeMessages('en', {
  faceMapStrings: {
    wiatReview: '等待复核中...',
    cameraOff: 'The camera can’t be used. Please allow access to it in the system’s settings and try again.',
    faceInWindow: 'Look straight at the screen, with your face in the circle',
  },
})
