/*
 * Keeps push subscriptions, tags and undelivered messages in memory, one record for each user id.
 * The routes under "/push" are the phone's side, which opts in, sets tags and fetches; those under
 * "/control" send a message to a tag and list the users. A message waits in each receiver's queue
 * until a fetch empties it.
 */
import { z } from 'zod'
import type { Routes } from '../http/router'
import { parseBody } from '../http/schemas'

const notification = z.object({
  title: z.string().default('Nembra'),
  text: z.string().default(''),
  /** Opened by the phone in place of the app's own answer. */
  launchURL: z.string().optional(),
  additionalData: z.unknown().optional(),
})
const order = notification.extend({ tag: z.string().min(1) })
const tagsSchema = z.record(z.string(), z.string())
const subscription = z.object({ optedIn: z.boolean() })

interface PushUser {
  optedIn: boolean
  tags: Record<string, string>
  /** What the phone hasn't fetched yet. */
  waiting: z.output<typeof notification>[]
}

/** The service that brings notifications to phones, by the tags of their users. */
export class PushService {
  private readonly users = new Map<string, PushUser>()

  /**
   * Creates the record on first use, so even reading a subscription makes a user known. It returns
   * the stored object itself, and the routes change it in place.
   */
  private find({ user = '' }: Record<string, string>): PushUser {
    const known = this.users.get(user) ?? { optedIn: false, tags: {}, waiting: [] }
    this.users.set(user, known)
    return known
  }

  routes(): Routes {
    return {
      'GET /push/:user/subscription': ({ params }) => ({ optedIn: this.find(params).optedIn }),
      'PUT /push/:user/subscription': ({ params, body }) => {
        this.find(params).optedIn = parseBody(subscription, body).optedIn
        return {}
      },
      'GET /push/:user/tags': ({ params }) => this.find(params).tags,
      /** An empty value removes the tag. */
      'POST /push/:user/tags': ({ params, body }) => {
        const user = this.find(params)
        // New values win over old ones, and empty ones go afterwards: with a set to "1", sending a
        // as "" leaves no a.
        const tags = Object.entries({ ...user.tags, ...parseBody(tagsSchema, body) })
        user.tags = Object.fromEntries(tags.filter(([, value]) => value !== ''))
        return {}
      },
      'POST /push/:user/deliveries': ({ params }) => this.find(params).waiting.splice(0),

      'GET /control/push': () =>
        [...this.users].map(([id, { optedIn, tags }]) => ({ id, optedIn, tags: Object.keys(tags) })),
      'POST /control/push': ({ body }) => {
        // The tag only chooses receivers and isn't part of what the phone gets.
        const { tag, ...message } = parseBody(order, body)
        // Having the tag counts, whatever its value. Users who aren't opted in now don't get the
        // message later either.
        const receivers = [...this.users.values()].filter(
          ({ optedIn, tags }) => optedIn && Object.hasOwn(tags, tag),
        )
        for (const { waiting } of receivers) waiting.push(message)
        return { receivers: receivers.length }
      },
    }
  }
}
