import {
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store'

const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY }

/** Named keys, encrypted by the system and bound to this device. */
export const secureStore = {
  get(name: string): Promise<string | null> {
    return getItemAsync(name, options)
  },
  set(name: string, value: string): Promise<void> {
    return setItemAsync(name, value, options)
  },
  delete(name: string): Promise<void> {
    return deleteItemAsync(name, options)
  },
}
