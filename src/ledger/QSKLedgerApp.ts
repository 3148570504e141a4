/*
 * Turns paths and payloads into commands for the device and reads its answers back into addresses,
 * settings and signatures. Whatever is to be signed takes one way: it is cut into parts behind a
 * head that holds the path, the parts go out strictly in order, and the answer to the last one
 * holds the signature. The class keeps nothing between calls but the transport, so a signing that
 * breaks off starts again at its first part.
 */
import { StatusCodes } from '@ledgerhq/hw-transport'
import { LEDGER_SCRAMBLE_KEY } from '@/constants/settings'
import type { Transport } from '@/platform/ledgerRadio.types'
import type { XPub } from '@/types'

export { StatusCodes }

const CLASS = 0xe0
const INSTRUCTION = {
  getAddress: 0x02,
  signTransaction: 0x04,
  getAppConfiguration: 0x06,
  signMessage: 0x08,
  signJSON: 0x09,
}
const HARDENED = 2 ** 31
const SIGNATURE_LENGTH = 65
/**
 * A command gives the length of its data in a single byte, so 255 is the limit for head and
 * payload together.
 */
const LONGEST_PART = 255

/** The device refused the transaction's data: a setting of its app is off. */
export class OskaneAppPleaseEnableContractDataAndMultiClause extends Error {
  override name = 'OskaneAppPleaseEnableContractDataAndMultiClause'
}

export type LedgerAddress = { publicKey: string; address: string } & Partial<Pick<XPub, 'chainCode'>>

/** The numbers of a path such as "m/44'/818'/0'/0". */
export const splitPath = (path: string): number[] =>
  path
    .split('/')
    .map(element => {
      // "m" parses to NaN and is filtered out below. "44'" becomes 44 + 2 ** 31 by addition,
      // because a bitwise OR would give a negative number, which writeUInt32BE refuses.
      const value = Number.parseInt(element, 10)
      return element.length > 1 && element.endsWith("'") ? value + HARDENED : value
    })
    .filter(value => !Number.isNaN(value))

const uint32 = (value: number): Buffer => {
  const bytes = Buffer.alloc(4)
  bytes.writeUInt32BE(value)
  return bytes
}

function encodePath(path: string): Buffer {
  const elements = splitPath(path)
  return Buffer.concat([Buffer.from([elements.length]), ...elements.map(uint32)])
}

/** Cuts what is to be signed into the data of single commands. A transaction tells its length itself. */
export function splitRaw(path: string, payload: Uint8Array, isTransaction: boolean): Buffer[] {
  // With five numbers in the path the head takes 1 + 5 * 4 = 21 bytes, or 25 with the payload's
  // length. The first part thus has room for 234 or 230 bytes of payload, and later parts for 255.
  // An empty payload gives no parts at all.
  const head = Buffer.concat([encodePath(path), ...(isTransaction ? [] : [uint32(payload.length)])])
  const parts: Buffer[] = []
  for (let offset = 0; offset < payload.length; ) {
    const start = offset === 0 ? head : Buffer.alloc(0)
    const end = offset + LONGEST_PART - start.length
    parts.push(Buffer.concat([start, payload.subarray(offset, end)]))
    offset = end
  }
  return parts
}

function remapTransactionRelatedErrors(cause: unknown): unknown {
  // Only this status gets an error of its own. Every other cause is handed back as the same
  // object, so its name and message still reach the caller.
  const isRefused =
    cause instanceof Error && 'statusCode' in cause && cause.statusCode === StatusCodes.INCORRECT_DATA
  return isRefused
    ? new OskaneAppPleaseEnableContractDataAndMultiClause(
        'Please enable contract data and multi-clause in Oskane app settings',
      )
    : cause
}

/** Speaks to the chain's app on a Ledger, over a connection that others open and close. */
export class QSKLedgerApp {
  constructor(
    readonly transport: Transport,
    scrambleKey = LEDGER_SCRAMBLE_KEY,
  ) {
    // The methods are looked up on the instance by name, and the cast hides a misspelt one from
    // the compiler: rename them here too.
    const guarded = ['getAppConfiguration', 'getAddress', 'signTransaction']
    transport.decorateAppAPIMethods(this as unknown as Record<string, unknown>, guarded, scrambleKey)
  }

  /** One byte. */
  async getAppConfiguration(): Promise<Buffer> {
    const response = await this.transport.send(CLASS, INSTRUCTION.getAppConfiguration, 0, 0)
    return response.subarray(0, 1)
  }

  async getAddress(
    path: string,
    display = false,
    hasChainCode = false,
    statusList: number[] = [StatusCodes.OK],
  ): Promise<LedgerAddress> {
    const response = await this.transport.send(
      CLASS,
      INSTRUCTION.getAddress,
      display ? 1 : 0,
      hasChainCode ? 1 : 0,
      encodePath(path),
      statusList,
    )
    // Two fields follow each other, each behind a byte with its length, and then the chain code.
    // Lengths of 65 and 40 would give keyEnd 66 and addressEnd 107, with the chain code in bytes
    // 107 to 138.
    const keyEnd = 1 + (response[0] ?? 0)
    const addressEnd = keyEnd + 1 + (response[keyEnd] ?? 0)
    return {
      publicKey: response.subarray(1, keyEnd).toString('hex'),
      address: `0x${response
        .subarray(keyEnd + 1, addressEnd)
        .toString('ascii')
        .toLowerCase()}`,
      ...(hasChainCode && { chainCode: response.subarray(addressEnd, addressEnd + 32).toString('hex') }),
    }
  }

  signTransaction(
    path: string,
    payload: Uint8Array,
    onAwaiting?: () => void,
    onProgress?: (percentage: number) => void,
  ): Promise<Buffer> {
    return this.sign(path, payload, true, CLASS, INSTRUCTION.signTransaction, onAwaiting, onProgress)
  }

  /** Signs a certificate's text. */
  signJSON(path: string, payload: Uint8Array, onAwaiting?: () => void): Promise<Buffer> {
    return this.sign(path, payload, false, CLASS, INSTRUCTION.signJSON, onAwaiting)
  }

  signMessage(path: string, payload: Uint8Array, onAwaiting?: () => void): Promise<Buffer> {
    return this.sign(path, payload, false, CLASS, INSTRUCTION.signMessage, onAwaiting)
  }

  /** `onAwaiting` runs right before the device shows what it is asked to sign. */
  async sign(
    path: string,
    payload: Uint8Array,
    isTransaction: boolean,
    type: number,
    instruction: number,
    onAwaiting?: () => void,
    onProgress?: (percentage: number) => void,
  ): Promise<Buffer> {
    const parts = splitRaw(path, payload, isTransaction)
    let response: Buffer = Buffer.alloc(0)
    for (const [i, part] of parts.entries()) {
      if (i === parts.length - 1) onAwaiting?.()
      // Counts the parts already answered: five parts report 0, 20, 40, 60 and 80, never 100.
      onProgress?.(Math.round((i * 100) / parts.length))
      try {
        // The first part is marked 0x00 and each further one 0x80. Each answer replaces the one
        // before, so only the last is left after the loop.
        response = await this.transport.send(type, instruction, i === 0 ? 0x00 : 0x80, 0, part)
      } catch (cause) {
        throw remapTransactionRelatedErrors(cause)
      }
    }
    // Also reached with an empty payload, for which nothing was sent.
    if (response.length < SIGNATURE_LENGTH) throw new Error('invalid signature')
    return response.subarray(0, SIGNATURE_LENGTH)
  }
}
