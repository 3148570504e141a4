import type { ComponentType } from 'react'

/** Development pages exist in the browser build only. */
export const findGallery = (): ComponentType | undefined => undefined
