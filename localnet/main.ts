import { DEVNET_PHRASE, DEVNET_URL } from '@/constants/devnet'
import { startLocalnet } from './startLocalnet'

/** The app and the network follow the same variable, so one setting moves both. */
const wanted = new URL(process.env.EXPO_PUBLIC_LOCALNET_URL || DEVNET_URL)
const port = Number(wanted.port)
const isLocal = ['127.0.0.1', 'localhost'].includes(wanted.hostname)

async function main(): Promise<void> {
  const localnet = await startLocalnet({
    port,
    publicHost: wanted.hostname,
    // Any other name is for a phone or emulator that reaches this machine from outside.
    host: isLocal ? '127.0.0.1' : '0.0.0.0',
  })
  console.log(`Local network at ${localnet.url}`)
  if (!localnet.url.endsWith(`:${port}`)) {
    console.log(`Port ${port} is taken. Start the app with EXPO_PUBLIC_LOCALNET_URL=${localnet.url}`)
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
