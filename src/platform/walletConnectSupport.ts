// What the WalletConnect kit expects of its surroundings and a phone lacks. Has to run before the kit.
import '@walletconnect/react-native-compat'
