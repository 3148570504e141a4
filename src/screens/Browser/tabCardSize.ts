/*
 * Card size worked out once, when the module loads: a 390 wide screen gives (390 - 64) / 2 = 163.
 */
import { SCREEN_WIDTH } from '@/platform/screen'

export const tabCardSize = { width: Math.max(148, (SCREEN_WIDTH - 64) / 2), height: 188 }
