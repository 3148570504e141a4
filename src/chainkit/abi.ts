/*
 * Turns calls, their results and event logs into ABI hex text and back, for callers that work with
 * plain values. Signatures are hashed from a fragment's name and canonical types when the object
 * is constructed, and the byte work is left to the codec module. Decoded values come from there
 * with big integers, are turned into decimal text here, and are then put under their names. The
 * helpers for bare parameters take the same path without a signature.
 */
import { type AbiParameter, type AbiRaw, codecOf, decodeValues, encodeValues, toRecord } from './abiCodec'
import { keccak256 } from './hash'
import { bytesToHex, hexToBytes } from './hex'

export type { AbiParameter, AbiRaw } from './abiCodec'

export interface AbiFunctionFragment {
  readonly type?: string
  readonly name: string
  readonly inputs?: readonly AbiParameter[]
  readonly outputs?: readonly AbiParameter[]
  readonly stateMutability?: string
}

export interface AbiEventFragment {
  readonly type?: string
  readonly name: string
  readonly inputs?: readonly AbiParameter[]
  readonly anonymous?: boolean
}

/** Integers as decimal text, addresses and bytes as lower-case 0x text, tuples as records. */
export type AbiValue = string | boolean | AbiValue[] | { [field: string]: AbiValue }

/** Named parameters under their names, unnamed ones under their place in the list. */
export type AbiRecord = Record<string, AbiValue>

/**
 * Goes down through lists and records, so integers at any depth become text: [1n, [2n]] gives
 * ['1', ['2']].
 */
function toValue(raw: AbiRaw): AbiValue {
  if (typeof raw === 'bigint') return raw.toString()
  if (Array.isArray(raw)) return raw.map(toValue)
  if (typeof raw === 'object') {
    return Object.fromEntries(Object.entries(raw).map(([name, value]) => [name, toValue(value)]))
  }
  return raw
}

/**
 * The spelling that goes into the hash. A tuple becomes its field types in brackets and keeps its
 * list suffix, so tuple[] over address and uint gives (address,uint256)[]. The lookahead lets
 * uint[2] become uint256[2] but leaves uint8 alone. A different spelling would give a different
 * selector or topic.
 */
function canonicalType({ type, components = [] }: AbiParameter): string {
  if (type.startsWith('tuple')) return `(${components.map(canonicalType).join(',')})${type.slice(5)}`
  return type.replace(/^(u?int)(?=\[|$)/, '$1256')
}

const signatureHash = (name: string, inputs: readonly AbiParameter[]): string =>
  bytesToHex(keccak256(`${name}(${inputs.map(canonicalType).join(',')})`))

class AbiFunction {
  /** The selector: "0x" and 8 digits. */
  readonly signature: string
  private readonly inputs: readonly AbiParameter[]
  private readonly outputs: readonly AbiParameter[]

  constructor(readonly fragment: AbiFunctionFragment) {
    this.inputs = fragment.inputs ?? []
    this.outputs = fragment.outputs ?? []
    this.signature = signatureHash(fragment.name, this.inputs).slice(0, 10)
  }

  /** Call data: the selector and the arguments. */
  encode(args: readonly unknown[] = []): string {
    // The slice drops the second 0x, so that the arguments follow the selector directly.
    return this.signature + bytesToHex(encodeValues(this.inputs, args)).slice(2)
  }

  /** The outputs of a call, each under its place in the list and, if it has one, its name. */
  decode(data: string): AbiRecord {
    const values = this.decodeRaw(data).map(toValue)
    // A named output is there twice, as 0 and as amount for instance. Names are spread last and
    // win if one of them looks like an index.
    return { ...Object.fromEntries(values.entries()), ...toRecord(this.outputs, values) }
  }

  /**
   * Keeps integers as big integers, for callers that want to calculate with them.
   */
  decodeRaw(data: string): AbiRaw[] {
    return decodeValues(this.outputs, hexToBytes(data))
  }
}

class AbiEvent {
  /** Topic 0: "0x" and 64 digits. */
  readonly signature: string
  private readonly inputs: readonly AbiParameter[]

  constructor(readonly fragment: AbiEventFragment) {
    this.inputs = fragment.inputs ?? []
    this.signature = signatureHash(fragment.name, this.inputs)
  }

  /** An indexed text, list or tuple is only there as its hash. */
  decode(data: string, topics: readonly (string | null)[]): AbiRecord {
    // The data holds just the unindexed values, encoded as one list of their own, so the indexed
    // inputs must be left out before decoding.
    const plain = decodeValues(
      this.inputs.filter(input => !input.indexed),
      hexToBytes(data),
    )
    // An anonymous event has no signature topic to skip. Both branches make a new array, because
    // the shifts below use it up and the caller's topics must stay whole.
    const indexed = this.fragment.anonymous ? [...topics] : topics.slice(1)
    if (indexed.length !== this.inputs.filter(input => input.indexed).length) {
      throw new Error('The event has another number of topics')
    }
    // Two queues, plain and indexed, are merged back into the declared order: each input takes the
    // next value from its own queue.
    const values = this.inputs.map(input => {
      if (!input.indexed) return toValue(plain.shift() ?? '')
      const topic = indexed.shift() ?? ''
      return isHashed(input) ? topic : toValue(decodeValues([input], hexToBytes(topic))[0])
    })
    return toRecord(this.inputs, values)
  }

  /** The log that a contract writes for these values, in the order of the inputs. */
  encode(args: readonly unknown[]): { topics: string[]; data: string } {
    // The double negation makes a missing indexed flag count as false.
    const of = (indexed: boolean) =>
      this.inputs.map((input, i) => ({ input, value: args[i] })).filter(e => !!e.input.indexed === indexed)
    const topics = of(true).map(({ input, value }) => {
      // What is left here is a single static value, whose encoding is exactly one word and so
      // already has the form of a topic.
      if (!isHashed(input)) return bytesToHex(encodeValues([input], [value]))
      if (input.type !== 'string' && input.type !== 'bytes') throw new Error('Unsupported indexed type')
      // The hash covers the bare bytes, without the length word and padding that the same value
      // would have in the data.
      return bytesToHex(keccak256(input.type === 'string' ? String(value) : hexToBytes(String(value))))
    })
    const plain = of(false)
    const data = encodeValues(
      plain.map(({ input }) => input),
      plain.map(({ value }) => value),
    )
    return { topics: this.fragment.anonymous ? topics : [this.signature, ...topics], data: bytesToHex(data) }
  }
}

/**
 * Being dynamic is not enough as a test: uint8[2] and a tuple of two integers have a fixed size,
 * yet do not fit a topic and are hashed too. The pattern catches those.
 */
const isHashed = (input: AbiParameter): boolean => codecOf(input).dynamic || /\[|^tuple/.test(input.type)

export const abi = {
  Function: AbiFunction,
  Event: AbiEvent,

  encodeParameters: (inputs: readonly AbiParameter[], values: readonly unknown[]): string =>
    bytesToHex(encodeValues(inputs, values)),

  decodeParameters: (inputs: readonly AbiParameter[], data: string): AbiRecord =>
    toRecord(inputs, decodeValues(inputs, hexToBytes(data)).map(toValue)),

  // A single value is encoded as a list of one, so a dynamic one starts with its offset: a string
  // begins with a word holding 32.
  encodeParameter: (type: string, value: unknown): string => bytesToHex(encodeValues([{ type }], [value])),

  decodeParameter: (type: string, data: string): AbiValue =>
    toValue(decodeValues([{ type }], hexToBytes(data))[0]),
}

export type { AbiEvent, AbiFunction }
