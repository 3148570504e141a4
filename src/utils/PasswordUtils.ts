import { Buffer } from 'buffer'
import { sha512 } from '@/platform/aesCbc'
import { randomBytes } from '@/platform/nativeCrypto'

const getRandomIV = (size: number): Uint8Array => randomBytes(size)

const bufferToBase64 = (bytes: Uint8Array): string => Buffer.from(bytes).toString('base64')

const base64ToBuffer = (text: string): Uint8Array => new Uint8Array(Buffer.from(text, 'base64'))

// Of the previous storage scheme, in which nothing is written any more. Its wallets open only with these two.
const hash = (password: string, salt = ''): Uint8Array => sha512(salt + password).slice(0, 32)
const getIV = (): Uint8Array => new Uint8Array(16)

export const PasswordUtils = { getRandomIV, bufferToBase64, base64ToBuffer, hash, getIV }
