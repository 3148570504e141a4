/*
 * These tests check what the app sends to outside services and what it reports when they fail. The
 * services run on the local network, where faults replace chosen replies. Spies on fetch and on
 * the crash reporter let calls through and record them, so the tests can look at headers and at
 * report texts.
 */
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { MorvekClient } from '@/chainkit/client'
import { MOSSBAY_DAO_DAPPS_MAIN_ADDRESS } from '@/constants/ecosystem'
import { defaultMainNetwork } from '@/constants/networks'
import * as crashReports from '@/platform/crashReports'
import { getMossbayDaoDAppMetadata, getMossbayDaoDapps } from './dao/mossbayDapps'
import { sponsorTransaction } from './sponsor/sponsorTransaction'

const localnet = await vi.hoisted(async () => (await import('../../localnet/connectApp')).connectApp())
const request = vi.spyOn(globalThis, 'fetch')
const report = vi.spyOn(crashReports, 'captureException')

beforeEach(() => {
  // Forgets the recorded calls but keeps the spies in place, so counts such as
  // toHaveBeenCalledOnce hold for one test alone.
  vi.clearAllMocks()
})
afterEach(() => localnet.faults.clear())
afterAll(() => localnet.stop())

it('reports a failed sponsor call once, without the transaction', async () => {
  const ask = () => sponsorTransaction(localnet.services.sponsors.main, { origin: '0xad', raw: '0x5ec2e7' })
  // An empty object is a valid reply without a signature, which gives undefined and no report.
  localnet.faults.add({ match: '/sponsor/', body: {}, times: 1 })
  expect(await ask()).toBeUndefined()
  expect(report).not.toHaveBeenCalled()
  localnet.faults.add({ match: '/sponsor/', status: 500, body: 'no funds' })
  await expect(ask()).rejects.toMatchObject({ status: 500, reply: 'no funds' })
  expect(report).toHaveBeenCalledOnce()
  const [text, context] = report.mock.calls[0]!
  expect(text).toContain('no funds')
  // The raw transaction must not leak into the crash report, while the sponsor's own words may.
  expect(text).not.toContain('5ec2e7')
  expect(context).toEqual({ tags: { Feature_Tag: 'SEND' } })
})

it('lists the apps of the DAO and reads what they say of themselves', async () => {
  const client = MorvekClient.at(defaultMainNetwork.currentUrl)
  const [app] = await getMossbayDaoDapps(client, MOSSBAY_DAO_DAPPS_MAIN_ADDRESS)
  expect(app).toMatchObject({ name: 'Green Commute', createdAtTimestamp: expect.stringMatching(/^\d+$/) })
  // Drops the requests made while listing the apps, so only the two metadata reads are compared
  // below.
  request.mockClear()
  expect(await getMossbayDaoDAppMetadata(`ipfs://${app?.metadataURI}`)).toMatchObject({ name: app?.name })
  // The same server under another host name stands for a foreign one and must not get the project
  // header. Whether the read succeeds does not matter here, so its failure is swallowed.
  await getMossbayDaoDAppMetadata(`${localnet.url.replace('127.0.0.1', 'localhost')}/ipfs/dao-app-1`).catch(
    () => {},
  )
  expect(request.mock.calls.map(([, options]) => options?.headers)).toEqual([
    { 'x-project-id': 'nembra-mobile' },
    {},
  ])
})
