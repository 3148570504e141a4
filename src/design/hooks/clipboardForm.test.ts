/*
 * Pins down which texts lose their capitals when copied: an address and a service name do, while
 * links, a phrase and a key-like string stay as they are.
 */
import { expect, test } from 'vitest'
import { clipboardForm } from './clipboardForm'

test.each([
  ['0xF077b491b355E64048cE21E3A6Fc4751eEeA77fa', '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'],
  ['Ada.QSK', 'ada.qsk'],
  ['https://shop.example/Order?id=Ab12', 'https://shop.example/Order?id=Ab12'],
  ['https://Ada.qsk', 'https://Ada.qsk'],
  ['Ignore denial carpet Tower', 'Ignore denial carpet Tower'],
  ['L1aW4aubDFB7yfras2S1mN3bqg9w', 'L1aW4aubDFB7yfras2S1mN3bqg9w'],
])('%s is copied as %s', (text, copied) => {
  expect(clipboardForm(text)).toBe(copied)
})
