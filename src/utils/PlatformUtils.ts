import { isAndroid, isIOS } from '@/platform/os'

/** The card on-ramp is offered on Android only. */
export const COINBASE_FEATURE_ENABLED = isAndroid()

export const PlatformUtils = { isIOS, isAndroid }
