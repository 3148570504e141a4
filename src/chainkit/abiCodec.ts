/*
 * Translates between values and ABI bytes by building a codec for each type and combining them. A
 * type's text is taken apart from the outside in, giving leaf codecs for single words and byte
 * strings, and lists and tuples that both rest on one routine for sequences. That routine lays out
 * the heads and tails when encoding and follows the offsets when decoding. All codecs of one
 * decoding share a reader, which checks bounds and limits the total number of bytes read.
 */
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js'
import { address } from './address'
import { bytesToHex, hexToBytes, toBigInt } from './hex'

export interface AbiParameter {
  readonly name?: string
  readonly type: string
  readonly internalType?: string
  readonly indexed?: boolean
  readonly components?: readonly AbiParameter[]
}

/** Integers are big integers here; `abi` turns them into decimal text for its callers. */
export type AbiRaw = bigint | string | boolean | AbiRaw[] | { [field: string]: AbiRaw }

interface Codec {
  /** Dynamic values stand in the tail; the head only says where. */
  dynamic: boolean
  /** Bytes in the head. */
  size: number
  encode(value: unknown): Uint8Array
  /**
   * For a dynamic value, at is where its tail begins; the surrounding sequence has already
   * followed the offset.
   */
  decode(reader: Reader, at: number): AbiRaw
}

const WORD = 32

/**
 * Contracts and pages choose these bytes. No honest encoding needs a byte twice, and data that does
 * could otherwise grow into gigabytes from one small reply.
 */
class Reader {
  /**
   * Bytes that may still be read. It starts at the size of the data and only shrinks, so
   * overlapping reads run out even when each one lies within bounds.
   */
  private left: number

  constructor(private readonly bytes: Uint8Array) {
    this.left = bytes.length
  }

  read(at: number, length: number): Uint8Array {
    this.left -= length
    if (this.left < 0 || at + length > this.bytes.length) throw new Error('ABI data is cut short or folded')
    return this.bytes.subarray(at, at + length)
  }

  uint(at: number): bigint {
    return BigInt(bytesToHex(this.read(at, WORD)))
  }

  /** An offset or a length: neither can exceed the data itself. */
  position(at: number): number {
    // Compared as a big integer first: a word can hold far more than a number can represent
    // exactly. After the check the conversion loses nothing.
    const value = this.uint(at)
    if (value > BigInt(this.bytes.length)) throw new Error('ABI data points outside itself')
    return Number(value)
  }
}

/**
 * Negative numbers wrap to two's complement, so -1 becomes 64 digits of f. Ranges must be checked
 * before, since a number that is too large would wrap without an error.
 */
const word = (value: bigint): Uint8Array =>
  hexToBytes(BigInt.asUintN(256, value).toString(16).padStart(64, '0'))

/**
 * The outer remainder keeps full words as they are: 33 bytes get 31 more, while 32 bytes get 0 and
 * not another 32.
 */
const padRight = (bytes: Uint8Array): Uint8Array =>
  concatBytes(bytes, new Uint8Array((WORD - (bytes.length % WORD)) % WORD))

function integer(bits: number, signed: boolean): Codec {
  const inRange = (value: bigint): bigint => {
    // Cutting the number to its bits must not change it. For 8 unsigned bits 256 is cut to 0 and
    // -1 to 255, so both are refused.
    if ((signed ? BigInt.asIntN(bits, value) : BigInt.asUintN(bits, value)) !== value) {
      throw new Error(`Number does not fit ${bits} bits`)
    }
    return value
  }
  return {
    dynamic: false,
    size: WORD,
    encode: value => word(inRange(toInteger(value))),
    decode: (reader, at) => {
      const value = reader.uint(at)
      // The sign is taken from the whole word, not from the low bits. An int8 word holding 255
      // therefore stays 255 and is refused; -1 has to fill the word with ones.
      return inRange(signed ? BigInt.asIntN(256, value) : value)
    },
  }
}

function toInteger(value: unknown): bigint {
  if (typeof value === 'bigint') return value
  if (typeof value === 'number' && Number.isInteger(value)) return BigInt(value)
  if (typeof value !== 'string' || value === '') throw new Error('Expected a whole number')
  // The sign is taken off first and put back afterwards, so the conversion sees digits alone.
  return value.startsWith('-') ? -toBigInt(value.slice(1)) : toBigInt(value)
}

