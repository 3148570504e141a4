/*
 * Asks for a password twice and for an acknowledgement, then saves the backup to the cloud and
 * shows a success sheet whose confirmation leaves the screen. Typing updates the password and the
 * strength meter together. Faults are worked out anew on each render but stay unmentioned until a
 * press has been refused, and from then on the messages follow the typing.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated'
import { BackupSuccessfulBottomSheet } from '@/components/Cloud/BackupSuccessfulBottomSheet'
import { CheckBoxWithText } from '@/components/Inputs/CheckBoxWithText'
import { PasswordField } from '@/components/Inputs/PasswordField'
import { Layout } from '@/components/Layout/Layout'
import { AlertInline } from '@/components/Notices/AlertInline'
import type { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { useAppSelector } from '@/store/hooks'
import { selectIsAppLoading } from '@/store/selectors/cacheSelectors'
import { PasswordStrengthIndicator } from './PasswordStrengthIndicator'
import { passwordStrength, STRONG } from './passwordStrength'
import type { BackupRouteParams } from './routeParams'
import { useCloudSave } from './useCloudSave'

/**
 * Half a second, fast at first and slowing toward the end, for the strength meter to reach its new
 * level.
 */
const FILLING = { duration: 500, easing: Easing.out(Easing.exp) }

/** The password under which the phrase goes to the cloud. */
export function ChooseBackupDetailsPassword() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { goBack } = useNavigation()
  // The route brings the root address, which tells useCloudSave which wallet is meant; this screen
  // itself never handles the phrase.
  const { params } = useRoute<RouteProp<BackupRouteParams, typeof Routes.CHOOSE_DETAILS_BACKUP_PASSWORD>>()
  const isLoading = useAppSelector(selectIsAppLoading)
  const save = useCloudSave(params.rootAddress)
  const successSheet = useBottomSheetModal()
  const repeatField = useRef<TextInput>(null)
  // Kept outside React state so that the meter can glide between levels; the checks below use the
  // plain number from passwordStrength instead, which doesn't lag behind the animation.
  const strength = useSharedValue(0)
  const [password, setPassword] = useState('')
  const [repeated, setRepeated] = useState('')
  const [isAware, setIsAware] = useState(false)
  /** A refusal names each fault until it is mended. */
  const [isRefused, setIsRefused] = useState(false)
  // Derived and not stored, so it can't disagree with the field. A password exactly at STRONG is
  // accepted.
  const isWeak = passwordStrength(password) < STRONG
  const isDifferent = password !== repeated
  // Hides both messages while the two fields are blank, even after a refusal. Once one field has
  // text, a mismatch can be named again.
  const isEmpty = !password && !repeated

  const typePassword = (text: string) => {
    setPassword(text)
    // Measures the text just typed: password still holds the former value until the next render,
    // so the meter would be one key behind.
    strength.value = withTiming(passwordStrength(text), FILLING)
  }
  // The footer button reaches this when the box is ticked and the app isn't loading; strength and
  // match are checked here, so that a press can explain what is missing where a disabled button
  // could not.
  const backUp = async () => {
    // Set on every press, before the save is awaited: with 'abc' against 'abd' it turns true and
    // the mismatch is shown, and with two equal strong passwords it turns false again.
    setIsRefused(isWeak || isDifferent)
    // The save doesn't start while either fault remains. If it yields false, no sheet opens, and
    // both fields keep their text for another try.
    if (!isWeak && !isDifferent && (await save(password))) successSheet.onOpen()
  }
  return (
    <Layout
      safeAreaTestID="ChooseBackupDetailsPassword"
      body={
        <BaseView gap={16}>
          <BaseIcon name="icon-key" size={40} color={colors.text} style={{ alignSelf: 'center' }} />
          <BaseText typographyFont="subTitleSemiBold" align="center" role="heading">
            {LL.BTN_SECURITY_CREATE_PASSWORD_BACKUP()}
          </BaseText>
          <BaseText typographyFont="body" align="center">
            {LL.BD_CLOUD_PASSWORD_CREATION_MESSAGE()}
          </BaseText>
          <BaseText typographyFont="bodyBold" align="center">
            {LL.BD_CLOUD_PASSWORD_RECOVER_MESSAGE()}
          </BaseText>
          <PasswordField
            testID="backup-password"
            autoFocus
            value={password}
            setValue={typePassword}
            placeholder={LL.BTN_WRITE_RECOVERY_PASSWORD()}
            returnKeyType="next"
            onSubmitEditing={() => repeatField.current?.focus()}
          />
          {isRefused && isWeak && !isEmpty ? (
            <AlertInline status="error" message={LL.BD_PASSWORD_NOT_STRONG()} />
          ) : (
            <PasswordStrengthIndicator strength={strength} />
          )}
          <PasswordField
            ref={repeatField}
            testID="backup-password-again"
            value={repeated}
            setValue={setRepeated}
            placeholder={LL.BTN_REPEAT_PASSWORD()}
            returnKeyType="done"
          />
          {isRefused && isDifferent && !isEmpty ? (
            <AlertInline status="error" message={LL.BD_PASSWORDS_DO_NOT_MATCH()} />
          ) : null}
          <CheckBoxWithText
            testID="backup-password-checkbox"
            text={LL.BD_CLOUD_PASSWORD_WARNING_CHECKBOX()}
            isChecked={isAware}
            checkAction={setIsAware}
          />
        </BaseView>
      }
      footer={
        <>
          <BaseButton
            testID="backup-to-cloud"
            w={100}
            haptics="Light"
            title={isIOS() ? LL.BTN_BACKUP_TO_ICLOUD() : LL.BTN_BACKUP_TO_DRIVE()}
            disabled={!isAware || isLoading}
            action={() => void backUp()}
          />
          <BackupSuccessfulBottomSheet
            ref={successSheet.ref}
            onConfirm={() => {
              // The sheet is told to close before the screen under it is left.
              successSheet.onClose()
              goBack()
            }}
          />
        </>
      }
    />
  )
}
