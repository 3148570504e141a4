/*
 * Runs loadFonts twice over a mocked loader that rejects Inter-Bold.
 */
import { expect, it, vi } from 'vitest'
import { loadFonts } from './fonts'
import { loadFace } from './loadFace'

vi.mock('./loadFace', () => ({
  loadFace: vi.fn((name: string) =>
    name === 'Inter-Bold' ? Promise.reject(new Error('damaged file')) : Promise.resolve(),
  ),
}))

it('goes on without a face that fails, and asks for each face once', async () => {
  await loadFonts()
  await loadFonts()
  // One call for each of the table's 15 faces; without the kept promise the second round would
  // make it 30.
  expect(vi.mocked(loadFace).mock.calls.map(([name]) => name)).toHaveLength(15)
})
