import QuickCrypto from 'react-native-quick-crypto'

export interface ScryptOptions {
  N: number
  r: number
  p: number
  dkLen: number
}

type Derived = ArrayLike<number> | undefined

/** Secure random bytes; throws rather than fall back to a weaker source. */
export function randomBytes(length: number): Uint8Array {
  return new Uint8Array(QuickCrypto.randomBytes(length))
}

export function scrypt(
  password: Uint8Array,
  salt: Uint8Array,
  { N, r, p, dkLen }: ScryptOptions,
): Promise<Uint8Array> {
  // The library's default limit of 32 MB refuses the cost of ordinary keystore files.
  const maxmem = 128 * r * (N + p + 2) + 1024 * 1024
  return settle(done => QuickCrypto.scrypt(password, salt, dkLen, { N, r, p, maxmem }, done))
}

export function pbkdf2Sha512(
  password: Uint8Array,
  salt: Uint8Array,
  iterations: number,
  length: number,
): Promise<Uint8Array> {
  return settle(done => QuickCrypto.pbkdf2(password, salt, iterations, length, 'sha512', done))
}

function settle(run: (done: (error: Error | null, key?: Derived) => void) => void): Promise<Uint8Array> {
  return new Promise((resolve, reject) => {
    run((error, key) => {
      if (error || !key) reject(error ?? new Error('Key derivation gave no key'))
      else resolve(new Uint8Array(key))
    })
  })
}
