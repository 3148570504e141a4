/*
 * Fills the space of the NFT list with an error message and a button to try again. It keeps no
 * state: NFTScreen shows it when loading failed with no collections at hand, and passes its reload
 * as onRetry.
 */
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

export function NetworkErrorView({ onRetry }: { onRetry: () => void }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { iosOnlyTabBarBottomMargin } = useTabBarBottomMargin()
  // The content is centred in what the bottom margin leaves, so the margin also moves it up a
  // little.
  return (
    <BaseView
      flex={1}
      px={24}
      gap={8}
      alignItems="center"
      justifyContent="center"
      mb={iosOnlyTabBarBottomMargin}
    >
      <BaseIcon name="icon-alert-circle" size={72} color={colors.text} />
      <BaseText typographyFont="subTitleSemiBold" pt={16}>
        {LL.COMMON_WHOOPS()}
      </BaseText>
      <BaseText typographyFont="body" align="center">
        {LL.NFT_DOWNLOAD_ERROR()}
      </BaseText>
      <BaseButton variant="link" title={LL.COMMON_BTN_TRY_AGAIN()} action={onRetry} testID="nfts-retry" />
    </BaseView>
  )
}
