/*
 * Draws the search field, whose text belongs to the parent: typing and the clear button both go
 * out through `onTextChange`. Submitting hands the current text to `onSubmit`, and a spinner takes
 * the place of the search icon until its promise settles.
 */
import { useState } from 'react'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { Spinner } from '../Spinner'

interface Props {
  filteredSearch: string
  onTextChange: (text: string) => void
  onSubmit?: (text: string) => Promise<void>
}

export function SearchBar({ filteredSearch, onTextChange, onSubmit }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const [isSubmitting, setIsSubmitting] = useState(false)

  // Sends the `filteredSearch` of the last render, not the text of the submit event. Without
  // `onSubmit` the await ends at once. `finally` puts the icon back after a rejection too, but
  // doesn't swallow it, so `onSubmit` should turn expected failures into results.
  const submit = async () => {
    setIsSubmitting(true)
    try {
      await onSubmit?.(filteredSearch)
    } finally {
      setIsSubmitting(false)
    }
  }
  return (
    <BaseTextInput
      value={filteredSearch}
      setValue={onTextChange}
      onSubmitEditing={submit}
      placeholder={LL.DISCOVER_SEARCH()}
      inputMode="url"
      returnKeyType="go"
      autoCorrect={false}
      containerStyle={{ flex: 1, marginLeft: 16 }}
      style={{ paddingVertical: 8, paddingLeft: 0 }}
      leftIcon={
        isSubmitting ? (
          <Spinner color={colors.text} />
        ) : (
          <BaseIcon name="icon-search" size={16} color={colors.text} />
        )
      }
      leftIconAdornment={false}
      rightIcon={
        filteredSearch ? (
          <BaseIcon
            name="icon-x"
            size={16}
            color={colors.text}
            action={() => onTextChange('')}
            testID="search-clear"
          />
        ) : undefined
      }
      rightIconAdornment={false}
      testID="search-input"
    />
  )
}
