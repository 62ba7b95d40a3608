const config = require('../../metro.config')

/** Bundles the app with empty cards in its product lists. */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    name.endsWith('/BigVerticalProductCard') ? require.resolve('./EmptyCard.tsx') : name,
    platform,
  )

module.exports = config
