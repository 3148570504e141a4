const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Native build folders and test output would otherwise be crawled on every start.
const escaped = __dirname
  .split(path.sep)
  .join('/')
  .replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
config.resolver.blockList = [new RegExp(`^${escaped}/(android|ios|dist|test-results)/.*`)]

// Settings are written into the bundle: with other settings, cached files must not be taken.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify(settings.sort())

module.exports = config
