/*
 * Plays the chain's app on a hardware wallet: it takes raw commands as bytes and gives raw
 * answers. run chooses the work by the instruction byte, and each address or signing command
 * carries the derivation path of its key. A payload to sign may come in several commands, which
 * sign gathers in one field until its length is reached; then it builds a question, waits for the
 * owner and signs the hash. Anything it won't do is thrown as a Refusal, whose status the caller
 * turns into the answer's last two bytes.
 */
import { getBytes, HDNodeWallet } from 'ethers'
import { blake2b256 } from '@/chainkit/hash'
import { bytesToHex } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction } from '@/chainkit/transaction'

/** What the device asks its owner. */
export interface Question {
  title: string
  lines: string[]
}

export interface AppSettings {
  isContractDataOn: boolean
  isMultiClauseOn: boolean
  /** Old versions of the app can't sign messages. */
  knowsMessages: boolean
}

/** Refuses a command with this status word. */
export class Refusal extends Error {
  constructor(readonly status: number) {
    super(`0x${status.toString(16)}`)
  }
}

export const STATUS = {
  ok: 0x9000,
  locked: 0x5515,
  noApp: 0x6d02,
  otherApp: 0x6a15,
  rejected: 0x6985,
  unknownCommand: 0x6d00,
  wrongClass: 0x6e00,
  badData: 0x6a80,
} as const

type Kind = 'transaction' | 'certificate' | 'message'
const SIGNING: Record<number, Kind> = { 4: 'transaction', 8: 'message', 9: 'certificate' }

/**
 * A command too short to have an instruction counts as 0, which is no signing.
 */
export const isSigning = (apdu: Buffer): boolean => SIGNING[apdu[1] ?? 0] !== undefined

interface Payload {
  kind: Kind
  path: string
  /** Of the whole payload. A transaction tells it in its own first bytes. */
  length: number | undefined
  bytes: Buffer
}

/** The chain's app on a Ledger: derives keys, shows what it is to sign, and signs what its owner approves. */
export class DeviceApp {
  private readonly root: HDNodeWallet
  private payload: Payload | undefined

  constructor(
    phrase: string,
    private readonly settings: AppSettings,
    private readonly ask: (question: Question) => Promise<void>,
  ) {
    // The path 'm' keeps the node at the root. Without it ethers goes down to its default account,
    // and the paths in commands would be derived from there.
    this.root = HDNodeWallet.fromPhrase(phrase, undefined, 'm')
  }

  /** Gives the answer without its status word. */
  async run(apdu: Buffer): Promise<Buffer> {
    const [type, instruction = 0, p1, p2] = apdu
    // The five bytes before the data are class, instruction, two parameters and the data's length.
    const data = apdu.subarray(5)
    if (type !== 0xe0) throw new Refusal(STATUS.wrongClass)
    if (instruction === 6) return Buffer.from([this.configuration()])
    if (instruction === 2) return this.tellAddress(data, p2 === 1)
    const kind = SIGNING[instruction]
    if (!kind || (kind === 'message' && !this.settings.knowsMessages))
      throw new Refusal(STATUS.unknownCommand)
    return this.sign(kind, p1 === 0, data)
  }

  private configuration(): number {
    // One bit for each setting: with both on the answer is 3, with only several clauses allowed it
    // is 2.
    return (this.settings.isContractDataOn ? 1 : 0) + (this.settings.isMultiClauseOn ? 2 : 0)
  }

  private tellAddress(data: Buffer, hasChainCode: boolean): Buffer {
    const node = this.root.derivePath(readPath(data).path)
    const key = getBytes(node.signingKey.publicKey)
    const address = Buffer.from(node.address.slice(2), 'ascii')
    // Key and address each follow a byte with their length. An uncompressed key of 65 bytes and 40
    // address characters make 107 bytes, or 139 with the chain code.
    const parts = [Buffer.from([key.length]), key, Buffer.from([address.length]), address]
    return Buffer.concat(hasChainCode ? [...parts, getBytes(node.chainCode)] : parts)
  }

