/*
 * Tests the local network through its HTTP services, as a wallet would use them: nodes, indexers,
 * files, fee delegator, control calls and public lists. One network serves the whole run and is
 * reset after each test. Reads simulate a contract call, while mine() signs a transaction as
 * alice, mines a block by hand and returns the receipt. Several expectations rest on the state
 * that the network has at its start, such as alice's three NFTs in one collection.
 */
import { getBytes, Interface } from 'ethers'
import { afterAll, afterEach, beforeAll, describe, expect, it } from 'vitest'
import { Transaction, type TransactionClause } from '@/chainkit/transaction'
import { DEVNET_BUILT_IN, DEVNET_CONTRACTS } from '@/constants/devnet'
import { type Localnet, startLocalnet } from './startLocalnet'
import { buildBody, call, sign, wallet } from './testClient'

const alice = wallet(0)
const bob = wallet(1)
const { main } = DEVNET_CONTRACTS

let localnet: Localnet
let node: string

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so a running local network isn't in the way.
  localnet = await startLocalnet({ port: 0, blockTime: 0 })
  node = localnet.services.nodes.main[0]!
})
// Takes back faults, settings and chain changes, so that tests don't build on the ones before
// them.
afterEach(() => call(`${localnet.services.control}/reset`, {}))
afterAll(() => localnet.stop())

const control = (path: string, body: unknown = {}) => call(`${localnet.services.control}/${path}`, body)

/**
 * Calls a view function without a transaction and returns its results as a plain array, so
 * `decimals()` gives [6n]. The declaration is enough to build the ABI, and the text before its
 * first bracket is the name. After a revert the node's raw answer is returned instead of decoded
 * values.
 */
async function read(to: string, declaration: string, ...args: unknown[]) {
  const abi = new Interface([`function ${declaration}`])
  const name = declaration.split('(')[0]!
  const clauses = [{ to, value: '0x0', data: abi.encodeFunctionData(name, args) }]
  const { json } = await call(`${node}/accounts/*?revision=next`, { clauses, caller: alice.address })
  return json[0].reverted ? json[0] : abi.decodeFunctionResult(name, json[0].data).toArray(true)
}

const invoke = (to: string, declaration: string, ...args: unknown[]): TransactionClause => ({
  to,
  value: '0x0',
  data: new Interface([`function ${declaration}`]).encodeFunctionData(declaration.split('(')[0]!, args),
})

/**
 * Puts the clauses into one transaction, so they succeed or fail together.
 */
async function mine(...clauses: TransactionClause[]) {
  const body = await buildBody(node, { clauses, gas: 400_000 })
  const { json, text } = await call(`${node}/transactions`, { raw: sign(body, alice.key) })
  // When the answer holds no JSON, its text becomes the message of the failed test.
  expect(json, text).toBeDefined()
  localnet.chains.main.mine()
  return (await call(`${node}/transactions/${json.id}/receipt`)).json
}

const history = async (address: string) =>
  (await call(`${localnet.services.indexers.main}/history/${address}?page=0&size=5&direction=DESC`)).json.data

