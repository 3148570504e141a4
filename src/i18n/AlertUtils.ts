/*
 * Builds the buttons of system dialogs and passes them to showAlert. The helpers all go through
 * Alert, which alone settles the order, and those with fixed labels take them from the table of
 * the detected language.
 */
import { type AlertButton, showAlert } from '@/platform/alert'
import { detectLocale, i18n } from './translations'

type Action = () => void

function Alert(
  title: string,
  message: string,
  firstLabel: string,
  firstAction?: Action,
  secondLabel?: string,
  secondAction?: Action,
  secondStyle: AlertButton['style'] = 'cancel',
): void {
  const first: AlertButton = { text: firstLabel, onPress: firstAction }
  // Without a label there is no second button, and its action is dropped with it.
  const second = secondLabel ? [{ text: secondLabel, onPress: secondAction, style: secondStyle }] : []
  // The second button is listed first: 'Yes' as the first label and 'No' as the second give No,
  // Yes.
  showAlert(title, message, [...second, first])
}

function showDefaultAlert(title: string, message: string, buttonLabel: string, action?: Action): void {
  Alert(title, message, buttonLabel, action)
}

/**
 * A function, so the language is detected for each dialog and not once at load.
 */
const texts = () => i18n()[detectLocale()]

function showGoToSettingsAlert(
  title: string,
  message: string,
  cancelAction: Action,
  settingsAction: Action,
): void {
  const LL = texts()
  const [cancel, settings] = [LL.COMMON_BTN_CANCEL(), LL.BTN_GO_TO_SETTINGS()]
  Alert(title, message, settings, settingsAction, cancel, cancelAction, 'destructive')
}

function showCancelledBiometricsAlert(resetAction: Action, retryAction: Action): void {
  const LL = texts()
  // Retry is passed as the first button and Reset as the second, so Reset is listed first and has
  // the destructive style.
  Alert(
    LL.TITLE_ALERT_BIOMETRICS_CANCELLED(),
    LL.BD_ALERT_BIOMETRICS_CANCELLED(),
    LL.COMMON_BTN_RETRY(),
    retryAction,
    LL.COMMON_BTN_RESET(),
    resetAction,
    'destructive',
  )
}

/** The system's own dialogs. Callers bring titles and messages in the user's language. */
export const AlertUtils = {
  Alert,
  showDefaultAlert,
  showGoToSettingsAlert,
  showCancelledBiometricsAlert,
}
