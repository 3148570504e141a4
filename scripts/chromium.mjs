/*
 * Finds a browser for the tests and, if there is none, tries to install one. Callers get a path or
 * undefined.
 */
import { spawnSync } from 'node:child_process'
import { accessSync, constants } from 'node:fs'
import path from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const macPath = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'

const runnable = file => {
  try {
    accessSync(file, constants.X_OK)
    return true
  } catch {
    return false
  }
}

/** The browser to test with: CHROMIUM_PATH, else the first one on PATH. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH
  const folders = (process.env.PATH ?? '').split(path.delimiter)
  // Names outrank folders: `chromium` in the last folder of PATH wins over `google-chrome` in the
  // first.
  const found = names.flatMap(name => folders.map(folder => path.join(folder, name))).find(runnable)
  return found ?? (runnable(macPath) ? macPath : undefined)
}

/** Installs Chromium where that needs no question; elsewhere says in one line what to do. */
export function ensureChromium() {
  const found = findChromium()
  if (found) return found
  // Needs root and a working apt-get. Where `getuid` does not exist, as on Windows, the comparison
  // with 0 fails and nothing is installed.
  const canInstall = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0
  if (canInstall) {
    console.log('Installing Chromium …')
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    spawnSync('apt-get', ['update', '-qq'], { stdio: ['ignore', 'ignore', 'inherit'], env })
    spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env,
    })
    // The exit codes of apt-get are not read; finding a browser now is what counts as success.
    const installed = findChromium()
    if (installed) return installed
  }
  console.error('The browser tests need Chromium: install the package "chromium", or set CHROMIUM_PATH.')
  return undefined
}
