import { useMemo } from 'react'
import { useScreen } from '@/platform/screen'

/** Two tiles stand beside each other. */
export function useTileSize() {
  const { width } = useScreen()
  return useMemo(() => ({ width: width / 2 - 30, height: 164, borderRadius: 13 }), [width])
}