  private async sign(kind: Kind, isFirst: boolean, data: Buffer): Promise<Buffer> {
    // A first part drops any unfinished payload, so a phone that broke off can simply start again.
    if (isFirst) this.payload = begin(kind, data)
    else if (this.payload?.kind === kind) this.payload.bytes = Buffer.concat([this.payload.bytes, data])
    const { payload } = this
    if (!payload) throw new Refusal(STATUS.badData)
    const length = payload.length ?? transactionLength(payload.bytes)
    // An empty answer tells the phone that the part arrived and more is awaited.
    if (payload.bytes.length < length) return Buffer.alloc(0)
    // Cleared before anything can throw or wait, so a refused payload leaves nothing for the next
    // one to be added to.
    this.payload = undefined
    if (payload.bytes.length > length) throw new Refusal(STATUS.badData)

    const { question, hash } = this.read(payload)
    const node = this.root.derivePath(payload.path)
    // The question comes after the payload was read, so bad data is refused without troubling the
    // owner. When the owner rejects, ask throws and the signing below is never reached.
    await this.ask({ ...question, lines: [...question.lines, `From: ${node.address}`] })
    return Buffer.from(secp256k1.sign(hash, getBytes(node.privateKey)))
  }

  private read({ kind, bytes }: Payload): { question: Question; hash: Uint8Array } {
    if (kind === 'transaction') return this.readTransaction(bytes)
    const text = bytes.toString('utf8')
    if (kind === 'certificate') {
      return { question: { title: 'Sign certificate', lines: [text] }, hash: blake2b256(bytes) }
    }
    // The prefix holds the length in bytes, not characters: "é" counts as 2.
    const hash = blake2b256(`\u0019Oskane Signed Message:\n${bytes.length}`, bytes)
    // Bytes that aren't valid UTF-8 become replacement characters and no longer encode to the same
    // bytes. Those messages are shown as hex.
    const isText = Buffer.from(text).equals(bytes)
    return { question: { title: 'Sign message', lines: [isText ? text : bytes.toString('hex')] }, hash }
  }

  private readTransaction(bytes: Buffer) {
    const { clauses } = Transaction.decode(bytes, false).body
    const hasData = clauses.some(({ data }) => data !== '0x')
    if (hasData && !this.settings.isContractDataOn) throw new Refusal(STATUS.badData)
    if (clauses.length > 1 && !this.settings.isMultiClauseOn) throw new Refusal(STATUS.badData)
    // Each clause gives two or three lines. A value of 1500000000000000000 reads as 1.5 QSK, and
    // data is cut after its first 20 bytes. The rounding of Number touches only this display, as
    // the hash is taken from the bytes.
    const lines = clauses.flatMap(({ to, value, data }) => [
      `To: ${to ?? 'new contract'}`,
      `Amount: ${Number(BigInt(value)) / 1e18} QSK`,
      ...(data === '0x' ? [] : [`Data: ${data.slice(0, 42)}${data.length > 42 ? '...' : ''}`]),
    ])
    return { question: { title: 'Sign transaction', lines }, hash: blake2b256(bytes) }
  }
}

function begin(kind: Kind, data: Buffer): Payload {
  const { path, rest } = readPath(data)
  if (kind === 'transaction') return { kind, path, length: undefined, bytes: rest }
  // Other kinds open with four big-endian bytes for the length, which isn't part of what is
  // signed.
  return { kind, path, length: rest.readUInt32BE(0), bytes: rest.subarray(4) }
}

function readPath(data: Buffer) {
  const count = data[0] ?? 0
  const end = 1 + 4 * count
  if (count === 0 || data.length < end) throw new Refusal(STATUS.badData)
  const elements = Array.from({ length: count }, (_, i) => data.readUInt32BE(1 + 4 * i))
  // The top bit marks a hardened step: 0x8000002c becomes 44'.
  const path = elements.map(value => (value >= 2 ** 31 ? `${value - 2 ** 31}'` : String(value))).join('/')
  return { path, rest: data.subarray(end) }
}

/** Of the list that the first bytes open, with the type that stands before newer transactions. */
function transactionLength(bytes: Buffer): number {
  const start = bytes[0] === 2 ? 1 : 0
  const first = bytes[start] ?? 0
  if (first < 0xc0) throw new Refusal(STATUS.badData)
  // RLP keeps the size of a short list in its first byte: 0xc5 means 5 more bytes, 6 in all.
  if (first <= 0xf7) return start + 1 + first - 0xc0
  // For a longer list the first byte tells how many bytes hold the size: 0xf8 0x64 means one such
  // byte and 100 of content, 102 in all.
  const size = first - 0xf7
  return start + 1 + size + Number(bytesToHex(bytes.subarray(start + 1, start + 1 + size)))
}
