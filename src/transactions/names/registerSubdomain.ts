import { resetQns } from '@/chain/names/nameQueries'
import { fetchAddress, fetchNames } from '@/chain/names/nameService'
import { abi } from '@/chainkit/abi'
import { MorvekClient } from '@/chainkit/client'
import { abis } from '@/constants/abis'
import {
  DELEGATOR_URL,
  DOMAIN_BASE,
  QNS_PUBLIC_RESOLVER,
  QNS_REGISTRAR_CONTRACT,
  QNS_SUBDOMAIN_CONTRACT,
} from '@/constants/ecosystem'
import { ZEMT } from '@/constants/tokens'
import type { AppThunk } from '@/store/types'
import { type AccountWithDevice, type Clause, DelegationType, ERROR_EVENTS, type Network } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { error } from '@/utils/logger'
import { GasUtils } from '../gas/GasUtils'
import { type Sending, sendTransaction } from '../sending/sendTransaction'
import { type WaitOptions, waitTransaction } from '../sending/waitTransaction'
import { buildTransaction } from '../signing/buildTransaction'
import type { SigningContext } from '../signing/delegateTransaction'
import { SignStatus } from '../signing/SignStatus'
import { signTransaction } from '../signing/signTransaction'

interface Registration
  extends Pick<Sending, 'client' | 'flushState'>,
    Pick<SigningContext, 'decryptWallet'>,
    Pick<WaitOptions, 'intervalMs' | 'timeoutMs'> {
  account: AccountWithDevice
  /** The name without `DOMAIN_BASE`. */
  label: string
  network: Network
}

const claim = new abi.Function(abis.QskDomains.claim)
const setName = new abi.Function(abis.QskDomains.setName)

/** Both in one transaction: nobody ends with a name that isn't shown. */
const clausesFor = (label: string, { type }: Network): Clause[] => [
  {
    to: QNS_SUBDOMAIN_CONTRACT[type],
    value: '0x0',
    data: claim.encode([label, QNS_PUBLIC_RESOLVER[type]]),
  },
  { to: QNS_REGISTRAR_CONTRACT[type], value: '0x0', data: setName.encode([label + DOMAIN_BASE]) },
]

async function signRegistration({ account, label, network, decryptWallet }: Registration) {
  const { currentUrl, genesis, type } = network
  const clauses = clausesFor(label, network)
  const [gas, head] = await Promise.all([
    GasUtils.estimateGas(currentUrl, clauses, 0, account.address, account.address),
    MorvekClient.at(currentUrl).blocks.getBlockCompressed('best'),
  ])
  if (gas.reverted || !head) throw new Error(`The name can't be registered: ${gas.revertReason}`)
  // Every chain takes the older fee scheme, and what the sponsor pays is no choice of the user's.
  const unsigned = buildTransaction(
    { genesisId: genesis.id, headId: head.id },
    { clauses, gas, isDelegated: true },
  )
  return signTransaction(unsigned, {
    sender: account,
    networkType: type,
    decryptWallet,
    selectedDelegationOption: DelegationType.URL,
    selectedDelegationUrl: DELEGATOR_URL[type],
    selectedDelegationToken: ZEMT.symbol,
  })
}

/** Nothing when its transaction may still come through. */
type Outcome = boolean | undefined

const register =
  (registration: Registration): AppThunk<Promise<Outcome>> =>
  async dispatch => {
    const { account, label, network, client, flushState, intervalMs, timeoutMs } = registration
    const name = label + DOMAIN_BASE
    let isOpen = false
    try {
      const [known] = await fetchNames(network, [account.address])
      // A second name would take the place of the first.
      if (known?.name) return known.name === name
      const transaction = await signRegistration(registration)
      if (transaction === SignStatus.DELEGATION_FAILURE) throw new Error('The sponsor did not sign')
      const submission = await dispatch(
        sendTransaction({
          transaction,
          network,
          address: account.address,
          record: { kind: 'dapp', name },
          client,
          flushState,
        }),
      )
      isOpen = submission !== undefined
      const receipt =
        submission?.isAccepted && (await waitTransaction(submission.id, { network, intervalMs, timeoutMs }))
      if (receipt) isOpen = false
      if (receipt && !receipt.reverted) return true
    } catch (cause) {
      error(ERROR_EVENTS.SEND, 'Failed to register a username: ', cause)
    }
    // An earlier attempt may have come through after it was given up.
    const owner = await fetchAddress(network, name).catch(() => undefined)
    if (AddressUtils.compareAddresses(owner, account.address)) return true
    return isOpen ? undefined : false
  }

/** The last registration of each account. It goes on when its screen has closed, and the next one waits for it. */
const last = new Map<string, Promise<Outcome>>()

/**
 * Registers the name as the account's own, at a sponsor's cost. Never fails; gives whether the account has it, and
 * nothing while nobody knows.
 */
export const registerSubdomain =
  (registration: Registration): AppThunk<Promise<Outcome>> =>
  async dispatch => {
    const { account, network } = registration
    const key = `${network.genesis.id} ${account.address.toLowerCase()}`
    const previous = last.get(key)
    const current = (async () => {
      await previous
      return dispatch(register(registration))
    })()
    last.set(key, current)
    const isRegistered = await current
    if (isRegistered) void resetQns()
    return isRegistered
  }
