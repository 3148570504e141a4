import { blake2b } from '@noble/hashes/blake2.js'
import { hashMessage as ethereumHash, Wallet } from 'ethers'
import { describe, expect, it } from 'vitest'
import { bytesToHex, hexToBytes } from '@/chainkit/hex'
import { SignMessageUtils } from './SignMessageUtils'

const { hashMessage, recover, showMessage } = SignMessageUtils
const LATIN = hexToBytes('0xe9fffe')

describe('personal messages', () => {
  it.each(['Pay € 5', '', LATIN])('hashes %s as received, after the prefix of its chain', message => {
    expect(bytesToHex(hashMessage(message, 'eip155'))).toBe(ethereumHash(message))
    const bytes = Buffer.from(message)
    const prefix = Buffer.from(`\x19Oskane Signed Message:\n${bytes.length}`)
    expect(hashMessage(message, 'oskane')).toEqual(
      blake2b(new Uint8Array(Buffer.concat([prefix, bytes])), { dkLen: 32 }),
    )
  })

  it('finds who signed', async () => {
    const wallet = Wallet.createRandom()
    const signature = await wallet.signMessage('Hello')
    expect(recover({ message: 'Hello', signature, chain: 'eip155' })).toBe(wallet.address)
  })

  it('shows text as text and other bytes as they are', () => {
    expect(showMessage(Buffer.from('Pay € 5'))).toBe('Pay € 5')
    expect(showMessage(LATIN)).toBe('0xe9fffe')
  })
})
