import { useIsFocused } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { SettlingCover } from '@/design/components/SettlingCover'

// A component of its own: the screen isn't drawn again when the focus changes.
const ScreenCover = () => <SettlingCover arrival={useIsFocused()} />

/** For `screenLayout`: a screen takes taps once it has settled, also one that is revealed by going back. */
export const settlingLayout = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenCover />
  </>
)
