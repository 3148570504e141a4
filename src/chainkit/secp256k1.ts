import { secp256k1 as curve } from '@noble/curves/secp256k1.js'
import { concatBytes } from '@noble/hashes/utils.js'

const SIGNATURE_LENGTH = 65

/** 65 bytes: r, s and the recovery id (0 or 1). The hash is signed as it stands. */
function sign(hash: Uint8Array, privateKey: Uint8Array): Uint8Array {
  assertHash(hash)
  const signature = curve.sign(hash, privateKey, { prehash: false, format: 'recovered' })
  return concatBytes(signature.subarray(1), signature.subarray(0, 1))
}

/** The signer's uncompressed public key. Signers that write 27 or 28 for the recovery id are understood. */
function recover(hash: Uint8Array, signature: Uint8Array): Uint8Array {
  assertHash(hash)
  if (signature.length !== SIGNATURE_LENGTH) throw new Error('Expected a signature of 65 bytes')
  const last = signature[64]
  const recovery = last >= 27 ? last - 27 : last
  if (recovery > 1) throw new Error('Invalid recovery id')
  return curve.Signature.fromBytes(signature.subarray(0, 64), 'compact')
    .addRecoveryBit(recovery)
    .recoverPublicKey(hash)
    .toBytes(false)
}

function assertHash(hash: Uint8Array): void {
  if (hash.length !== 32) throw new Error('Expected a hash of 32 bytes')
}

const isValidPrivateKey = (key: Uint8Array): boolean => curve.utils.isValidSecretKey(key)

/** Uncompressed: 65 bytes that begin with 4. */
const derivePublicKey = (privateKey: Uint8Array): Uint8Array => curve.getPublicKey(privateKey, false)

export const secp256k1 = { sign, recover, isValidPrivateKey, derivePublicKey }
export const Secp256k1 = secp256k1
