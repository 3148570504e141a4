/*
 * Shows a large button for receiving an NFT, with two lines of advice below it. NFTScreen puts it
 * at the head of its empty list and opens the account's QR code on a press.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/** For whoever has no NFT yet. */
export function ImportNFTView({ onImportPress }: { onImportPress: () => void }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // The view imports nothing itself and keeps no state; the press goes straight to onImportPress.
  // Its padding of 120 above places it, as it doesn't fill the height of the list it heads.
  return (
    <BaseView alignItems="center" pt={120} pb={32} gap={16} testID="ImportNFTView">
      <BaseTouchableBox
        action={onImportPress}
        w={140}
        flexDirection="column"
        justifyContent="center"
        innerContainerStyle={{ height: 100 }}
        testID="receive-nft"
      >
        <BaseIcon name="icon-arrow-down" size={38} color={colors.text} />
        <BaseText typographyFont="bodyMedium">{LL.RECEIVE_NFT()}</BaseText>
      </BaseTouchableBox>
      <BaseView alignItems="center">
        <BaseText typographyFont="body">{LL.DONT_SEE_NFTS_1()}</BaseText>
        <BaseText typographyFont="body">{LL.DONT_SEE_NFTS_2()}</BaseText>
      </BaseView>
    </BaseView>
  )
}
