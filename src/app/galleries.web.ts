import { type ComponentType, lazy } from 'react'

/** For development: what the browser build shows at the address `?gallery=<name>`. */
const galleries: Record<string, ComponentType> = {
  '': lazy(async () => ({ default: (await import('@/design/gallery/Gallery')).Gallery })),
  components: lazy(async () => ({
    default: (await import('@/components/gallery/ComponentGallery')).ComponentGallery,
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

export function findGallery(): ComponentType | undefined {
  if (typeof window === 'undefined') return undefined
  const name = new URLSearchParams(window.location?.search).get('gallery')
  return name === null ? undefined : galleries[name]
}
