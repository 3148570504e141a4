/*
 * Shows a centred spinner with a label while `isLoading` is true. Otherwise it returns null, so a
 * list that places it as its footer gives it no room once loading ends.
 */
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { Spinner } from '../Spinner'

export function LoadingMoreFooter({ isLoading }: { isLoading: boolean }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  return isLoading ? (
    <BaseView flexDirection="row" justifyContent="center" gap={8} py={16} testID="loading-more">
      <Spinner color={colors.text} />
      <BaseText typographyFont="bodyMedium">{LL.LOADING_MORE()}</BaseText>
    </BaseView>
  ) : null
}
