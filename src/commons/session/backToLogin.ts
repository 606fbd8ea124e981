import { rootVm } from '../root'

/** From a page that the login page has opened. A second login page would leave the first one behind, which refuses members: they could never step back. */
export function backToLogin() {
  const { $router } = rootVm
  if ($router.resolve(history.state?.back ?? '/').path === '/login') $router.back()
  else void $router.replace('/login')
}
