/*
 * Checks the subscription limit just below, at and above ten, with and without tags of apps.
 */
import { expect, it } from 'vitest'
import { isLimitReached } from './subscriptions'

const tags = (names: string[]) => Object.fromEntries(names.map(name => [name, 'true']))
const topics = (count: number) => Array.from({ length: count }, (_, i) => `topic-${i}`)
/**
 * Sixteen ids in the form that counts as an app: more than the limit if each were counted by
 * itself.
 */
const apps = Array.from({ length: 16 }, (_, i) => `0x${i.toString(16).padStart(64, '0')}`)

it('allows ten subscriptions, of which the news of all apps are one', () => {
  expect(isLimitReached(tags(apps))).toBe(false)
  // Eight topics and one for all apps make nine, which leaves room for one more.
  expect(isLimitReached(tags([...apps, ...topics(8)]))).toBe(false)
  expect(isLimitReached({ ...tags(topics(9)), removed: '' })).toBe(false)
  // Ten, eleven, and nine topics plus one for the apps, which is ten again.
  for (const reached of [topics(10), topics(11), [...apps, ...topics(9)]]) {
    expect(isLimitReached(tags(reached))).toBe(true)
  }
})
