import { HARDENED_OFFSET, HDKey } from '@scure/bip32'
import { address } from './address'
import { seedFromMnemonic } from './seed'

/** A node of the key tree: private, or public only when made from a public key. */
export class HDNode {
  // Out of reach of logs and of JSON, which would otherwise write the private key out.
  readonly #key: HDKey

  private constructor(key: HDKey) {
    this.#key = key
  }

  /** Throws for an invalid phrase or path. */
  static async fromMnemonic(words: readonly string[], path: string): Promise<HDNode> {
    return HDNode.fromSeed(await seedFromMnemonic(words), path)
  }

  static fromSeed(seed: Uint8Array, path: string): HDNode {
    return new HDNode(HDKey.fromMasterSeed(seed).derive(path))
  }

  /** Compressed or not: hardware wallets give the long form. */
  static fromPublicKey(publicKey: Uint8Array, chainCode: Uint8Array): HDNode {
    return new HDNode(new HDKey({ publicKey, chainCode }))
  }

  static fromPrivateKey(privateKey: Uint8Array, chainCode: Uint8Array): HDNode {
    return new HDNode(new HDKey({ privateKey, chainCode }))
  }

  /** Lower-case. */
  get address(): string {
    return address.fromPublicKey(this.publicKey)
  }

  /** Compressed: 33 bytes. */
  get publicKey(): Uint8Array {
    return present(this.#key.publicKey, 'public key')
  }

  get chainCode(): Uint8Array {
    return present(this.#key.chainCode, 'chain code')
  }

  /** Throws for a public node. */
  get privateKey(): Uint8Array {
    return present(this.#key.privateKey, 'private key')
  }

  /** The normal (not hardened) child. */
  derive(index: number): HDNode {
    if (!Number.isInteger(index) || index < 0 || index >= HARDENED_OFFSET) {
      throw new Error('Invalid child index')
    }
    return new HDNode(this.#key.deriveChild(index))
  }
}

function present(bytes: Uint8Array | null, what: string): Uint8Array {
  if (!bytes) throw new Error(`This node has no ${what}`)
  return bytes
}
