/*
 * Draws one favourite as a row of two touch areas: the dApp itself, and a button at the right
 * whose icon and spoken label depend on `isEditMode`. The card decides nothing about what a touch
 * does; it hands its `dapp` to the handlers it was given. `isActive` lifts the row and turns both
 * areas off.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { DAppPicture } from '@/components/DApps/DAppPicture'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { Icon } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { DiscoveryDApp } from '@/types'

/**
 * The dApp is passed back on each call, so a parent can give one function to many cards instead of
 * a closure per row, which would defeat `memo`. The result is ignored, so an async handler must
 * deal with its own failures.
 */
type Handler = (dapp: DiscoveryDApp) => unknown

interface Props {
  dapp: DiscoveryDApp
  isEditMode: boolean
  /** It is being dragged. */
  isActive: boolean
  onPress: Handler
  onLongPress?: Handler
  onRightActionPress: Handler
  onRightActionLongPress?: Handler
}

export const FavoriteDAppCard = memo(function FavoriteDAppCard({
  dapp,
  isEditMode,
  isActive,
  onPress,
  onLongPress,
  onRightActionPress,
  onRightActionLongPress,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The background is opaque on purpose, or the rows passed over would show through the dragged
  // one. `elevation` gives the shadow on Android, `shadowOpacity` and `shadowRadius` on iOS.
  const lifted = {
    transform: [{ scale: 1.05 }],
    backgroundColor: colors.background,
    shadowColor: colors.backgroundReversed,
    shadowOpacity: 0.2,
    shadowRadius: 4,
    elevation: 1,
  }
  // In edit mode the left area is off while the right one stays on, as dragging starts there. An
  // empty `desc` falls back to the address, so the second line isn't blank.
  return (
    <View
      testID={`favourite-${dapp.name}`}
      style={[{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8 }, isActive && lifted]}
    >
      <BaseTouchable
        disabled={isEditMode || isActive}
        action={() => onPress(dapp)}
        onLongPress={() => onLongPress?.(dapp)}
        aria-label={dapp.name}
        style={{ flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 }}
      >
        <DAppPicture dapp={dapp} />
        <BaseView flex={1} gap={4}>
          <BaseText typographyFont="bodySemiBold" numberOfLines={1}>
            {dapp.name}
          </BaseText>
          <BaseText typographyFont="captionMedium" numberOfLines={1} color={colors.textLight}>
            {dapp.desc || dapp.href}
          </BaseText>
        </BaseView>
      </BaseTouchable>
      <BaseTouchable
        disabled={isActive}
        action={() => onRightActionPress(dapp)}
        onLongPress={() => onRightActionLongPress?.(dapp)}
        delayLongPress={200}
        aria-label={`${isEditMode ? LL.COMMON_BTN_REORDER() : LL.COMMON_BTN_MORE()}: ${dapp.name}`}
        testID={`favourite-action-${dapp.name}`}
        style={{ width: 40, height: 40, alignItems: 'center', justifyContent: 'center' }}
      >
        <Icon
          name={isEditMode ? 'icon-grip-horizontal' : 'icon-more-vertical'}
          size={20}
          color={colors.text}
        />
      </BaseTouchable>
    </View>
  )
})
