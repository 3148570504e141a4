import '@/platform/walletConnectSupport'
import { WalletKit, type WalletKitTypes } from '@reown/walletkit'
import { Core } from '@walletconnect/core'
import {
  APP_ICON_URL,
  WALLET_CONNECT_PROJECT_ID,
  WALLET_CONNECT_RELAY_URL,
  WEBSITE_URL,
} from '@/constants/settings'
import { REASONS } from './errorRecords'
import type { KitStorage } from './KitStorage'

const FAREWELL_MS = 3000
/** The kit itself would try for 75 seconds. */
const PAIRING_MS = 20_000

/** The kit, with its connection to the relay. Large: loaded only for a wallet that uses it. */
export async function createKit(storage: KitStorage) {
  // Otherwise the kit of a wallet that was erased would come back with its sessions.
  process.env.DISABLE_GLOBAL_CORE = 'true'
  const core = await Core.init({
    projectId: WALLET_CONNECT_PROJECT_ID || undefined,
    relayUrl: WALLET_CONNECT_RELAY_URL,
    logger: 'info',
    telemetryEnabled: false,
    storage,
  })
  const client = await WalletKit.init({
    core,
    metadata: {
      name: 'Nembra Mobile Wallet',
      description: 'Manage your Oskane assets with Nembra',
      url: WEBSITE_URL,
      icons: [APP_ICON_URL],
      redirect: { native: 'nembra://' },
    },
    // Requests wait in the wallet's own line. The kit's line stops for good when one expires.
    signConfig: { disableRequestQueue: true },
  })

  return {
    client,
    storage,

    isPaired: (topic: string): boolean =>
      core.pairing.pairings.keys.includes(topic) && core.pairing.pairings.get(topic).active,

    async pair(uri: string, topic: string): Promise<void> {
      const isKnown = core.pairing.pairings.keys.includes(topic)
      let timer: ReturnType<typeof setTimeout> | undefined
      const limit = new Promise<never>((_, reject) => {
        timer = setTimeout(() => reject(new Error('The relay is silent')), PAIRING_MS)
      })
      try {
        await Promise.race([core.pairing.pair({ uri, activatePairing: true }), limit])
      } catch (cause) {
        // Left half made, it would let the next try fail without a word. Without its key, a proposal that comes
        // after the user heard of the failure isn't read any more.
        if (!isKnown && core.pairing.pairings.keys.includes(topic)) {
          await core.pairing.pairings.delete(topic, REASONS.USER_DISCONNECTED)
          await core.crypto.deleteSymKey(topic)
        }
        throw cause
      } finally {
        clearTimeout(timer)
      }
    },

    /** Fails when the relay is out of reach: the kit would take an answer then, and lose it. */
    async reach(): Promise<void> {
      if (!core.relayer.connected) await core.relayer.transportOpen()
    },

    /** Runs every few seconds. */
    onPulse: (listener: () => void) => core.heartbeat.on('heartbeat_pulse', listener),

    /** Ends all sessions, as far as anybody can be told, and itself for good. Nothing is stored any more. */
    async close(): Promise<void> {
      storage.close()
      client.events.removeAllListeners()
      const topics = Object.keys(client.getActiveSessions())
      const reason = REASONS.USER_DISCONNECTED
      const farewells = topics.map(topic => client.disconnectSession({ topic, reason }))
      await Promise.race([
        Promise.allSettled(farewells),
        new Promise(resolve => setTimeout(resolve, FAREWELL_MS)),
      ])
      core.heartbeat.stop()
      // A returning connection would open it again.
      core.relayer.transportOpen = async () => {}
      await core.relayer.transportClose()
    },
  }
}

export type Kit = Awaited<ReturnType<typeof createKit>>
/** By topic. */
export type Sessions = ReturnType<Kit['client']['getActiveSessions']>
export type Proposal = WalletKitTypes.SessionProposal
export type PendingRequest = ReturnType<Kit['client']['getPendingSessionRequests']>[number]
