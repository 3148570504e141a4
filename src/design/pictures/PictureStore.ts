interface Entry {
  users: number
  abort: AbortController
  loading: Promise<string>
  /** Where the view finds it, once it is there. */
  uri?: string
  leaving?: ReturnType<typeof setTimeout>
}

/** Long enough for a row to come back into view. */
const KEPT = 30_000

export class PictureStore {
  private readonly entries = new Map<string, Entry>()

  constructor(
    private readonly load: (address: string, signal: AbortSignal) => Promise<string>,
    private readonly release: (uri: string) => void,
  ) {}

  /** What is there already, so that a row which comes back doesn't blink. */
  peek = (address: string): string | undefined => this.entries.get(address)?.uri

  /** Many views of one picture load it once. Whoever asked gives it back. */
  hold(address: string): { loading: Promise<string>; giveBack: () => void } {
    const entry = this.entries.get(address) ?? this.start(address)
    entry.users++
    clearTimeout(entry.leaving)
    let isHeld = true
    const giveBack = () => {
      if (!isHeld) return
      isHeld = false
      if (--entry.users > 0) return
      if (entry.uri === undefined) this.drop(address, entry)
      else entry.leaving = setTimeout(() => this.drop(address, entry), KEPT)
    }
    return { loading: entry.loading, giveBack }
  }

  private start(address: string): Entry {
    const abort = new AbortController()
    const entry: Entry = { users: 0, abort, loading: this.load(address, abort.signal) }
    this.entries.set(address, entry)
    entry.loading.then(
      uri => {
        if (this.entries.get(address) === entry) entry.uri = uri
        else this.release(uri)
      },
      // Asked for anew by the next view.
      () => this.drop(address, entry),
    )
    return entry
  }

  private drop(address: string, entry: Entry): void {
    if (this.entries.get(address) !== entry) return
    this.entries.delete(address)
    entry.abort.abort()
    if (entry.uri !== undefined) this.release(entry.uri)
  }
}
