/*
 * Gives a new user the ways into the application: create a wallet, import one, restore from the
 * cloud, or use what the demo hook draws. Creation runs through one hook, which also drives the
 * password modal and supplies the error text; the modal hands back a PIN, and `onSuccess` takes it
 * on together with the wallet's settings. The cloud lookup keeps both main buttons loading while
 * it runs, and can open a reminder that leads to the import screen. Sheets and modals sit in the
 * footer, but open by their own state.
 */
import { useNavigation } from '@react-navigation/native'
import { lazy, Suspense, useEffect } from 'react'
import { Layout } from '@/components/Layout/Layout'
import { SelectLanguageBottomSheet } from '@/components/Pickers/SelectLanguageBottomSheet'
import { CreatePasswordModal } from '@/components/Security/CreatePasswordModal'
import { Routes } from '@/constants/routes'
import { NembraLogoSVG } from '@/design/artwork/NembraLogoSVG'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectLanguage } from '@/store/selectors/preferenceSelectors'
import { AnalyticsEvent, DerivationPath, languages } from '@/types'
import { useCloudWallets } from '../cloud/useCloudWallets'
import { useDemoWallet } from '../creation/useDemoWallet'
import { useHandleWalletCreation } from '../creation/useHandleWalletCreation'
import { ImportWalletBottomSheet } from '../import/ImportWalletBottomSheet'
import { ConsentLine } from './ConsentLine'
import { useLanguageChoice } from './useLanguageChoice'

/** Few new users have backups, and the first screen has to be quick. */
const CloudKitModalReminder = lazy(async () => ({
  default: (await import('./CloudKitModalReminder')).CloudKitModalReminder,
}))

/**
 * Shared by the create button and the password modal, so that a wallet finished with a PIN gets
 * the same derivation path as the one that was begun.
 */
const newWallet = { derivationPath: DerivationPath.QSK }

/** Of these names the first letters are no word, and no abbreviation either. */
const WHOLE_NAMES: readonly string[] = ['hi', 'tw', 'zh']

/** The first screen of a new user. */
export function WelcomeScreen() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const track = useAnalyticTracking()
  const language = useAppSelector(selectLanguage)
  // Calling the hook does more than return the setter: on mount it applies the device's language,
  // unless the user has already picked one.
  const selectLanguageCode = useLanguageChoice()
  const importSheet = useBottomSheetModal()
  const languageSheet = useBottomSheetModal()
  // `isError` is the message itself, not a flag: it is printed above the buttons. `isOpen` and
  // `onClose` belong to the password modal.
  const { onCreateWallet, onSuccess, isOpen, onClose, isError } = useHandleWalletCreation()
  const demoButton = useDemoWallet({ onSuccess })
  // Sent on mount, and again should `track` change its identity.
  useEffect(() => track(AnalyticsEvent.ONBOARDING_START), [track])
  const { navigate } = useNavigation()
  const reminder = useDisclosure()
  // The lookup is given the means to open the reminder. Being open isn't enough to show it: it is
  // mounted only once `cloud.wallets` has entries, which also puts off loading its code until
  // then.
  const cloud = useCloudWallets(reminder.onOpen)
  const openCloud = () => {
    // A native modal lies above the screens, so it has to close before the next one comes; this
    // screen can stay mounted beneath.
    reminder.onClose()
    // The wallets already found travel along as a parameter.
    navigate(Routes.IMPORT_FROM_CLOUD, { wallets: cloud.wallets })
  }

  const openImport = () => {
    track(AnalyticsEvent.SELECT_WALLET_IMPORT_WALLET)
    importSheet.onOpen()
  }
  // A code that the list doesn't know stands in for its own name, so the button never lacks a
  // title.
  const languageName = languages.find(({ code }) => code === language)?.name ?? language
  // A name such as "English" becomes "ENG", while the languages listed above keep their whole
  // name. The button's label for screen readers is the full name either way.
  const shortName = WHOLE_NAMES.includes(language) ? languageName : languageName.slice(0, 3).toUpperCase()

  return (
    <Layout
      safeAreaTestID="WelcomeScreen"
      noBackButton
      body={
        <BaseView alignItems="center" gap={16} pt={16}>
          <BaseText typographyFont="title" align="center" role="heading">
            {`${LL.TITLE_WELCOME_TO().trim()} ${LL.NEMBRA()}`}
          </BaseText>
          <BaseText typographyFont="body" align="center">
            {LL.BD_WELCOME_SCREEN()}
          </BaseText>
          <NembraLogoSVG width={240} height={240} />
        </BaseView>
      }
      footer={
        <BaseView gap={12}>
          {isError ? (
            <BaseText testID="creation-error" color={colors.danger}>
              {isError}
            </BaseText>
          ) : null}
          <BaseButton
            testID="create-wallet"
            w={100}
            haptics="Medium"
            title={LL.BTN_CREATE_WALLET()}
            isLoading={cloud.isLoading}
            action={() => void onCreateWallet(newWallet)}
          />
          <BaseButton
            testID="import-wallet"
            w={100}
            variant="ghost"
            haptics="Medium"
            title={LL.BTN_IMPORT_WALLET()}
            isLoading={cloud.isLoading}
            action={openImport}
          />
          <BaseView flexDirection="row" gap={16}>
            <ConsentLine />
            <BaseButton
              testID="select-language"
              aria-label={languageName}
              size="sm"
              variant="outline"
              title={shortName}
              action={languageSheet.onOpen}
              rightIcon={
                <BaseIcon
                  name="icon-chevron-down"
                  size={12}
                  color={colors.button}
                  style={{ marginLeft: 4 }}
                />
              }
            />
          </BaseView>
          {demoButton}
          <ImportWalletBottomSheet ref={importSheet.ref} onClose={importSheet.onClose} />
          <SelectLanguageBottomSheet
            ref={languageSheet.ref}
            selectedLanguage={language}
            handleSelectLanguage={code => {
              // This also records that the user has chosen, so a later mount of the screen doesn't
              // go back to the device's language.
              selectLanguageCode(code)
              languageSheet.onClose()
            }}
          />
          {cloud.wallets.length > 0 ? (
            <Suspense>
              <CloudKitModalReminder
                isVisible={reminder.isOpen}
                count={cloud.wallets.length}
                onRestore={openCloud}
                onClose={reminder.onClose}
              />
            </Suspense>
          ) : null}
          <CreatePasswordModal
            isOpen={isOpen}
            onClose={onClose}
            onSuccess={pin => void onSuccess({ ...newWallet, pin })}
          />
        </BaseView>
      }
    />
  )
}
