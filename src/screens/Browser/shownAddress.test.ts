/*
 * Pins down shownAddress: a host of 35 characters keeps its last 24 and its path, while short
 * hosts and other schemes stay whole.
 */
import { expect, it } from 'vitest'
import { shownAddress } from './shownAddress'

it('shows whose page it is, however long the host', () => {
  const cases = {
    'https://dapp.example/a?b=https://bank.example': 'https://dapp.example/a?b=https://bank.example',
    'https://www.bank.example.login.evil.example/pay': '…ample.login.evil.example/pay',
    'about:blank': 'about:blank',
  }
  for (const [url, shown] of Object.entries(cases)) expect(shownAddress(url)).toBe(shown)
})
