import { existsSync } from 'node:fs'
import { join } from 'node:path'

import { serverAddress } from '#/platform/serverAddress'

import { createMarketplace } from './app'
import { listen } from './server'

/** Runs the marketplace on a port, and with it the browser build of the app where there is one. */
async function main() {
  const dist = process.argv[2] ?? process.env.DIST ?? 'dist'
  const { url } = await listen(createMarketplace(), {
    port: Number(process.env.PORT ?? 4400),
    hostname: isAskedFromOutside() ? '0.0.0.0' : undefined,
    dist,
  })

  const app = process.env.APP ?? (existsSync(join(dist, 'index.html')) ? url : undefined)
  console.log(`Marketplace: ${url}`)
  if (app) console.log(`App:         ${app}`)
  console.log('Sign in with 0500000001 (sells), 0500000011 (buys) or any other number; the code is 123456.')
}

/** A phone reaches the marketplace by this machine's address in the network. */
function isAskedFromOutside() {
  const server = process.env.LOCAL_SERVER
  return !!server && !['localhost', '127.0.0.1'].includes(new URL(serverAddress(server)).hostname)
}

void main()
