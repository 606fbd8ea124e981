/*
 * Installs the packages, then runs the platform and exits with its result.
 */
import { installPackages, run } from './install.mjs'

installPackages()
process.exit(run(process.execPath, ['--import', 'tsx', 'dev/platform/main.ts']))
