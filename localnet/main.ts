import { DEVNET_PHRASE, DEVNET_PORT } from '@/constants/devnet'
import { startLocalnet } from './startLocalnet'

/** The app and the network follow the same variable, so one setting moves both. */
const wantedPort = Number(new URL(process.env.EXPO_PUBLIC_LOCALNET_URL || `http://x:${DEVNET_PORT}`).port)
const host = process.env.LOCALNET_HOST || '127.0.0.1'

async function main(): Promise<void> {
  const localnet = await startLocalnet({ port: wantedPort, host })
  console.log(`Local network at ${localnet.url}`)
  if (!localnet.url.endsWith(`:${wantedPort}`)) {
    console.log(`Port ${wantedPort} is taken. Start the app with EXPO_PUBLIC_LOCALNET_URL=${localnet.url}`)
  }
  console.log(`Funded accounts of "${DEVNET_PHRASE}":\n  ${localnet.accounts.join('\n  ')}`)

  const stop = () => void localnet.stop().then(() => process.exit(0))
  process.once('SIGINT', stop)
  process.once('SIGTERM', stop)
}

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
})
