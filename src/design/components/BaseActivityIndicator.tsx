/*
 * Shows a spinner, with a text under it if one is given, on a card in the middle of a transparent
 * full-screen modal. The parent owns the visibility: a request to close only calls onHide, and
 * without onHide nothing happens.
 */
import { ActivityIndicator, StyleSheet } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { BaseModal } from './BaseModal'
import { BaseText } from './BaseText'
import { BaseView } from './BaseView'

type Props = { isVisible: boolean; onHide?: () => void; text?: string }

export function BaseActivityIndicator({ isVisible, onHide, text }: Props) {
  const { colors, shadows } = useTheme()
  // The polite live region lets a screen reader announce the text without breaking into what it is
  // saying.
  return (
    <BaseModal
      isOpen={isVisible}
      onClose={() => onHide?.()}
      animationType="fade"
      presentationStyle="overFullScreen"
      transparent
    >
      <BaseView
        style={StyleSheet.absoluteFill}
        alignItems="center"
        justifyContent="center"
        aria-live="polite"
      >
        <BaseView bg={colors.card} borderRadius={16} p={24} alignItems="center" style={shadows.card}>
          <ActivityIndicator testID="activity-indicator" size="large" color={colors.text} />
          {text ? (
            <BaseText align="center" mt={12}>
              {text}
            </BaseText>
          ) : null}
        </BaseView>
      </BaseView>
    </BaseModal>
  )
}
