/*
 * Talks to the chain's app on the device: checks its state, has transactions, certificates and
 * messages signed, and derives accounts from its public key. Device work runs through a
 * `TransportRunner` supplied by the caller, so this code neither opens nor closes a connection.
 * Failures there don't reject: `ledgerErrorHandler` turns them into a code inside a
 * `LedgerResult`. Only `getAccountsWithBalances` works without the device, and it throws on bad
 * input.
 */
import { utf8ToBytes } from '@noble/hashes/utils.js'
import { BalanceUtils, type NodeAccount } from '@/chain/balances/BalanceUtils'
import { Certificate } from '@/chainkit/certificate'
import { HDNode } from '@/chainkit/hdNode'
import { hexToBytes } from '@/chainkit/hex'
import type { Transaction } from '@/chainkit/transaction'
import type { Transport } from '@/platform/ledgerRadio.types'
import { DerivationPath, type Device, ERROR_EVENTS, type Network } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { debug, error } from '@/utils/logger'
import { LEDGER_ERROR_CODES } from './LEDGER_ERROR_CODES'
import { type LedgerAddress, QSKLedgerApp } from './QSKLedgerApp'

/** Runs an operation with the open connection, apart from all others. */
export type TransportRunner = <T>(operation: (transport: Transport) => Promise<T>) => Promise<T>

export type LedgerResult<T> = { success: true; payload: T } | { success: false; err: LEDGER_ERROR_CODES }

export interface VerifiedTransport {
  /** See `LedgerConfig`. */
  appConfig: string
  rootAccount: LedgerAddress
  app: QSKLedgerApp
}

export interface LedgerAccount {
  address: string
  /** Absent when it couldn't be read. */
  balance?: NodeAccount
}

type Owner = Pick<Device, 'rootAddress'>

/**
 * Codes are also thrown as they are, without an Error around them: `LedgerDevice.withTransport`
 * does so when it has no link.
 */
const isCode = (value: unknown): value is LEDGER_ERROR_CODES =>
  Object.values<unknown>(LEDGER_ERROR_CODES).includes(value)

/** Every failure as what the user can do about it. */
export function ledgerErrorHandler(cause: unknown): LEDGER_ERROR_CODES {
  // The order of the tests decides. A BleError whose message contains 0x6d02 gives NO_QSK_APP,
  // while one with 0x6985 gives OFF_OR_LOCKED, because its name is looked at first.
  if (isCode(cause)) return cause
  if (!(cause instanceof Error)) return LEDGER_ERROR_CODES.UNKNOWN
  const { name, message } = cause
  const tells = (...texts: string[]) => texts.some(text => message.includes(text))
  if (tells('0x6d02', '0x6a15')) return LEDGER_ERROR_CODES.NO_QSK_APP
  if (name.includes('BleError') || tells('0x6b0c', '0x5515', 'busy')) return LEDGER_ERROR_CODES.OFF_OR_LOCKED
  if (/[Dd]isconnected/.test(name)) return LEDGER_ERROR_CODES.CONNECTING
  if (tells('0x6985')) return LEDGER_ERROR_CODES.USER_REJECTED
  // Only an Error that no test recognises is logged here; the expected ones stay quiet.
  error(ERROR_EVENTS.LEDGER, cause)
  return LEDGER_ERROR_CODES.UNKNOWN
}

/** Whether the chain's app answers, how it is set, and whose keys it has. */
export async function verifyTransport(
  withTransport: TransportRunner,
): Promise<LedgerResult<VerifiedTransport>> {
  // The runner itself may reject before the operation starts, so it has to be called inside the
  // `try`.
  try {
    return await withTransport(async transport => {
      const app = new QSKLedgerApp(transport)
      // Two digits for each byte, the form that `LedgerConfig` is compared in: a byte of 3 becomes
      // '03', not '3'.
      const appConfig = (await app.getAppConfiguration()).toString('hex')
      const rootAccount = await app.getAddress(DerivationPath.QSK, false, true)
      return { success: true, payload: { appConfig, rootAccount, app } }
    })
  } catch (cause) {
    return { success: false, err: ledgerErrorHandler(cause) }
  }
}

