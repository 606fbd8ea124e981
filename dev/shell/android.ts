/*
 * Loads the Android service handlers, then starts the shell with an Android 11 identity and both
 * plugin sets.
 */
import { packageModules } from './androidServices'
import { commonPlugins } from './app'
import { startShell } from './frame'

startShell(
  'Mozilla/5.0 (Linux; Android 11; Oravel A1) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/87.0.4280.141 Mobile Safari/537.36',
  { version: '11', model: 'Oravel A1' },
  { ...commonPlugins, ...packageModules },
)
