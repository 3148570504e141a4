/*
 * Checks the decisions behind a PIN prompt without drawing a screen: the verdicts of
 * `PinExamination`, the choice of the message under the dots, and whether a PIN is needed at all.
 * The examination gets a fake validator that knows one PIN and an event list in place of
 * analytics, so a test can compare verdicts, events and the number of validator calls.
 */
import { describe, expect, test } from 'vitest'
import { needsPin } from '@/transactions/identity/needsPin'
import { AnalyticsEvent, DEVICE_TYPE, LOCKSCREEN_SCENARIO, PinVerificationError } from '@/types'
import { PinExamination } from './PinExamination'
import { choosePinMessage } from './pinMessage'

const { UNLOCK_WALLET, EDIT_OLD_PIN, EDIT_NEW_PIN } = LOCKSCREEN_SCENARIO
const { VALIDATE_PIN, EDIT_PIN } = PinVerificationError

describe('PinExamination', () => {
  // Each call gives a fresh examination, since the first entry and the round live in the instance
  // and would leak from one test into the next.
  function open() {
    const events: AnalyticsEvent[] = []
    let checks = 0
    const examination = new PinExamination({
      validatePinCode: async ({ pinCode }) => {
        checks += 1
        return pinCode === '001234'
      },
      track: event => events.push(event),
    })
    return { examination, events, countChecks: () => checks }
  }

  // The columns are scenario, `isValidatePassword`, typed PIN, verdict and events. In the fourth
  // row the stored PIN is typed where a different one is wanted: true against false is no match,
  // hence `EDIT_PIN`. The rows with false expect no events, whether accepted or not.
  test.each([
    [UNLOCK_WALLET, true, '001234', 'accepted', [AnalyticsEvent.APP_PIN_UNLOCKED]],
    [EDIT_OLD_PIN, true, '001234', 'accepted', [AnalyticsEvent.APP_PIN_UNLOCKED]],
    [UNLOCK_WALLET, true, '123400', VALIDATE_PIN, [AnalyticsEvent.APP_WRONG_PIN]],
    [UNLOCK_WALLET, false, '001234', EDIT_PIN, []],
    [UNLOCK_WALLET, false, '123400', 'accepted', []],
  ])(
    'scenario %s, stored PIN wanted: %s, %s gives %s',
    async (scenario, isValidatePassword, pin, ...rest) => {
      const { examination, events } = open()
      const verdict = await examination.judge(pin, { scenario, isValidatePassword })
      expect([verdict, events]).toEqual(rest)
    },
  )

  // 111111 is remembered, 222222 differs and changes nothing, 111111 then matches and clears the
  // memory, so 333333 counts as a first entry again. The validator is never asked.
  test('a new PIN is compared with its first entry alone, which survives a mismatch', async () => {
    const { examination, countChecks } = open()
    const verdicts = []
    for (const pin of ['111111', '222222', '111111', '333333']) {
      verdicts.push(await examination.judge(pin, { scenario: EDIT_NEW_PIN, isValidatePassword: false }))
    }
    expect(verdicts).toEqual(['confirm', VALIDATE_PIN, 'accepted', 'confirm'])
    expect(countChecks()).toBe(0)
  })

  test('one operation is confirmed once, and never after the screen was left', async () => {
    const { examination } = open()
    const question = { scenario: UNLOCK_WALLET, isValidatePassword: true }
    // Both calls note round 0 before either check answers. The first to pass raises the round to
    // 1, so the second finds its number outdated and gives `undefined`.
    const both = [examination.judge('001234', question), examination.judge('001234', question)]
    expect(await Promise.all(both)).toEqual(['accepted', undefined])
    // Closing raises the round while this check is still running, so even the right PIN comes to
    // nothing.
    const late = examination.judge('001234', question)
    examination.close()
    expect(await late).toBeUndefined()
  })
})

// The third case has a type but `value: false`: the type alone shows no message.
test('the request to retype wins over an error', () => {
  const error = { type: VALIDATE_PIN, value: true }
  expect(choosePinMessage(error, true)?.status).toBe('neutral')
  expect(choosePinMessage(error)?.text).toBe('BD_USER_PASSWORD_ERROR')
  expect(choosePinMessage({ type: EDIT_PIN, value: false })).toBeUndefined()
})

// In these rows usable biometrics make the PIN unnecessary, and `allowAutoPassword` does so for a
// Ledger device only: a local mnemonic or an unknown device still needs it.
test.each([
  [true, false, undefined, false],
  [false, true, DEVICE_TYPE.LEDGER, false],
  [false, false, DEVICE_TYPE.LEDGER, true],
  [false, true, DEVICE_TYPE.LOCAL_MNEMONIC, true],
  [false, true, undefined, true],
])('usable biometrics %s, automatic %s, device %s: PIN needed %s', (...values) => {
  const [isWalletSecurityBiometrics, allowAutoPassword, deviceType, expected] = values
  expect(needsPin({ isWalletSecurityBiometrics, allowAutoPassword, deviceType })).toBe(expected)
})
