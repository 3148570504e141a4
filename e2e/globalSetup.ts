/*
 * Exports the web app into `webFolder` before the tests start, or takes a build that is already
 * there.
 */
import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import path from 'node:path'
import { LOCALNET_PLACEHOLDER, webFolder } from './webFolder'

const root = path.resolve(__dirname, '..')

/** Builds the browser app once for all test files. */
export default function setup() {
  // With E2E_WEB_DIR set nothing is built, and a folder without index.html stops the run at once.
  if (process.env.E2E_WEB_DIR) {
    if (existsSync(path.join(webFolder, 'index.html'))) return
    throw new Error(`E2E_WEB_DIR: there is no built app in ${webFolder}`)
  }
  // Blocks until the export has ended and throws if it fails; only its error output is shown.
  execFileSync(
    path.join(root, 'node_modules', '.bin', 'expo'),
    ['export', '--platform', 'web', '--output-dir', webFolder],
    {
      cwd: root,
      stdio: ['ignore', 'ignore', 'inherit'],
      env: {
        ...process.env,
        EXPO_PUBLIC_LOCALNET_URL: LOCALNET_PLACEHOLDER,
        EXPO_PUBLIC_GALLERIES: '1',
        // Events are recorded, and stay in the browser.
        EXPO_PUBLIC_MIXPANEL_TOKEN: 'test',
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
      },
    },
  )
}
