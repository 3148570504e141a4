import { abi } from '@/chainkit/abi'
import { type Numeric, toHexNumber } from '@/chainkit/hex'
import { abis } from '@/constants/abis'
import { QSK } from '@/constants/tokens'
import type { Clause, FungibleToken } from '@/types'
import { BigNutils } from '@/utils/BigNutils'

/** What every transfer is made into; unlike a clause from outside it always has a target. */
type TransferClause = Clause & { to: string; value: string }

const transfer = new abi.Function(abis.QXP180.transfer)
const transferFrom = new abi.Function(abis.QXP181.transferFrom)

/** `amount` in base units. The address alone tells the coin from a token. */
export function encodeTransferFungibleTokenClause(
  to: string,
  amount: Numeric,
  tokenAddress: string,
): TransferClause {
  const value = toHexNumber(amount)
  return tokenAddress === QSK.address
    ? { to, value, data: '0x' }
    : { to: tokenAddress, value: '0x0', data: transfer.encode([to, value]) }
}

export const encodeTransferNonFungibleTokenClause = (
  from: string,
  to: string,
  contractAddress: string,
  tokenId: Numeric,
): TransferClause => ({
  to: contractAddress,
  value: '0x0',
  data: transferFrom.encode([from, to, toHexNumber(tokenId)]),
})

/** `amount` as people write it, such as "1.5". */
export const prepareFungibleClause = (
  amount: string,
  token: Pick<FungibleToken, 'address' | 'decimals'>,
  to: string,
): TransferClause[] => [
  // Any token can call itself QSK, so its symbol decides nothing.
  encodeTransferFungibleTokenClause(
    to,
    BigNutils(amount).addTrailingZeros(token.decimals).toBigInt,
    token.address,
  ),
]

export const prepareNonFungibleClause = (
  from: string,
  to: string,
  nft?: { address: string; tokenId: string },
): TransferClause[] => (nft ? [encodeTransferNonFungibleTokenClause(from, to, nft.address, nft.tokenId)] : [])
