/** The vault's hand on the state store above it, which writes into the store that the vault handed out. */
export interface StateOwner {
  /** Writes at once whatever isn't written yet. */
  save(): void
  /** The same, and brings all of it into the one entry that the vault can read. */
  flush(): void
  /** Nothing is written afterwards, until a new handle is given out. */
  stop(): void
  /** Writes at once whatever isn't written yet, and lets go of the store and its key for good. */
  close(): void
  /** Brings the tree in memory back to its initial state: the wallet that it describes came to nothing. */
  clear(): void
}
