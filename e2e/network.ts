import { afterAll } from 'vitest'
import { startLocalnet } from '../localnet/startLocalnet'
import { serveFolder } from './staticServer'
import { webFolder } from './webFolder'

// Each test file loads this module anew, and so has a network and an app address of its own.
const localnet = await startLocalnet({ port: 0 })
const site = await serveFolder(webFolder, { localnetUrl: localnet.url })

export const appUrl = site.url
export const localnetUrl = localnet.url
export const services = localnet.services

afterAll(async () => {
  await site.stop()
  await localnet.stop()
})
