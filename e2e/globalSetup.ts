import { execFileSync } from 'node:child_process'
import path from 'node:path'
import type { TestProject } from 'vitest/node'
import { startLocalnet } from '../localnet/startLocalnet'
import { serveFolder } from './staticServer'

const root = path.resolve(__dirname, '..')
/** Away from the development port, so that tests run beside a started app. */
const port = Number(process.env.E2E_LOCALNET_PORT ?? 18669)

declare module 'vitest' {
  export interface ProvidedContext {
    appUrl: string
    localnetUrl: string
  }
}

/** Builds the browser app against a local network of its own and serves both. */
export default async function setup(project: TestProject) {
  const localnet = await startLocalnet({ port, strictPort: true })
  const built = process.env.E2E_WEB_DIR
  const folder = built ?? path.join(root, 'test-results', 'web')
  if (!built) {
    execFileSync(
      path.join(root, 'node_modules', '.bin', 'expo'),
      ['export', '--platform', 'web', '--output-dir', folder],
      {
        cwd: root,
        stdio: ['ignore', 'ignore', 'inherit'],
        env: {
          ...process.env,
          EXPO_PUBLIC_LOCALNET_URL: localnet.url,
          EXPO_PUBLIC_GALLERIES: '1',
          EXPO_OFFLINE: '1',
          EXPO_NO_TELEMETRY: '1',
        },
      },
    )
  }
  const site = await serveFolder(folder)
  project.provide('appUrl', site.url)
  project.provide('localnetUrl', localnet.url)
  return async () => {
    await site.stop()
    await localnet.stop()
  }
}
