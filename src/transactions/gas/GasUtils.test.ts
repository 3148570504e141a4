/*
 * Tests gas estimation against a stubbed fetch, and the balance check on plain values. The
 * estimate tests look both at the request that goes out and at the result made from the simulated
 * outputs.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { ZEMT } from '@/constants/tokens'
import { encodeTransferFungibleTokenClause } from '@/utils/TransactionUtils/transferClauses'
import { GasUtils } from './GasUtils'

afterEach(() => vi.unstubAllGlobals())

const TO = `0x${'aa'.repeat(20)}`
const clauses = [{ to: TO }]
const INTRINSIC = 21_000

/**
 * Answers the POST with the given outputs and anything else with an empty body, whose header
 * carries the version if there is one.
 */
async function estimate(outputs: object[], { version, gas = 0 }: { version?: string; gas?: number } = {}) {
  const fetch = vi.fn(async (_url: string, request: RequestInit = {}) =>
    request.method === 'POST'
      ? Response.json(outputs)
      : Response.json({}, { headers: version ? { 'x-morvekest-ver': version } : {} }),
  )
  vi.stubGlobal('fetch', fetch)
  const result = await GasUtils.estimateGas('https://node', clauses, gas, 'caller', 'payer')
  // The first call reads the node's version, so the simulation is the second.
  const [url, request] = fetch.mock.calls[1]
  return { result, url, body: JSON.parse(String(request?.body)) }
}

it('simulates on the newest state that the node offers', async () => {
  const { url, body } = await estimate([], { version: '2.1.3' })
  expect(url).toBe('https://node/accounts/*?revision=next')
  expect(body).toEqual({ clauses, caller: 'caller', gas: 20_000_000, gasPayer: 'payer' })
  expect((await estimate([], { version: '2.1.2' })).url).toMatch(/=best$/)
  expect((await estimate([])).url).toMatch(/=best$/)
})

it('adds a margin to what was used, and keeps a limit from outside', async () => {
  const output = { gasUsed: 100, reverted: false, vmError: '' }
  // Two outputs of 100 give 21000 + 200 + 15000 = 36200; the margin is added once, not per clause.
  expect((await estimate([output, output])).result.gas).toBe(INTRINSIC + 200 + 15_000)
  // When nothing was executed the margin is left out too.
  expect((await estimate([{ ...output, gasUsed: 0 }])).result.gas).toBe(INTRINSIC)
  expect((await estimate([])).result).toMatchObject({ gas: INTRINSIC, reverted: false, revertReason: '' })
  // 50 is less than the intrinsic 21000, so the simulation gets the minimum of 1 instead of a
  // negative amount, while the result keeps 50.
  const given = await estimate([output], { gas: 50 })
  expect([given.result.gas, given.body.gas]).toEqual([50, 1])
})

it('tells why the last clause reverted', async () => {
  const output = { gasUsed: 1, reverted: true, vmError: 'out of gas' }
  expect((await estimate([output])).result).toMatchObject({ reverted: true, revertReason: 'out of gas' })
  expect((await estimate([{ ...output, revertReason: 'paused' }])).result).toMatchObject({
    revertReason: 'paused',
    vmError: 'out of gas',
  })
})

it('needs more ZEMT than the fee and what is sent of it', () => {
  const enough = (balance: string, isDelegated: boolean) =>
    GasUtils.calculateIsEnoughGas({
      clauses: [encodeTransferFungibleTokenClause(TO, 10n, ZEMT.address)],
      isDelegated,
      zemt: {
        balance: { balance, tokenAddress: '', timeUpdated: '', isHidden: false, isCustomToken: false },
      },
      txFee: '5',
    }).isGas
  // Sending 10 with a fee of 5 needs more than 15, so exactly 15 fails. When delegated the fee
  // drops out and the balance must exceed 10.
  expect([enough('15', false), enough('16', false), enough('11', true), enough('10', true)]).toEqual([
    false,
    true,
    true,
    false,
  ])
})
