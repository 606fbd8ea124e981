/** Addresses of login, account and configuration services. */
export const loginAPI = {
  login: '/api/v1/oauth/login',
  /** Second factor of a pending login. */
  secondaryLogin: '/api/v1/oauth/secondary-login',
  wechatLogin: '/api/v1/oauth/wechat-login',
  logout: '/api/v1/oauth/logout',
  /** Sends a code by SMS to the account's phone. */
  dynamicPassword: '/api/v1/oauth/dynamic-password',
  /** Captcha picture; the query names the organisation and the key that the picture belongs to. */
  captchaUrl: '/api/v1/oauth/captcha',
  /** Site of the company whose name is appended. */
  siteAddress: '/api/v1/system/site-address?companyName=',
  /** Open lookup of one setting: a key, "&organizationId=" and an organisation id are appended. */
  websiteHost: '/api/v1/system/config/open?key=',
  /** One setting of the signed-in member's own organisation: a key is appended. */
  configStart: '/api/v1/system/config/mine?key=',
  /** Settings of the signed-in member's company. */
  settings: '/api/v1/system/setting',
  firstPassword: '/api/v1/human/member/first-password',
  /** Confirms the login of a PC whose code was scanned. */
  loginqrCode: '/api/v1/oauth/qr-login/confirm',
  filePreviewUrl: '/api/v1/human/file/preview',
  filePreviewUrlForReview: '/api/v1/human/file/review-preview',
}
