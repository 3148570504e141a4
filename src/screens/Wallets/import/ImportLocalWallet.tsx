/*
 * Draws the screen that imports a wallet from text and wires its box, buttons and sheets to
 * useImport, which holds the text, the error and the reading. The main button has two roles: it
 * opens the cloud list when the box is empty and the cloud has one to offer, and verifies the text
 * otherwise. A keystore file takes a detour, as the hook opens the password sheet drawn here and
 * goes on from unlockKeystore. Once the text is read, storing the wallet goes through
 * CreatePasswordModal or IdentityPrompt, both drawn in the footer.
 */
import { Keyboard } from 'react-native'
import { DismissKeyboardView } from '@/components/Layout/DismissKeyboardView'
import { Layout } from '@/components/Layout/Layout'
import { SelectDerivationPathBottomSheet } from '@/components/Pickers/SelectDerivationPathBottomSheet'
import { CreatePasswordModal } from '@/components/Security/CreatePasswordModal'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { DEMO_PHRASE } from '@/constants/settings'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { readClipboard } from '@/platform/clipboard'
import { useAppSelector } from '@/store/hooks'
import { selectAreDevFeaturesEnabled } from '@/store/selectors/preferenceSelectors'
import { useCloudImport } from '../cloud/useCloudImport'
import { ImportWalletInput } from './ImportWalletInput'
import { UnlockKeystoreBottomSheet } from './UnlockKeystoreBottomSheet'
import { useImport } from './useImport'

/** One text box takes a phrase, a private key or a keystore file. */
export function ImportLocalWallet() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // Opened and hidden by useImport through the two callbacks below, whereas pathSheet is opened by
  // the derivation path row on this screen.
  const keystoreSheet = useBottomSheetModal()
  const pathSheet = useBottomSheetModal()
  const { input, setInput, inputError, refuse, setPath, verify, unlockKeystore, onPinChosen, ...rest } =
    useImport({ askForKeystorePassword: keystoreSheet.onOpen, hideKeystoreSheet: keystoreSheet.onClose })
  const { creation, identity } = rest
  const cloud = useCloudImport()
  // Typed text takes precedence over the cloud. With an empty box and a list on offer the main
  // button opens that list; one typed character turns it back into "verify". With an empty box and
  // no list it is disabled, and refuse is its disabledAction, which puts the invalid data error
  // under the box.
  const offersCloud = !input && cloud.offersList
  const hasDevFeatures = useAppSelector(selectAreDevFeaturesEnabled)

  const paste = async () => {
    // A clipboard that can't be read counts as an empty one: both give '', and the return below
    // leaves the text and any error in the box as they were.
    const text = await readClipboard().catch(() => '')
    if (!text) return
    // Replaces the whole text rather than inserting at the cursor. It is the hook's setInput, so
    // an error about the former text goes too.
    setInput(text)
    void triggerImpact({ level: 'Light' })
    Keyboard.dismiss()
  }
  const clear = () => {
    void triggerImpact({ level: 'Light' })
    // Also removes the error, as setInput resets it on each change.
    setInput('')
  }
  const importDemo = () => {
    setInput(DEMO_PHRASE)
    // The phrase is passed on explicitly because setInput shows only in the next render: verify()
    // without an argument would still read the text that was in the box before the press.
    void verify(DEMO_PHRASE)
  }

  return (
    <Layout
      safeAreaTestID="ImportLocalWallet"
      title={LL.TITLE_WALLET_IMPORT_LOCAL()}
      body={
        <DismissKeyboardView>
          <BaseView gap={16}>
            {hasDevFeatures ? (
              <BaseButton
                testID="import-demo"
                variant="link"
                size="md"
                title="DEV:DEMO"
                action={importDemo}
              />
            ) : null}
            <BaseText typographyFont="body">{LL.BD_WALLET_IMPORT_LOCAL()}</BaseText>
            <BaseView flexDirection="row" justifyContent="flex-end" gap={16}>
              <BaseIcon
                testID="import-paste"
                name="icon-copy"
                aria-label={LL.COMMON_BTN_PASTE()}
                color={colors.text}
                action={paste}
              />
              <BaseIcon
                testID="import-clear"
                name="icon-trash"
                aria-label={LL.COMMON_BTN_CLEAR()}
                color={colors.text}
                action={clear}
              />
            </BaseView>
            <ImportWalletInput value={input} onChangeText={setInput} isError={inputError !== ''} />
            {inputError ? (
              <BaseText testID="import-error" typographyFont="body" color={colors.danger} aria-live="polite">
                {inputError}
              </BaseText>
            ) : null}
            <BaseTouchableBox
              testID="open-derivation-paths"
              haptics="Medium"
              action={pathSheet.onOpen}
              justifyContent="space-between"
            >
              <BaseText typographyFont="bodyMedium">{LL.COMMON_LBL_DERIVATION_PATH()}</BaseText>
              <BaseIcon name="icon-chevron-right" size={20} color={colors.text} />
            </BaseTouchableBox>
          </BaseView>
        </DismissKeyboardView>
      }
      footer={
        <BaseView gap={8}>
          {creation.isError ? <BaseText color={colors.danger}>{creation.isError}</BaseText> : null}
          <BaseButton
            testID="import-verify"
            w={100}
            haptics="Light"
            title={offersCloud ? LL.BTN_OR_USE_ICLOUD() : LL.BTN_IMPORT_WALLET_VERIFY()}
            leftIcon={
              offersCloud ? (
                <BaseIcon
                  name="icon-cloud"
                  size={16}
                  color={colors.textReversed}
                  style={{ marginRight: 8 }}
                />
              ) : undefined
            }
            isLoading={cloud.isListLoading}
            action={offersCloud ? cloud.openList : () => void verify()}
            disabled={!input && !offersCloud}
            disabledAction={refuse}
            disabledActionHaptics="Heavy"
          />
          {cloud.isDriveOffered ? (
            <BaseButton
              testID="import-from-drive"
              w={100}
              variant="outline"
              haptics="Light"
              title="or use Google Drive"
              leftIcon={
                <BaseIcon name="icon-google-drive" size={16} color={colors.text} style={{ marginRight: 8 }} />
              }
              isLoading={cloud.isDriveLoading}
              action={() => void cloud.openDrive()}
            />
          ) : null}
          <SelectDerivationPathBottomSheet
            ref={pathSheet.ref}
            onClose={path => {
              // The path counts for the next reading of the text. A wallet that was already read
              // keeps the path it was read with, so a changed path needs another press on the main
              // button.
              setPath(path)
              pathSheet.onClose()
            }}
          />
          <UnlockKeystoreBottomSheet ref={keystoreSheet.ref} onUnlock={unlockKeystore} />
          <CreatePasswordModal isOpen={creation.isOpen} onClose={creation.onClose} onSuccess={onPinChosen} />
          <IdentityPrompt check={identity} />
        </BaseView>
      }
    />
  )
}
