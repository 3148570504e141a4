const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const packages = path.resolve(__dirname, '../../node_modules')

// The libraries as they come: what the app gains by its own build settings counts for the app.
const config = getDefaultConfig(__dirname)
config.watchFolders = [packages]
config.resolver.nodeModulesPaths = [packages]

module.exports = config
