import { abi } from '@/chainkit/abi'
import { abis } from '@/constants/abis'
import { ERROR_EVENTS } from '@/types'
import { info } from '@/utils/logger'
import type { Morvek } from '../node/newMorvek'

/** Contracts asked in one request. */
const BATCH = 50

const balanceOf = new abi.Function(abis.QXP180.balanceOf)

function decode(data: string): string | undefined {
  try {
    return String(balanceOf.decode(data)[0])
  } catch {
    return undefined
  }
}

/** What the account holds of each token, by the token's address. Contracts that give no amount are absent. */
export async function readTokenBalances(
  tokenAddresses: readonly string[],
  accountAddress: string,
  client: Pick<Morvek, 'explain'>,
): Promise<Map<string, string>> {
  const amounts = new Map<string, string>()
  const data = balanceOf.encode([accountAddress])
  let rest = tokenAddresses
  while (rest.length > 0) {
    const clauses = rest.slice(0, BATCH).map(to => ({ to, value: 0, data }))
    const outputs = await client
      .explain(clauses)
      .execute()
      .catch(cause => {
        info(ERROR_EVENTS.TOKENS, 'Failed to read token balances', cause)
        return []
      })
    // The node stops at a contract that reverts: the next request begins behind it.
    for (const [i, output] of outputs.entries()) {
      const amount = output.reverted ? undefined : decode(output.data)
      if (amount) amounts.set(rest[i] ?? '', amount)
    }
    if (outputs.length === 0) break
    rest = rest.slice(outputs.length)
  }
  return amounts
}
