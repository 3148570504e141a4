import { createServer } from 'node:http'
import { Interface } from 'ethers'
import { describe, expect, it } from 'vitest'
import { QSK } from '@/constants/tokens'
import { ActivityType, type Clause } from '@/types'
import { ActivityUtils } from '@/utils/ActivityUtils'
import { TransactionUtils } from '.'

const FROM = `0x${'a1'.repeat(20)}`
const TO = `0x${'b2'.repeat(20)}`
const TOKEN = `0x${'C3'.repeat(20)}`
const AMOUNT = 1_500_000_000_000_000_000n

const standard = new Interface([
  'function transfer(address to, uint256 amount)',
  'function transferFrom(address from, address to, uint256 tokenId)',
])
const tokenCall = standard.encodeFunctionData('transfer', [TO, AMOUNT])
const nftCall = standard.encodeFunctionData('transferFrom', [FROM, TO, 77])

const coin: Clause = { to: TO, value: `0x${AMOUNT.toString(16)}`, data: '0x' }
const token: Clause = { to: TOKEN, value: '0x0', data: tokenCall }
const nft: Clause = { to: TOKEN, value: '0x0', data: nftCall }
const cut: Clause = { ...token, data: tokenCall.slice(0, 60) }
const call: Clause = { to: TOKEN, value: 5, data: '0x12345678' }
// What dApps do send
const bare = { to: TO, value: '0x1' } as Clause

describe('making transfers', () => {
  it('encodes them as another library does', () => {
    const { prepareFungibleClause, prepareNonFungibleClause } = TransactionUtils
    expect(prepareFungibleClause('1.5', QSK, TO)).toEqual([coin])
    expect(prepareFungibleClause('1.5', { ...QSK, address: TOKEN }, TO)).toEqual([token])
    expect(prepareFungibleClause('1.2345678', { address: '0x0', decimals: 6 }, TO)[0].value).toBe('0x12d687')
    expect(prepareNonFungibleClause(FROM, TO, { address: TOKEN, tokenId: '77' })).toEqual([nft])
    expect(prepareNonFungibleClause(FROM, TO)).toEqual([])
    expect(TransactionUtils.encodeTransferFungibleTokenClause(TO, AMOUNT.toString(), '0x0')).toEqual(coin)
    expect(TransactionUtils.encodeTransferFungibleTokenClause(TO, '0', '0x0').value).toBe('0x0')
    expect(TransactionUtils.encodeTransferNonFungibleTokenClause(FROM, TO, TOKEN, '0x4d')).toEqual(nft)
  })

  it('sends tokens, not coins, of a token that calls itself QSK', () => {
    const impostor = { ...QSK, address: TOKEN, custom: true }
    expect(TransactionUtils.prepareFungibleClause('1.5', impostor, TO)).toEqual([token])
  })

  it.each(['abc', '-1', '1,5'])('refuses the amount %s', amount => {
    expect(() => TransactionUtils.prepareFungibleClause(amount, QSK, TO)).toThrow()
  })
})

