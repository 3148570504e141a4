/*
 * Holds one alert row and two wrappers that decide whether to show it for a lack of funds. The
 * estimate picks between the wrappers: one for when some token can still pay, the other for when
 * none can. Each wrapper returns null while its balance flag is true.
 */
import { ZEMT } from '@/constants/tokens'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * The kind is also the key of the theme's colour set, so a new kind needs an entry of that name
 * with background, icon and text.
 */
type Props = { kind: 'warningAlert' | 'errorAlert'; message: string; testID?: string }

export function FeeAlert({ kind, message, testID }: Props) {
  const { colors } = useTheme()
  const { background, icon, text } = colors[kind]
  return (
    <BaseView
      flexDirection="row"
      gap={12}
      px={12}
      py={8}
      borderRadius={6}
      bg={background}
      aria-live="polite"
      testID={testID}
    >
      <BaseIcon name="icon-alert-triangle" size={16} color={icon} />
      <BaseText typographyFont="captionRegular" color={text} flexShrink={1}>
        {message}
      </BaseText>
    </BaseView>
  )
}

type NoZemtProps = { delegationToken: string; isEnoughBalance: boolean }

/** Another token could pay. */
export function NoZemtBalanceAlert({ delegationToken, isEnoughBalance }: NoZemtProps) {
  const { LL } = useI18nContext()
  // Limited to ZEMT: with another fee token selected, a short balance draws nothing here.
  if (isEnoughBalance || delegationToken !== ZEMT.symbol) return null
  return <FeeAlert kind="errorAlert" message={LL.NO_ZEMT_BALANCE()} testID="NO_ZEMT_BALANCE" />
}

export function NoTokensAvailableForFee({ isEnoughBalance }: Pick<NoZemtProps, 'isEnoughBalance'>) {
  const { LL } = useI18nContext()
  if (isEnoughBalance) return null
  return <FeeAlert kind="errorAlert" message={LL.NO_TOKENS_AVAILABLE_FOR_FEE()} testID="NO_TOKENS_FOR_FEE" />
}
