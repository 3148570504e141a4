/*
 * Lists the wallets with their backup state and passes a pressed one to `onPress`. `backupState`
 * sorts each device into a variant, and that one value decides the look of the row, whether it can
 * be pressed and what stands at its right: a chevron, or a text saying that it can't be backed up.
 */
import { CardWithHeader } from '@/components/Cards/CardWithHeader'
import { WalletBackupStatusRow } from '@/components/Security/WalletBackupStatusRow'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import type { Device } from '@/types'
import { backupState } from './backupState'

interface Props {
  devices: Device[]
  /**
   * Not called for wallets that can't be backed up, as their rows are disabled.
   */
  onPress: (device: Device) => void
}

/** Which wallets are backed up, each leading to its backup. */
export function DevicesBackupState({ devices, onPress }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseView gap={8}>
      <BaseText typographyFont="bodySemiBold">{LL.SB_BACKUP_WALLET()}</BaseText>
      <BaseText typographyFont="captionRegular">{LL.BD_BACKUP_RECOVERY_PHRASE()}</BaseText>
      <CardWithHeader title={LL.SB_YOUR_WALLETS()} iconName="icon-wallet">
        <BaseView gap={8}>
          {devices.map((device, index) => {
            // Worked out afresh on each render, so a device that has just been backed up changes
            // its row as soon as the parent passes the new list.
            const variant = backupState(device)
            // `neutral` is the variant of a wallet that can't be backed up from here; any other
            // leads on to the backup.
            const isLocal = variant !== 'neutral'
            return (
              <WalletBackupStatusRow
                key={device.rootAddress}
                testID={`deviceBackupStateRow_${index}`}
                variant={variant}
                title={device.alias}
                disabled={!isLocal}
                onPress={() => onPress(device)}
                rightElement={
                  isLocal ? (
                    <BaseIcon name="icon-chevron-right" size={16} color={COLORS.DARK_PURPLE} />
                  ) : (
                    <BaseText typographyFont="captionRegular" color={COLORS.GREY_500}>
                      {LL.BD_CANT_BE_BACKED_UP()}
                    </BaseText>
                  )
                }
              />
            )
          })}
        </BaseView>
      </CardWithHeader>
    </BaseView>
  )
}
