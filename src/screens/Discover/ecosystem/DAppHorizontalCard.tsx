/*
 * Draws one row of the catalogue, and a skeleton of the same shape. The row has two targets: the
 * wide part with picture, name and description opens the dApp, and the button at the end asks for
 * more options. Both hand the whole dApp to the parent, which decides what happens.
 */
import { memo } from 'react'
import { DAppPicture } from '@/components/DApps/DAppPicture'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSkeleton, type SkeletonLayout } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { DiscoveryDApp } from '@/types'

interface Props {
  dapp: DiscoveryDApp
  onOpenDApp: (dapp: DiscoveryDApp) => unknown
  /** Of the button at the end. */
  onPress: (dapp: DiscoveryDApp) => unknown
}

/**
 * memo compares props by identity, so a row is spared a new render just as long as the parent
 * passes the same dapp object and the same two callbacks.
 */
export const DAppHorizontalCard = memo(function DAppHorizontalCard({ dapp, onOpenDApp, onPress }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The options button stands beside the touchable, not inside it, so pressing it doesn't open the
  // dApp as well. One line each for name and description keeps long texts from making a row
  // taller.
  return (
    <BaseView flexDirection="row" gap={12}>
      <BaseTouchable
        action={() => onOpenDApp(dapp)}
        aria-label={dapp.name}
        testID={`dapp-row-${dapp.name}`}
        style={{ flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 }}
      >
        <DAppPicture dapp={dapp} />
        <BaseView flex={1} gap={4}>
          <BaseText typographyFont="bodySemiBold" numberOfLines={1}>
            {dapp.name}
          </BaseText>
          <BaseText typographyFont="captionMedium" numberOfLines={1} color={colors.textLight}>
            {dapp.desc}
          </BaseText>
        </BaseView>
      </BaseTouchable>
      <BaseIcon
        name="icon-more-vertical"
        size={20}
        color={colors.text}
        action={() => onPress(dapp)}
        aria-label={`${LL.COMMON_BTN_MORE()}: ${dapp.name}`}
        style={{ width: 40, height: 40 }}
        testID={`dapp-options-${dapp.name}`}
      />
    </BaseView>
  )
})

/**
 * Follows the row above, with a square for the picture and two bars for the texts; a change to
 * that layout belongs here too.
 */
const row: SkeletonLayout[] = [
  {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    children: [
      { width: 48, height: 48, borderRadius: 4 },
      {
        flex: 1,
        gap: 8,
        children: [
          { width: 176, height: 16 },
          { width: '100%', height: 8 },
        ],
      },
    ],
  },
]

export const DappHorizontalCardSkeleton = () => <BaseSkeleton layout={row} />
