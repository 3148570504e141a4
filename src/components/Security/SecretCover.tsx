import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { setSystemPictureAllowed } from '@/platform/systemPicture'
import { useAppState } from '@/platform/useAppState'
import { AppStateType, ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'

const { INACTIVE, BACKGROUND } = AppStateType

let shown = 0

function allowPicture(isAllowed: boolean) {
  setSystemPictureAllowed(isAllowed).catch(cause =>
    error(ERROR_EVENTS.SECURITY, 'The system may picture a secret', cause),
  )
}

/**
 * To be laid last into the box of a secret: covers it while the user is elsewhere, so that the picture that
 * the system takes of the application doesn't show it.
 */
export function SecretCover() {
  const { colors } = useTheme()
  const { currentState } = useAppState()

  useEffect(() => {
    shown += 1
    if (shown === 1) allowPicture(false)
    return () => {
      shown -= 1
      if (shown === 0) allowPicture(true)
    }
  }, [])

  if (currentState !== INACTIVE && currentState !== BACKGROUND) return null
  return <View testID="secret-cover" style={[StyleSheet.absoluteFill, { backgroundColor: colors.card }]} />
}
