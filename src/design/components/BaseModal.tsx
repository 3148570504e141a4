/*
 * Shows its children in a native modal whose visibility belongs to the caller: `isOpen` comes in,
 * and the wish to close goes out through `onClose`. Nothing closes here by itself, so the modal
 * stays up until the caller turns `isOpen` to false.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { Modal, type ModalProps } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { BaseSafeArea } from './BaseSafeArea'
import { BaseView } from './BaseView'
import { SettlingCover } from './SettlingCover'

export type BaseModalProps = ModalProps & { isOpen: boolean; onClose: () => void }

/**
 * `onClose` serves both the close request, such as Android's back button, and the dismissal that
 * follows, so it has to bear a call when `isOpen` is already false. `rest` is spread last: an
 * `animationType` or `onDismiss` from the caller replaces the one set here.
 */
export function BaseModal({ isOpen, onClose, transparent = false, children, ...rest }: BaseModalProps) {
  const isMotionReduced = useReducedMotion()
  return (
    <Modal
      visible={isOpen}
      animationType={isMotionReduced ? 'fade' : 'slide'}
      transparent={transparent}
      hardwareAccelerated
      presentationStyle={transparent ? undefined : 'fullScreen'}
      onRequestClose={onClose}
      onDismiss={onClose}
      {...rest}
    >
      {/* A modal is a window of its own, with its own insets and without the tab bar beneath it. */}
      <SafeAreaProvider>
        <BottomTabBarHeightContext value={undefined}>
          <BaseSafeArea grow={1} transparent={transparent}>
            <BaseView flexGrow={1} alignItems="center" justifyContent="flex-start">
              {children}
            </BaseView>
          </BaseSafeArea>
          <SettlingCover />
        </BottomTabBarHeightContext>
      </SafeAreaProvider>
    </Modal>
  )
}
