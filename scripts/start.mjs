import { spawn } from 'node:child_process'

import { installPackages } from './prepare.mjs'

const SERVER_PORT = process.env.PORT ?? '4400'
const APP_PORT = process.env.APP_PORT ?? '8081'

installPackages()

const children = [
  spawn('npx', ['tsx', 'sandbox/serve.ts'], {
    stdio: 'inherit',
    env: { ...process.env, PORT: SERVER_PORT, APP: `http://localhost:${APP_PORT}` },
  }),
  spawn('npx', ['expo', 'start', '--web', '--offline', '--port', APP_PORT], {
    stdio: 'inherit',
    env: { LOCAL_SERVER: `http://localhost:${SERVER_PORT}/`, ...process.env },
  }),
]

const stop = () => children.forEach((child) => child.kill())
children.forEach((child) => child.on('exit', stop))
process.on('SIGINT', stop)
process.on('SIGTERM', stop)
