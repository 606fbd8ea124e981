/** Addresses of the system service. */
export const systemAPI = {
  customModules: 'api/v1/system/custom-config/front',
  i18n: 'api/v1/system/i18n/',
  /** Rule configurations of comma-joined keys for an organisation. */
  rules: 'api/v1/system/rule-configs',
}
