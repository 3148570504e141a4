/*
 * Runs `judgeScan` over a table of texts and wanted targets, and expects either the accepted text
 * or undefined.
 */
import { expect, test } from 'vitest'
import { ScanTarget } from '@/types'
import { judgeScan } from './judgeScan'

const ADDRESS = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const PAIRING = 'wc:ab@2?relay-protocol=irn&symKey=cd'
const { ADDRESS: address, QNS: name, WALLET_CONNECT: dapp, HTTPS_URL: page } = ScanTarget

// An address comes back with `0x` and without a scheme, whether it was read as `oskane:` or as
// bare digits; with one digit missing it is refused. A text that fits some target is still refused
// when that target isn't wanted, as the pairing is for address and page. Plain `http` doesn't
// count as `HTTPS_URL`.
test.each([
  [ADDRESS, [address], ADDRESS],
  [`oskane:${ADDRESS}`, [address], ADDRESS],
  [ADDRESS.slice(2), [address], ADDRESS],
  ['ada.qsk', [address, name], 'ada.qsk'],
  ['pay ada.qsk today', [name], 'pay ada.qsk today'],
  ['ada.qsk', [address], undefined],
  [ADDRESS, [name], undefined],
  ['https://shop.example', [address, name], undefined],
  ['https://shop.example/Menu?table=4', [address, page], 'https://shop.example/Menu?table=4'],
  ['http://shop.example', [address, page], undefined],
  [ADDRESS.slice(0, -1), [address], undefined],
  [PAIRING, [dapp, address, page], PAIRING],
  [PAIRING, [address, page], undefined],
  [`oskane:${ADDRESS}`, [dapp, address, page], ADDRESS],
  [ADDRESS, [dapp], undefined],
])('%s for %j gives %s', (text, targets, accepted) => {
  expect(judgeScan(text, targets)).toBe(accepted)
})
