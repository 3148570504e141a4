import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { resolveFont } from '@/design/components/BaseText'
import { lineHeightFor } from '@/design/theme/lineHeightFor'
import type { TypographyFont } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'
import { useLocale } from '@/i18n'

/**
 * What all rows of the history look like, worked out once for the list: many rows come on view within one frame
 * of a fling. For the same reason they are made of bare views and texts.
 */
export function useRowStyles() {
  const { colors } = useTheme()
  const locale = useLocale()
  return useMemo(() => {
    const { activityCard, card } = colors
    const text = (typographyFont: TypographyFont, color: string) => {
      const font = resolveFont({ typographyFont })
      return { ...font, lineHeight: lineHeightFor(locale, font), color }
    }
    return StyleSheet.create({
      card: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        marginTop: 8,
        padding: 13,
        borderRadius: 12,
        backgroundColor: card,
      },
      middle: { flex: 1 },
      heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
      shrinking: { flexShrink: 1 },
      amounts: { alignItems: 'flex-end' },
      time: text('captionRegular', activityCard.time),
      strong: text('bodySemiBold', activityCard.title),
      plain: text('body', activityCard.subtitleBold),
      label: text('body', activityCard.subtitleLight),
      name: text('bodyMedium', activityCard.subtitleBold),
      detail: text('smallCaptionMedium', activityCard.subtitleLight),
      swapDetail: text('smallCaptionMedium', activityCard.swap),
    })
  }, [colors, locale])
}

export type RowStyles = ReturnType<typeof useRowStyles>
