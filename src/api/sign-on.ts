const securityCenter = '/api/v1/security-center/'

/** Where a proof of another system is exchanged for a login. */
export const signOnAPI = {
  ticket: `${securityCenter}free-login/auth`,
  /** Reads its proof from the query of the page that asks. */
  ownQuery: `${securityCenter}common-login/auth`,
  weChat: `${securityCenter}celebrity/auth`,
  weChatPartner: `${securityCenter}zoroze/auth`,
  practicePartner: `${securityCenter}pelrok/free-login/auth`,
  /** Signs a page for the messenger's web script. */
  weChatSignature: `${securityCenter}wechat/auth`,
}
