import { browserDevice } from '@/platform/browser/device'

/** Browsers keep their own back button to themselves; the simulated phone has one. */
export const listenToBackButton = (listener: () => boolean): (() => void) =>
  browserDevice.listenToBackButton(listener)
