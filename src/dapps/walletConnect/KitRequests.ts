/*
 * Carries proposals and requests from the WalletConnect kit to the user, and the outcomes back.
 * `propose` stores a proposal, and `update` then puts whatever is new into the request line; the
 * line hands the user's decision to `deliver`, which approves a session or replies through the
 * outbox. While the wallet is locked nothing is shown, and the kit keeps what waits. The `taken`
 * keys and the outbox together prevent a second showing, so a key is released only where asking
 * again is wanted.
 */
import { addConnectedAppActivity } from '@/chain/activities/recordActivities'
import { AnalyticsUtils } from '@/store/analytics/AnalyticsUtils'
import {
  selectAccounts,
  selectSelectedAccount,
  selectVisibleAccounts,
} from '@/store/selectors/accountSelectors'
import { selectAllActivities } from '@/store/selectors/activitySelectors'
import { selectNetworks } from '@/store/selectors/networkSelectors'
import { insertContext } from '@/store/slices/walletConnectSessionsSlice'
import { AnalyticsEvent, ERROR_EVENTS, RequestMethods, type VerifyContext } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { error, warn } from '@/utils/logger'
import type { Asker } from '../Asker'
import type { DAppRequest, RequestOutcome, RequestRefusal } from '../DAppRequest'
import type { RequestLine, RequestSource } from '../RequestLine'
import { signerOf } from '../signerOf'
import type { Kit, PendingRequest, Proposal, Sessions } from './createKit'
import { ACCOUNT_NOT_FOUND, type ErrorRecord, getRpcError, REASONS } from './errorRecords'
import { buildNamespaces, validateRequestNamespaces } from './namespaces'
import type { Notice, OpenWallet } from './OpenWallet'
import type { Outbox } from './Outbox'
import { readMetadata } from './readMetadata'
import { keyOf, readSessionRequest } from './readSessionRequest'
import { WalletConnectUtils } from './WalletConnectUtils'

const TAG = ERROR_EVENTS.WALLET_CONNECT

interface Wiring {
  kit: Kit
  outbox: Outbox
  line: RequestLine
  /** Absent while the wallet is locked. */
  getWallet: () => OpenWallet | undefined
  isDeepLink: (pairingTopic: string) => boolean
  /** Of a session, or of the pairing that is to become one. */
  askerOf: (topic: string) => Asker
  onSessionsChange: () => void
}

/**
 * Methods without an entry, such as typed data, are not counted.
 */
const REQUESTED: Partial<Record<DAppRequest['method'], AnalyticsEvent>> = {
  [RequestMethods.SIGN_CERTIFICATE]: AnalyticsEvent.DAPP_REQUEST_CERTIFICATE,
  [RequestMethods.REQUEST_TRANSACTION]: AnalyticsEvent.DAPP_TX_REQUESTED,
}

/**
 * Proposal 7 becomes "proposal:7". The prefix keeps it apart from session requests, whose keys
 * start with their topic.
 */
const keyOfProposal = ({ id }: { id: number }): string => `proposal:${id}`

/**
 * A scam mark outweighs whatever `validation` says; without any context the verdict is UNKNOWN.
 */
const verdictOf = (context: Partial<VerifyContext> | undefined): VerifyContext['validation'] =>
  context?.isScam ? 'INVALID' : (context?.validation ?? 'UNKNOWN')

/** Nothing when any or several chains would do. */
function getOnlyChain({ params }: Proposal): string | undefined {
  const chains = params.requiredNamespaces?.oskane?.chains ?? []
  // A single chain "oskane:12ab" gives "12ab"; none or two give undefined.
  return chains.length === 1 ? chains[0]?.split(':')[1] : undefined
}

/** What dApps outside of the wallet ask. What still waits is always read from the kit. */
export class KitRequests implements RequestSource {
  /**
   * `deliver` gets no more than a key back from the line and finds the proposal here. An entry
   * stays until its session is approved or the kit no longer lists it.
   */
  private readonly proposals = new Map<string, Proposal>()
  /** Keys of what the line has had, and of what needed no user. */
  private readonly taken = new Set<string>()

  constructor(private readonly wiring: Wiring) {}

  propose(proposal: Proposal): void {
    this.proposals.set(keyOfProposal(proposal), proposal)
  }

  /**
   * An arrow property, because it is also handed to the outbox as a bare callback.
   */
  isWaiting = (key: string): boolean => {
    const { client } = this.wiring.kit
    return (
      client.getPendingSessionRequests().some(request => keyOf(request) === key) ||
      Object.values(client.getPendingSessionProposals()).some(proposal => keyOfProposal(proposal) === key)
    )
  }

