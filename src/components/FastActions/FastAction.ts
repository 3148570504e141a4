import type { ReactElement } from 'react'

export type FastAction = {
  /** The caption, and the key within its list. */
  name: string
  icon: ReactElement
  action: () => void
  disabled?: boolean
  /** In sheets: no caption. */
  iconOnly?: boolean
  testID?: string
}

export function fastActionSnapPoints(count: number): string[] {
  if (count <= 4) return ['45%']
  if (count === 5) return ['55%']
  return count === 6 ? ['45%', '55%', '75%'] : ['75%']
}
