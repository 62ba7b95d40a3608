import { serve } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { existsSync, statSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import type { AddressInfo } from 'node:net'
import { extname, join, resolve, sep } from 'node:path'

import type { Marketplace } from './app'
import { BrokenConnection } from './controls'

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
async function builtApp(request: Request, dist: string) {
  const asked = join(dist, decodeURIComponent(new URL(request.url).pathname))
  const isFile = asked.startsWith(dist + sep) && existsSync(asked) && statSync(asked).isFile()
  const isPage = request.headers.get('accept')?.includes('text/html')
  const file = isFile ? asked : join(dist, 'index.html')
  if (request.method !== 'GET' || (!isFile && !isPage) || !existsSync(file)) return undefined
  return new Response(await readFile(file), {
    headers: { 'content-type': TYPES[extname(file)] ?? 'application/octet-stream' },
  })
}

type Options = {
  /** 0 takes a free one. */
  port?: number
  /** Without one, only programs of this machine reach the marketplace. */
  hostname?: string
  /** Folder of the browser build, served for what the marketplace itself doesn't answer. */
  dist?: string
}

/** Opens a marketplace to the network. */
export function listen(marketplace: Marketplace, options: Options = {}) {
  const { port = 0, hostname = '127.0.0.1', dist = 'dist' } = options
  const folder = resolve(dist)
  return new Promise<{ url: string; close: () => void }>((ready) => {
    const server = serve(
      {
        port,
        hostname,
        // Its own kind of Response would not be recognised as one.
        overrideGlobalObjects: false,
        async fetch(request, { outgoing }) {
          try {
            const reply = await marketplace.fetch(request)
            return reply.status === 404 ? ((await builtApp(request, folder)) ?? reply) : reply
          } catch (error) {
            if (!(error instanceof BrokenConnection)) throw error
            // A browser sends a request again by itself, a POST too, unless the answer has begun.
            const headers = { 'access-control-allow-origin': '*', 'content-length': 2, connection: 'close' }
            outgoing.writeHead(200, headers).end('{')
            return RESPONSE_ALREADY_SENT
          }
        },
      },
      (address: AddressInfo) =>
        ready({ url: `http://localhost:${address.port}/`, close: () => void server.close() }),
    )
  })
}
