import { APP_HUB_URL, FAVICON_SERVICE_URL, NFT_REGISTRY_URL, TOKEN_REGISTRY_URL } from '@/constants/settings'

const SOURCES = [
  `${APP_HUB_URL}/`,
  `${TOKEN_REGISTRY_URL}/`,
  `${NFT_REGISTRY_URL}/`,
  `${FAVICON_SERVICE_URL}?`,
]

/** Pictures of the wallet's own services. Whoever else names them gets no more than these. */
export function isOwnPicture(address: string): boolean {
  try {
    // In full, so that no path leads back out.
    const { href } = new URL(address)
    return SOURCES.some(source => href.startsWith(source))
  } catch {
    return false
  }
}
