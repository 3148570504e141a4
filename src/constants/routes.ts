/** The names that screens are registered under and reached by. Some differ from their keys: never derive one. */
export const Routes = {
  // Onboarding and wallet import
  WELCOME: 'Welcome',
  IMPORT_MNEMONIC: 'Import_Mnemonic',
  IMPORT_HW_LEDGER_SELECT_DEVICE: 'Import_Ledger_Select_Device',
  IMPORT_HW_LEDGER_ENABLE_ADDITIONAL_SETTINGS: 'Import_Ledger_Enable_Additional_Settings',
  IMPORT_HW_LEDGER_SELECT_ACCOUNTS: 'Import_Ledger_Select_Accounts',
  IMPORT_FROM_CLOUD: 'Import_From_Cloud',
  IMPORT_MNEMONIC_BACKUP_PASSWORD: 'Import_Mnemonic_Backup_Password',
  OBSERVE_WALLET: 'Observe_Wallet',
  CREATE_WALLET_FLOW: 'Create_Wallet_Flow',
  // Backup, security and reset
  ICLOUD_DETAILS_BACKUP: 'Icloud_Details_Backup',
  CHOOSE_DETAILS_BACKUP_PASSWORD: 'Choose_Details_Backup_Password',
  SECURITY_UPGRADE_V2_HOME: 'Security_Upgrade_V2_Home',
  SECURITY_UPGRADE_V2_MNEMONIC_BACKUP: 'Security_Upgrade_V2_Mnemonic_Backup',
  RESET_APP: 'Reset_App',
  BLOCKED_APP_SCREEN: 'Blocked_App_Screen',
  // Home and tokens
  HOME: 'Home',
  MANAGE_TOKEN: 'Manage_Token',
  MANAGE_CUSTOM_TOKEN: 'Manage_Custom_Token',
  TOKEN_DETAILS: 'Token_Details',
  BRIDGE_TOKEN_DETAILS: 'Bridge_Token_Details',
  CONVERT_MOSSBAY_TOKENS_TRANSACTION_SCREEN: 'Convert_Mossbay_Token_Transaction_Screen',
  SWAP: 'Swap',
  // Send
  SELECT_TOKEN_SEND: 'Select_Token_Send',
  SELECT_AMOUNT_SEND: 'Select_Amount_Send',
  INSERT_ADDRESS_SEND: 'Insert_Address_Send',
  TRANSACTION_SUMMARY_SEND: 'Transaction_Summary_Send',
  // Buy and sell
  BUY_FLOW: 'Buy_Flow',
  BUY: 'Buy',
  BUY_WEBVIEW: 'Buy_Webview',
  SELL_FLOW: 'Sell_Flow',
  SELL_WEBVIEW: 'Sell_Webview',
  SELL_TRADE_HISTORY: 'Sell_Trade_History',
  // Hardware signing
  LEDGER_SIGN_TRANSACTION: 'Ledger_Sign_Transaction',
  LEDGER_SIGN_CERTIFICATE: 'Ledger_Sign_Certificate',
  LEDGER_SIGN_MESSAGE: 'Ledger_Sign_Message',
  // History
  HISTORY_STACK: 'HistoryStack',
  HISTORY: 'History',
  ACTIVITY_DETAILS: 'Activity_Details',
  ACTIVITY_ALL: 'ACTIVITY_ALL',
  ACTIVITY_R3AP: 'ACTIVITY_R3AP',
  ACTIVITY_TRANSFER: 'ACTIVITY_TRANSFER',
  ACTIVITY_SWAP: 'ACTIVITY_SWAP',
  ACTIVITY_NFT: 'ACTIVITY_NFT',
  ACTIVITY_DAPPS: 'ACTIVITY_DAPPS',
  ACTIVITY_OTHER: 'ACTIVITY_OTHER',
  ACTIVITY_STAKING: 'ACTIVITY_STAKING',
  // NFTs
  NFTS: 'NFTs',
  NFT_DETAILS: 'NFT_Details',
  NFT_COLLECTION_DETAILS: 'NFT_Collection_Details',
  REPORT_NFT_TRANSACTION_SCREEN: 'Report_NFT_Transaction_Screen',
  SEND_NFT_RECAP: 'Send_NFT_Recap',
  BLACKLISTED_COLLECTIONS: 'Blacklisted_Collections',
  // Settings, wallets and usernames
  SETTINGS: 'Settings',
  SETTINGS_GENERAL: 'Settings_General',
  SETTINGS_NETWORK: 'Settings_Network',
  SETTINGS_ADD_CUSTOM_NODE: 'Settings_Add_Custom_Node',
  SETTINGS_MANAGE_CUSTOM_NODES: 'Settings_Manage_custom_Nodes',
  SETTINGS_PRIVACY: 'Settings_Privacy',
  SETTINGS_ABOUT: 'Settings_About',
  SETTINGS_CONTACTS: 'Settings_Contacts',
  SETTINGS_ADD_CONTACT: 'Settings_Add_Contact',
  SETTINGS_TRANSACTIONS: 'Transactions',
  MANAGE_DELEGATION_URLS: 'Manage_Delegation_URLs',
  SETTINGS_CONNECTED_APPS: 'Settings_Connected_Apps',
  SETTINGS_NOTIFICATIONS: 'Settings_Notifications',
  SETTINGS_ALERTS: 'Settings_Alerts',
  SETTINGS_GET_SUPPORT: 'Settings_Get_Support',
  SETTINGS_GIVE_FEEDBACK: 'Settings_Give_Feedback',
  WALLET_MANAGEMENT: 'Wallet_Management',
  WALLET_DETAILS: 'Wallet_Details',
  CLAIM_USERNAME: 'Claim_Username',
  USERNAME_CLAIMED: 'Username_Claimed',
  // Discover and the in-app browser
  DISCOVER_STACK: 'DiscoverStack',
  DISCOVER: 'Discover',
  DISCOVER_FAVOURITES: 'Discover_Favourites',
  DISCOVER_SEARCH: 'Discover_Search',
  DISCOVER_TABS_MANAGER: 'Discover_Tabs_Manager',
  BROWSER: 'Browser',
  // Connected-app requests
  CONNECTED_APP_SEND_TRANSACTION_SCREEN: 'Connected_App_Send_Transaction_Screen',
  CONNECTED_APP_SIGN_TYPED_MESSAGE_SCREEN: 'Connected_App_Sign_Typed_Message_Screen',
  CONNECTED_APP_SIGN_MESSAGE_SCREEN: 'Connected_App_Sign_Message_Screen',
  DAPP_CHANGE_ACCOUNT_SCREEN: 'Dapp_Change_Account_Screen',
} as const

