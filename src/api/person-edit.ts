/** Addresses through which members change their own record. */
export const personEditAPI = {
  /** Followed by a ready query. */
  configKey: 'api/v1/system/rule-config/key?',
  memberConfig: 'api/v1/human/member-config/list',
  emailCode: 'api/v1/human/member/check-email-captcha',
  phoneCode: 'api/v1/human/member/check-phone-captcha',
  update: 'api/v1/human/member/update-person',
  validatePhoneCode: 'api/v1/human/member/app-validate-code',
  validateEmailCode: 'api/v1/human/member/email-validate-code',
  positions: 'api/v1/human/position/select-position',
  jobs: 'api/v1/human/job/select-job',
  parentOrganizations: 'api/v1/system/organization/get-all-parent-orginization',
  childOrganizations: 'api/v1/system/organization/find-children',
}
