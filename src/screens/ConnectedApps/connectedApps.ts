/*
 * Brings two kinds of connections into one list: apps from the store and active WalletConnect
 * sessions. The type field tells them apart, and the helpers here turn either kind into a key or a
 * description, so that the views needn't care.
 */
import { useMemo } from 'react'
import { readMetadata } from '@/dapps/walletConnect/readMetadata'
import { useWalletConnect } from '@/dapps/walletConnect/useWalletConnect'
import { useAppSelector } from '@/store/hooks'
import { selectConnectedDiscoverDApps, selectFeaturedImages } from '@/store/selectors/discoverySelectors'
import type { ConnectedDiscoveryApp } from '@/types'
import { URIUtils } from '@/utils/URIUtils'

type Session = ReturnType<typeof useWalletConnect>['activeSessions'][string]

export type ConnectedAppItem =
  | { type: 'in-app'; app: ConnectedDiscoveryApp; image?: string }
  | { type: 'wallet-connect'; session: Session }

/**
 * An address for pages, a topic for sessions. Entries with the same address would share a key.
 */
export const generateAppKey = (item: ConnectedAppItem): string =>
  item.type === 'in-app' ? item.app.href : item.session.topic

/** How a connected app presents itself. */
export function describeApp(item: ConnectedAppItem) {
  // Gives the same shape as the metadata of a session. The icon is undefined if there is no
  // featured image for the page's host.
  if (item.type === 'in-app') return { name: item.app.name, url: item.app.href, icon: item.image }
  return readMetadata(item.session.peer.metadata)
}

/** Pages of the browser first, then dApps outside of the wallet. */
export function useConnectedApps(): ConnectedAppItem[] {
  const apps = useAppSelector(selectConnectedDiscoverDApps)
  const images = useAppSelector(selectFeaturedImages)
  const { activeSessions } = useWalletConnect()
  return useMemo(
    () => [
      ...apps.map((app): ConnectedAppItem => {
        const host = URIUtils.isValid(app.href) ? new URL(app.href).host : app.href
        return { type: 'in-app', app, image: images[host] }
      }),
      ...Object.values(activeSessions).map(
        (session): ConnectedAppItem => ({
          type: 'wallet-connect',
          session,
        }),
      ),
    ],
    [apps, images, activeSessions],
  )
}
