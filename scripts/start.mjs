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

const expo = start('node_modules/.bin/expo', ['start', '--offline', '--port', appPort], {
  LOCAL_SERVER: process.env.LOCAL_SERVER ?? server,
})
console.log('Building the app, which takes up to a minute the first time…')
expo.stdout.resume() // It prints the address before there is anything to see.
await answerOf(app)
await bundleOf(app)
expo.stdout.pipe(process.stdout)
// Started last, since it prints the address and how to sign in.
start('node', ['--import', 'tsx', 'sandbox/serve.ts'], { PORT: serverPort, APP: app }).stdout.pipe(
  process.stdout,
)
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

/** Waits for the app's script. Metro builds it on the first request, and prints what is wrong with it. */
async function bundleOf(page) {
  const [, script] = /<script src="([^"]+)"/.exec(await (await fetch(page)).text()) ?? []
  if (script) await fetch(new URL(script.replaceAll('&amp;', '&'), page)).catch(() => undefined)
}

/** Expo hides its menu for phones when stdin isn't a terminal. */
function start(command, args, env) {
  const child = spawn(command, args, {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, ...env },
  })
  child.on('exit', stop)
  children.push(child)
  return child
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
