/*
 * Fills a fresh app store with fixed wallets, accounts and balances by dispatching the app's own
 * actions. Each wallet gives one device and one account, tied by the same root address. The first
 * account is then selected, and it alone receives balances.
 */
import { defaultTestNetwork } from '@/constants/networks'
import { QSK, ZEMT } from '@/constants/tokens'
import { createAppStore } from '@/store/createAppStore'
import { addAccount, setSelectedAccount } from '@/store/slices/accountSlice'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import { addDevice } from '@/store/slices/deviceSlice'
import { changeSelectedNetwork } from '@/store/slices/networkSlice'
import { DEVICE_TYPE } from '@/types'

const firstAddress = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const secondAddress = '0x435933c8064b4ae76be665428e0307ef2ccfbd68'

/** A store with two wallets, for pages that show components in development. */
export function createSampleStore({ onTestNetwork = true } = {}) {
  // A new store for each call, so galleries don't share state.
  const store = createAppStore()
  const wallets = [
    { rootAddress: firstAddress, alias: 'Savings', type: DEVICE_TYPE.LOCAL_MNEMONIC },
    { rootAddress: secondAddress, alias: 'Pocket money', type: DEVICE_TYPE.LOCAL_PRIVATE_KEY },
  ]
  // Position 0 yields 'Account 1' with index 0; position 1 yields 'Account 2' with index -1.
  wallets.forEach((wallet, position) => {
    store.dispatch(addDevice({ ...wallet, index: position, position }))
    store.dispatch(
      addAccount({
        address: wallet.rootAddress,
        rootAddress: wallet.rootAddress,
        alias: `Account ${position + 1}`,
        index: position === 0 ? 0 : -1,
        visible: true,
      }),
    )
  })
  store.dispatch(setSelectedAccount({ address: firstAddress }))
  // Without this the store keeps its initial network, yet the balances below are still filed under
  // the test network's type.
  if (onTestNetwork) store.dispatch(changeSelectedNetwork(defaultTestNetwork))
  // Amounts are strings because they exceed what a number holds exactly. The fixed time makes each
  // run produce the same data.
  store.dispatch(
    updateTokenBalances({
      network: defaultTestNetwork.type,
      accountAddress: firstAddress,
      newBalances: [
        { token: QSK, balance: '1234567800000000000000' },
        { token: ZEMT, balance: '98765000000000000000' },
      ].map(({ token, balance }) => ({
        accountAddress: firstAddress,
        tokenAddress: token.address,
        balance,
        timeUpdated: new Date(0).toISOString(),
        isCustomToken: false,
        isHidden: false,
      })),
    }),
  )
  return store
}
