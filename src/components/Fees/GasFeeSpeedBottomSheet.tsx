/*
 * Lets the user try out a speed and see its time and fees before applying it. The buttons change a
 * local draft, from which the rows and the warning are worked out anew on each render. Nothing
 * reaches the parent's choice until the apply button, which hands the draft to
 * setSelectedFeeOption and then closes the sheet.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type ReactNode, type Ref, useState } from 'react'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { ZEMT } from '@/constants/tokens'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { FeeOptions } from '@/transactions/fees/FeeOption'
import { GasPriceCoefficient } from '@/types'
import type { BigNumberUtils } from '@/utils/BigNutils'
import { ButtonBar } from './ButtonBar'
import { ExpectedTime } from './ExpectedTime'
import { FeeAlert } from './FeeAlert'
import { feeText } from './feeFigures'
import { SheetHeading } from './SheetHeading'

type Props = {
  options: FeeOptions
  selectedFeeOption: GasPriceCoefficient
  setSelectedFeeOption: (speed: GasPriceCoefficient) => void
  onClose: () => void
  /**
   * Leads to a warning only while the draft is the REGULAR speed; MEDIUM and HIGH do not show it.
   */
  isBaseFeeRampingUp: boolean
  /** Symbol of the fee token. */
  selectedDelegationToken: string
  ref?: Ref<BottomSheetModal>
}

/**
 * Takes its value as children, so that the time with its icon and the plain amounts can share one
 * row layout.
 */
function ResultRow({ caption, children }: { caption: string; children: ReactNode }) {
  const { colors } = useTheme()
  return (
    <BaseView flexDirection="row" justifyContent="space-between" gap={12}>
      <BaseText typographyFont="captionSemiBold" color={colors.editSpeedBs.subtitle}>
        {caption}
      </BaseText>
      {children}
    </BaseView>
  )
}

export function GasFeeSpeedBottomSheet({
  options,
  selectedFeeOption,
  setSelectedFeeOption,
  onClose,
  isBaseFeeRampingUp,
  selectedDelegationToken,
  ref,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { formatValue } = useFormatFiat()
  // A draft: the figures below follow it, while selectedFeeOption keeps the applied speed until
  // apply runs.
  const [speed, setSpeed] = useState(selectedFeeOption)

  // The button group is told its selection by string id, so each speed is also turned into text;
  // the original value stays in speed, and a press puts that into the draft without parsing it
  // back.
  const buttons = [
    { speed: GasPriceCoefficient.REGULAR, label: LL.SEND_FEE_SLOW() },
    { speed: GasPriceCoefficient.MEDIUM, label: LL.SEND_FEE_NORMAL() },
    { speed: GasPriceCoefficient.HIGH, label: LL.SEND_FEE_FAST() },
  ].map(button => ({ ...button, id: String(button.speed) }))

  // Both fees go through the same formatter and carry the fee token's symbol, as the options are
  // given in that token.
  const amount = (fee: BigNumberUtils, testID: string) => (
    <BaseText typographyFont="bodySemiBold" testID={testID}>
      {`${feeText(fee, formatValue)} ${selectedDelegationToken}`}
    </BaseText>
  )
  const apply = () => {
    setSelectedFeeOption(speed)
    onClose()
  }
  // Looked up by the draft, not the applied speed: choosing HIGH shows the fees of HIGH while
  // REGULAR may still be in force. Of the two, maxFee gets a row only when the fee token is ZEMT.
  const { estimatedFee, maxFee } = options[speed]
  const { result } = colors.editSpeedBs
  return (
    <BaseBottomSheet ref={ref} dynamicHeight contentStyle={{ gap: 24 }}>
      <SheetHeading icon="icon-thunder" title={LL.EDIT_SPEED()} description={LL.EDIT_SPEED_DESC()} />
      <BaseButtonGroupHorizontal
        buttons={buttons}
        selectedButtonIds={[String(speed)]}
        action={button => setSpeed(button.speed)}
      />
      <BaseView
        p={16}
        gap={12}
        borderRadius={8}
        bg={result.background}
        style={{ borderWidth: 1, borderColor: result.border }}
      >
        <ResultRow caption={LL.SEND_ESTIMATED_TIME()}>
          <ExpectedTime speed={speed} />
        </ResultRow>
        <ResultRow caption={LL.ESTIMATED_FEE()}>{amount(estimatedFee, 'SPEED_ESTIMATED_FEE')}</ResultRow>
        {selectedDelegationToken === ZEMT.symbol ? (
          <ResultRow caption={LL.MAX_FEE()}>{amount(maxFee, 'SPEED_MAX_FEE')}</ResultRow>
        ) : null}
        {isBaseFeeRampingUp && speed === GasPriceCoefficient.REGULAR ? (
          <FeeAlert kind="warningAlert" message={LL.BASE_FEE_RAMPING_UP()} testID="BASE_FEE_RAMPING_UP" />
        ) : null}
      </BaseView>
      <ButtonBar
        onCancel={onClose}
        onApply={apply}
        cancelTestID="GAS_FEE_SPEED_CANCEL"
        applyTestID="GAS_FEE_SPEED_APPLY"
      />
    </BaseBottomSheet>
  )
}
