import { utf8ToBytes } from '@noble/hashes/utils.js'
import { address } from '@/chainkit/address'
import { blake2b256, keccak256 } from '@/chainkit/hash'
import { bytesToHex, hexToBytes } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'

/** Text counts as its UTF-8 bytes. */
type Message = string | Uint8Array

const bytesOf = (message: Message) => (typeof message === 'string' ? utf8ToBytes(message) : message)

/** What is signed of a personal message. `chain` is the first part of a chain's name, such as "oskane". */
function hashMessage(message: Message, chain: string): Uint8Array {
  const bytes = bytesOf(message)
  const [name, hash] = chain === 'oskane' ? ['Oskane', blake2b256] : ['Ethereum', keccak256]
  return hash(`\u0019${name} Signed Message:\n${bytes.length}`, bytes)
}

interface Signed {
  message: Message
  signature: string
  chain: string
}

/** The address of whoever signed the message. */
const recover = ({ message, signature, chain }: Signed): string =>
  address.toChecksumed(
    address.fromPublicKey(secp256k1.recover(hashMessage(message, chain), hexToBytes(signature))),
  )

/** The text that the bytes are; when they are none, their hexadecimal form. */
function showMessage(bytes: Uint8Array): string {
  const text = new TextDecoder().decode(bytes)
  return bytesToHex(utf8ToBytes(text)) === bytesToHex(bytes) ? text : bytesToHex(bytes)
}

export const SignMessageUtils = { hashMessage, recover, showMessage }
