const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Native build folders and test output would otherwise be crawled on every start.
const escaped = __dirname
  .split(path.sep)
  .join('/')
  .replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
config.resolver.blockList = [new RegExp(`^${escaped}/(android|ios|dist|test-results)/.*`)]

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

// The schema library brings its messages in fifty languages; the app shows none of them.
config.resolver.resolveRequest = (context, name, platform) =>
  name === '../locales/index.js' && /[/\\]zod[/\\]v4[/\\]/.test(context.originModulePath)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform)

// Settings are written into the bundle: with other settings, cached files must not be taken.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify(settings.sort())

module.exports = config
