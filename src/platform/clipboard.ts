/*
 * Passes plain text to and from the system clipboard through expo-clipboard.
 */
import { getStringAsync, setStringAsync } from 'expo-clipboard'

export async function writeClipboard(text: string): Promise<void> {
  await setStringAsync(text)
}

export function readClipboard(): Promise<string> {
  return getStringAsync()
}
