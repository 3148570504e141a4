/*
 * Shows a phrase or a private key as placeholder text under a blur, and swaps in the real text
 * when tapped. One flag, isCovered, drives the text, the blur, the icon and the label for screen
 * readers together. Each tap is also reported to the parent through onToggle. A malformed phrase
 * is logged by the kind of its fault, and the screen is then left after a short delay.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { PlatformBlur } from '@/components/PlatformBlur/PlatformBlur'
import { SecretCover } from '@/components/Security/SecretCover'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useThemedStyles } from '@/design/theme/useThemedStyles'
import { useI18nContext } from '@/i18n'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { type BackupDetails, isPhrase, phraseFaults } from './BackupDetails'

type Props = {
  backupDetails: BackupDetails
  /** Names the caller in the log. */
  souceScreen: string
  /**
   * Called on covering as well as on uncovering, with no word of which it was, so the caller must
   * bear repeated calls.
   */
  onToggle: () => void
}

/**
 * Milliseconds between finding a faulty phrase and going back.
 */
const LEAVING_DELAY = 400
/** Words can be read through the blur of an iPhone, and by a screen reader through any cover. */
const DOTS = '••••••'
/**
 * Upper bound of the word size as well as the size used before the box has been measured.
 */
const FONT_SIZE = 14
/** Of a wide letter, in parts of the font size. */
const LETTER_WIDTH = 0.66

/** The secret under a cover that a tap takes off and puts back. */
export function BackupDetailsCard({ backupDetails, souceScreen, onToggle }: Props) {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  // Starts covered, so the secret isn't in the rendered text until the first tap.
  const [isCovered, setIsCovered] = useState(true)
  // Zero until the first layout. In a box 300 wide a word gets 24%, or 72; eight letters then
  // allow 72 / (8 × 0.66) ≈ 13.6, which is used, while six would allow about 18.2 and are held at
  // 14.
  const [boxWidth, setBoxWidth] = useState(0)
  const { styles, theme } = useThemedStyles(({ colors }) =>
    StyleSheet.create({
      card: {
        flexDirection: 'row',
        borderWidth: 1,
        borderRadius: 8,
        borderColor: colors.mnemonicCardBorder,
        overflow: 'hidden',
      },
      secret: { flex: 1, backgroundColor: colors.mnemonicCardBackground, paddingVertical: 12 },
      words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 12 },
      eye: {
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: 8,
        backgroundColor: colors.toggleMnemonicButtonBackground,
        borderLeftWidth: 1,
        borderLeftColor: colors.mnemonicCardBorder,
      },
    }),
  )

  // A private key skips the check, since phraseFaults judges words. A phrase of 11 filled-in words
  // gives one fault, for its length; an empty word among 12 gives another kind. Several faults are
  // logged one by one, but lead to a single departure.
  useEffect(() => {
    const faults = isPhrase(backupDetails) ? phraseFaults(backupDetails) : []
    if (faults.length === 0) return
    for (const fault of faults) {
      error(ERROR_EVENTS.MNEMONIC, `UI MnemonicCard ${fault} from : ${souceScreen}`)
    }
    const leaving = setTimeout(() => {
      // With no screen to return to, the card stays where it is.
      if (navigation.canGoBack()) navigation.goBack()
    }, LEAVING_DELAY)
    // Without this, a timer still running after the card is gone, or after the details have
    // changed, could send the user back from another screen.
    return () => clearTimeout(leaving)
  }, [backupDetails, souceScreen, navigation])

  /** Browsers shrink no text by themselves, and would cut a long word. */
  const fontSizeOf = (word: string) =>
    boxWidth ? Math.min(FONT_SIZE, (boxWidth * 0.24) / (word.length * LETTER_WIDTH)) : FONT_SIZE

  const toggle = () => {
    void triggerImpact({ level: 'Light' })
    setIsCovered(!isCovered)
    onToggle()
  }
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      role="button"
      aria-label={isCovered ? LL.TAP_TO_VIEW() : undefined}
      onPress={toggle}
      testID="backup-details-card"
      style={styles.card}
    >
      <BaseView style={styles.secret}>
        {isPhrase(backupDetails) ? (
          <BaseView style={styles.words} onLayout={event => setBoxWidth(event.nativeEvent.layout.width)}>
            {backupDetails.map((word, index) => (
              <BaseText
                key={index}
                testID={`word-${index}`}
                typographyFont="bodyMedium"
                fontSize={fontSizeOf(isCovered ? DOTS : word)}
                align="center"
                numberOfLines={1}
                adjustsFontSizeToFit
                containerStyle={{ width: '24%' }}
              >
                {isCovered ? DOTS : word}
              </BaseText>
            ))}
          </BaseView>
        ) : (
          <BaseText typographyFont="bodyMedium" px={12} testID="private-key">
            {isCovered ? backupDetails.replace(/./g, '0') : backupDetails}
          </BaseText>
        )}
        {isCovered ? (
          <PlatformBlur
            backgroundColor={theme.colors.mnemonicCardBackground}
            text={LL.TAP_TO_VIEW()}
            showTextOnIOS
          />
        ) : null}
        <SecretCover />
      </BaseView>
      <BaseView style={styles.eye}>
        <BaseIcon
          name={isCovered ? 'icon-eye-off' : 'icon-eye'}
          size={16}
          color={theme.colors.text}
          testID="toggle-mnemonic-visibility"
        />
      </BaseView>
    </TouchableOpacity>
  )
}
