const { getDefaultConfig } = require('expo/metro-config')

const buildKeys = require('./src/platform/buildKeys.json')

const config = getDefaultConfig(__dirname)

/** A browser build holds the configuration in its code, which Metro would take from the cache of another one. */
config.cacheVersion = JSON.stringify(Object.keys(buildKeys).map((key) => process.env[key]))

/** Modules are loaded when an import is first used, so that the app starts with those of its first screen. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

/** As escapes, the Arabic texts would make up a tenth of the browser bundle. */
config.transformer.minifierConfig.output.ascii_only = false

/** React reports render times to <Profiler> only from its profiling build, which phones get in place of the plain one. */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name.replace(/ReactFabric-prod$/, 'ReactFabric-profiling'), platform)

module.exports = config
