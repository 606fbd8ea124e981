import { afterEach } from 'vitest'

// Tests of plain functions begin with "@vitest-environment node": they are spared the time that a browser's page takes.
if (typeof window !== 'undefined') {
  // What a component has put off ends with its test.
  const { enableAutoUnmount } = await import('@vue/test-utils')
  enableAutoUnmount(afterEach)

  // The tenant globals that the start page sets.
  Object.assign(window, {
    sponsor: '',
    undertake: '',
    hotline: '',
    companyId: 'company-1',
    companyName: 'Oravel',
    _domain_: 'http://127.0.0.1/app-oravel/share',
    _version_: '9.9.7.0.00',
    _apiVersion_: '12.4.0',
    _nginxVersion_: '10.8.0',
    _isOpenChangeSite_: false,
    _isOpenProxy: false,
    _wechatTitle: 'Oravel',
    _app_url_temp_root: '',
    _jux_aq: [],
  })
}

Object.assign(import.meta.env, { VITE_CRYPTO_KEY: 'default-key', VITE_MULTI_BASE_KEY: 'company-key' })