  /** Shows what is new while the wallet is open, and withdraws what nobody waits for any more. */
  update(sessions: Sessions): void {
    const { kit, line, getWallet } = this.wiring
    // Done before the wallet is looked at, so that expired requests leave the line while it is
    // locked too. The check of `source` spares requests that came from elsewhere.
    line.withdraw(({ key }, source) => source === this && !this.isWaiting(key))
    const wallet = getWallet()
    if (!wallet) return
    for (const [key, proposal] of this.proposals) {
      if (!this.isWaiting(key)) this.proposals.delete(key)
      else if (this.take(key)) this.present(key, proposal, wallet)
    }
    this.refuseConnected(sessions)
    for (const request of kit.client.getPendingSessionRequests()) {
      const session = sessions[request.topic]
      // The session is tested first because `take` marks the key: a request whose session isn't
      // listed yet must stay free for a later update.
      if (session && this.take(keyOf(request))) this.ask(request, session, wallet)
    }
  }

  deliver = async ({ key }: DAppRequest, outcome: RequestOutcome): Promise<void> => {
    const proposal = this.proposals.get(key)
    if (proposal) {
      if ('result' in outcome) await this.approve(key, proposal)
      else await this.reject(proposal, getRpcError('userRejectedRequest'))
      return
    }
    // "ab12:7" becomes topic "ab12" and id 7, from which `reply` builds the same key again for the
    // outbox.
    const [topic = '', id] = key.split(':')
    const asked = { topic, id: Number(id) }
    if ('result' in outcome) {
      await this.reply(asked, outcome)
      return
    }
    // If the session's own account is no longer visible, the session is of no more use: the dApp
    // gets an internal error and the session ends. Otherwise the refusal concerns this request
    // alone.
    const isAccountGone = outcome.error === 'invalidAccount' && !this.hasVisibleAccount(topic)
    try {
      await this.reply(asked, { error: isAccountGone ? getRpcError('internal') : recordOf(outcome.error) })
    } finally {
      // The reply goes first, as it needs the session's topic. The session ends even when that
      // reply could not be delivered.
      if (isAccountGone) await this.endSession(topic)
    }
  }

  /** False for what was taken before. */
  private take(key: string): boolean {
    // `taken` is lost when the application ends, but the outbox is stored: a request that was
    // answered in an earlier run isn't shown again.
    if (this.taken.has(key) || this.wiring.outbox.has(key)) return false
    this.taken.add(key)
    return true
  }

  private present(key: string, proposal: Proposal, wallet: OpenWallet): void {
    const { requiredNamespaces, optionalNamespaces, proposer } = proposal.params
    const reason =
      validateRequestNamespaces(requiredNamespaces) ?? validateRequestNamespaces(optionalNamespaces)
    if (reason) {
      warn(TAG, 'onSessionProposal - session not valid', reason)
      this.complain('incompatible', proposal.params.pairingTopic, wallet)
      // Refused without asking the user, so the proposal never enters the line.
      this.quietly(this.reject(proposal, REASONS[reason]))
      return
    }
    const { name, url, description } = readMetadata(proposer.metadata)
    const request: DAppRequest = {
      key,
      type: 'wallet-connect',
      method: 'connect',
      appName: name,
      appUrl: url,
      description,
      genesisId: getOnlyChain(proposal),
      validation: verdictOf(proposal.verifyContext?.verified),
    }
    this.wiring.line.add(request, this, this.wiring.askerOf(proposal.params.pairingTopic))
  }

  /** A dApp that was connected meanwhile needs no second session. */
  private refuseConnected(sessions: Sessions): void {
    const connected = Object.values(sessions).map(({ pairingTopic }) => pairingTopic)
    for (const [key, { params }] of this.proposals) {
      if (connected.includes(params.pairingTopic)) this.quietly(this.wiring.line.refuse(key))
    }
  }

  private ask(asked: PendingRequest, session: Sessions[string], wallet: OpenWallet): void {
    const key = keyOf(asked)
    // The application ended before the dApp heard of its transaction: paying again would be wrong.
    const paid = selectAllActivities(wallet.getState()).find(({ requestKey }) => requestKey === key)
    if (paid?.txId) {
      // Looks through all accounts, hidden ones included. If the account has been removed,
      // `signerOf` returns the recorded address as it stands.
      const result = { txid: paid.txId, signer: signerOf(selectAccounts(wallet.getState()), paid.from) }
      this.quietly(this.reply(asked, { result }))
      return
    }
    // The context stored when the session was approved takes precedence over the one that comes
    // with the request.
    const stored = wallet.getState().sessions[asked.topic]?.verifyContext
    const reading = readSessionRequest(asked, session, verdictOf(stored ?? asked.verifyContext?.verified))
    if ('error' in reading) {
      if (reading.error === 'methodNotSupported') {
        error(TAG, 'Wallet Connect Session Request Invalid Method', asked.params.request.method)
      }
      if (reading.isTold) this.complain('invalidRequest', asked.topic, wallet)
      this.quietly(this.reply(asked, { error: getRpcError(reading.error) }))
      return
    }
    const { request, hasOtherSigner } = reading
    const event = REQUESTED[request.method]
    // Counted before the line decides whether to show the request, so one that isn't shown counts
    // as well.
    if (event) wallet.dispatch(AnalyticsUtils.trackEvent(event))
    const isShown = this.wiring.line.add(request, this, this.wiring.askerOf(asked.topic))
    if (isShown && hasOtherSigner) wallet.tell('invalidAccount')
  }

