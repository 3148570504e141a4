// A browser has no launch screen of its own.
export async function keepSplash(): Promise<void> {}

export async function hideSplash(_options: { fade: boolean }): Promise<void> {}
