/*
 * Converts an HD node to a record of two hexadecimal texts and back; the record holds no private
 * key.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js'
import { HDNode } from '@/chainkit/hdNode'
import type { XPub } from '@/types'

export const xPubFromHdNode = (node: HDNode): XPub => ({
  publicKey: bytesToHex(node.publicKey),
  chainCode: bytesToHex(node.chainCode),
})

export const hdNodeFromXPub = ({ publicKey, chainCode }: XPub): HDNode =>
  HDNode.fromPublicKey(hexToBytes(publicKey), hexToBytes(chainCode))
