/*
 * Lists the stored URLs as cards and marks the one in use. Pressing a card chooses its URL and
 * closes the sheet; the plus icon only switches the parent to the form, leaving the sheet open.
 * The list is the bottom sheet library's own, so that scrolling works together with the sheet's
 * drag gesture.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = {
  /**
   * Must hold no duplicates, as each URL is also its row's key.
   */
  urls: string[]
  selectedDelegationUrl?: string
  setSelectedDelegationUrl: (url: string) => void
  setAddUrlMode: (isOn: boolean) => void
  onCloseBottomSheet: () => void
}

/**
 * Declared outside the component so that its identity is stable; an inline one would be a new
 * component type on each render and be remounted.
 */
const Gap = () => <BaseSpacer height={8} />

export function UrlList({
  urls,
  selectedDelegationUrl,
  setSelectedDelegationUrl,
  setAddUrlMode,
  onCloseBottomSheet,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Choosing comes before closing, since the parent drops the delegation on dismissal if no URL is
  // chosen by then.
  const pick = (url: string) => {
    setSelectedDelegationUrl(url)
    onCloseBottomSheet()
  }
  return (
    <>
      <BaseView flexDirection="row" justifyContent="space-between">
        <BaseText typographyFont="subTitleBold" role="heading">
          {LL.SEND_DELEGATION_SELECT_URL()}
        </BaseText>
        <BaseIcon
          name="icon-plus"
          size={24}
          color={colors.text}
          haptics="Light"
          testID="UrlList_addUrlButton"
          aria-label={LL.SEND_DELEGATION_ADD_URL()}
          action={() => setAddUrlMode(true)}
        />
      </BaseView>
      <BottomSheetFlatList
        data={urls}
        keyExtractor={(url: string) => url}
        ItemSeparatorComponent={Gap}
        renderItem={({ item, index }: { item: string; index: number }) => (
          <BaseCard
            testID={`Delegation_URL_${index}`}
            selected={item === selectedDelegationUrl}
            onPress={() => pick(item)}
          >
            <BaseText typographyFont="bodyMedium" flexShrink={1}>
              {item}
            </BaseText>
          </BaseCard>
        )}
      />
    </>
  )
}
