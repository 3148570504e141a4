import { type ComponentType, lazy, Suspense } from 'react'
import { Text } from 'react-native'

/** For development: what the browser build shows at the address `?gallery=<name>`. */
const galleries: Record<string, ComponentType> = {
  '': lazy(async () => ({ default: (await import('@/design/gallery/Gallery')).Gallery })),
  components: lazy(async () => ({
    default: (await import('@/components/gallery/ComponentGallery')).ComponentGallery,
  })),
}

const wanted =
  typeof window === 'undefined' ? null : new URLSearchParams(window.location?.search).get('gallery')
const Gallery = wanted === null ? undefined : galleries[wanted]

export function App() {
  return Gallery ? (
    <Suspense>
      <Gallery />
    </Suspense>
  ) : (
    <Text>Nembra</Text>
  )
}
