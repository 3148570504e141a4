import { browserDevice } from './browser/device'

// Many rules differ between the two phones, so the browser build takes the part of one of them.
export function isIOS(): boolean {
  return browserDevice.platform === 'ios'
}

export function isAndroid(): boolean {
  return browserDevice.platform === 'android'
}
