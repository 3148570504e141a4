/** Of wide letters too, this many fit into the header of a small phone. */
const LONGEST = 24

/**
 * What the header shows of an address that doesn't fit. Whose page it is stands at the end of the host: cut off there,
 * "www.bank.example.login.evil.example" would pass for the bank.
 */
export function shownAddress(url: string): string {
  const [, host = '', rest = ''] = /^https?:\/\/([^/?#]+)(.*)$/s.exec(url) ?? []
  return host.length > LONGEST ? `…${host.slice(-LONGEST)}${rest}` : url
}
