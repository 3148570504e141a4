/*
 * Finds the development page that the address asks for. The table of pages exists only in
 * development or when the build setting is given, and each page is a lazy import, so its code
 * loads when it is first drawn. The caller therefore has to draw the result inside a Suspense.
 */
import { type ComponentType, lazy } from 'react'

/**
 * What the browser build shows at the address `?gallery=<name>`. In a release they would weigh on the start,
 * even unseen: an exported build has them with the setting EXPO_PUBLIC_GALLERIES=1 only.
 */
const galleries: Record<string, ComponentType> | undefined =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERIES
    ? {
        '': lazy(async () => ({ default: (await import('@/design/gallery/Gallery')).Gallery })),
        components: lazy(async () => ({
          default: (await import('@/components/gallery/ComponentGallery')).ComponentGallery,
        })),
        discover: lazy(async () => ({
          default: (await import('@/screens/Discover/DiscoverGallery')).DiscoverGallery,
        })),
        history: lazy(async () => ({
          default: (await import('@/screens/Activity/ActivityGallery')).ActivityGallery,
        })),
        home: lazy(async () => ({ default: (await import('@/screens/Home/HomeGallery')).HomeGallery })),
        security: lazy(async () => ({
          default: (await import('@/screens/Security/SecurityGallery')).SecurityGallery,
        })),
        pickers: lazy(async () => ({
          default: (await import('@/components/Pickers/PickersGallery')).PickersGallery,
        })),
        wallets: lazy(async () => ({
          default: (await import('@/screens/Wallets/WalletsGallery')).WalletsGallery,
        })),
      }
    : undefined

export function findGallery(): ComponentType | undefined {
  // Without a window, as in Node, there is no address to read.
  if (typeof window === 'undefined') return undefined
  // A missing parameter gives null, but `?gallery=` gives the empty string, which is the key of
  // the design gallery. The two must not be treated alike.
  const name = new URLSearchParams(window.location?.search).get('gallery')
  if (name === null) return undefined
  if (!galleries) throw new Error('Export the app with EXPO_PUBLIC_GALLERIES=1 to see its galleries')
  // An unlisted name such as `?gallery=nothing` gives undefined, and the application is drawn as
  // usual.
  return galleries[name]
}
