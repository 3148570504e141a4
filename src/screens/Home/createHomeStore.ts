/*
 * Builds a sample store and adds generated accounts, and tokens with balances, so that long lists
 * can be looked at. The selected account and the network are read from the store first, and the
 * dispatches that follow build on them. The generated entries use no clock and no chance, so the
 * same numbers add the same data.
 */
import { createSampleStore } from '@/components/gallery/sampleStore'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { addAccount, setSelectedAccount } from '@/store/slices/accountSlice'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import { setDeviceIsBackup } from '@/store/slices/deviceSlice'
import { addOfficialTokens } from '@/store/slices/tokenSlice'
import type { Account, FungibleToken, TokenBalance } from '@/types'

/**
 * One digit for the kind and 39 for the index make the 40 hex digits of an address: kind c with
 * index 255 gives c, 37 zeros and ff. Different kinds keep accounts and tokens apart.
 */
const address = (kind: string, index: number) => `0x${kind}${index.toString(16).padStart(39, '0')}`
const range = (length: number) => Array.from({ length }, (_, index) => index)

/** A store with so many more accounts, and tokens of the selected one. */
export function createHomeStore({ accounts = 0, tokens = 0 }) {
  const store = createSampleStore({ onTestNetwork: false })
  // Read before accounts are added, as that changes the selection; accountAddress is needed to
  // restore it and to file the balances.
  const { rootAddress, address: accountAddress } = selectSelectedAccount(store.getState())
  // A sheet that asks for a backup would lie over what is looked at.
  store.dispatch(setDeviceIsBackup({ rootAddress, isBackupManual: true }))
  const network = selectSelectedNetwork(store.getState()).type
  store.dispatch(
    addAccount(
      range(accounts).map(
        (index): Account => ({
          address: address('a', index),
          alias: `Account ${index + 3}`,
          rootAddress,
          index: index + 1,
          visible: true,
        }),
      ),
    ),
  )
  // Adding an account selects it.
  store.dispatch(setSelectedAccount({ address: accountAddress }))
  const listed = range(tokens).map(
    (index): FungibleToken => ({
      address: address('c', index),
      symbol: `TOK${index + 1}`,
      name: `Token ${index + 1}`,
      decimals: 18,
      custom: false,
      icon: '',
    }),
  )
  store.dispatch(addOfficialTokens({ network, tokens: listed }))
  // Balances are strings in the token's smallest unit. Position 1 gives 1234567 followed by twelve
  // zeros, which is 1.234567 at 18 decimals; position 2 gives 2.469134, and position 0 a balance
  // of zero.
  store.dispatch(
    updateTokenBalances({
      network,
      accountAddress,
      newBalances: listed.map(
        (token, position): TokenBalance => ({
          tokenAddress: token.address,
          balance: `${position * 1234567}000000000000`,
          timeUpdated: new Date(0).toISOString(),
          isHidden: false,
          isCustomToken: false,
          position,
        }),
      ),
    }),
  )
  return store
}
