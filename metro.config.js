const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Native build folders and test output would otherwise be crawled on every start.
const escaped = __dirname.split(path.sep).join('/').replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
config.resolver.blockList = [new RegExp(`^${escaped}/(android|ios|dist|test-results)/.*`)]

module.exports = config
