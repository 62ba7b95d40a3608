import { Hono } from 'hono'
import { cors } from 'hono/cors'

import { addControls, BrokenConnection, createFaults } from './controls'
import { elapse } from './elapse'
import { ENVELOPES, openBase, type Bases, type Routes } from './http'
import { accountRoutes } from './routes/account'
import { bidRoutes } from './routes/bids'
import { catalogueRoutes } from './routes/catalogue'
import { homeRoutes } from './routes/home'
import { listingRoutes } from './routes/listings'
import { notificationRoutes } from './routes/notifications'
import { oldBidRoutes } from './routes/oldBids'
import { orderRoutes } from './routes/orders'
import { paperRoutes } from './routes/papers'
import { payRoutes } from './routes/pay'
import { pictureRoutes } from './routes/pictures'
import { priceRoutes } from './routes/prices'
import { productRoutes } from './routes/product'
import { purchaseRoutes } from './routes/purchase'
import { searchRoutes } from './routes/search'
import { sellerRoutes } from './routes/sellers'
import { sellingRoutes } from './routes/selling'
import { signInRoutes } from './routes/signin'
import { walletRoutes } from './routes/wallet'
import { createState } from './state'

/** Every file of routes. Inside one, a literal path stands before a path with an id in its place. */
export const ROUTES: Routes[] = [
  signInRoutes,
  accountRoutes,
  catalogueRoutes,
  homeRoutes,
  sellingRoutes,
  listingRoutes,
  pictureRoutes,
  productRoutes,
  sellerRoutes,
  priceRoutes,
  bidRoutes,
  oldBidRoutes,
  purchaseRoutes,
  payRoutes,
  orderRoutes,
  walletRoutes,
  notificationRoutes,
  paperRoutes,
  searchRoutes,
]

const HEADERS = [
  'content-type',
  'token',
  'client-id',
  'app-version',
  'lang',
  'fcm-token',
  'X-Velmo-Country',
  'draft-key',
  'draft-revision',
  'answers-id',
  'x-typesense-api-key',
]

export type Marketplace = ReturnType<typeof createMarketplace>

/** The whole server as one function. Each marketplace starts from the demo data and shares nothing. */
export function createMarketplace({ clock = Date.now }: { clock?: () => number } = {}) {
  let ahead = 0
  const now = () => clock() + ahead
  let state = createState(now)
  const faults = createFaults()

  const app = new Hono({ strict: false })
  app.use(cors({ origin: '*', allowMethods: ['GET', 'POST', 'PUT', 'DELETE'], allowHeaders: HEADERS }))
  app.use(async (c, next) => {
    elapse(state)
    const instead = await faults.strike(c.req.raw, next)
    if (instead) return instead
    await next()
  })
  app.notFound((c) => c.json({ statusCode: 404, message: 'Not found' }, 404))
  app.onError((error, c) => {
    if (error instanceof BrokenConnection) throw error
    console.error(error)
    return c.json({ statusCode: 500, message: 'Something went wrong.' }, 500)
  })

  const open = (name: keyof Bases) => openBase(app, ENVELOPES[name], () => state)
  const bases = { v1: open('v1'), v2: open('v2'), authz: open('authz'), dm: open('dm'), root: open('root') }
  addControls(bases.root, {
    faults,
    advance: (milliseconds) => (ahead += milliseconds),
    reset() {
      ahead = 0
      faults.clear()
      state = createState(now)
    },
  })
  ROUTES.forEach((add) => add(bases))

  return {
    fetch: async (request: Request) => app.fetch(request),
    get state() {
      return state
    },
  }
}