describe('contracts', () => {
  const balanceOf = (token: string, account: string) =>
    read(token, 'balanceOf(address) view returns (uint256)', account)

  it('moves a token with 6 decimals', async () => {
    expect(await read(main.dollar, 'decimals() view returns (uint8)')).toEqual([6n])
    const [before] = await balanceOf(main.dollar, bob.address)
    // 1.5 dollars in the token's smallest units, as it has 6 decimals.
    await mine(invoke(main.dollar, 'transfer(address,uint256)', bob.address, 1_500_000))
    expect(await balanceOf(main.dollar, bob.address)).toEqual([before + 1_500_000n])
    const [latest] = await history(bob.address)
    expect(latest).toMatchObject({ eventName: 'TRANSFER_FT', value: '1500000', contractAddress: main.dollar })
  })

  it('shows the gas token both as a token and as energy', async () => {
    const [balance] = await balanceOf(DEVNET_BUILT_IN.gasToken, bob.address)
    expect(balance).toBe(BigInt((await call(`${node}/accounts/${bob.address}`)).json.energy))
  })

  it('undoes all clauses when one reverts, says why, and still charges the fee', async () => {
    const [before] = await balanceOf(main.rewardToken, bob.address)
    const tooMuch = invoke(main.dollar, 'transfer(address,uint256)', bob.address, 10n ** 30n)
    // A dry run of the failing clause alone gives the reason, which the check of the receipt below
    // leaves out.
    const { json } = await call(`${node}/accounts/*?revision=best`, {
      clauses: [tooMuch],
      caller: alice.address,
    })
    expect(json).toMatchObject([{ reverted: true, revertReason: 'transfer amount exceeds balance' }])

    // The valid transfer goes first. With the failing one first, an unchanged balance wouldn't
    // show that finished clauses are undone.
    const receipt = await mine(invoke(main.rewardToken, 'transfer(address,uint256)', bob.address, 5), tooMuch)
    expect(receipt).toMatchObject({ reverted: true, outputs: [] })
    expect(BigInt(receipt.paid)).toBeGreaterThan(0n)
    expect(await balanceOf(main.rewardToken, bob.address)).toEqual([before])
  })

  it('converts reward tokens only after they were approved', async () => {
    // Mined alone, it reverts, as the voting token may not yet take alice's reward tokens.
    const convert = invoke(main.votingToken, 'convertToB4LT(uint256)', 100)
    expect(await mine(convert)).toMatchObject({ reverted: true })
    const [before] = await balanceOf(main.votingToken, alice.address)
    // Clauses run in order within one transaction, so the approval already holds when the same
    // convert clause runs.
    await mine(invoke(main.rewardToken, 'approve(address,uint256)', main.votingToken, 100), convert)
    expect(await balanceOf(main.votingToken, alice.address)).toEqual([before + 100n])
    expect((await history(alice.address))[0]).toMatchObject({ eventName: 'R3AP_SWAP_R3AP_TO_B4LT' })
  })

  it('registers a name and finds it both ways', async () => {
    const addresses = () =>
      read(main.nameUtility, 'getAddresses(string[]) view returns (address[])', ['harbor.nembra.qsk'])
    // An unclaimed name resolves to the zero address rather than to a revert.
    expect(await addresses()).toEqual([[`0x${'0'.repeat(40)}`]])
    await mine(
      invoke(main.nameSubdomains, 'claim(string,address)', 'harbor', main.nameResolver),
      invoke(main.nameRegistrar, 'setName(string)', 'harbor.nembra.qsk'),
    )
    // String() flattens the nested array to its one address, and ethers gives that with mixed-case
    // checksum letters, hence the lower case.
    expect(String(await addresses()).toLowerCase()).toBe(alice.address)
    const names = read(main.nameUtility, 'getNames(address[]) view returns (string[])', [
      alice.address,
      bob.address,
    ])
    expect(await names).toEqual([['harbor.nembra.qsk', '']])
  })

  it('lists and sends NFTs', async () => {
    const ids = async (owner: string) => {
      const query = `address=${owner}&contractAddress=${main.nfts}&size=2&page=0&direction=DESC`
      const { json } = await call(`${localnet.services.indexers.main}/nfts?${query}`)
      return { ids: json.data.map(({ tokenId }: { tokenId: string }) => tokenId), ...json.pagination }
    }
    // Highest id first: 3 and 2 fill the page of two and one more is left, so hasNext is true.
    expect(await ids(alice.address)).toMatchObject({ ids: ['3', '2'], hasNext: true, totalElements: 3 })
    await mine(invoke(main.nfts, 'transferFrom(address,address,uint256)', alice.address, bob.address, 3))
    // Bob owned 4 from the start; with 3 added he has just one full page.
    expect(await ids(bob.address)).toMatchObject({ ids: ['4', '3'], hasNext: false })

    const [uri] = await read(main.nfts, 'tokenURI(uint256) view returns (string)', 3)
    const gateway = `${localnet.services.ipfsGateway}/ipfs/`
    const { json } = await call(uri.replace('ipfs://', gateway))
    const picture = await call(json.image.replace('ipfs://', gateway))
    expect(picture.headers.get('content-type')).toBe('image/png')
  })

  it('has enough collections and NFTs for a second page', async () => {
    const { indexers } = localnet.services
    const { json } = await call(`${indexers.main}/nfts/contracts?owner=${alice.address}&size=8&page=0`)
    // Matching `{ length: 8 }` checks the size of the array without naming its items.
    expect(json).toMatchObject({ data: { length: 8 }, pagination: { hasNext: true } })
    const url = `${indexers.main}/nfts?address=${alice.address}&contractAddress=${json.data[1]}&size=8&page=0`
    expect((await call(url)).json).toMatchObject({ data: { length: 8 }, pagination: { hasNext: true } })
  })

  it('serves files whole, in part, or only their headers', async () => {
    const url = `${localnet.services.ipfsGateway}/ipfs/mixed-media/clip.webm`
    const whole = await (await fetch(url)).arrayBuffer()
    // A range includes both ends, so 4-7 is four bytes, while subarray(4, 8) leaves out its end.
    const part = await fetch(url, { headers: { range: 'bytes=4-7' } })
    expect([part.status, part.headers.get('content-range')]).toEqual([206, `bytes 4-7/${whole.byteLength}`])
    expect(Buffer.from(await part.arrayBuffer())).toEqual(Buffer.from(whole).subarray(4, 8))
    const head = await fetch(url, { method: 'HEAD' })
    expect(head.headers.get('content-type')).toBe('video/webm')
    const large = await fetch(url.replace('clip.webm', 'large.png'))
    expect((await large.arrayBuffer()).byteLength).toBeGreaterThan(1024 * 1024)
  })
})

