import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'

/** Stands where the next step would, while Android may not look for devices. */
export function GivePermissions({ onPress }: { onPress: () => void }) {
  const { LL } = useI18nContext()
  return (
    <BaseView gap={16}>
      <BaseText align="center">{LL.WALLET_LEDGER_ASK_PERMISSIONS_MESSAGE()}</BaseText>
      <BaseButton
        testID="ledger-give-permissions"
        w={100}
        title={LL.WALLET_LEDGER_ASK_PERMISSIONS_BUTTON()}
        action={onPress}
      />
    </BaseView>
  )
}
