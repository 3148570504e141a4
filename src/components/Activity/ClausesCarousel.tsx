/*
 * Shows the clauses of a transaction as pages to swipe through, each a column of titled lines.
 * clausePage turns a clause into lines, ClauseDetail draws one line, and usePager supplies props
 * for the list and the index that the dots follow. The list, its pages and the pager share one
 * width; if they differed, a swipe could come to rest between two clauses.
 */
import { memo } from 'react'
import { FlatList } from 'react-native'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { PaginatedDot } from '@/components/Pagination/PaginatedDot'
import { usePager } from '@/components/Pagination/usePager'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useScreen } from '@/platform/screen'
import type { InterpretedClause } from '@/types'
import { type ClauseLine, clausePage } from './clausePage'

/** Leaves room for the margins of the screen and of the card. */
const MARGINS = 80

/**
 * One title with its value. With copy, a press puts copy.text on the clipboard, which can be
 * longer than what is on show: a recipient is shortened here yet copied in full. Without copy the
 * row is disabled and has no button role.
 */
function ClauseDetail({ title, value, copy, border }: ClauseLine & { border: boolean }) {
  const { colors } = useTheme()
  const { onCopyToClipboard } = useCopyClipboard()
  return (
    <BaseView py={12} style={{ borderBottomWidth: border ? 0.5 : 0, borderBottomColor: colors.separator }}>
      <BaseText typographyFont="buttonSecondary">{title}</BaseText>
      <BaseTouchable
        action={() => copy && onCopyToClipboard(copy.text, copy.name)}
        disabled={!copy}
        role={copy ? 'button' : undefined}
        style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 4 }}
      >
        <BaseText typographyFont="subSubTitle" numberOfLines={1} flexShrink={1}>
          {value}
        </BaseText>
        {copy ? <BaseIcon name="icon-copy" size={12} color={colors.text} /> : null}
      </BaseTouchable>
    </BaseView>
  )
}

type Props = { clausesMetadata: readonly InterpretedClause[] }

/** What a transaction does, a page for each clause. */
export const ClausesCarousel = memo(function ClausesCarousel({ clausesMetadata }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { formatLocale } = useFormatFiat()
  // A screen 390 wide gives pages of 310. The width is also the key of the list, so a rotation
  // mounts a new list instead of keeping a scroll offset measured in pages of the old width.
  const pageWidth = useScreen().width - MARGINS
  const { pageIdx, pager } = usePager(pageWidth)
  // A single clause needs neither scrolling nor dots. An empty list counts as not several too, and
  // leaves just the title.
  const hasSeveral = clausesMetadata.length > 1
  return (
    <BaseView w={100} bg={colors.card} borderRadius={16} py={16} alignItems="center" testID="ClausesCarousel">
      <BaseText typographyFont="subSubTitle" pb={8}>
        {LL.OUTCOMES()}
      </BaseText>
      <FlatList
        key={pageWidth}
        {...pager}
        data={clausesMetadata}
        keyExtractor={(_, index) => `clause-${index}`}
        initialNumToRender={1}
        windowSize={3}
        scrollEnabled={hasSeveral}
        style={{ width: pageWidth, flexGrow: 0 }}
        renderItem={({ item }) => (
          <BaseView style={{ width: pageWidth }}>
            {clausePage(item, LL, formatLocale).map((line, index, lines) => (
              <ClauseDetail key={line.title} {...line} border={index < lines.length - 1} />
            ))}
          </BaseView>
        )}
      />
      {hasSeveral ? (
        <BaseView pt={12}>
          <PaginatedDot
            pageIdx={pageIdx}
            maxPage={clausesMetadata.length}
            activeDotColor={colors.text}
            inactiveDotColor={colors.textDisabled}
          />
        </BaseView>
      ) : null}
    </BaseView>
  )
})
