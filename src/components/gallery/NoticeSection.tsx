/*
 * Puts the notices next to each other so that their statuses and variants can be compared. The
 * same four statuses run through three passes: cards, inline alerts and inline alerts as banners,
 * twelve notices in all. The backup alert, the action banner and the empty list result follow with
 * fixed texts.
 */
import { BaseText } from '@/design/components/BaseText'
import { Section } from '@/design/gallery/Section'
import { ActionBanner } from '../Notices/ActionBanner'
import { AlertCard } from '../Notices/AlertCard'
import { AlertInline } from '../Notices/AlertInline'
import { BackupDevicesAlert } from '../Notices/BackupDevicesAlert'
import { ListEmptyResults } from '../Notices/ListEmptyResults'

/**
 * `as const` keeps the literal types; a plain `string[]` would lose the link to the allowed
 * statuses. The values also serve as keys, which need to be unique only within one pass.
 */
const statuses = ['success', 'error', 'info', 'neutral'] as const
const message = 'The network takes about ten seconds for this, now and then a little longer.'

export function NoticeSection() {
  return (
    <Section title="Notices">
      {statuses.map(status => (
        <AlertCard key={status} status={status} title={`A card of status ${status}`} message={message} />
      ))}
      {statuses.map(status => (
        <AlertInline key={status} status={status} message={message} />
      ))}
      {statuses.map(status => (
        <AlertInline key={status} status={status} variant="banner" message={message} />
      ))}
      <BackupDevicesAlert />
      <ActionBanner actionText="Claim" onPress={() => undefined}>
        <BaseText typographyFont="captionRegular">Get a name that your friends can remember.</BaseText>
      </ActionBanner>
      <ListEmptyResults
        icon="icon-search"
        subtitle="Nothing found"
        title="Try again"
        onClick={() => undefined}
      />
    </Section>
  )
}