describe('reading transfers', () => {
  it.each([
    ['coin', coin, ActivityType.TRANSFER_QSK, '0x0', AMOUNT.toString(), TO],
    ['token', token, ActivityType.TRANSFER_FT, TOKEN.toLowerCase(), AMOUNT.toString(), TO],
    ['NFT', nft, ActivityType.TRANSFER_NFT, TOKEN.toLowerCase(), undefined, TO],
    ['token call cut short', cut, ActivityType.TRANSFER_FT, TOKEN.toLowerCase(), undefined, undefined],
    ['other call that pays', call, ActivityType.DAPP_TRANSACTION, undefined, undefined, TOKEN],
    ['nothing paid', { ...coin, value: '0x0' }, ActivityType.DAPP_TRANSACTION, undefined, undefined, TO],
    ['no data', bare, ActivityType.DAPP_TRANSACTION, undefined, undefined, TO],
    ['deployment', { ...call, to: null }, ActivityType.DAPP_TRANSACTION, undefined, undefined, undefined],
  ])('%s', (_, clause, type, contract, amount, destination) => {
    expect(ActivityUtils.getActivityTypeFromClause([clause])).toBe(type)
    expect(ActivityUtils.getActivityTypeFromClause([clause, coin])).toBe(type)
    expect(ActivityUtils.getActivityTypeFromClause([clause, coin, coin])).toBe(ActivityType.DAPP_TRANSACTION)
    expect(TransactionUtils.getContractAddressFromClause(clause)).toBe(contract)
    expect(TransactionUtils.getAmountFromClause(clause)).toBe(amount)
    expect(ActivityUtils.getDestinationAddressFromClause(clause)).toBe(destination)
  })

  it('keeps every digit of an NFT id', () => {
    const id = (2n ** 256n - 1n).toString()
    const [clause] = TransactionUtils.prepareNonFungibleClause(FROM, TO, { address: TOKEN, tokenId: id })
    const decoded = TransactionUtils.decodeNonFungibleTokenTransferClause(clause)
    expect(decoded).toEqual({ from: FROM, to: TO, tokenId: id })
  })

  it('tells the two kinds of transfer events apart by their topics', () => {
    const signature = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef'
    const word = (hex: string) => `0x${hex.replace('0x', '').padStart(64, '0')}`
    const parties = [word(FROM), word(TO)]
    const decode = (topics: string[], data: string) => TransactionUtils.decodeTransferEvent({ topics, data })
    expect(decode([signature, ...parties], word('07'))).toEqual({ from: FROM, to: TO, value: '7' })
    expect(decode([signature.toUpperCase().replace('0X', '0x'), ...parties, word('07')], '0x')).toEqual({
      from: FROM,
      to: TO,
      tokenId: '7',
    })
    expect(decode([signature, parties[0]], word('07'))).toBeNull()
    expect(decode([word('01'), ...parties], word('07'))).toBeNull()
    expect(decode([], '0x')).toBeNull()
  })
})

it('tells which activities are transactions', () => {
  const activity = { id: '1', timestamp: 0, from: FROM, type: ActivityType.TRANSFER_FT }
  expect(ActivityUtils.isTransactionActivity(activity)).toBe(false)
  expect(ActivityUtils.isTransactionActivity({ ...activity, isTransaction: true })).toBe(true)
  expect(ActivityUtils.isTransactionActivity({ ...activity, type: ActivityType.TRANSFER_NFT })).toBe(true)
})

describe('transactions', () => {
  const body = {
    chainTag: 39,
    blockRef: '0x00000000aabbccdd',
    expiration: 100,
    clauses: [{ to: TO, value: '0x1', data: '0x' }],
    gas: 21_000,
    dependsOn: null,
    nonce: '0x01',
    gasPriceCoef: 0,
    reserved: { features: 2 },
  }

  it('marks them for delegation and leaves the given body alone', () => {
    expect(TransactionUtils.fromBody(body, true).body.reserved).toEqual({ features: 1 })
    expect(TransactionUtils.fromBody(body, false).body.reserved).toEqual({ features: 2 })
    expect(body.reserved).toEqual({ features: 2 })
  })

  it('posts them to the node and passes a refusal on', async () => {
    const transaction = TransactionUtils.fromBody(body, true)
    const received: string[] = []
    let status = 200
    const server = createServer(async (request, response) => {
      received.push(`${request.method} ${request.url}`)
      for await (const chunk of request) received.push(String(chunk))
      response.writeHead(status).end(status === 200 ? '{"id":"0xabc"}' : 'insufficient energy')
    })
    await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
    try {
      const address = server.address()
      const url = `http://127.0.0.1:${typeof address === 'object' && address?.port}`
      expect(await TransactionUtils.sendSignedTransaction(transaction, url)).toBe('0xabc')
      const raw = `0x${Buffer.from(transaction.encode()).toString('hex')}`
      expect(received).toEqual(['POST /transactions', JSON.stringify({ raw })])
      status = 403
      await expect(TransactionUtils.sendSignedTransaction(transaction, url)).rejects.toThrow(
        'insufficient energy',
      )
    } finally {
      server.close()
    }
  })
})
