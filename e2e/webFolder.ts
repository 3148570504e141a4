import path from 'node:path'

/** The built browser app: E2E_WEB_DIR names one that exists already. */
export const webFolder = path.resolve(
  process.env.E2E_WEB_DIR ?? path.join(__dirname, '..', 'test-results', 'web'),
)

/** Stands in the bundle for the local network's address, until the file server puts in the real one. */
export const LOCALNET_PLACEHOLDER = 'http://localnet.invalid:1'
