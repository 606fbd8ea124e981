/** Settings of the deployment, as the build got them from its `.env` file. */
const env = import.meta.env

const list = (text = '') => text.split(',').map(item => item.trim()).filter(Boolean)

export const config = {
  cryptoKey: env.VITE_CRYPTO_KEY,
  multiBaseKey: env.VITE_MULTI_BASE_KEY,
  /** Only where the backend doesn't stand at the root of the share address's host. */
  backendUrl: env.VITE_BACKEND_URL ?? '',
  shareUrl: env.VITE_SHARE_URL ?? '',
  shareServiceUrl: env.VITE_SHARE_SERVICE_URL ?? '',
  shareServiceTestUrl: env.VITE_SHARE_SERVICE_TEST_URL ?? '',
  platformDomain: env.VITE_PLATFORM_DOMAIN ?? '',
  /** Companies whose employees open the client inside Lanxin. */
  lanxinCompanyIds: list(env.VITE_LANXIN_COMPANY_IDS),
}
