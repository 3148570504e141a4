/*
 * Heads a collection's page with its picture, name and description, and offers two actions: hiding
 * or showing the collection, and reporting it. Hiding goes through useToggleCollection, whose
 * isBlacklisted also sets the look of the button. Reporting opens a bottom sheet that is rendered
 * here along with the header.
 */
import { NFTMedia } from '@/components/NFT/NFTMedia'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { NFTMediaType, type NftCollection } from '@/types'
import { useToggleCollection } from '../hooks/useToggleCollection'
import { NFTReportCollectionBottomsheet } from '../report/NFTReportCollectionBottomsheet'

/**
 * Kept outside the component, so the picture gets the same style object on each render.
 */
const PICTURE = { width: 80, height: 80, borderRadius: 12 }

/** What the collection is, and what can be done about it. */
export function HeaderComponent({ collection }: { collection: NftCollection }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // The button names what a press will do, not the present state: a hidden collection shows the
  // open eye and the text for showing it, a visible one the crossed eye and the text for hiding
  // it.
  const { onToggleCollection, isBlacklisted } = useToggleCollection(collection)
  // The report button only opens the sheet. The sheet gets the collection's address and closes
  // itself through onClose.
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // The default serves the type of NFTMedia's uri when a collection has no image. Whether a
  // picture is drawn depends on mediaType alone.
  const { address, name, description, image = '', mediaType } = collection
  // For a media type other than IMAGE the picture is left out, and the name with its buttons takes
  // the whole row. A missing or empty description drops its label too, so no heading stands over
  // nothing. The title for the collectibles comes last, right above the tiles that follow this
  // header.
  return (
    <BaseView gap={16} pb={16}>
      <BaseView flexDirection="row" gap={16}>
        {mediaType === NFTMediaType.IMAGE ? <NFTMedia uri={image} styles={PICTURE} /> : null}
        <BaseView flex={1} gap={12}>
          <BaseText typographyFont="subTitleSemiBold" numberOfLines={2}>
            {name}
          </BaseText>
          <BaseView flexDirection="row" gap={8}>
            <BaseButton
              size="sm"
              style={{ gap: 6 }}
              haptics="Light"
              title={isBlacklisted ? LL.COMMON_SHOW() : LL.COMMON_HIDE()}
              leftIcon={
                <BaseIcon
                  name={isBlacklisted ? 'icon-eye' : 'icon-eye-off'}
                  size={14}
                  color={colors.textReversed}
                />
              }
              action={onToggleCollection}
              testID="toggle-collection"
            />
            <BaseButton
              size="sm"
              style={{ gap: 6 }}
              haptics="Light"
              title={LL.COMMON_REPORT()}
              leftIcon={<BaseIcon name="icon-alert-triangle" size={14} color={colors.textReversed} />}
              action={onOpen}
              testID="report-collection"
            />
          </BaseView>
        </BaseView>
      </BaseView>
      {description ? (
        <BaseView gap={4}>
          <BaseText typographyFont="body">{LL.SB_DESCRIPTION()}</BaseText>
          <BaseText typographyFont="bodyBold">{description}</BaseText>
        </BaseView>
      ) : null}
      <BaseText typographyFont="subSubTitleSemiBold" role="heading">
        {LL.SB_COLLECTIBLES()}
      </BaseText>
      <NFTReportCollectionBottomsheet ref={ref} nftAddress={address} onClose={onClose} />
    </BaseView>
  )
}
