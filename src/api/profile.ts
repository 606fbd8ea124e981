/** Addresses of a member's own pages. */
export const profileAPI = {
  password: 'api/v1/human/member/password',
  subordinates: 'api/v1/human/member/subordinates',
  approvals: 'api/v1/system/approval/personal',
  /** Followed by the id of the approval process. */
  approval: 'api/v1/system/approval/',
  /** Whether an approval still waits for the member. */
  approvalExists: 'api/v1/system/approval/exists',
  approvalMembers: 'api/v1/human/member/approval-members',
  /** Pictures that the company chooses for fixed places, 3 being the about page. */
  advertisementConfig: 'api/v1/system/advertisement-config',
  advertisementPictures: 'api/v1/system/advertisement-config/pictures',
  notices: 'api/v1/system/notice/mine',
  /** The member's study of the past year. */
  studyBill: 'api/v1/human/study-bill',
  languages: 'api/v1/system/i18n/languages',
  uploadPhoto: 'api/v1/operation-center/file/photo',
  uploadVideo: 'api/v1/operation-center/file/video',
  newUploadVideo: 'api/v1/operation-center/file/album-video',
  uploadFileWithCut: 'api/v1/operation-center/file/document',
  /** Shells add "?fileKey=" and the key of an uploaded file. */
  uploadVideoWithTransform: 'api/v1/operation-center/file/transform',
}
