/*
 * Installs the packages, sees to a Chromium, then runs the npm steps in order and stops at the
 * first that fails.
 */
import { installPackages, run } from './install.mjs'

installPackages()
/**
 * Loaded here and not by an import at the top, which would be resolved before `tsx` is installed.
 */
const { chromiumPath } = await (await import('tsx/esm/api')).tsImport('./chromium.ts', import.meta.url)

if (!chromiumPath()) {
  const isRoot = process.getuid?.() === 0
  if (isRoot) {
    console.log('Installing Chromium from the system’s packages ...')
    run('apt-get', ['update', '-qq'])
    run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
  }
  // Asked again, as the installation may not have provided one.
  if (!chromiumPath()) {
    console.error('The browser journeys need Chromium: install it, or name its file in the setting CHROMIUM.')
    process.exit(1)
  }
}

const steps = ['typecheck', 'lint', 'unit', 'build:standin', 'size', 'journeys']
for (const step of steps) {
  console.log(`\n— ${step}`)
  if (run('npm', ['run', '--silent', step])) {
    console.error(`\n"npm run ${step}" failed`)
    process.exit(1)
  }
}
