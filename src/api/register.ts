const oauth = '/api/v1/oauth/'

/** Addresses of registration and password recovery. */
export const registerAPI = {
  code: `${oauth}register/code`,
  register: `${oauth}register`,
  /** Root organisation of the company with this name. */
  rootOrganization: '/api/v1/system/organization/root',
  /** All organisations below a root, in one list. */
  organizations: '/api/v1/system/organization/open-tree',
  confirmMember: `${oauth}recovery/member`,
  recoveryCode: `${oauth}recovery/code`,
  checkRecoveryCode: `${oauth}recovery/check-code`,
  recoveryLink: `${oauth}recovery/link`,
  resetPassword: `${oauth}recovery/password`,
}
