import { median } from './median'
import type { Row } from './Row'

/** One changed setting in a store with 100 accounts and 5,000 activities, in milliseconds. */
export async function benchStore(): Promise<Row> {
  // The state container's checks belong to development builds; it looks when it is loaded.
  Object.assign(process.env, { NODE_ENV: 'production' })
  const { measureChangedSetting } = await import('./storeFixture')
  const runs = await measureChangedSetting()
  return {
    name: 'Store: logic thread blocked by one changed setting',
    measured: median(runs),
    budget: 16,
    unit: 'ms',
  }
}
