/* Settings of the sign-on pages, edited on the web server. See docs/deployment.md before filling in a key: every visitor can read this file. */
var signOnSettings = {
  /* 32 letters and digits, shared with the partners and the backend. Needed for tickets that this page has to open or write. */
  ticketKey: '',
  /* True lets a partner's plain account name sign in without any proof. */
  allowPlainAccounts: false,
  /* Company that the partner of free-auth-pc serves, and the folder of its deployment. */
  partnerCompanyId: '',
  partnerFolder: '',
  /* Root of the WeChat open platform, for sites that open in the system's browser. */
  weChatAuthorizeHost: '',
}
