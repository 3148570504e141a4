/*
 * These tests follow tokens from their sources to the store: contract reads, the registry and the
 * indexer, all served by the local network. Faults replace single replies to bring in hostile
 * names, broken entries, several pages or failures. The connection is shared by all tests, while
 * each gets a new store and the faults are cleared after each.
 */
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { DEVNET_CONTRACTS } from '@/constants/devnet'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { Proxenta, R3AP } from '@/constants/tokens'
import { type AppStore, createAppStore } from '@/store/createAppStore'
import { NETWORK_TYPE } from '@/types'
import { getName, getSymbol } from '../nfts/nftApi'
import { createChainConnection } from '../node/chainConnection'
import { getTokensFromGithub } from './getTokensFromGithub'
import { updateOfficialTokens, updateSuggestedTokens } from './tokenActions'
import { getTokenDecimals, getTokenName, getTokenSymbol } from './tokenContracts'
import { fetchOfficialTokensOwned, fetchTokensOwned } from './tokensOwned'

const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const connection = createChainConnection(defaultMainNetwork)
const ADA = `0x${'ad'.repeat(20)}`
const NO_CONTRACT = `0x${'12'.repeat(20)}`
const { dollar } = DEVNET_CONTRACTS.main
const pagination = { hasNext: false }

let store: AppStore
beforeEach(() => {
  store = createAppStore()
})
afterEach(() => localnet.faults.clear())
afterAll(() => {
  connection.close()
  return localnet.stop()
})
const tokensOf = (network: NETWORK_TYPE) => store.getState().tokens.tokens[network]

it("reads a token's facts from its contract", async () => {
  const { client } = connection
  expect(await getTokenSymbol(dollar, client)).toBe('USDC')
  expect(await getTokenName(dollar, client)).toBe('Bridged USDC')
  expect(await getTokenDecimals(dollar, client)).toBe(6)
  // No contract has this address, so there is nothing to decode. The expected text ends before the
  // cause, which is left open.
  await expect(getTokenSymbol(NO_CONTRACT, client)).rejects.toThrow(
    'Failed to call or decode getTokenSymbol: ',
  )
  // A reverted call has no output, so the decimals become NaN and the message names that instead
  // of the revert.
  localnet.faults.add({
    match: '/accounts/',
    body: [{ data: '0x', gasUsed: 0, reverted: true, vmError: 'execution reverted' }],
  })
  await expect(getTokenDecimals(dollar, client)).rejects.toThrow(
    'Failed to call or decode getTokenDecimals: Error: Decimals are not a number',
  )
})

it('a name that a stranger gave a contract stays short, and on one line', async () => {
  const text = Buffer.from(`Free\n\n\ncoins ${'x'.repeat(500)}`).toString('hex')
  const word = (value: number) => value.toString(16).padStart(64, '0')
  // Lays out a string as the ABI returns it: the offset 32, the length in bytes, then the bytes
  // filled up to whole words. The text has 513 bytes or 1026 hex digits, which are padded to 17
  // words of 64 digits.
  const data = `0x${word(32)}${word(text.length / 2)}${text.padEnd(Math.ceil(text.length / 64) * 64, '0')}`
  localnet.faults.add({ match: '/accounts/', body: [{ data, gasUsed: 0, reverted: false, vmError: '' }] })
  for (const read of [getTokenSymbol, getTokenName, getSymbol, getName]) {
    // The three line breaks shrink to one space and the 500 letters are cut to between 60 and 70
    // with an ellipsis. The NFT readers must hold to the same rule.
    expect(await read(dollar, connection.client)).toMatch(/^Free coins x{60,70}…$/)
  }
})

it('loads the registry, without the entries that make no sense', async () => {
  const [token] = await getTokensFromGithub({ network: defaultTestNetwork })
  expect(token).toMatchObject({
    genesisId: defaultTestNetwork.genesis.id,
    icon: `${localnet.url}/token-registry//assets/usdc.png`,
    custom: false,
    crossChainProvider: { name: 'Wanchain' },
  })
  // One entry with a bad address, one null and one good entry: only the last may remain, and the
  // others must not make the whole load fail.
  localnet.faults.add({ match: 'main.json', body: [{ ...token, address: 'nowhere' }, null, token] })
  expect(await getTokensFromGithub({ network: defaultMainNetwork })).toHaveLength(1)
  expect(await getTokensFromGithub({ network: { ...defaultMainNetwork, type: NETWORK_TYPE.OTHER } })).toEqual(
    [],
  )
})

it('stores official tokens, with Proxenta on the main network only', async () => {
  const symbols = async (network = defaultMainNetwork) => {
    await store.dispatch(updateOfficialTokens(network))
    return tokensOf(network.type).officialTokens.map(({ symbol }) => symbol)
  }
  expect(await symbols(defaultTestNetwork)).toEqual(['USDC'])
  // Proxenta comes last because updateOfficialTokens appends it to the registry's list.
  expect(await symbols()).toEqual(['USDC', 'LNTN', 'proxenta'])
  localnet.faults.add({ match: 'main.json', status: 500 })
  await expect(symbols()).rejects.toMatchObject({ kind: 'refused' })
  // The failed load never reached the store, so the three tokens from before are still there.
  expect(tokensOf(NETWORK_TYPE.MAIN).officialTokens).toHaveLength(3)
})

it('collects the official tokens of all pages and suggests the known ones', async () => {
  // The first address is in upper case apart from its prefix, yet is expected back exactly as
  // R3AP.address has it.
  const pages = [R3AP.address.toUpperCase().replace('0X', '0x'), dollar, NO_CONTRACT]
  pages.forEach((address, page) => {
    localnet.faults.add({
      match: `page=${page}&`,
      body: { data: [address], pagination: { hasNext: page < 2 } },
    })
  })
  expect(await fetchOfficialTokensOwned(ADA, defaultMainNetwork)).toEqual([R3AP.address, dollar, NO_CONTRACT])
  await store.dispatch(updateSuggestedTokens(ADA, [Proxenta, R3AP], defaultMainNetwork))
  // The account touched three tokens and two are known as official; only R3AP is in both lists.
  expect(tokensOf(NETWORK_TYPE.MAIN).suggestedTokens).toEqual([R3AP.address])
  localnet.faults.clear()
  // First an empty answer, then a failed one: neither may wipe the suggestion stored above, and
  // the failure must not reject the dispatch.
  localnet.faults.add({ match: 'fungible-tokens', body: { data: [], pagination } })
  await store.dispatch(updateSuggestedTokens(ADA, [R3AP], defaultMainNetwork))
  localnet.faults.add({ match: 'fungible-tokens', status: 500 })
  await store.dispatch(updateSuggestedTokens(ADA, [R3AP], defaultMainNetwork))
  expect(tokensOf(NETWORK_TYPE.MAIN).suggestedTokens).toEqual([R3AP.address])
})

it('describes the tokens that an account touched, without unreadable ones', async () => {
  localnet.control.main.fund(ADA, { USDC: 5n })
  // The first address has no contract to describe it, so it must drop out without taking the
  // dollar token with it.
  localnet.faults.add({ match: 'fungible-tokens', body: { data: [NO_CONTRACT, dollar], pagination } })
  const { tokens } = await fetchTokensOwned(ADA, 0, connection.client, defaultMainNetwork)
  expect(tokens).toMatchObject([
    { balance: '5', tokenAddress: dollar, tokenName: 'Bridged USDC', tokenSymbol: 'USDC', tokenDecimals: 6 },
  ])
})
