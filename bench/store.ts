/** One changed setting in a store with 100 accounts and 5,000 activities, in milliseconds. */
export async function benchStore(): Promise<{ name: string; measured: number; budget: number }> {
  // The state container's checks belong to development builds; it looks when it is loaded.
  Object.assign(process.env, { NODE_ENV: 'production' })
  const { measureChangedSetting } = await import('./storeFixture')
  const runs = (await measureChangedSetting()).sort((a, b) => a - b)
  return {
    name: 'Store: logic thread blocked by one changed setting (ms)',
    measured: runs[Math.floor(runs.length / 2)],
    budget: 16,
  }
}
