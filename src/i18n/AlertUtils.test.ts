/*
 * Checks which buttons AlertUtils hands to showAlert, and in which order. The expected labels are
 * English, so the detected language has to be English too.
 */
import { expect, test, vi } from 'vitest'
import { showAlert } from '@/platform/alert'
import { AlertUtils } from './AlertUtils'

// Vitest lifts this above the imports, so AlertUtils already gets the mock.
vi.mock('@/platform/alert', () => ({ showAlert: vi.fn() }))

test('the way out comes first, each button with its own action', () => {
  const [cancel, settings] = [vi.fn(), vi.fn()]
  AlertUtils.showGoToSettingsAlert('Camera', 'Denied', cancel, settings)
  expect(showAlert).toHaveBeenLastCalledWith('Camera', 'Denied', [
    { text: 'Cancel', style: 'destructive', onPress: cancel },
    { text: 'Go to settings', onPress: settings },
  ])
  AlertUtils.Alert('Title', 'Text', 'Yes', settings, 'No', cancel)
  expect(showAlert).toHaveBeenLastCalledWith('Title', 'Text', [
    { text: 'No', style: 'cancel', onPress: cancel },
    { text: 'Yes', onPress: settings },
  ])
  // The button really has an onPress of undefined; this matcher treats that like a missing key.
  AlertUtils.showDefaultAlert('Saved', 'Done', 'Ok')
  expect(showAlert).toHaveBeenLastCalledWith('Saved', 'Done', [{ text: 'Ok' }])
})
