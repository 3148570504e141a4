import { browserDevice } from './browser/device'

export async function writeClipboard(text: string): Promise<void> {
  browserDevice.clipboard = text
  try {
    await navigator.clipboard?.writeText(text)
  } catch {
    // Without the browser's permission the text stays on the simulated phone.
  }
}

export async function readClipboard(): Promise<string> {
  try {
    return (await navigator.clipboard?.readText()) ?? browserDevice.clipboard
  } catch {
    return browserDevice.clipboard
  }
}
