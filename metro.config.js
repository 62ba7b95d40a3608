const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

/** An import is run where it is first used, so that the app starts with the modules of its first screen alone. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

module.exports = config
