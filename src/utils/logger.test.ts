/*
 * Checks what the logger hands to the crash reporter, which is mocked here so that its calls can
 * be compared as a list.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { captureException } from '@/platform/crashReports'
import { ERROR_EVENTS } from '@/types'
import { debug, error, warn } from './logger'

vi.mock('@/platform/crashReports', () => ({ captureException: vi.fn() }))
const report = vi.mocked(captureException)

describe('logger', () => {
  beforeEach(() => {
    report.mockReset()
  })

  it('reports errors alone, their texts joined under the feature tag', () => {
    warn(ERROR_EVENTS.UTILS, 'nothing')
    debug(ERROR_EVENTS.APP, 'nothing')
    error(ERROR_EVENTS.APP, 'failed ', new Error('why'), 3)
    // No values give an empty text, and an unknown tag is sent as undefined.
    error('NO_MEMBER')
    expect(report.mock.calls).toEqual([
      ['failed Error: why3', { tags: { Feature_Tag: 'APP' } }],
      ['', { tags: { Feature_Tag: undefined } }],
    ])
  })

  it('falls back to the raw values and never throws', () => {
    error(ERROR_EVENTS.APP, 'text', undefined)
    // An absent value makes the joining fail, so the untouched list is sent without tags.
    expect(report.mock.calls).toEqual([[['text', undefined]]])
    report.mockImplementation(() => {
      throw new Error('no reporter')
    })
    expect(() => error(ERROR_EVENTS.APP, 'text')).not.toThrow()
  })
})
