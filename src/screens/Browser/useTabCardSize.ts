/*
 * Card size that follows the screen's width: 390 gives 163, and below 360 the width stays at 148.
 */
import { useScreen } from '@/platform/screen'

export function useTabCardSize() {
  const { width } = useScreen()
  return { width: Math.max(148, (width - 64) / 2), height: 188 }
}
