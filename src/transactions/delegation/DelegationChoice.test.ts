/*
 * Checks who pays a transaction's fee, and in which token, before the user has chosen anything.
 * Each row gives a sponsor named by the request, some defaults and a network, then the expected
 * token, option and payer. The rows run through initialFeeChoice and resolveDelegation in turn,
 * because some rules are applied only in the second step.
 */
import { expect, it } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { MAIN_DELEGATOR_URL } from '@/constants/settings'
import { DEVICE_TYPE, DelegationType, NETWORK_TYPE } from '@/types'
import { developmentWallet } from '../testing/developmentWallet'
import { type FeeDefaults, initialFeeChoice, resolveDelegation } from './DelegationChoice'

const { MAIN, OTHER } = NETWORK_TYPE
const wallet = developmentWallet(DEVNET_PHRASE)
const [sender, account] = [wallet.accountAt(0), wallet.accountAt(1)]
/**
 * The second account again, but with its device marked as LEDGER, which toPayingAccount turns
 * down.
 */
const hardware = { ...account, device: { ...wallet.device, type: DEVICE_TYPE.LEDGER } }
const SPONSOR = 'http://sponsor.example/sign'

const byAccount = { option: DelegationType.ACCOUNT, account }
const byUrl = { option: DelegationType.URL, url: SPONSOR }

// With R3AP as default token the default account is dropped and the delegator's URL comes out as
// payer. A valid sponsor from the request wins over that and brings the token back to ZEMT. On
// OTHER, which has no delegator, the defaults are ignored altogether, the sponsor URL included.
it.each<[string, string | undefined, Partial<FeeDefaults>, NETWORK_TYPE, unknown[]]>([
  ['no defaults', undefined, {}, MAIN, ['ZEMT', 'NONE']],
  ['a default account', undefined, byAccount, MAIN, ['ZEMT', 'ACCOUNT', account.address]],
  [
    'a default account that is the sender',
    undefined,
    { ...byAccount, account: sender },
    MAIN,
    ['ZEMT', 'NONE'],
  ],
  ['a default account on hardware', undefined, { ...byAccount, account: hardware }, MAIN, ['ZEMT', 'NONE']],
  ['a default account that is gone', undefined, { ...byAccount, account: undefined }, MAIN, ['ZEMT', 'NONE']],
  ['a default sponsor', undefined, byUrl, MAIN, ['ZEMT', 'URL', SPONSOR]],
  ['a default sponsor without address', undefined, { ...byUrl, url: '' }, MAIN, ['ZEMT', 'NONE']],
  [
    'a default sponsor that is no web address',
    undefined,
    { ...byUrl, url: 'javascript:1' },
    MAIN,
    ['ZEMT', 'NONE'],
  ],
  [
    'a default fee token',
    undefined,
    { ...byAccount, token: 'R3AP' },
    MAIN,
    ['R3AP', 'URL', MAIN_DELEGATOR_URL],
  ],
  [
    'the sponsor of a request',
    'https://dapp.example',
    { ...byAccount, token: 'R3AP' },
    MAIN,
    ['ZEMT', 'URL', 'https://dapp.example'],
  ],
  ['a request whose sponsor is no address', 'sponsor', byUrl, MAIN, ['ZEMT', 'URL', SPONSOR]],
  ['a network without delegator', undefined, { ...byUrl, token: 'R3AP' }, OTHER, ['ZEMT', 'NONE']],
])('begins with %s', (_name, providedUrl, defaults, networkType, expected) => {
  // The row's defaults come last, so an explicit undefined account or empty url is really passed
  // on.
  const standard = { option: DelegationType.NONE, token: 'ZEMT', ...defaults }
  const choice = initialFeeChoice(providedUrl, standard, networkType)
  // The sender as default account passes the first step, which doesn't know the sender; it is
  // turned into NONE here.
  const delegation = resolveDelegation(choice, sender.address, networkType)
  // Undefined when nobody else pays. It then equals expected[2] of the rows that list just two
  // values.
  const payer = delegation.selectedDelegationAccount?.address ?? delegation.selectedDelegationUrl
  expect([choice.token, delegation.selectedDelegationOption, payer]).toEqual([
    expected[0],
    expected[1],
    expected[2],
  ])
})
