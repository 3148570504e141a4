/*
 * Tests the conversion rules of the amount entry as plain functions, then the delayed fee check
 * inside a rendered component. The last test runs on fake timers and settles each check by hand,
 * so it decides whether an answer comes before or after the amount has changed.
 */
import { act, create, type ReactTestRenderer } from 'react-test-renderer'
import { afterEach, expect, it, vi } from 'vitest'
import { cutDigits } from '@/components/Transfer/cutDigits'
import { isOverBalance, maxText, noAmount, tokenAmount } from './amountEntry'
import { useFeeCheck } from './useFeeCheck'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

/**
 * A balance of 2500.000999 tokens at 0.9 each. The last three digits are there to be lost when the
 * fiat text is rounded.
 */
const dollars = { balance: '2500000999', decimals: 6, rate: 0.9 }

// 2 in fiat is 2 / 0.9 = 2.2222… tokens, cut to six decimals.
it('cuts amounts to the decimals of the token, and never up', () => {
  expect(cutDigits('1.2345678', 6)).toBe('1.234567')
  expect(cutDigits('1.', 6)).toBe('1.')
  expect(cutDigits('1.5', 0)).toBe('1.')
  expect(tokenAmount({ ...noAmount, text: '1.9999999' }, dollars)).toBe('1.999999')
  expect(tokenAmount({ ...noAmount, text: '2', isFiat: true }, dollars)).toBe('2.222222')
  expect(tokenAmount(noAmount, dollars)).toBe('0')
})

it('never takes a fiat text for tokens when the price has gone', () => {
  const { rate: _, ...unpriced } = dollars
  expect(tokenAmount({ ...noAmount, text: '2', isFiat: true }, unpriced)).toBe('0')
})

// 2500.000999 * 0.9 = 2250.0008991, cut to 2250. Converting that back would give 2500 and leave
// 0.000999 behind, hence `isWhole`. A balance of 0x1 is worth less than a cent and shows as 0.01.
it('sends the whole balance on "Max", whatever the rounded fiat text says', () => {
  expect(maxText(false, dollars)).toBe('2500.000999')
  expect(maxText(true, dollars)).toBe('2250')
  expect(maxText(true, { ...dollars, balance: '0x1' })).toBe('0.01')
  const whole = tokenAmount({ text: '2250', isFiat: true, isWhole: true }, dollars)
  expect(whole).toBe('2500.000999')
  expect(isOverBalance(whole, dollars)).toBe(false)
  expect(isOverBalance('2500.001', dollars)).toBe(true)
})

type FieldProps = { amount?: string; use: (amount?: string) => void }
/**
 * Exists to call the hook during a render; the result leaves through `use`.
 */
function Field({ amount, use }: FieldProps) {
  use(amount)
  return null
}

it('checks once typing has paused, and forgets a check that the user has overtaken', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  // The renderer announces its retirement at each use.
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Holds the resolver of each check in call order, so answers[0] belongs to "12" and answers[1]
  // to "3".
  const answers: ((result: 'failed' | 'passed') => void)[] = []
  const check = vi.fn(() => new Promise<'failed' | 'passed'>(resolve => answers.push(resolve)))
  const onFailed = vi.fn()
  let isPending = false
  const use = (amount?: string) => {
    isPending = useFeeCheck({ amount, check, onShort: vi.fn(), onFailed }).isPending
  }
  let field: ReactTestRenderer | undefined
  // Updates the same mounted field after the first call, so the hook keeps its state and timers
  // between steps.
  const type = async (amount: string | undefined, wait: number) => {
    await act(async () => {
      if (field) field.update(<Field amount={amount} use={use} />)
      else field = create(<Field amount={amount} use={use} />)
    })
    await act(async () => void (await vi.advanceTimersByTimeAsync(wait)))
  }
  // "12" arrives 400 ms after "1" and restarts the 500 ms wait. Another 400 ms is still too short;
  // the last 100 ms completes it.
  await type('1', 400)
  await type('12', 400)
  expect([check.mock.calls.length, isPending]).toEqual([0, true])
  await type('12', 100)
  expect(check.mock.calls).toEqual([['12']])

  // "Max" and the change of mode leave nothing to check.
  await type(undefined, 0)
  expect(isPending).toBe(false)
  // Answers for "12" after the amount has gone, so onFailed must stay silent.
  answers[0]?.('failed')
  await type('3', 500)
  expect([onFailed.mock.calls.length, isPending]).toEqual([0, true])
  answers[1]?.('passed')
  await type('3', 0)
  expect(isPending).toBe(false)
})
