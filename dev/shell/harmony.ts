import { packageModules } from './androidServices'
import { commonPlugins } from './app'
import { startShell } from './frame'

// Starts the shell as a HarmonyOS phone; where plugin names collide, `packageModules` wins over
// the common ones.
startShell(
  'Mozilla/5.0 (Phone; OpenHarmony 4.1) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/114.0.0.0 Safari/537.36 Mobile',
  { version: '4.1', model: 'Oravel H1' },
  { ...commonPlugins, ...packageModules },
)
