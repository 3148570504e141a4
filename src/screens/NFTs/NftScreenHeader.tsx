/*
 * Draws the fixed top row of the NFT screen: the title on one side, the selected network and the
 * button for changing the account on the other.
 */
import { ChangeAccountButtonPill } from '@/components/HeaderButtons/ChangeAccountButtonPill'
import { HeaderStyle } from '@/components/Headers/HeaderStyle'
import { SelectedNetworkViewer } from '@/components/SelectedNetworkViewer/SelectedNetworkViewer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * The sheet itself belongs to NFTScreen; the header only asks for it to be opened.
 */
type Props = { openSelectAccountBottomSheet: () => void }

export function NftScreenHeader({ openSelectAccountBottomSheet }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The network and the account button share an inner row, so HeaderStyle lays out two children,
  // not three.
  return (
    <BaseView w={100} style={HeaderStyle}>
      <BaseText typographyFont="subTitleSemiBold" color={colors.title} role="heading" testID="nfts_title">
        {LL.TITLE_NFTS()}
      </BaseText>
      <BaseView flexDirection="row" gap={8}>
        <SelectedNetworkViewer />
        <ChangeAccountButtonPill action={openSelectAccountBottomSheet} testID="NFTScreen_accounts" />
      </BaseView>
    </BaseView>
  )
}
