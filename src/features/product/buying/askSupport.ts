import { sendWhatsApp } from '#/app/helpers/whatsApp'
import type { Id, Product, User } from '#/data/records'
import { config } from '#/platform/config'
import { trackEvent } from '#/platform/engagement'

/** Opens the chat with the marketplace about a product. `linkId` is either of the product's ids. */
export function askSupport(product: Pick<Product, '_id' | 'seller_id'>, linkId: Id, user: User | undefined) {
  trackEvent('Clicked SPP Widget', {
    'Product ID': product._id,
    'Seller ID': product.seller_id,
    'Buyer ID': user?._id,
    'Buyer phone number': user?.mobileNumber,
  })
  void sendWhatsApp(`velmo://${config.WEB_DOMAIN}/spp/${linkId}`)
}