  /** Notices without end would cover the screen: they count like refusals. */
  private complain(notice: Notice, topic: string, wallet: OpenWallet): void {
    const asker = this.wiring.askerOf(topic)
    if (asker.isSilenced) return
    asker.note(true)
    wallet.tell(notice)
  }

  private async approve(key: string, proposal: Proposal): Promise<void> {
    const { kit, getWallet, isDeepLink, onSessionsChange } = this.wiring
    // Read once, so that the outcome is told to the same wallet even if it locks during the awaits
    // below.
    const wallet = getWallet()
    const { requiredNamespaces, optionalNamespaces, proposer, relays } = proposal.params
    const { name, url, description } = readMetadata(proposer.metadata)
    try {
      // Thrown inside the `try` so that the key is released below, and the proposal is shown when
      // the wallet opens again.
      if (!wallet) throw new Error('The wallet is locked')
      const chains = selectNetworks(wallet.getState()).map(({ genesis }) =>
        WalletConnectUtils.getChainId(genesis.id),
      )
      const account = selectSelectedAccount(wallet.getState()).address
      await kit.reach()
      const session = await kit.client.approveSession({
        id: proposal.id,
        namespaces: buildNamespaces([requiredNamespaces, optionalNamespaces], chains, account),
        relayProtocol: relays?.[0]?.protocol,
      })
      // Not earlier: after a failed approval, `update` must still find the proposal here to
      // present it again.
      this.proposals.delete(key)
      const { verified: verifyContext } = proposal.verifyContext
      wallet.dispatch(
        insertContext({ topic: session.topic, verifyContext, isDeepLink: isDeepLink(session.pairingTopic) }),
      )
      onSessionsChange()
    } catch (cause) {
      error(TAG, 'No session', cause)
      wallet?.tell('pairingFailed')
      // Asked once more, unless the kit has forgotten it.
      this.taken.delete(key)
      // Has to follow the release of the key, since this leads back to `update`, which skips keys
      // that are taken.
      onSessionsChange()
      return
    }
    try {
      // `new URL` throws on a malformed address. The session exists by now, so this has its own
      // `try` and doesn't count as a failed pairing.
      wallet.dispatch(addConnectedAppActivity(name, new URL(url).origin, description))
    } catch (cause) {
      error(TAG, 'The connection was not recorded', cause)
    }
    wallet.tell('connected', name)
  }

  private reject(proposal: Proposal, reason: ErrorRecord): Promise<void> {
    return this.wiring.outbox.send(keyOfProposal(proposal), { id: proposal.id, reason })
  }

  private reply(
    { topic, id }: Pick<PendingRequest, 'topic' | 'id'>,
    outcome: { result: unknown } | { error: ErrorRecord },
  ): Promise<void> {
    return this.wiring.outbox.send(keyOf({ topic, id }), { id, topic, ...outcome })
  }

  private hasVisibleAccount(topic: string): boolean {
    const { kit, getWallet } = this.wiring
    const wallet = getWallet()
    const session = kit.client.getActiveSessions()[topic]
    // Without a wallet or a session the account can't be looked up. True keeps `deliver` from
    // ending a session on a guess.
    if (!wallet || !session) return true
    const signer = WalletConnectUtils.getAddress(session)
    return selectVisibleAccounts(wallet.getState()).some(account =>
      AddressUtils.compareAddresses(account.address, signer),
    )
  }

  private async endSession(topic: string): Promise<void> {
    await this.wiring.kit.client.disconnectSession({ topic, reason: ACCOUNT_NOT_FOUND })
    this.wiring.onSessionsChange()
  }

  /** The outbox goes on trying. */
  private quietly(reply: Promise<void>): void {
    reply.catch(cause => warn(TAG, 'The dApp could not be reached', cause))
  }
}

function recordOf(refusal: RequestRefusal): ErrorRecord {
  switch (refusal) {
    case 'rejected':
      return getRpcError('userRejectedRequest')
    case 'failed':
      return getRpcError('internal')
    case 'invalid':
    case 'invalidNetwork':
      return getRpcError('invalidParams')
    // Reached while the session's account is visible or can't be looked up; `deliver` picks
    // another record when it is gone.
    case 'invalidAccount':
      return REASONS.UNSUPPORTED_ACCOUNTS
  }
}
