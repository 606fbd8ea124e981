import type { RouteRecordRaw } from 'vue-router'

/** The pages' texts come with them. */
const page = (path: string, name: string, load: () => Promise<unknown>, auth: boolean): RouteRecordRaw =>
  ({ path, name, meta: { auth }, component: async () => (await Promise.all([load(), import('@/locales/register')]))[0] as never })

/** Ways to an account and into the client other than the login form. */
export const accountEntryRoutes: RouteRecordRaw[] = [
  page('/register', 'register', () => import('@/pages/register/Register.vue'), false),
  page('/getpass', 'getpass', () => import('@/pages/recovery/GetPass.vue'), false),
  page('/qrLogin', 'qrLogin', () => import('@/pages/pcLogin/PcLogin.vue'), true),
]
