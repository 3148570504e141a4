/*
 * Runs findNextStep against one fixed wallet and varies the request, first as a page's and then as
 * a session's. Pages get a question to the user for each difference from the wallet's selection,
 * while sessions get the account and network to change to along with the step.
 */
import { describe, expect, it } from 'vitest'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { type AccountWithDevice, DEVICE_TYPE, RequestMethods } from '@/types'
import type { PersonalMessageRequest, TransactionRequest } from './DAppRequest'
import { findNextStep } from './findNextStep'

const [own, second, hidden, stranger, watched] = ['a1', 'b2', 'c3', 'd4', 'e5'].map(
  byte => `0x${byte.repeat(20)}`,
)
const account = (address: string) => ({ address, alias: address }) as AccountWithDevice
const onlyWatched = { ...account(watched), type: DEVICE_TYPE.LOCAL_WATCHED } as AccountWithDevice
/**
 * The lists differ on purpose: hidden is missing from visibleAccounts only, watched is in both but
 * can't sign, and stranger is in neither. Pages are checked against accounts, sessions against
 * visibleAccounts.
 */
const wallet = {
  selectedAddress: own,
  accounts: [...[own, second, hidden].map(account), onlyWatched],
  visibleAccounts: [...[own, second].map(account), onlyWatched],
  selectedNetwork: defaultMainNetwork,
  networks: [defaultMainNetwork, defaultTestNetwork],
  connectedHosts: ['shop.example'],
}
/**
 * Leads to 'sign' as it stands. The port in the address doesn't matter, because connected hosts
 * are compared by host name alone.
 */
const transaction: TransactionRequest = {
  key: 'k',
  type: 'in-app',
  appName: 'Shop',
  appUrl: 'https://shop.example:8443/pay',
  genesisId: defaultMainNetwork.genesis.id,
  method: RequestMethods.REQUEST_TRANSACTION,
  message: [],
  options: {},
}

describe('findNextStep', () => {
  // Each row overrides fields of the transaction above. The hidden signer comes with an unknown
  // network as well, which shows that the account is settled first.
  it.each([
    [{}, { step: 'sign' }],
    [{ options: { signer: own.toUpperCase().replace('0X', '0x') } }, { step: 'sign' }],
    [{ appUrl: 'https://new.example/' }, { step: 'connect' }],
    [{ options: { signer: hidden }, genesisId: 'x' }, { step: 'changeAccount' }],
    [{ options: { signer: stranger } }, { error: 'invalidAccount' }],
    [{ options: { signer: watched } }, { error: 'invalidAccount' }],
    [{ genesisId: defaultTestNetwork.genesis.id }, { step: 'changeNetwork' }],
    [{ genesisId: undefined }, { error: 'invalidNetwork' }],
  ])('asks the user what a page needs: %o', (fields, expected) => {
    expect(findNextStep({ ...transaction, ...fields }, wallet)).toEqual(expected)
  })

  it('follows the account and network of a session, never into the unknown', () => {
    // Sessions name a network by the last 32 characters of its genesis id, compared without regard
    // to case.
    const reference = defaultTestNetwork.genesis.id.slice(-32).toUpperCase()
    const session = { ...transaction, type: 'wallet-connect' as const, genesisId: reference }
    expect(findNextStep({ ...session, options: { signer: second } }, wallet)).toEqual({
      step: 'sign',
      account: account(second),
      network: defaultTestNetwork,
    })
    for (const signer of [hidden, watched]) {
      expect(findNextStep({ ...session, options: { signer } }, wallet)).toEqual({ error: 'invalidAccount' })
    }
    const unknown = { ...session, genesisId: 'f'.repeat(32), options: { signer: own } }
    expect(findNextStep(unknown, wallet)).toEqual({ error: 'invalidNetwork' })
    const message: PersonalMessageRequest = {
      ...unknown,
      method: RequestMethods.PERSONAL_SIGN,
      message: '0x',
      namespace: 'oskane',
    }
    // The same unknown network that stops a transaction lets a message through. toEqual passes
    // over the account and network that are present but undefined.
    expect(findNextStep(message, wallet)).toEqual({ step: 'sign' })
  })
})
