/*
 * Fills the space it is given with a centred icon and a translated message. It keeps no state and
 * offers no retry, so whoever renders it decides when it appears and when it goes.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/** In the place of a page that didn't load. */
export function UnreachablePage({ testID }: { testID?: string }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  return (
    <BaseView flex={1} alignItems="center" justifyContent="center" gap={16} testID={testID}>
      <BaseIcon name="icon-disconnect" size={40} color={colors.text} />
      <BaseText typographyFont="body">{LL.BROWSER_HISTORY_ADDRESS_ERROR()}</BaseText>
    </BaseView>
  )
}
