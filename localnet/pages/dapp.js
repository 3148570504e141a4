/**
 * A sample dapp that asks the wallet for payments, a token transfer, a certificate and typed data.
 * Each button starts one of the requests, and show lists its answer or its failure.
 */
const { genesis, contracts, otherOrigin } = window.devnet
const byId = id => document.getElementById(id)
const RECIPIENT = `0x${'5E'.repeat(20)}`

/**
 * A network choice that genesis lacks gets an id of 64 ones, so the page can also ask for a chain
 * outside that list.
 */
const signer = () => window.oskane.newLinkraSigner(genesis[byId('network').value] ?? `0x${'1'.repeat(64)}`)
const options = () => ({ signer: byId('signer').value || undefined })

let count = 0
async function show(name, request) {
  const item = document.createElement('li')
  item.dataset.request = name
  try {
    item.textContent = `${name}: ${JSON.stringify(await request)}`
  } catch (cause) {
    item.textContent = `${name} failed: ${cause.message}`
  }
  byId('answers').append(item)
  // Raised only after the item is in place, so whoever waits for the count finds the answer there.
  byId('count').textContent = ++count
}

/**
 * ABI arguments are 32 bytes wide: 25 becomes 62 zeros and "19".
 */
const word = value => BigInt(value).toString(16).padStart(64, '0')
/**
 * Calls the token's transfer(address,uint256) for 25 tokens of 18 decimals: 4 bytes of selector
 * and two words, 68 bytes. The selector is in capitals, so readers of the data can't rely on lower
 * case.
 */
const transfer = `0xA9059CBB${word(RECIPIENT)}${word(25n * 10n ** 18n)}`

const requests = {
  coins: () =>
    signer().signTx([{ to: RECIPIENT, value: '1500000000000000000', data: '0x' }], {
      ...options(),
      comment: 'One lantern',
    }),
  tokens: () => signer().signTx([{ to: contracts.rewardToken, value: 0, data: transfer }], options()),
  certificate: () =>
    signer().signCert(
      { purpose: 'agreement', payload: { type: 'text', content: 'I agree to the rules of the quay.' } },
      options(),
    ),
  // Order has no field called discount, so that value is outside the typed struct.
  typed: () =>
    signer().signTypedData(
      { name: 'Quay Exchange', version: '1', chainId: 1, verifyingContract: contracts.rewardToken },
      {
        Order: [
          { name: 'buyer', type: 'address' },
          { name: 'amount', type: 'uint256' },
        ],
      },
      { buyer: RECIPIENT, amount: '25', discount: 'never signed' },
      options(),
    ),
  // The value is no number, so this exercises the path for a failed request.
  invalid: () => signer().signTx([{ to: RECIPIENT, value: 'abc', data: '0x' }], options()),
}

for (const [name, ask] of Object.entries(requests)) byId(name).onclick = () => show(name, ask())
byId('three').onclick = () => {
  // None waits for the one before, so three requests are open together.
  for (const name of ['coins', 'certificate', 'typed']) show(name, requests[name]())
}
byId('advert').onclick = () => {
  const frame = document.createElement('iframe')
  frame.src = `${otherOrigin}/pages/advert.html`
  document.body.append(frame)
}
byId('elsewhere').href = `${otherOrigin}/pages/collector.html`
