import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

/** Runs a command in the foreground. If it fails, this process exits with its status. */
export function run(command, args, env = {}) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', env: { ...process.env, ...env } })
  if (status !== 0) process.exit(status ?? 1)
}

/** Runs `npm ci` if package-lock.json has changed since the last install. */
export function installPackages() {
  const done = 'node_modules/.package-lock.json'
  if (existsSync(done) && statSync(done).mtimeMs >= statSync('package-lock.json').mtimeMs) return
  console.log('Installing the packages…')
  run('npm', ['ci', '--no-audit', '--no-fund'])
}

function find(...names) {
  const folders = (process.env.PATH ?? '').split(':')
  return names.flatMap((name) => folders.map((folder) => `${folder}/${name}`)).find(existsSync)
}

/** The path of Chromium. On Debian it is installed if missing. */
export function chromium() {
  const names = ['chromium', 'chromium-browser', 'google-chrome']
  const found = process.env.CHROMIUM ?? find(...names)
  if (found) return found
  if (!find('apt-get') || process.getuid?.() !== 0) {
    console.error('The journeys need Chromium on the PATH, or its path in CHROMIUM.')
    process.exit(1)
  }
  run('apt-get', ['update', '-qq'])
  run('apt-get', ['install', '-y', '-qq', 'chromium'], { DEBIAN_FRONTEND: 'noninteractive' })
  return find(...names)
}
