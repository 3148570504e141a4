import { Buffer } from 'buffer'

// The libraries for hardware wallets take it for granted, as in Node.js. To be imported before they are.
globalThis.Buffer ??= Buffer as unknown as typeof globalThis.Buffer
