/*
 * Exports the app and its stripped-down variants for web and Android one after another, then runs
 * the measuring script on the folder that holds them.
 */
import { spawnSync } from 'node:child_process'
import { resolve } from 'node:path'

import { chromium, installPackages, run } from './prepare.mjs'

/**
 * Absolute, because some of the builds run in another working directory.
 */
const BUILDS = resolve('node_modules/.cache/bench')

installPackages()
build('web', 'app')
build('web', 'emptyCards', {
  env: { EXPO_OVERRIDE_METRO_CONFIG: resolve('scripts/bench/emptyCards.config.js') },
})
build('web', 'empty', { cwd: 'scripts/bench/empty' })
build('android', 'app')
build('android', 'empty', { cwd: 'scripts/bench/empty' })
run('npx', ['tsx', 'scripts/bench/measure.ts', BUILDS], { CHROMIUM: chromium() })

function build(platform, name, { cwd, env } = {}) {
  console.log(`Building ${name} for ${platform}`)
  const { status, stdout } = spawnSync(
    'npx',
    ['expo', 'export', '-p', platform, '--output-dir', `${BUILDS}/${name}-${platform}`],
    { cwd, env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'inherit'], encoding: 'utf8' },
  )
  // The export's standard output is held back and shown only when it fails.
  if (status === 0) return
  console.error(stdout)
  process.exit(1)
}
