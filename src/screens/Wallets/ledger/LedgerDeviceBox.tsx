/*
 * Shows one scanned Ledger as a selectable box, with its name above its id. It keeps no state: the
 * parent decides which device is selected and what a press does. The id, cut to one line, tells
 * devices of the same name apart.
 */
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { ScannedLedgerDevice } from '@/ledger/LedgerScanner'
import { ChoiceBox } from './ChoiceBox'
import { ledgerName } from './ledgerName'

type Props = { device: ScannedLedgerDevice; onPress: () => void; isSelected: boolean }

export function LedgerDeviceBox({ device, onPress, isSelected }: Props) {
  const { colors } = useTheme()
  return (
    <ChoiceBox testID={`ledger-device-${device.id}`} isSelected={isSelected} onPress={onPress}>
      <BaseView flex={1} gap={4}>
        <BaseText typographyFont="subSubTitleMedium">{ledgerName(device)}</BaseText>
        <BaseText typographyFont="captionRegular" color={colors.subtitle} numberOfLines={1}>
          {device.id}
        </BaseText>
      </BaseView>
    </ChoiceBox>
  )
}
