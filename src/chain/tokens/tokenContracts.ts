/*
 * Reads a token's symbol, name and decimals by calling its contract through the chain read client.
 * All three go through read, which takes the first decoded output, and any error is thrown on as a
 * failure that names the function called. Symbol and name are words of strangers and pass through
 * strangersText before anyone sees them.
 */
import { CallReverted } from '@/chainkit/accountVisitor'
import { abis } from '@/constants/abis'
import { strangersText } from '@/utils/strangersText'
import { failure } from '../indexer'
import type { Morvek } from '../node/newMorvek'

/** The part of the chain read client that contract reads need. */
export type ContractReader = Pick<Morvek, 'account'>

const { symbol, name, decimals } = abis.QXP180

/** The first output of a function without arguments. */
const read = async (client: ContractReader, token: string, fragment: typeof name) =>
  (await client.account(token).method(fragment).call()).decoded[0]

async function readText(client: ContractReader, token: string, fragment: typeof name, reader: string) {
  try {
    return strangersText(String(await read(client, token, fragment)))
  } catch (cause) {
    throw failure(`Failed to call or decode ${reader}`, cause)
  }
}

export const getTokenSymbol = (token: string, client: ContractReader): Promise<string> =>
  readText(client, token, symbol, 'getTokenSymbol')

export const getTokenName = (token: string, client: ContractReader): Promise<string> =>
  readText(client, token, name, 'getTokenName')

export async function getTokenDecimals(token: string, client: ContractReader): Promise<number> {
  try {
    const output = await read(client, token, decimals).catch(cause => {
      // A revert becomes undefined, which Number turns into NaN, so it ends as "Decimals are not a
      // number". Other errors, such as a lost connection, keep their own cause.
      if (cause instanceof CallReverted) return undefined
      throw cause
    })
    const value = Number(output)
    // Above this limit Number can no longer hold each integer exactly, so the value could be
    // silently wrong.
    if (value > Number.MAX_SAFE_INTEGER) throw new Error('Decimals over max allowed')
    if (Number.isNaN(value)) throw new Error('Decimals are not a number')
    return value
  } catch (cause) {
    throw failure('Failed to call or decode getTokenDecimals', cause)
  }
}
