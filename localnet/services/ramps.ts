import { z } from 'zod'
import type { ChainControl } from '../ChainControl'
import type { Chain } from '../chain/Chain'
import { coinKey } from '../chain/State'
import type { Routes } from '../http/router'
import { addressSchema, parseBody } from '../http/schemas'

const UNIT = 10n ** 18n
const purchase = z.object({ address: addressSchema, amount: z.number().int().positive() })
const sale = z.object({ amount: z.number().int().positive() })

interface Trade {
  id: number
  /** Takes the deposit. Each trade has its own. */
  account: string
  amount: number
}

/** What the pages of the payment providers do: coins come from the faucet, and a sale waits for its deposit. */
export function rampRoutes(chain: Chain, control: ChainControl): Routes {
  const trades: Trade[] = []
  const hasArrived = ({ account, amount }: Trade) =>
    chain.state.amount(coinKey(account)) >= BigInt(amount) * UNIT
  return {
    'POST /ramps/purchases': ({ body }) => {
      const { address, amount } = parseBody(purchase, body)
      control.grant(address, { QSK: BigInt(amount) * UNIT })
      return {}
    },
    'POST /ramps/trades': ({ body }) => {
      const { amount } = parseBody(sale, body)
      const id = trades.length + 1
      const trade = { id, amount, account: `0xc01f${id.toString(16).padStart(36, '0')}` }
      trades.push(trade)
      return trade
    },
    'GET /ramps/trades': () => trades.filter(hasArrived),
  }
}
