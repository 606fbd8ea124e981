/** What the start page puts on the page. */
interface Window {
  sponsor: string
  undertake: string
  hotline: string
  companyId: string
  companyName: string
  _domain_: string
  _version_: string
  _apiVersion_: string
  _nginxVersion_: string
  _isOpenChangeSite_: boolean
  _isOpenProxy: boolean
  _wechatTitle: string
  _app_url_temp_root: string
  _jux_aq: [string, string][]
}
