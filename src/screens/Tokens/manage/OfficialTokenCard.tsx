/*
 * Draws one token as a checkbox row with its image and symbol, and reports a press with the whole
 * token. It keeps no state: the tick is whatever the parent passes as selected.
 */
import { memo } from 'react'
import { TokenImage } from '@/components/Tokens/TokenImage'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { useTheme } from '@/design/theme/useTheme'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

type Props = {
  token: FungibleToken
  action: (token: FungibleToken) => void
  selected?: boolean
  iconSize?: number
}

/**
 * memo compares props shallowly, so an action created anew in each parent render would make every
 * card render again.
 */
export const OfficialTokenCard = memo(function OfficialTokenCard({
  token,
  action,
  selected = false,
  iconSize = 26,
}: Props) {
  const { colors } = useTheme()
  // Any provider other than undefined marks the token as cross-chain for the image.
  const { icon, symbol, address, crossChainProvider } = token
  return (
    <BaseTouchable
      role="checkbox"
      aria-checked={selected}
      aria-label={symbol}
      testID={`OfficialTokenCard-${symbol}`}
      action={() => action(token)}
      style={{
        minHeight: 72,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 16,
        borderRadius: 12,
        backgroundColor: colors.card,
        borderWidth: selected ? 1 : 0,
        borderColor: colors.text,
      }}
    >
      <TokenImage
        icon={icon}
        symbol={symbol}
        iconSize={iconSize}
        isOskaneToken={AddressUtils.isOskaneToken(address)}
        isCrossChainToken={crossChainProvider !== undefined}
      />
      <BaseText typographyFont="bodyBold" numberOfLines={1} flexShrink={1}>
        {symbol}
      </BaseText>
    </BaseTouchable>
  )
})
