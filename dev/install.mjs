/*
 * Runs commands from the project root and keeps the installed packages in step with the lock file,
 * by comparing its hash with the one noted after the last successful install.
 */
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { createHash } from 'node:crypto'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))
const mark = `${root}/node_modules/.installed`

export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    ...options,
  })
  // Status is null when the command could not start or was killed by a signal; that counts as
  // failure.
  return status ?? 1
}

/** Installs the packages unless those of this lock file are there. */
export function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(`${root}/package-lock.json`))
    .digest('hex')
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return
  console.log('Installing packages ...')
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])) process.exit(1)
  // Written last, so a failed install is not marked as done.
  writeFileSync(mark, wanted)
}