const addressCodec: Codec = {
  dynamic: false,
  size: WORD,
  encode: value => {
    if (!address.test(value)) throw new Error('Invalid address')
    return word(BigInt(value))
  },
  decode: (reader, at) => {
    const value = reader.uint(at)
    // Something is left after the shift only if one of the upper 12 bytes is set.
    if (value >> 160n) throw new Error('Invalid address')
    return `0x${value.toString(16).padStart(40, '0')}`
  },
}

const boolCodec: Codec = {
  dynamic: false,
  size: WORD,
  encode: value => {
    if (typeof value !== 'boolean') throw new Error('Expected true or false')
    return word(value ? 1n : 0n)
  },
  // Any word other than zero reads as true, although encoding writes only 0 or 1.
  decode: (reader, at) => reader.uint(at) !== 0n,
}

function toByteString(value: unknown): Uint8Array {
  if (value instanceof Uint8Array) return value
  if (typeof value !== 'string' || !/^0x/i.test(value)) throw new Error('Expected bytes as 0x text')
  return hexToBytes(value)
}

const fixedBytes = (length: number): Codec => ({
  dynamic: false,
  size: WORD,
  encode: value => {
    const bytes = toByteString(value)
    if (bytes.length !== length) throw new Error(`Expected ${length} bytes`)
    return padRight(bytes)
  },
  // The whole word is read and counted, but the bytes behind the first ones are dropped without a
  // look.
  decode: (reader, at) => bytesToHex(reader.read(at, WORD).subarray(0, length)),
})

const byteString = (
  toBytes: (value: unknown) => Uint8Array,
  fromBytes: (bytes: Uint8Array) => string,
): Codec => ({
  dynamic: true,
  size: WORD,
  encode: value => {
    const bytes = toBytes(value)
    return concatBytes(word(BigInt(bytes.length)), padRight(bytes))
  },
  // The length stands at the start and the bytes one word later. The length is read first, as an
  // argument, and padding is not read, so 33 bytes use up 65 of the budget.
  decode: (reader, at) => fromBytes(reader.read(at + WORD, reader.position(at))),
})

const bytesCodec = byteString(toByteString, bytesToHex)

const stringCodec = byteString(
  value => {
    if (typeof value !== 'string') throw new Error('Expected text')
    return utf8ToBytes(value)
  },
  // Names on the chain may hold broken text: a replacement character is better than no name.
  bytes => new TextDecoder().decode(bytes),
)

/**
 * The common layout of parameters, lists and tuples: first a head for each value, then the tails
 * of the dynamic ones in the same order. A static value stands in its head whole; a dynamic one
 * leaves an offset there, counted from the start of the sequence.
 */
function sequence(codecs: Codec[]) {
  const size = codecs.reduce((sum, codec) => sum + codec.size, 0)
  return {
    dynamic: codecs.some(codec => codec.dynamic),
    size,
    encode(values: readonly unknown[]): Uint8Array {
      if (values.length !== codecs.length) throw new Error(`Expected ${codecs.length} values`)
      // Tails begin right behind the heads. For uint256 and string the heads take 64 bytes, so the
      // string's offset is 64.
      let tail = size
      const encoded = codecs.map((codec, i) => ({ codec, bytes: codec.encode(values[i]) }))
      const heads = encoded.map(({ codec, bytes }) => {
        if (!codec.dynamic) return bytes
        tail += bytes.length
        // The tail has just been moved past this value, so its length is subtracted again to get
        // where it starts.
        return word(BigInt(tail - bytes.length))
      })
      return concatBytes(...heads, ...encoded.filter(e => e.codec.dynamic).map(e => e.bytes))
    },
    decode(reader: Reader, at: number): AbiRaw[] {
      let head = at
      return codecs.map(codec => {
        const here = head
        head += codec.size
        // Offsets are relative to this sequence and not to the whole data, hence the addition of
        // at. Nested values would be looked for in the wrong place without it.
        return codec.decode(reader, codec.dynamic ? at + reader.position(here) : here)
      })
    },
  }
}

