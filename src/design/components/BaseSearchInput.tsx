/*
 * Draws a search field with an optional icon at its end, both inside one bordered row. The text
 * lives with the caller: `value` goes in and each change comes back through `setValue`. The icon
 * becomes a button when `onIconPress` is given and is mere decoration otherwise.
 */
import { memo } from 'react'
import { StyleSheet, TextInput } from 'react-native'
import { defaults } from '@/design/theme/typography'
import { useThemedStyles } from '@/design/theme/useThemedStyles'
import { useI18nContext } from '@/i18n'
import { isAndroid } from '@/platform/os'
import { BaseIcon } from './BaseIcon'
import { BaseTouchable } from './BaseTouchable'
import { BaseView } from './BaseView'
import type { IconName } from './Icon'
import { placeholderColor } from './placeholderColor'
import { spokenName } from './spokenName'

export type BaseSearchInputProps = {
  placeholder?: string
  value?: string
  /**
   * Without `value` the native input keeps its own text, and this callback still reports it.
   */
  setValue?: (text: string) => void
  testID?: string
  showIcon?: boolean
  iconName?: IconName
  iconSize?: number
  onIconPress?: () => void
}

// The e-mail keyboard neither capitalises nor corrects names of tokens and apps.
const androidKeyboard = { keyboardType: 'email-address', autoCorrect: false } as const

/**
 * `placeholder` is also the field's spoken name, so it should say what is searched even when the
 * text hides it. An icon without `onIconPress` is both disabled and hidden from screen readers,
 * which would otherwise announce a button that does nothing.
 */
export const BaseSearchInput = memo(function BaseSearchInput({
  placeholder = 'Search',
  value,
  setValue,
  testID,
  showIcon = true,
  iconName = 'icon-search',
  iconSize = 24,
  onIconPress,
}: BaseSearchInputProps) {
  const { LL } = useI18nContext()
  // The row carries the visible border; the input's own is transparent. `minWidth: 0` lets the
  // input shrink in the row, since a browser would otherwise hold it at its natural width and push
  // the icon out.
  const { styles, theme } = useThemedStyles(({ colors }) =>
    StyleSheet.create({
      row: { borderWidth: 1, borderColor: colors.cardBorder },
      input: {
        flex: 1,
        minWidth: 0,
        color: colors.text,
        backgroundColor: colors.card,
        borderColor: colors.transparent,
        borderWidth: 1,
        borderRadius: 8,
        fontSize: defaults.body.fontSize,
        fontFamily: defaults.body.fontFamily,
        paddingVertical: 12,
        paddingLeft: 16,
        paddingRight: 8,
      },
      icon: { paddingVertical: 12, paddingLeft: 8, paddingRight: 16 },
    }),
  )
  // `w` is a percentage here, so 100 means the full width of the parent.
  return (
    <BaseView w={100} flexDirection="row" borderRadius={8} bg={theme.colors.card} style={styles.row}>
      <TextInput
        role="searchbox"
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={placeholderColor(theme.isDark)}
        {...(isAndroid() && androidKeyboard)}
        onChangeText={setValue}
        value={value}
        testID={testID}
        style={styles.input}
      />
      {showIcon ? (
        <BaseTouchable
          action={onIconPress}
          disabled={!onIconPress}
          aria-hidden={!onIconPress}
          aria-label={spokenName(iconName, LL)}
        >
          <BaseIcon
            name={iconName}
            size={iconSize}
            color={theme.colors.text}
            style={styles.icon}
            testID="magnify"
          />
        </BaseTouchable>
      ) : null}
    </BaseView>
  )
})
