/*
 * Pins down how addresses are sorted by where they lead, and how a login is cut out before one is
 * shown.
 */
import { expect, it } from 'vitest'
import { kindOfLink, withoutLogin } from './webAddress'

// Schemes match in any case. An own host must match as a whole, so a longer name that merely
// begins like it is a page. Without a colon there is no scheme, hence `constructor` is shut.
it.each([
  ['https://shop.example/pay', 'page'],
  ['HTTP://shop.example', 'page'],
  ['https://nembra.example.evil.example/discover', 'page'],
  ['HTTPS://me@WWW.Nembra.example:443/discover', 'site'],
  ['about:srcdoc', 'page'],
  ['blob:https://shop.example/1', 'page'],
  ['wc:ab@2?symKey=1', 'wallet'],
  ['Nembra://nfts', 'wallet'],
  ['tel:110', 'app'],
  ['bank-app+2://confirm', 'app'],
  ['file:///data/data', 'shut'],
  ['content://media', 'shut'],
  ['INTENT://x#Intent;end', 'shut'],
  ['JavaScript:alert(1)', 'shut'],
  ['constructor', 'shut'],
  ['', 'shut'],
])('%s leads to: %s', (url, kind) => {
  expect(kindOfLink(url)).toBe(kind)
})

// A stripped address comes back as the parser writes it, with a slash added after a bare host;
// others stay as typed.
it.each([
  ['https://www.bank.example%2Flogin@evil.example/a?b#c', 'https://evil.example/a?b#c'],
  ['https://:secret@evil.example', 'https://evil.example/'],
  ['browser://www.bank.example%2F@evil.example/a', 'browser://evil.example/a'],
  ['https://shop.example/@ada', 'https://shop.example/@ada'],
  ['mailto:ada@shop.example', 'mailto:ada@shop.example'],
  ['Lanterns @ the quay', 'Lanterns @ the quay'],
])('%s is shown as %s', (address, shown) => {
  expect(withoutLogin(address)).toBe(shown)
})
