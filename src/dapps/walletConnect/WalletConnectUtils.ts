interface PairingParams {
  pairingTopic: string
  symKey: string
  relayProtocol: string
}

type UriVerdict = { isValid: false } | { isValid: true; params: PairingParams }

const VERSION = /@2$/

function parse(text: string): URL | undefined {
  try {
    return new URL(text)
  } catch {
    return undefined
  }
}

/** Whether a text is a code with which a dApp offers to connect. */
function validateUri(text?: string | null): UriVerdict {
  const url = text ? parse(text) : undefined
  const symKey = url?.searchParams.get('symKey')
  const relayProtocol = url?.searchParams.get('relay-protocol')
  if (url?.protocol !== 'wc:' || !VERSION.test(url.pathname) || !symKey || !relayProtocol) {
    return { isValid: false }
  }
  return { isValid: true, params: { pairingTopic: url.pathname.replace(VERSION, ''), symKey, relayProtocol } }
}

/** Of a text that `validateUri` accepts. */
const getTopicFromPairUri = (uri: string): string => uri.slice(uri.indexOf(':') + 1).split('@')[0] ?? ''

/** The code that a link to the app is, or carries. */
function findPairingUri(link: string): string | undefined {
  const candidates = [link, parse(link)?.searchParams.get('uri')]
  return candidates.find(candidate => validateUri(candidate).isValid) ?? undefined
}

/** How the protocol names a chain. */
const getChainId = (genesisId: string): string => `oskane:${genesisId.slice(-32)}`

/** All accounts of a session are one address on several chains. */
const getAddress = (session: { namespaces: Record<string, { accounts: string[] }> }): string =>
  Object.values(session.namespaces)[0]?.accounts[0]?.split(':')[2] ?? ''

export const WalletConnectUtils = {
  validateUri,
  getTopicFromPairUri,
  findPairingUri,
  getChainId,
  getAddress,
}
