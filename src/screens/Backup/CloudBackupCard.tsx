/*
 * Shows whether the wallet has a cloud backup, and leads from there to creating, replacing or
 * deleting it. A press on the row picks the next step from what the cloud holds: the password
 * screen, or a sheet. Both sheets that offer deletion pass through a confirmation and an identity
 * check before remove is called. The phrase is lent out while the card is mounted, and the
 * password screen gets nothing but the root address.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { ActivityIndicator } from 'react-native'
import { CardWithHeader } from '@/components/Cards/CardWithHeader'
import { ConfirmDeleteCloudBackupBottomSheet } from '@/components/Cloud/ConfirmDeleteCloudBackupBottomSheet'
import { DeleteCloudBackupBottomSheet } from '@/components/Cloud/DeleteCloudBackupBottomSheet'
import { EnableCloudBottomSheet } from '@/components/Cloud/EnableCloudBottomSheet'
import { UnreadableCloudBackupBottomSheet } from '@/components/Cloud/UnreadableCloudBackupBottomSheet'
import { useCloudName } from '@/components/Cloud/useCloudName'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { WalletBackupStatusRow } from '@/components/Security/WalletBackupStatusRow'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { useBiometricsValidation } from '@/security/useBiometricsValidation'
import { useWalletSecurity } from '@/security/useWalletSecurity'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { lendPhrase } from './lentPhrase'
import { useCloudBackupState } from './useCloudBackupState'

type Props = { rootAddress: string; phrase: readonly string[] }

/** Time for one sheet to leave before the next one comes. */
const SHEET_CLOSING_MS = 1000

export function CloudBackupCard({ rootAddress, phrase }: Props) {
  const { LL } = useI18nContext()
  const { navigate, goBack, isFocused } = useNavigation()
  const cloudName = useCloudName()
  const { isCloudAvailable, finding, isChecking, check, remove } = useCloudBackupState(rootAddress)
  const errorSheet = useBottomSheetModal()
  const verifiedSheet = useBottomSheetModal()
  const unreadableSheet = useBottomSheetModal()
  const confirmSheet = useBottomSheetModal()
  const { isWalletSecurityBiometrics } = useWalletSecurity()
  const validateBiometrics = useBiometricsValidation(useAnalyticTracking())
  // Remembers, across the confirmation and the identity check, whether a new backup is to follow
  // the deletion. A ref is enough, as nothing drawn depends on it.
  const mustReplace = useRef(false)
  const openPassword = () => navigate(Routes.CHOOSE_DETAILS_BACKUP_PASSWORD, { rootAddress })
  const deleteBackup = async () => {
    // A removal that fails leaves the user here. The focus is asked for after the wait, since
    // going back from a screen already left would close a different one.
    if (!(await remove()) || !isFocused()) return
    if (mustReplace.current) openPassword()
    else goBack()
  }
  const identity = useCheckIdentity({ allowAutoPassword: false, onIdentityConfirmed: deleteBackup })
  // The arrow returns what lendPhrase returns, so React takes it as the cleanup, run on unmount
  // and before another phrase or address is lent. Braces without a return would lose it.
  useEffect(() => lendPhrase(rootAddress, phrase), [rootAddress, phrase])

  // Without a cloud account to use, the press stops at the sheet about enabling it, and no check
  // is made.
  const press = async () => {
    if (!isCloudAvailable) return errorSheet.onOpen()
    // A known finding is reused, so the cloud is asked only while the answer is 'unknown'.
    const state = finding === 'unknown' ? await check() : finding
    // The user may have left while the cloud was asked.
    if (!isFocused()) return
    // The last case looks at finding, the value from before the press, and not at state. When this
    // very press turned 'unknown' into 'stored', no sheet opens; a later press, with finding
    // already 'stored', opens it.
    if (state === 'missing') openPassword()
    else if (state === 'unreadable') unreadableSheet.onOpen()
    else if (finding === 'stored') verifiedSheet.onOpen()
  }
  const askToDelete = ({ isReplaced = false } = {}) => {
    // Written on each request, with false as the default, so an earlier wish to replace doesn't
    // carry over to a plain deletion.
    mustReplace.current = isReplaced
    unreadableSheet.onClose()
    confirmSheet.openWithDelay(SHEET_CLOSING_MS)
  }
  // Both branches end in deleteBackup: one hands it over as a callback, the other through
  // onIdentityConfirmed of the identity check.
  const confirmDeletion = () => {
    confirmSheet.onClose()
    if (isWalletSecurityBiometrics) void validateBiometrics(() => void deleteBackup())
    else void identity.checkIdentityBeforeOpening()
  }
  return (
    <>
      <CardWithHeader
        iconName="icon-cloud"
        title={LL.TITLE_BACKUP_CLOUD()}
        sideHeader={<BaseText typographyFont="smallCaption">{LL.RECOMMENDED()}</BaseText>}
      >
        <WalletBackupStatusRow
          testID="cloud-backup-row"
          title={cloudName}
          variant={finding === 'stored' ? 'success' : 'error'}
          loading={isChecking}
          onPress={() => void press()}
          rightElement={
            isChecking ? (
              <ActivityIndicator size="small" color={COLORS.DARK_PURPLE} />
            ) : (
              <BaseIcon name="icon-chevron-right" size={16} color={COLORS.DARK_PURPLE} />
            )
          }
        />
      </CardWithHeader>
      <EnableCloudBottomSheet ref={errorSheet.ref} onClose={errorSheet.onClose} />
      <DeleteCloudBackupBottomSheet
        ref={verifiedSheet.ref}
        onClose={verifiedSheet.onClose}
        onProceedToDelete={askToDelete}
      />
      <UnreadableCloudBackupBottomSheet
        ref={unreadableSheet.ref}
        onReplace={() => askToDelete({ isReplaced: true })}
        onDelete={askToDelete}
      />
      <ConfirmDeleteCloudBackupBottomSheet
        ref={confirmSheet.ref}
        onClose={confirmSheet.onClose}
        onConfirm={confirmDeletion}
      />
      <IdentityPrompt check={identity} />
    </>
  )
}