describe('the fee delegator', () => {
  const clauses = [
    { to: bob.address, value: '0x5', data: '0x' },
    { to: bob.address, value: '0x6', data: '0x' },
  ]
  // Gets a fee quote, then has the delegator sign a transaction with the same two clauses. The
  // transaction that comes back is decoded as unsigned, because its clauses can differ from those
  // asked for: even an honest delegator adds one for its fee.
  const ask = async (token = 'qsk') => {
    const body = await buildBody(node, { clauses, reserved: { features: 1 } })
    const raw = `0x${Buffer.from(Transaction.of(body).encoded).toString('hex')}`
    const url = `${localnet.services.delegators.main}/api/v1`
    const quote = await call(`${url}/estimate/clauses/`, { clauses, signer: alice.address })
    const { json } = await call(`${url}/sign/transaction/${token}`, { raw, origin: alice.address })
    return {
      ...json,
      body: Transaction.decode(getBytes(json.raw), false).body,
      cost: quote.json.transactionCost,
    }
  }

  it.each(['qsk', 'r3ap'])('pays the gas and takes its quoted fee in %s', async token => {
    const { body, signature, address, cost } = await ask(token)
    expect(body.clauses.slice(0, 2)).toEqual(clauses)
    // With qsk the fee is the clause's own value, counted in units of 1e-18. By default
    // toBeCloseTo allows a difference below 0.005.
    if (token === 'qsk') expect(Number(body.clauses[2].value) / 1e18).toBeCloseTo(cost.legacy.qsk)
    // Alice signs the body that came back, not the one she sent, as the delegator's signature
    // belongs to the body with the fee clause.
    const { json } = await call(`${node}/transactions`, { raw: sign(body, alice.key, signature) })
    localnet.chains.main.mine()
    const { json: receipt } = await call(`${node}/transactions/${json.id}/receipt`)
    expect(receipt).toMatchObject({ reverted: false, gasPayer: address })
  })

  it('cheats when told to', async () => {
    // Sets the mode and lists the clause values of a fresh transaction. An honest delegator gives
    // 5, 6 and the fee.
    const values = async (mode: string) => {
      await control('main/delegator', { mode })
      return (await ask()).body.clauses.map(({ value }: TransactionClause) => Number(value))
    }
    const [, , fee] = await values('honest')
    // The first clause, worth 5, is gone, and the fee moves up to second place.
    expect(await values('drop-clause')).toEqual([6, fee])
    expect(await values('swap-clauses')).toEqual([6, 5, fee])
    // The extra clause, worth 1, stands between the user's clauses and the fee.
    expect(await values('add-clause')).toEqual([5, 6, 1, fee])
    expect((await values('overcharge'))[2]).toBe(2 * fee)
  })
})

