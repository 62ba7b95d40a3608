import { spawn } from 'node:child_process'
import { createServer } from 'node:net'
import { setTimeout } from 'node:timers/promises'

import { installPackages } from './prepare.mjs'

installPackages()

const serverPort = await freePort(Number(process.env.PORT ?? 4400))
const appPort = await freePort(Number(process.env.APP_PORT ?? 8081))
const server = `http://localhost:${serverPort}/`
const app = `http://localhost:${appPort}/`

const children = []
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop())

start('node_modules/.bin/expo', ['start', '--offline', '--port', appPort], {
  LOCAL_SERVER: process.env.LOCAL_SERVER ?? server,
})
await answerOf(app)
// Started last, since it prints the address and how to sign in.
start('node', ['--import', 'tsx', 'sandbox/serve.ts'], { PORT: serverPort, APP: app })
await answerOf(server)
// Without a browser, the printed address is enough.
spawn(process.platform === 'darwin' ? 'open' : 'xdg-open', [app], { stdio: 'ignore' }).on('error', () => {})

/** The port, or the next free one. */
function freePort(port) {
  return new Promise((found) => {
    const probe = createServer()
    probe.once('error', () => found(freePort(port + 1)))
    probe.listen(port, () => probe.close(() => found(port)))
  })
}

/** Expo hides its menu for phones when stdin isn't a terminal. */
function start(command, args, env) {
  const child = spawn(command, args, {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, ...env },
  })
  child.stdout.pipe(process.stdout)
  child.on('exit', stop)
  children.push(child)
}

function stop(status) {
  children.forEach((child) => child.kill())
  process.exit(status ?? 0)
}

/** Waits for the first response. Each try times out, since a starting server may never answer it. */
async function answerOf(url) {
  while (!(await fetch(url, { signal: AbortSignal.timeout(1000) }).catch(() => undefined)))
    await setTimeout(200)
}
