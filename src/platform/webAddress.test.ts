import { expect, it } from 'vitest'
import { kindOfLink } from './webAddress'

it.each([
  ['https://shop.example/pay', 'page'],
  ['HTTP://shop.example', 'page'],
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
