import { lazy, Suspense } from 'react'
import { Text } from 'react-native'

const Gallery = lazy(async () => ({ default: (await import('@/design/gallery/Gallery')).Gallery }))

/** The browser build shows the design system's parts at the address `?gallery`. */
const showsGallery =
  typeof window !== 'undefined' && new URLSearchParams(window.location?.search).has('gallery')

export function App() {
  return showsGallery ? (
    <Suspense>
      <Gallery />
    </Suspense>
  ) : (
    <Text>Nembra</Text>
  )
}
