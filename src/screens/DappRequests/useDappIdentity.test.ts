/*
 * Calls the hook as a plain function, which works because its only hook is mocked, and checks that
 * an address matching the hub's one dApp earns the hub's name only if the asker is in-app or
 * VALID.
 */
import { expect, it, vi } from 'vitest'
import { useDappIdentity } from './useDappIdentity'

vi.mock('@/store/hooks', () => ({
  useAppSelector: () => [{ id: 'quay', name: 'Quay Exchange', href: 'https://quay.example' }],
}))

it.each([
  ['in-app', undefined, true],
  ['wallet-connect', 'VALID', true],
  ['wallet-connect', 'INVALID', false],
  ['wallet-connect', 'UNKNOWN', false],
  ['wallet-connect', undefined, false],
] as const)('lends the name of the hub’s dApp only to that dApp: %s, %s', (type, validation, isKnown) => {
  const asker = { appName: 'Quay', appUrl: 'https://quay.example/swap', type, validation }
  expect(useDappIdentity(asker)).toMatchObject({ name: isKnown ? 'Quay Exchange' : 'Quay', isKnown })
})
