/*
 * Shows the fee token as a button with its image and symbol; a press is handed to the parent,
 * which opens the token sheet. The token's record is looked up by symbol to choose the image and
 * its marks.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { TokenImage } from '@/components/Tokens/TokenImage'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { AddressUtils } from '@/utils/AddressUtils'
import { useFeeToken } from './useFeeToken'

type Props = {
  /** The fee token's symbol. */
  token: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

export function TokenSelector({ token, onPress, style }: Props) {
  const { colors } = useTheme()
  // May be undefined: the optional chaining below then gives no icon and no cross-chain mark,
  // while the symbol is still shown as the title and passed to the image.
  const record = useFeeToken(token)
  return (
    <BaseButton
      testID="GAS_FEE_TOKEN_SELECTOR"
      size="md"
      px={12}
      haptics="Light"
      typographyFont="captionSemiBold"
      action={onPress}
      title={token}
      style={style}
      leftIcon={
        <BaseView mr={8}>
          <TokenImage
            icon={record?.icon}
            symbol={token}
            iconSize={16}
            isOskaneToken={AddressUtils.isOskaneToken(record?.address)}
            isCrossChainToken={Boolean(record?.crossChainProvider)}
          />
        </BaseView>
      }
      rightIcon={
        <BaseIcon
          name="icon-chevrons-up-down"
          size={16}
          color={colors.background}
          style={{ marginLeft: 8 }}
        />
      }
    />
  )
}
