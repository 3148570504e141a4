/*
 * Shows an address as a QR code, with a button that copies it and, where the account has a `.qsk`
 * name, a second one for the name. The address comes from the store and feeds the code, its spoken
 * label, the name lookup and the copy button, so they change together when another account is
 * selected.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { View } from 'react-native'
import QRCode from 'react-native-qrcode-svg'
import { nembraLogo } from '@/Assets/Img/nembraLogo'
import { useQns } from '@/chain/names/useQns'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { AddressUtils } from '@/utils/AddressUtils'
import { CopyTextButton } from './CopyTextButton'

type Props = { ref?: Ref<BottomSheetModal> }

/**
 * Side of both the box and the code. The logo of 52 takes up at most 52 × 52 of 200 × 200, just
 * under 7% of the area. Level H, the highest error correction of QR codes, makes up for the
 * modules it hides; a larger logo or a lower level would eat into that margin.
 */
const CODE_SIZE = 200

/** The selected account's address, to be paid to. */
export function QRCodeBottomSheet({ ref }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { address } = useAppSelector(selectSelectedAccount)
  const { name } = useQns({ address })
  // The code keeps its white ground in both themes, since readers expect dark modules on a light
  // one. The copy buttons have their text as key, so a switch of account replaces them and
  // "Copied" isn't carried over to another address. A name without `.qsk`, or an empty one, gets
  // no button.
  return (
    <BaseBottomSheet ref={ref} dynamicHeight>
      <BaseText typographyFont="subTitleSemiBold" align="center" role="heading">
        {LL.TITLE_QR_CODE_FOR_ACCOUNT()}
      </BaseText>
      <BaseSpacer height={8} />
      <BaseText typographyFont="subSubTitleLight" align="center">
        {LL.DESCRIPTION_QR_CODE_FOR_ACCOUNT()}
      </BaseText>
      <BaseSpacer height={40} />
      <View
        role="img"
        aria-label={address}
        style={{
          alignSelf: 'center',
          width: CODE_SIZE,
          height: CODE_SIZE,
          borderRadius: 21.44,
          overflow: 'hidden',
          backgroundColor: COLORS.WHITE,
        }}
      >
        <QRCode
          testID="QRCodeBottomSheet-code"
          value={address}
          ecl="H"
          size={CODE_SIZE}
          quietZone={10}
          logo={{ uri: nembraLogo }}
          logoSize={52}
          logoBackgroundColor="transparent"
        />
      </View>
      <BaseSpacer height={32} />
      <CopyTextButton
        key={address}
        testID="QRCodeBottomSheet-copy-address"
        title={AddressUtils.humanAddress(address)}
        text={address}
      />
      {name.includes('.qsk') ? (
        <>
          <BaseSpacer height={16} />
          <CopyTextButton key={name} testID="QRCodeBottomSheet-copy-name" title={name} text={name} />
        </>
      ) : null}
      <BaseSpacer height={40} />
      <BaseView flexDirection="row" justifyContent="center">
        <BaseIcon name="icon-info" size={20} color={colors.text} />
        <BaseText typographyFont="body" pl={8}>
          {LL.NETWORK_WARNING_QR_CODE_FOR_ACCOUNT()}
        </BaseText>
      </BaseView>
      <BaseSpacer height={16} />
    </BaseBottomSheet>
  )
}
