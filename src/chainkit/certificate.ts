export interface Certificate {
  purpose: string
  payload: { type: string; content: string }
  /** In seconds. */
  timestamp: number
  domain: string
  signer: string
}

export const Certificate = {
  /**
   * The one text of a certificate that wallets sign (its Blake2b-256 hash) and dApps check: JSON without
   * blanks, fields in alphabetical order, the signer in lower case. No document gives it, and it is
   * untried against other software, like the transaction form in `protocol.ts`.
   */
  encode({ purpose, payload, timestamp, domain, signer }: Certificate): string {
    return JSON.stringify({
      domain,
      payload: { content: payload.content, type: payload.type },
      purpose,
      signer: signer.toLowerCase(),
      timestamp,
    })
  },
}
