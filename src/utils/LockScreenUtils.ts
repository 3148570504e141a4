/**
 * Combines two flags: one is enough for `isHideSplash`, the others need both.
 */
const either = (a: boolean, b: boolean): boolean => a || b
const both = (a: boolean, b: boolean): boolean => a && b

export const LockScreenUtils = { isHideSplash: either, isLockScreenFlow: both, isBiometricLockFlow: both }
