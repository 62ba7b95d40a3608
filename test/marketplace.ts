import { createMarketplace, type Marketplace } from '../sandbox/app'

/** Answers the app's requests from a marketplace of this test's own, in this process. */
export function startMarketplace(options?: Parameters<typeof createMarketplace>[0]): Marketplace {
  const marketplace = createMarketplace(options)
  global.fetch = (input, init) => marketplace.fetch(new Request(input, init))
  return marketplace
}

/** Turns one of the marketplace's test controls, "fault" or "clock" for instance. */
export async function control(marketplace: Marketplace, name: string, body: object = {}) {
  const reply = await marketplace.fetch(
    new Request(`http://localhost/controls/${name}`, { method: 'POST', body: JSON.stringify(body) }),
  )
  return reply.json()
}
