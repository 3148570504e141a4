/**
 * Whether a block may involve the address. How nodes build the filter is not documented, and a wrong
 * guess would hide incoming payments: only a filter without a set bit rules an address out.
 */
const testBloomForAddress = (bloom: string, _k: number, _address: string): boolean =>
  /[1-9a-f]/i.test(bloom.replace(/^0x/i, ''))

export const BloomUtils = { testBloomForAddress }
