/*
 * Shows the languages in a sheet and passes the code of the tapped one to the host. The component
 * keeps no selection of its own: the mark follows `selectedLanguage`, so it moves only once the
 * host has passed the new code back. What it does keep is the sheet's snap position, which
 * `useScrollableList` needs to tell whether the list may scroll.
 */
import { BottomSheetFlatList, type BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { useScrollableList } from '@/design/hooks/useScrollableList'
import { useTheme } from '@/design/theme/useTheme'
import { type Locale, useI18nContext } from '@/i18n'
import { languages } from '@/types'

type Props = {
  /**
   * Compared with the `code` of each language; a value that matches none leaves every row
   * unmarked.
   */
  selectedLanguage: string
  /** The host stores the choice, switches the texts and closes the sheet. */
  handleSelectLanguage: (code: Locale) => void
  ref?: Ref<BottomSheetModal>
}

const snapPoints = ['50%', '75%', '90%']
/**
 * Defined once at module level: a component made anew on each drawing would count as another type,
 * and React would mount the separators again.
 */
const Separator = () => <BaseSpacer height={16} />

export function SelectLanguageBottomSheet({ selectedLanguage, handleSelectLanguage, ref }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Index into `snapPoints`: 0 stands for 50%, 2 for 90%.
  const [snapIndex, setSnapIndex] = useState(0)
  const { isListScrollable, ...listProps } = useScrollableList(languages, snapIndex, snapPoints.length)
  // `extraData` carries the selected code because that is not part of `data`; it tells the list to
  // draw its rows again when only the selection has changed.
  return (
    <BaseBottomSheet
      ref={ref}
      snapPoints={snapPoints}
      title={LL.SB_SELECT_LANGUAGE()}
      onChange={setSnapIndex}
    >
      <BaseSpacer height={16} />
      <BottomSheetFlatList
        data={languages}
        keyExtractor={({ code }) => code}
        extraData={selectedLanguage}
        ItemSeparatorComponent={Separator}
        scrollEnabled={isListScrollable}
        {...listProps}
        renderItem={({ item: { code, name } }) => {
          const isSelected = code === selectedLanguage
          return (
            <BaseTouchableBox
              testID={`language-${code}`}
              haptics="Light"
              action={() => handleSelectLanguage(code)}
              aria-selected={isSelected}
              // In the dark theme the primary colour is that of every card.
              bg={isSelected ? colors.button : colors.card}
            >
              <BaseText typographyFont="bodyBold" color={isSelected ? colors.textReversed : colors.text}>
                {name}
              </BaseText>
            </BaseTouchableBox>
          )
        }}
      />
    </BaseBottomSheet>
  )
}
