/** The schemes of media and metadata addresses. Letter case counts. */
export enum URIProtocol {
  IPFS = 'ipfs',
  ARWEAVE = 'ar',
  HTTPS = 'https',
  HTTP = 'http',
  DATA = 'data',
}

export const protocolOf = (uri: string): string => (uri.split(':', 1)[0] ?? '').trim()
