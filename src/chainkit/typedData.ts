import { concatBytes } from '@noble/hashes/utils.js'
import { encodeValues } from './abiCodec'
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

const baseOf = (type: string): string => {
  const array = ARRAY.exec(type)
  return array ? baseOf(array[1]) : type
}

const referred = (structs: Structs, name: string): string[] =>
  (structs.get(name) ?? []).map(field => baseOf(field.type)).filter(type => structs.has(type))

/** The one struct that no other refers to. */
function primaryType(structs: Structs): string {
  const names = [...structs.keys()]
  const roots = names.filter(
    name => !names.some(other => other !== name && referred(structs, other).includes(name)),
  )
  if (roots.length !== 1) throw new Error('Typed data needs exactly one primary type')
  return roots[0]
}

function typeText(structs: Structs, name: string): string {
  const found = new Set([name])
  // A set also visits what is added while it is walked.
  for (const type of found) for (const next of referred(structs, type)) found.add(next)
  found.delete(name)
  const describe = (type: string) =>
    `${type}(${(structs.get(type) ?? []).map(field => `${field.type} ${field.name}`).join(',')})`
  return [name, ...[...found].sort()].map(describe).join('')
}

function encodeField(structs: Structs, type: string, value: unknown): Uint8Array {
  const array = ARRAY.exec(type)
  if (array) {
    if (!Array.isArray(value) || (array[2] && value.length !== Number(array[2]))) {
      throw new Error(`Expected a list for ${type}`)
    }
    return keccak256(...value.map(item => encodeField(structs, array[1], item)))
  }
  if (structs.has(type)) return hashStruct(structs, type, value)
  if (type === 'string' && typeof value === 'string') return keccak256(value)
  if (type === 'bytes' && typeof value === 'string') return keccak256(hexToBytes(value))
  return encodeValues([{ type }], [value])
}

function hashStruct(structs: Structs, name: string, value: unknown): Uint8Array {
  if (typeof value !== 'object' || value === null) throw new Error(`Expected a record for ${name}`)
  const record = new Map<string, unknown>(Object.entries(value))
  const fields = (structs.get(name) ?? []).map(field =>
    encodeField(structs, field.type, record.get(field.name)),
  )
  return keccak256(keccak256(typeText(structs, name)), concatBytes(...fields))
}

function hashDomain(domain: TypedDataDomain): Uint8Array {
  const fields = DOMAIN_FIELDS.filter(field => domain[field.name] != null)
  return hashStruct(new Map([['EIP712Domain', fields]]), 'EIP712Domain', domain)
}

function keepTyped(structs: Structs, type: string, value: unknown): unknown {
  const array = ARRAY.exec(type)
  if (array) return Array.isArray(value) ? value.map(item => keepTyped(structs, array[1], item)) : value
  const fields = structs.get(type)
  if (!fields || typeof value !== 'object' || value === null) return value
  const record = new Map<string, unknown>(Object.entries(value))
  return Object.fromEntries(
    fields.map(field => [field.name, keepTyped(structs, field.type, record.get(field.name))]),
  )
}

export const typedData = {
  /** The value without what no type names: that isn't signed. Fails where `hash` finds no primary type. */
  signedPart(types: TypedDataTypes, value: Record<string, unknown>): Record<string, unknown> {
    const structs = new Map(Object.entries(types))
    return Object(keepTyped(structs, primaryType(structs), value))
  },

  /** What gets signed, by EIP-712. */
  hash(domain: TypedDataDomain, types: TypedDataTypes, value: Record<string, unknown>): Uint8Array {
    const structs = new Map(Object.entries(types))
    return keccak256(
      Uint8Array.of(0x19, 0x01),
      hashDomain(domain),
      hashStruct(structs, primaryType(structs), value),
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
