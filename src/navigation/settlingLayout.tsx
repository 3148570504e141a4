import { useIsFocused } from '@react-navigation/native'
import { type ReactElement, useLayoutEffect, useState } from 'react'
import { SettlingCover } from '@/design/components/SettlingCover'

let isTabChosen = false

/** For the tab bar: a second tap only hits the bar again, so the screen that comes next takes taps at once. */
export function announceTab() {
  isTabChosen = true
}

function takeTabChoice() {
  const wasChosen = isTabChosen
  isTabChosen = false
  return wasChosen
}

// A component of its own: the screen isn't drawn again when the focus changes.
function ScreenCover() {
  const isFocused = useIsFocused()
  const [cameByTabBar, setCameByTabBar] = useState(false)
  useLayoutEffect(() => setCameByTabBar(isFocused && takeTabChoice()), [isFocused])
  return cameByTabBar ? null : <SettlingCover arrival={isFocused} />
}

/** For `screenLayout`: a screen takes taps once it has settled, also one that is revealed by going back. */
export const settlingLayout = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenCover />
  </>
)
