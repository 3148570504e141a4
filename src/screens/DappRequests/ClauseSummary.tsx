/*
 * Draws one entry of a transaction request as a small card: its title and, below it, the
 * recipient. Both texts arrive ready for display from `askedClauses`, so nothing is worked out
 * here. An entry without `to` shows the title alone, with no empty row.
 */
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { AskedClause } from './askedClauses'

/** What one clause does: how much of what, and to whom. */
export function ClauseSummary({ title, to }: AskedClause) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseView bg={colors.card} borderRadius={12} px={12} py={12} gap={4} mb={8} testID="asked-clause">
      <BaseText typographyFont="subTitleSemiBold">{title}</BaseText>
      {to ? (
        <BaseView flexDirection="row" flexWrap="wrap" gap={4}>
          <BaseText typographyFont="captionRegular">{LL.TO()}</BaseText>
          <BaseText typographyFont="captionRegular" flexShrink={1}>
            {to}
          </BaseText>
        </BaseView>
      ) : null}
    </BaseView>
  )
}
