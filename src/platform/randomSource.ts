import QuickCrypto from 'react-native-quick-crypto'

// Phones have no global source of randomness, and the library that draws recovery phrases asks for one. The
// program's entry imports this first: others look for the source while they load. Only the source is set:
// whoever found a whole Web Crypto here would use it in place of the native calls of `nativeCrypto`.
if (!globalThis.crypto) {
  Object.assign(globalThis, { crypto: { getRandomValues: QuickCrypto.getRandomValues } })
}
