/*
 * Asks for the password of one cloud backup and hands it to the restore flow. The screen holds
 * only the typed text; useCloudRestore carries the steps and tells the screen through creation and
 * identity which prompt to open. Pressing proceed starts restore, and a PIN chosen in the modal
 * goes back to the hook through onPinChosen. Errors return the same way and appear under the
 * field.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { PasswordField } from '@/components/Inputs/PasswordField'
import { Layout } from '@/components/Layout/Layout'
import { CreatePasswordModal } from '@/components/Security/CreatePasswordModal'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import type { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { useAppSelector } from '@/store/hooks'
import { selectIsAppLoading } from '@/store/selectors/cacheSelectors'
import type { WalletsRouteParams } from '../routeParams'
import { useCloudRestore } from './useCloudRestore'

/** Opens one backup and makes its wallet. */
export function ImportMnemonicBackupPasswordScreen() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // The params are required here, unlike in the list of backups: without a wallet there is nothing
  // to open.
  const { params } = useRoute<RouteProp<WalletsRouteParams, typeof Routes.IMPORT_MNEMONIC_BACKUP_PASSWORD>>()
  // Taken from the store, not from this screen, so proceed is also disabled while other work holds
  // the app's loading flag.
  const isLoading = useAppSelector(selectIsAppLoading)
  // The hook is bound to the backup from the route; only the password is passed at the press.
  const { restore, onPinChosen, creation, identity } = useCloudRestore(params.wallet)
  const [password, setPassword] = useState('')
  // Despite its name, creation.isError is drawn as text, so it has to carry the message itself.
  // Both prompts stay mounted in the footer and open through the hook's state, not through
  // navigation, which keeps the typed password in place beneath them.
  return (
    <Layout
      safeAreaTestID="ImportMnemonicBackupPasswordScreen"
      body={
        <BaseView gap={16}>
          <BaseIcon name="icon-key" size={40} color={colors.text} style={{ alignSelf: 'center' }} />
          <BaseText typographyFont="subTitleSemiBold" align="center" role="heading">
            {isIOS() ? LL.BD_CLOUD_BACKUP_PASSWORD() : LL.BD_DRIVE_BACKUP_PASSWORD()}
          </BaseText>
          <BaseText typographyFont="body" align="center">
            {LL.BD_CLOUD_INSERT_PASSWORD()}
          </BaseText>
          <PasswordField
            testID="restore-password"
            autoFocus
            value={password}
            setValue={setPassword}
            placeholder={LL.BTN_ENTER_PASSWORD()}
            returnKeyType="done"
          />
          {creation.isError ? <BaseText color={colors.danger}>{creation.isError}</BaseText> : null}
        </BaseView>
      }
      footer={
        <>
          <BaseButton
            testID="restore-proceed"
            w={100}
            haptics="Light"
            title={LL.COMMON_PROCEED()}
            disabled={isLoading}
            action={() => void restore(password)}
          />
          <CreatePasswordModal isOpen={creation.isOpen} onClose={creation.onClose} onSuccess={onPinChosen} />
          <IdentityPrompt check={identity} />
        </>
      }
    />
  )
}
