const config = require('../../metro.config')

/** The app as it is, but for the cards of its product lists, which are empty. */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    name.endsWith('/BigVerticalProductCard') ? require.resolve('./EmptyCard.tsx') : name,
    platform,
  )

module.exports = config
