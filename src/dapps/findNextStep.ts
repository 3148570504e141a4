import { type AccountWithDevice, type Network, RequestMethods } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import type { DAppRequest } from './DAppRequest'
import type { RequestStep } from './RequestLine'

export interface WalletSituation {
  selectedAddress: string
  accounts: readonly AccountWithDevice[]
  visibleAccounts: readonly AccountWithDevice[]
  selectedNetwork: Network
  networks: readonly Network[]
  /** Host names of the pages that the user connected. */
  connectedHosts: readonly string[]
}

export type NextStep =
  | { error: 'invalidAccount' | 'invalidNetwork' }
  /** An account or a network is one that the wallet changes to by itself. */
  | { step: RequestStep; account?: AccountWithDevice; network?: Network }

const hasAddress =
  (address: string) =>
  (account: AccountWithDevice): boolean =>
    AddressUtils.compareAddresses(account.address, address)

/** Accounts that are only watched can't sign. */
const findSigner = (address: string, accounts: readonly AccountWithDevice[]): AccountWithDevice | undefined =>
  accounts.find(account => hasAddress(address)(account) && !AccountUtils.isObservedAccount(account))

const referenceOf = (genesisId: string) => genesisId.slice(-32).toLowerCase()

/** A page is asked about account and network first: it may ask for anybody's. */
function ofPage(request: DAppRequest, wallet: WalletSituation): NextStep {
  const signer = 'options' in request ? request.options.signer : undefined
  if (signer && !findSigner(signer, wallet.accounts)) return { error: 'invalidAccount' }
  if (signer && !AddressUtils.compareAddresses(signer, wallet.selectedAddress)) {
    return { step: 'changeAccount' }
  }
  if (request.genesisId !== wallet.selectedNetwork.genesis.id) {
    const isKnown = wallet.networks.some(({ genesis }) => genesis.id === request.genesisId)
    return isKnown ? { step: 'changeNetwork' } : { error: 'invalidNetwork' }
  }
  const { hostname } = new URL(request.appUrl)
  return { step: wallet.connectedHosts.includes(hostname) ? 'sign' : 'connect' }
}

/** A session was approved for one account, and the wallet follows it. */
function ofSession(request: DAppRequest, wallet: WalletSituation): NextStep {
  const reference = referenceOf(request.genesisId ?? '')
  const network = wallet.networks.find(({ genesis }) => referenceOf(genesis.id) === reference)
  const otherNetwork = network?.genesis.id === wallet.selectedNetwork.genesis.id ? undefined : network
  if (request.method === 'connect') return { step: 'connect', network: otherNetwork }
  const { signer } = request.options
  const account = signer ? findSigner(signer, wallet.visibleAccounts) : undefined
  if (!account) return { error: 'invalidAccount' }
  // Signatures don't depend on the network; a transaction on another one may move real money.
  if (!network && request.method === RequestMethods.REQUEST_TRANSACTION) return { error: 'invalidNetwork' }
  return {
    step: 'sign',
    account: hasAddress(wallet.selectedAddress)(account) ? undefined : account,
    network: otherNetwork,
  }
}

/** What the user has to decide next before the request is answered. */
export const findNextStep = (request: DAppRequest, wallet: WalletSituation): NextStep =>
  request.type === 'in-app' ? ofPage(request, wallet) : ofSession(request, wallet)