/**
 * The union of the values, not of the keys: 'Import_Ledger_Select_Device' belongs to it,
 * IMPORT_HW_LEDGER_SELECT_DEVICE does not. It depends on `as const` above; without that each value
 * would widen to `string`, and so would this type, so that a misspelt screen name would compile. A
 * route added to the object joins the union by itself, and a changed value shows up as a type
 * error wherever the old text is still written out as a `RouteName`.
 */
export type RouteName = (typeof Routes)[keyof typeof Routes]

/** The tabs and stacks that hold the screens above. */
type NavigatorName =
  | 'HomeStack'
  | 'NFTStack'
  | 'DiscoverStack'
  | 'HistoryStack'
  | 'SettingsStack'
  | 'OnboardingStack'
  | 'TabStack'

/**
 * Works only while this file is a module, which its exports make it. The declarations exist for
 * the compiler alone and leave nothing behind at run time, so adding a name here registers no
 * screen.
 */
declare global {
  // React Navigation takes the parameter list of untyped navigation hooks from this namespace.
  // `RootParamList` has to stay an interface under exactly this name, because only interfaces
  // merge with the library's own declaration. It can extend the record only because the names are
  // literal types. 'HistoryStack' and 'DiscoverStack' occur among both the routes and the
  // navigators, which does no harm: a union keeps one of each. With `object | undefined` for every
  // name, an unknown screen is refused at compile time, but neither missing nor wrongly shaped
  // parameters are.
  namespace ReactNavigation {
    // `useNavigation()` knows these names; what a screen takes is typed beside the screen.
    interface RootParamList extends Record<RouteName | NavigatorName, object | undefined> {}
  }
}
