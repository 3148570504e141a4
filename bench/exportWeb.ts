import { execFileSync } from 'node:child_process'
import path from 'node:path'

const root = path.resolve(__dirname, '..')

/** Builds the browser bundle of the project in that folder, as for a release, and gives the folder of the result. */
export function exportWeb(project: string, output: string, env: Record<string, string> = {}): string {
  const folder = path.join(root, 'test-results', output)
  const expo = path.join(root, 'node_modules', '.bin', 'expo')
  execFileSync(expo, ['export', '--platform', 'web', '--output-dir', folder], {
    cwd: path.join(root, project),
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env, NODE_ENV: 'production' },
  })
  return folder
}