function list(item: Codec, length: number | undefined): Codec {
  // Reading an empty item takes nothing from the reader's budget, so the budget could not limit a
  // list of them.
  if (item.size === 0) throw new Error('Lists of empty values are not supported')
  const ofLength = (count: number) => sequence(Array.from({ length: count }, () => item))
  const items = (value: unknown): unknown[] => {
    if (!Array.isArray(value)) throw new Error('Expected a list')
    return value
  }
  // Compared with undefined because 0 is a valid fixed length.
  if (length !== undefined) {
    const { dynamic, size, encode, decode } = ofLength(length)
    // A fixed list is dynamic if its items are: string[2] takes one word in the head for its
    // offset, while uint8[2] stands there with its full 64 bytes.
    return { dynamic, size: dynamic ? WORD : size, encode: value => encode(items(value)), decode }
  }
  return {
    dynamic: true,
    size: WORD,
    encode: value => {
      const values = items(value)
      return concatBytes(word(BigInt(values.length)), ofLength(values.length).encode(values))
    },
    // The count comes first, and the items' offsets are counted from behind it. The count cannot
    // exceed the number of bytes in the data, which bounds the array of codecs built for it.
    decode: (reader, at) => ofLength(reader.position(at)).decode(reader, at + WORD),
  }
}

function tuple(components: readonly AbiParameter[]): Codec {
  const fields = sequence(components.map(codecOf))
  return {
    dynamic: fields.dynamic,
    size: fields.dynamic ? WORD : fields.size,
    encode: value => fields.encode(toList(components, value)),
    decode: (reader, at) => toRecord(components, fields.decode(reader, at)),
  }
}

/** A name, or the place in the list for a parameter without one. */
const keyOf = (parameter: AbiParameter, index: number): string => parameter.name || String(index)

/**
 * If two parameters share a name, the later value replaces the earlier one.
 */
export const toRecord = <T>(parameters: readonly AbiParameter[], values: readonly T[]): Record<string, T> =>
  Object.fromEntries(parameters.map((parameter, i) => [keyOf(parameter, i), values[i]]))

function toList(parameters: readonly AbiParameter[], value: unknown): readonly unknown[] {
  if (Array.isArray(value)) return value
  if (typeof value !== 'object' || value === null) throw new Error('Expected a record or a list')
  // The map holds the record's own fields only, so a parameter called constructor does not pick up
  // an inherited member. A field that is missing gives undefined, which the codecs refuse.
  const record = new Map(Object.entries(value))
  return parameters.map((parameter, i) => record.get(keyOf(parameter, i)))
}

export function codecOf(parameter: AbiParameter): Codec {
  const { type, components = [] } = parameter
  // The first group is greedy, so the last pair of brackets is split off: uint8[2][] is an open
  // list of uint8[2]. The components go along until the bare tuple is reached.
  const array = /^(.+)\[(\d*)\]$/.exec(type)
  if (array) {
    return list(codecOf({ type: array[1], components }), array[2] === '' ? undefined : Number(array[2]))
  }
  const sized = /^(uint|int|bytes)(\d+)$/.exec(type)
  // Without a match this is NaN, and the checks below do not hold. Sizes such as bytes33 or uint7
  // pass them by too and end in the error at the bottom.
  const size = Number(sized?.[2])
  if (sized?.[1] === 'bytes' && size >= 1 && size <= 32) return fixedBytes(size)
  if (sized && sized[1] !== 'bytes' && size % 8 === 0 && size >= 8 && size <= 256) {
    return integer(size, sized[1] === 'int')
  }
  if (type === 'uint' || type === 'int') return integer(256, type === 'int')
  if (type === 'address') return addressCodec
  if (type === 'bool') return boolCodec
  if (type === 'string') return stringCodec
  if (type === 'bytes') return bytesCodec
  if (type === 'tuple') return tuple(components)
  throw new Error(`Unknown ABI type ${type}`)
}

export const encodeValues = (parameters: readonly AbiParameter[], values: readonly unknown[]): Uint8Array =>
  sequence(parameters.map(codecOf)).encode(values)

/**
 * Each call gets a fresh reader and with it a full budget. Bytes that no offset or head leads to
 * are not noticed.
 */
export const decodeValues = (parameters: readonly AbiParameter[], data: Uint8Array): AbiRaw[] =>
  sequence(parameters.map(codecOf)).decode(new Reader(data), 0)
