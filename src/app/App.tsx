/*
 * Draws the gallery that was looked up once at load, or else the application.
 */
import { Suspense } from 'react'
import { findGallery } from './galleries'
import { StoreWrappedMain } from './StoreWrappedMain'

const Gallery = findGallery()

export function App() {
  return Gallery ? (
    <Suspense>
      <Gallery />
    </Suspense>
  ) : (
    <StoreWrappedMain />
  )
}
