import { Buffer } from 'buffer'
import { randomBytes } from '@/platform/nativeCrypto'

const getRandomIV = (size: number): Uint8Array => randomBytes(size)

const bufferToBase64 = (bytes: Uint8Array): string => Buffer.from(bytes).toString('base64')

const base64ToBuffer = (text: string): Uint8Array => new Uint8Array(Buffer.from(text, 'base64'))

export const PasswordUtils = { getRandomIV, bufferToBase64, base64ToBuffer }
