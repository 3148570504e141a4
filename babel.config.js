module.exports = api => {
  // In a browser everything runs on one thread: the texts of functions for another one would only be weight.
  const omitNativeOnlyData = api.caller(caller => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData }]],
  }
}
