import { concatBytes } from '@noble/hashes/utils.js'
import { codecOf } from './abiCodec'
import { LONGEST_WORD } from './amount'
import { keccak256 } from './hash'
import { bytesToHex, hexToBytes } from './hex'
import { secp256k1 } from './secp256k1'

export interface TypedDataField {
  name: string
  type: string
}

export interface TypedDataDomain {
  name?: string | null
  version?: string | null
  chainId?: string | number | bigint | null
  verifyingContract?: string | null
  salt?: string | null
}

/** Struct types by name, without the domain's own. */
export type TypedDataTypes = Record<string, readonly TypedDataField[]>

const DOMAIN_FIELDS = [
  { name: 'name', type: 'string' },
  { name: 'version', type: 'string' },
  { name: 'chainId', type: 'uint256' },
  { name: 'verifyingContract', type: 'address' },
  { name: 'salt', type: 'bytes32' },
] as const

const ARRAY = /^(.+)\[(\d*)\]$/

type Structs = ReadonlyMap<string, readonly TypedDataField[]>

/** A field named twice has no meaning, and would double the work at each level. */
function readStructs(types: TypedDataTypes): Structs {
  const structs = new Map(Object.entries(types))
  for (const [name, fields] of structs) {
    if (new Set(fields.map(field => field.name)).size < fields.length) {
      throw new Error(`${name} names a field twice`)
    }
  }
  return structs
}

const baseOf = (type: string): string => type.split('[', 1)[0]

const referred = (structs: Structs, name: string): string[] =>
  (structs.get(name) ?? []).map(field => baseOf(field.type)).filter(type => structs.has(type))

/** The one struct that no other refers to. */
function primaryType(structs: Structs): string {
  const names = [...structs.keys()]
  const inner = new Set(names.flatMap(name => referred(structs, name).filter(type => type !== name)))
  const roots = names.filter(name => !inner.has(name))
  if (roots.length !== 1) throw new Error('Typed data needs exactly one primary type')
  return roots[0]
}

function referredByAll(structs: Structs, name: string): Set<string> {
  const found = new Set([name])
  // A set also visits what is added while it is walked.
  for (const type of found) for (const next of referred(structs, type)) found.add(next)
  return found
}

const describe = (structs: Structs, type: string): string =>
  `${type}(${(structs.get(type) ?? []).map(field => `${field.type} ${field.name}`).join(',')})`

function typeText(structs: Structs, name: string): string {
  const found = referredByAll(structs, name)
  found.delete(name)
  return [name, ...[...found].sort()].map(type => describe(structs, type)).join('')
}

/** The letters that hashing writes for the types, or more than `most`: then the rest isn't looked at. */
function countTypeLetters(structs: Structs, most: number): number {
  const lengths = new Map([...structs.keys()].map(name => [name, describe(structs, name).length]))
  let letters = 0
  for (const name of referredByAll(structs, primaryType(structs))) {
    for (const type of referredByAll(structs, name)) letters += lengths.get(type) ?? 0
    if (letters > most) break
  }
  return letters
}

function remember<T>(read: (name: string) => T): (name: string) => T {
  const known = new Map<string, T>()
  return name => {
    const value = known.get(name) ?? read(name)
    known.set(name, value)
    return value
  }
}

function createHasher(structs: Structs) {
  // A list can hold thousands of one type.
  const hashType = remember(name => keccak256(typeText(structs, name)))
  const codecFor = remember(type => codecOf({ type }))

  function encodeField(type: string, value: unknown): Uint8Array {
    const array = ARRAY.exec(type)
    if (array) {
      if (!Array.isArray(value) || (array[2] && value.length !== Number(array[2]))) {
        throw new Error(`Expected a list for ${type}`)
      }
      return keccak256(...value.map(item => encodeField(array[1], item)))
    }
    if (structs.has(type)) return hashStruct(type, value)
    if (type === 'string' && typeof value === 'string') return keccak256(value)
    if (type === 'bytes' && typeof value === 'string') return keccak256(hexToBytes(value))
    return codecFor(type).encode(value)
  }

  function hashStruct(name: string, value: unknown): Uint8Array {
    if (typeof value !== 'object' || value === null) throw new Error(`Expected a record for ${name}`)
    const record = new Map<string, unknown>(Object.entries(value))
    const fields = (structs.get(name) ?? []).map(field => encodeField(field.type, record.get(field.name)))
    return keccak256(hashType(name), concatBytes(...fields))
  }
  return hashStruct
}

function hashDomain(domain: TypedDataDomain): Uint8Array {
  const fields = DOMAIN_FIELDS.filter(field => domain[field.name] != null)
  return createHasher(new Map([['EIP712Domain', fields]]))('EIP712Domain', domain)
}

function keepTyped(structs: Structs, type: string, value: unknown): unknown {
  const array = ARRAY.exec(type)
  if (array) return Array.isArray(value) ? value.map(item => keepTyped(structs, array[1], item)) : value
  const fields = structs.get(type)
  if (!fields) {
    const isText = type === 'string' || type === 'bytes'
    if (!isText && typeof value === 'string' && value.length > LONGEST_WORD) {
      throw new Error(`Too long for ${type}`)
    }
    return value
  }
  if (typeof value !== 'object' || value === null) return value
  const record = new Map<string, unknown>(Object.entries(value))
  return Object.fromEntries(
    fields.map(({ name, type: inner }) => {
      // Many empty records of a large type would grow beyond measure here, and can't be signed anyway.
      if (!record.has(name)) throw new Error(`${type} lacks ${name}`)
      return [name, keepTyped(structs, inner, record.get(name))]
    }),
  )
}

export const typedData = {
  /**
   * The value without what no type names: that isn't signed. Fails for what can't be signed either, and for types
   * whose descriptions have more than `mostLetters` together, since each contains those that it refers to.
   */
  signedPart(
    types: TypedDataTypes,
    value: Record<string, unknown>,
    mostLetters = Number.POSITIVE_INFINITY,
  ): Record<string, unknown> {
    const structs = readStructs(types)
    if (countTypeLetters(structs, mostLetters) > mostLetters) throw new Error('The types are too large')
    return Object(keepTyped(structs, primaryType(structs), value))
  },

  /** What gets signed, by EIP-712. */
  hash(domain: TypedDataDomain, types: TypedDataTypes, value: Record<string, unknown>): Uint8Array {
    const structs = readStructs(types)
    return keccak256(
      Uint8Array.of(0x19, 0x01),
      hashDomain(domain),
      createHasher(structs)(primaryType(structs), value),
    )
  },

  /** 65 bytes as 0x text, the last of them 27 or 28. */
  sign(
    privateKey: Uint8Array,
    domain: TypedDataDomain,
    types: TypedDataTypes,
    value: Record<string, unknown>,
  ): string {
    const signature = secp256k1.sign(typedData.hash(domain, types, value), privateKey)
    signature[64] += 27
    return bytesToHex(signature)
  },
}