/** Another device than the wallet's must sign nothing. */
async function validateRootAddress(app: QSKLedgerApp, { rootAddress }: Owner): Promise<void> {
  const { address } = await app.getAddress(DerivationPath.QSK)
  // The handler passes this code on unchanged, so the screens can tell a wrong device from a
  // failed one.
  if (!AddressUtils.compareAddresses(address, rootAddress)) throw LEDGER_ERROR_CODES.WRONG_ROOT_ACCOUNT
}

async function sign(
  index: number,
  device: Owner,
  withTransport: TransportRunner,
  ask: (app: QSKLedgerApp, path: string) => Promise<Buffer>,
): Promise<LedgerResult<Buffer>> {
  try {
    // The check of the root address and the signature share one operation. As two, they would let
    // another queued command, or even a new connection, come between them.
    return await withTransport(async transport => {
      const app = new QSKLedgerApp(transport)
      await validateRootAddress(app, device)
      // Index 2 gives the path `DerivationPath.QSK` followed by '/2'. It is the same index that
      // `getAccountsWithBalances` derives its addresses with.
      return { success: true, payload: await ask(app, `${DerivationPath.QSK}/${index}`) }
    })
  } catch (cause) {
    const err = ledgerErrorHandler(cause)
    // What it doesn't know, the handler has reported; the rest is everyday life with a device.
    debug(ERROR_EVENTS.LEDGER, 'Error signing on the device', err)
    return { success: false, err }
  }
}

const signTransaction = (
  index: number,
  transaction: Transaction,
  device: Owner,
  withTransport: TransportRunner,
  onAwaiting?: () => void,
  onProgress?: (percentage: number) => void,
) =>
  sign(index, device, withTransport, (app, path) =>
    app.signTransaction(path, transaction.encoded, onAwaiting, onProgress),
  )

const signCertificate = (
  index: number,
  certificate: Certificate,
  device: Owner,
  withTransport: TransportRunner,
  onAwaiting?: () => void,
) =>
  sign(index, device, withTransport, (app, path) =>
    app.signJSON(path, utf8ToBytes(Certificate.encode(certificate)), onAwaiting),
  )

interface MessageToSign {
  index: number
  message: Uint8Array
  device: Owner
  withTransport: TransportRunner
  onAwaiting?: () => void
}

const signMessage = ({ index, message, device, withTransport, onAwaiting }: MessageToSign) =>
  sign(index, device, withTransport, (app, path) => app.signMessage(path, message, onAwaiting))

/**
 * The first accounts of a device, without asking it for each. `onRead` gets them at once, and again with every
 * balance that arrives.
 */
async function getAccountsWithBalances(
  { publicKey, chainCode }: Partial<LedgerAddress>,
  network: Network,
  count = 6,
  onRead: (accounts: readonly LedgerAccount[]) => void = () => {},
): Promise<readonly LedgerAccount[]> {
  // These two checks reject the promise instead of giving a `LedgerResult`, so callers have to
  // catch them.
  if (count < 1) throw new Error('Must get at least 1 account')
  if (!publicKey || !chainCode) throw new Error('Failed to get public key/ chaincode')
  // Public key and chain code are enough to derive the child addresses, here 0 to 5 unless `count`
  // says otherwise.
  const root = HDNode.fromPublicKey(hexToBytes(publicKey), hexToBytes(chainCode))
  let accounts: readonly LedgerAccount[] = Array.from({ length: count }, (_, i) => ({
    address: root.derive(i).address,
  }))
  onRead(accounts)
  const read = async ({ address }: LedgerAccount, index: number) => {
    try {
      const balance = await BalanceUtils.getQskAndZemtBalancesFromBlockchain(address, network)
      // Balances arrive in any order, so each read replaces its own index in the latest list. A
      // new array is made every time, and lists already handed to `onRead` don't change.
      accounts = accounts.map((account, i) => (i === index ? { address, balance } : account))
      onRead(accounts)
    } catch (cause) {
      // A failed read leaves its account without a balance and doesn't keep the others from
      // finishing.
      debug(ERROR_EVENTS.LEDGER, 'A balance could not be read', cause)
    }
  }
  await Promise.all(accounts.map(read))
  // By now `accounts` is the last list made, with every balance that could be read.
  return accounts
}

export const LedgerUtils = {
  ledgerErrorHandler,
  verifyTransport,
  getAccountsWithBalances,
  signCertificate,
  signTransaction,
  signMessage,
}
