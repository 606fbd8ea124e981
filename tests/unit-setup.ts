import { enableAutoUnmount } from '@vue/test-utils'
import { afterEach } from 'vitest'

// What a component has put off ends with its test.
enableAutoUnmount(afterEach)

/** The tenant globals that the start page sets. Tests of the stand-in server have no window. */
if (typeof window !== 'undefined') Object.assign(window, {
  sponsor: '', undertake: '', hotline: '',
  companyId: 'company-1', companyName: 'Oravel',
  _domain_: 'http://127.0.0.1/app-oravel/share',
  _version_: '9.9.7.0.00', _apiVersion_: '12.4.0', _nginxVersion_: '10.8.0',
  _isOpenChangeSite_: false, _isOpenProxy: false, _wechatTitle: 'Oravel', _app_url_temp_root: '', _jux_aq: [],
})

Object.assign(import.meta.env, { VITE_CRYPTO_KEY: 'default-key', VITE_MULTI_BASE_KEY: 'company-key' })
