import { createContext, useContext } from 'react'

export interface NotificationsContextValue {
  featureEnabled: boolean
  optIn: () => void
  optOut: () => void
  /** To be called only while the permission isn't known to be granted. */
  requestNotficationPermission: () => void
  /** Null until known, like the next. */
  isNotificationPermissionEnabled: boolean | null
  isUserOptedIn: boolean | null
  /** Counts a visit to an app of the DAO. */
  increaseDappCounter: (dappId: string) => void
  addTag: (key: string, value: string) => void
  removeTag: (key: string) => void
  getTags: () => Promise<Record<string, string>>
  removeAllTags: () => Promise<void>
  addDAppTag: (dappId: string) => void
  removeDAppTag: (dappId: string) => void
}

export const NotificationsContext = createContext<NotificationsContextValue | undefined>(undefined)

/** Only `increaseDappCounter` looks at `featureEnabled` itself. */
export function useNotifications(): NotificationsContextValue {
  const context = useContext(NotificationsContext)
  if (!context) throw new Error('useNotifications must be used within a NotificationsProvider')
  return context
}
