/*
 * Shows a phrase as numbered words, three to a row, that start covered. A single flag drives the
 * cover: it swaps the words for dots, lays the blur over them, and picks the icon and the label
 * for screen readers. The flag lives in the card, so a card mounted anew is covered again.
 */
import { useState } from 'react'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { PlatformBlur } from '@/components/PlatformBlur/PlatformBlur'
import { SecretCover } from '@/components/Security/SecretCover'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/** The numbered words under a cover that a tap takes off and puts back. */
export function MnemonicCard({ mnemonicArray }: { mnemonicArray: string[] }) {
  const { LL } = useI18nContext()
  const { colors, isDark } = useTheme()
  // Starts covered, so that opening the sheet doesn't yet show the words.
  const [isCovered, setIsCovered] = useState(true)
  const toggle = () => {
    void triggerImpact({ level: 'Light' })
    setIsCovered(!isCovered)
  }
  // The whole card is the button. Once uncovered it has no label of its own, so that a screen
  // reader can read the words instead. Numbers start at 1: index 0 shows as "1. ••••" when
  // covered. The dots have the same length for each word and so don't hint at it.
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      role="button"
      aria-label={isCovered ? LL.TAP_TO_VIEW() : undefined}
      onPress={toggle}
      testID="mnemonic-card"
      style={[styles.card, { backgroundColor: colors.card }]}
    >
      <BaseView style={styles.words}>
        {mnemonicArray.map((word, index) => (
          <BaseText
            key={index}
            testID={`word-${index}`}
            typographyFont="bodyMedium"
            numberOfLines={1}
            adjustsFontSizeToFit
            containerStyle={{ width: '33%' }}
          >
            {/* Words can be read through the blur of an iPhone, and by a screen reader through any cover. */}
            {isCovered ? `${index + 1}. ••••` : `${index + 1}. ${word}`}
          </BaseText>
        ))}
        {isCovered ? <PlatformBlur backgroundColor={colors.card} text={LL.TAP_TO_VIEW()} /> : null}
        <SecretCover />
      </BaseView>
      <BaseView style={[styles.eye, { backgroundColor: colors.primary }]}>
        <BaseIcon
          name={isCovered ? 'icon-eye-off' : 'icon-eye'}
          size={16}
          color={isDark ? colors.text : colors.card}
        />
      </BaseView>
    </TouchableOpacity>
  )
}

/**
 * The two columns add up to 92% + 8% = 100%. Three words of 33% take 99% of the inner width, so
 * the fourth wraps: 12 words make 4 rows.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', borderRadius: 16, overflow: 'hidden' },
  words: { width: '92%', flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, padding: 16 },
  eye: { width: '8%', alignItems: 'center', justifyContent: 'center' },
})
