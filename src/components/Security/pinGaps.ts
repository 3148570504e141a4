import { isLowScreen, isSmallScreen } from '@/platform/screen'

const SMALL = { above: 45, below: 32 }
const LOW = { above: 16, below: 8 }

/** Around the dots of a PIN, over its pad. */
export const PIN_GAPS = isLowScreen ? LOW : isSmallScreen ? SMALL : { above: 80, below: 80 }
