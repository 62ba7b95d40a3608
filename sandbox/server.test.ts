/** @jest-environment node */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs'
import { request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

import { createMarketplace } from './app'
import { listen } from './server'

/** Unlike `fetch`, this sends a path as it is. */
const read = (url: string, path: string) =>
  new Promise<string>((resolve) => {
    request(url, { path }, (reply) => {
      let text = ''
      reply.on('data', (part) => (text += part)).on('end', () => resolve(text))
    }).end()
  })

it('serves the files of the built app, and none beside them', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'velmo-'))
  mkdirSync(join(folder, 'dist'))
  writeFileSync(join(folder, 'dist/app.js'), 'the app')
  writeFileSync(join(folder, 'dist.env'), 'a secret')
  const { url, close } = await listen(createMarketplace(), { dist: join(folder, 'dist') })
  expect(await read(url, '/app.js')).toBe('the app')
  for (const path of ['/..%2fdist.env', '/../dist.env', '/%2e%2e%2fdist.env'])
    expect(await read(url, path)).not.toContain('a secret')
  close()
})
