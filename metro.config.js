const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

/** An import is run where it is first used, so that the app starts with the modules of its first screen alone. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

/** Written as escapes, the Arabic texts are a tenth of what a browser reads before it starts. */
config.transformer.minifierConfig.output.ascii_only = false

module.exports = config
