const root = 'api/v1/'

/** Addresses of the system service. */
export const systemAPI = {
  customModules: `${root}system/custom-config/front`,
  i18n: `${root}system/i18n/`,
  /** Rule configurations of comma-joined keys for an organisation. */
  rules: `${root}system/rule-configs`,
  /** Whether and where posting is forbidden. */
  forbidden: `${root}system/forbidden`,
  approvalRecords: `${root}system/student-approved-record-like`,
  messageTemplate: `${root}system/message-template/fill`,
  errorReport: `${root}system/error-report`,
  /** The server's clock, in milliseconds. */
  serverTime: `${root}system/time`,
  /** With an organisation's id: the organisation and those above it. */
  organizationPath: `${root}system/organization/find-path/`,
  /** What the member is beside a learner. */
  identity: `${root}system/member/identity`,
  integral: `${root}system/integral-result/mine`,
  /** Cropped pictures go to the cloud-file store or to the company's own. */
  cropperUpload: { cloud: '/file-agent/file/cloud/cropper-upload', own: '/operation-center/file/cropper-upload' },
  /** With the code of a short link; lies on the cloud-file service's own host. */
  longUrl: 'api/v1/cloud-file/short/get-long-url/',
}

/** Addresses that players and native viewers are handed, too. */
export const sysAPI = () => ({
  fileCloudPreview: `${root}system/file-cloud/preview`,
  cloudFileDownload: `${root}system/file-cloud/download`,
  /** With "/" and an attachment's id. */
  checkFileInfo: `${root}system/file-cloud/info`,
  createM3u8Token: `${root}file-agent/hls/token`,
  m3u8Url: `${root}file-agent/hls/index.m3u8`,
  inspectPoint: `${root}system/inspect-point`,
  /** With "/" and a notice's id. */
  insertReadStatus: `${root}system/notice/read`,
})
