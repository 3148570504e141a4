/*
 * Shows four numbered instructions for the settings on the Ledger and then leads to the choice of
 * accounts. Nothing is checked here: the screen doesn't talk to the device, it only carries it
 * from the previous screen's route params to the next one's.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { WalletsRouteParams } from '../routeParams'

/**
 * The literal types let the step be built into a translation key: 2 gives
 * WALLET_LEDGER_ENABLE_ADDITION_SETTINGS_STEP_2 for the heading and the same with _DESC for the
 * text. Another number here needs both of these texts.
 */
const STEPS = [1, 2, 3, 4] as const

/** Second step of an import: what to switch on at the device. */
export function EnableAdditionalSettings() {
  // Must be set by whoever navigates here, as there is no fallback for a missing device.
  const { device } =
    useRoute<RouteProp<WalletsRouteParams, typeof Routes.IMPORT_HW_LEDGER_ENABLE_ADDITIONAL_SETTINGS>>()
      .params
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()

  const proceed = async () => {
    // Awaited, so the next screen opens only after the haptic call has finished.
    await triggerImpact({ level: 'Light' })
    navigation.navigate(Routes.IMPORT_HW_LEDGER_SELECT_ACCOUNTS, { device })
  }
  return (
    <Layout
      safeAreaTestID="EnableAdditionalSettings"
      title={LL.WALLET_LEDGER_ENABLE_ADDITION_SETTINGS_TITLE()}
      body={
        <BaseView gap={32}>
          <BaseText typographyFont="body">{LL.WALLET_LEDGER_ENABLE_ADDITION_SETTINGS_SB()}</BaseText>
          {STEPS.map(step => (
            <BaseView key={step} flexDirection="row" gap={16}>
              <BaseView
                bg={colors.text}
                borderRadius={16}
                alignItems="center"
                justifyContent="center"
                style={{ width: 32, height: 32 }}
              >
                <BaseText typographyFont="bodyBold" color={colors.textReversed}>
                  {step}
                </BaseText>
              </BaseView>
              <BaseView flex={1} gap={4}>
                <BaseText typographyFont="subSubTitleMedium">
                  {LL[`WALLET_LEDGER_ENABLE_ADDITION_SETTINGS_STEP_${step}`]()}
                </BaseText>
                <BaseText typographyFont="body">
                  {LL[`WALLET_LEDGER_ENABLE_ADDITION_SETTINGS_STEP_${step}_DESC`]()}
                </BaseText>
              </BaseView>
            </BaseView>
          ))}
        </BaseView>
      }
      footer={
        <BaseButton testID="ledger-settings-continue" w={100} title={LL.BTN_CONTINUE()} action={proceed} />
      }
    />
  )
}
