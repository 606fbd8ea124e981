/*
 * Adds the texts for checking who is studying a course, by face, by code or by a recorded video,
 * to the i18n object in both languages. Unlike a pair of loose literals, the Chinese object sets
 * the shape and the English one is typed after it, so the compiler compares their keys before both
 * are merged at load time.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * Two sorts of failure need different wording. After `codeWrong`, `faceWrong` or `videoWrong` the
 * learner can try again, while `noCode`, `noFaceConfig` and `stopped` say that study can't go on.
 * A new key starts here, since the English type is derived from this object.
 */
const zh = {
  courseCheckStrings: {
    title: '人脸验证', faceOnFile: '人脸已录入', noFace: '系统中还没有您的人脸，请先录入', point: '本课程会核验学习者身份，请正对屏幕拍照',
    start: '开始学习', register: '录入人脸', again: '重试', take: '点击拍照', retake: '重新拍照', goOn: '返回视频', review: '申请人工复核', notSent: '提交失败，请重试',
    supervision: '学习监管', code: '请输入图中的验证码，验证后继续学习', codeField: '验证码', newCode: '换一张', codeWrong: '验证码错误，请重新输入', submit: '提交',
    face: '请拍摄本人照片，比对通过后继续学习', faceWrong: '验证没有完成，请重新拍照',
    video: '请录制不少于{seconds}s的视频并上传', record: '开始录制', videoWrong: '验证没有完成，请重新录制',
    gettingCode: '获取验证码中...', gettingFace: '获取人脸识别配置中...', sending: '提交中...', uploading: '上传中...',
    noCode: '获取验证码失败，无法继续学习。', noFaceConfig: '获取人脸识别配置失败，无法继续学习。',
    stopped: '监管服务暂时不可用，学习已停止。请稍后重新打开本节。',
  },
}

/**
 * `typeof zh` makes a missing or an extra key a compile error. It sees every text as a plain
 * string, though, so a misspelt placeholder gets through: `{seconds}` must match the Chinese text
 * by eye. With 10 it reads 'at least 10 s'.
 */
const en: typeof zh = {
  courseCheckStrings: {
    title: 'Face check', faceOnFile: 'Your face is on file', noFace: 'Your face isn’t on file yet. Please record it first.', point: 'This course checks who is studying. Look straight at the screen and take a photo.',
    start: 'Start', register: 'Record my face', again: 'Try again', take: 'Take a photo', retake: 'Take another photo', goOn: 'Back to the video', review: 'Ask for a review', notSent: 'This was not sent. Please try again.',
    supervision: 'Supervised study', code: 'Enter the code in the picture to go on', codeField: 'Code', newCode: 'Another code', codeWrong: 'Wrong code. Please try again.', submit: 'Submit',
    face: 'Take a photo of yourself to go on', faceWrong: 'You are not confirmed yet. Please take another photo.',
    video: 'Record a video of yourself of at least {seconds} s', record: 'Record', videoWrong: 'You are not confirmed yet. Please record another video.',
    gettingCode: 'Getting a code...', gettingFace: 'Getting ready...', sending: 'Submitting...', uploading: 'Uploading...',
    noCode: 'No code could be had. You can’t go on studying.', noFaceConfig: 'The face check could not be prepared. You can’t go on studying.',
    stopped: 'Supervision is not available now, so study has stopped. Please open this section again later.',
  },
}

// The merges stand below both constants because a `const` can't be read before its declaration has
// run.
i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
