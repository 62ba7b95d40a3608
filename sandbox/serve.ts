import { existsSync, statSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { extname, join, resolve } from 'node:path'

import { serve } from '@hono/node-server'

import { createMarketplace } from './app'
import { BrokenConnection } from './controls'

/** Runs the marketplace on a port, and with it the browser build of the app where there is one. */
const port = Number(process.env.PORT ?? 4400)
const dist = resolve(process.argv[2] ?? process.env.DIST ?? 'dist')
const appUrl =
  process.env.APP ?? (existsSync(join(dist, 'index.html')) ? `http://localhost:${port}` : undefined)

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
}

/** A file of the built app; its first page for the address of any other page. */
async function builtApp(request: Request) {
  const asked = join(dist, decodeURIComponent(new URL(request.url).pathname))
  const isFile = asked.startsWith(dist) && existsSync(asked) && statSync(asked).isFile()
  const isPage = request.headers.get('accept')?.includes('text/html')
  const file = isFile ? asked : join(dist, 'index.html')
  if (request.method !== 'GET' || (!isFile && !isPage) || !existsSync(file)) return undefined
  return new Response(await readFile(file), {
    headers: { 'content-type': TYPES[extname(file)] ?? 'application/octet-stream' },
  })
}

const marketplace = createMarketplace()

serve(
  {
    port,
    async fetch(request, { incoming }) {
      try {
        const reply = await marketplace.fetch(request)
        return reply.status === 404 ? ((await builtApp(request)) ?? reply) : reply
      } catch (error) {
        if (!(error instanceof BrokenConnection)) throw error
        incoming.socket.destroy()
        return new Response()
      }
    },
  },
  () => {
    console.log(`Marketplace: http://localhost:${port}/`)
    if (appUrl) console.log(`App:         ${appUrl}/`)
    console.log('Sign in with 0500000001 (sells), 0500000011 (buys) or any other number; the code is 123456.')
  },
)
