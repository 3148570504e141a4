/** Keys and sessions of the dApps outside of the wallet. Goes with the wallet, however that is erased. */
export const WALLET_CONNECT_STORE = 'Nembra_Cache_WalletConnect_key'