describe('control', () => {
  it('makes requests fail, wait and go unanswered', async () => {
    const blocks = `${node}/blocks/best`
    // Used up by the one call below, so the next fault meets the next call.
    await control('faults', { match: '/blocks/', times: 1, status: 503, body: 'overloaded' })
    expect(await call(blocks)).toMatchObject({ status: 503, text: 'overloaded' })
    await control('faults', { match: '/blocks/', times: 1, drop: true })
    await expect(call(blocks)).rejects.toThrow()
    // Without `times` the fault isn't used up by one call. The 200 ms timeout ends a request that
    // gets no answer.
    await control('faults', { match: '/blocks/', silent: true })
    await expect(fetch(blocks, { signal: AbortSignal.timeout(200) })).rejects.toThrow()
    await control('reset')
    expect((await call(blocks)).status).toBe(200)
  })

  it('funds, sends from outside, reverts and holds back transactions', async () => {
    const address = `0x${'ab'.repeat(20)}`
    await control('main/fund', { address, amounts: { QSK: '7', USDC: 3 } })
    await control('main/send', { to: address, token: 'QSK', amount: '5' })
    // The transfer of 5 is sent but not yet mined, so the next block leaves it out and the balance
    // stays at the granted 7. Once transactions are taken again, it becomes 12.
    await control('main/take-transactions', { on: false })
    localnet.chains.main.mine()
    expect(Number((await call(`${node}/accounts/${address}`)).json.balance)).toBe(7)
    await control('main/take-transactions', { on: true })
    localnet.chains.main.mine()
    expect(Number((await call(`${node}/accounts/${address}`)).json.balance)).toBe(12)

    // Hits the next transaction, though its clause is valid; the history still lists it, marked as
    // reverted.
    await control('main/revert-next', { reason: 'not today' })
    expect(await mine({ to: address, value: '0x1', data: '0x' })).toMatchObject({ reverted: true })
    expect((await history(address))[0]).toMatchObject({ eventName: 'TRANSFER_QSK', reverted: true })
    expect(await control('main/fund', { address: 'nobody' })).toMatchObject({ status: 400 })
  })

  it('changes single flags and the release, and takes them back', async () => {
    const { featureFlags, releases } = localnet.services
    const { json: standard } = await call(featureFlags)
    await control('feature-flags', { discoveryFeature: { showIronwellBanner: true } })
    await control('manifest', { major: '2.0.0' })
    const { json: changed } = await call(featureFlags)
    // The patch merges into the feature, so its other fields keep their standard values.
    expect(changed.discoveryFeature).toEqual({ ...standard.discoveryFeature, showIronwellBanner: true })
    expect((await call(`${releases}/releases/ios/manifest.json`)).json.major).toBe('2.0.0')
    await control('reset')
    expect((await call(featureFlags)).json).toEqual(standard)
  })
})

it('answers browsers that send the project header', async () => {
  // Browsers send this preflight by themselves before a cross-origin request with a custom header.
  const preflight = await fetch(`${node}/blocks/best`, { method: 'OPTIONS' })
  expect(preflight.headers.get('access-control-allow-headers')).toContain('x-project-id')
  const { headers } = await call(`${node}/blocks/best`)
  // Scripts of another origin can read a custom response header only when it's exposed.
  expect(headers.get('access-control-expose-headers')).toContain('x-morvekest-ver')
})

it('serves the token registry below two slashes only', async () => {
  const { tokenRegistry } = localnet.services
  const { json } = await call(`${tokenRegistry}//test.json`)
  expect(json[0]).toMatchObject({ address: DEVNET_CONTRACTS.test.dollar, decimals: 6 })
  expect((await call(`${tokenRegistry}//assets/${json[0].icon}`)).status).toBe(200)
  expect((await call(`${tokenRegistry}/test.json`)).status).toBe(404)
})

it('gives a price series that ends at the current price', async () => {
  const { marketData } = localnet.services
  const { json: chart } = await call(`${marketData}coins/oskane/market_chart?days=180&vs_currency=EUR`)
  const { json: info } = await call(`${marketData}coins/oskane?localization=false`)
  // 180 days give 181 points, as both ends count.
  expect(chart.prices).toHaveLength(181)
  expect(chart.prices.at(-1)[1]).toBeCloseTo(info.market_data.current_price.eur, 4)
})

it('moves to other ports when its own are taken, or says so', async () => {
  // The shared network already holds this port, so the second start meets a conflict.
  const port = Number(new URL(localnet.url).port)
  const second = await startLocalnet({ port, blockTime: 0 })
  expect(second.url).not.toBe(localnet.url)
  expect((await call(`${second.services.delegators.test}/api/v1/deposit/tokens`)).status).toBe(200)
  await second.stop()
  // With strictPort a taken port is an error instead of a reason to move.
  await expect(startLocalnet({ port, strictPort: true })).rejects.toThrow('is taken')
})
