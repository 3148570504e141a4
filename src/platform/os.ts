/*
 * Compares React Native's `Platform.OS` with one name each; another platform gets false from both.
 */
import { Platform } from 'react-native'

export function isIOS(): boolean {
  return Platform.OS === 'ios'
}

export function isAndroid(): boolean {
  return Platform.OS === 'android'
}
