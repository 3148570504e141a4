/*
 * Lays out the header bars and header buttons for viewing, with handlers that do nothing. The bars
 * are written out one by one to vary their props: with and without a right element, a short and an
 * overlong title, and the bottom spacer switched off once. The buttons go through one shared list
 * instead, since here they need no more than an `action`.
 */
import { BaseView } from '@/design/components/BaseView'
import { Section } from '@/design/gallery/Section'
import { AddTabHeaderButton } from '../HeaderButtons/AddTabHeaderButton'
import { AnimatedSaveHeaderButton } from '../HeaderButtons/AnimatedSaveHeaderButton'
import { ChangeAccountButtonPill } from '../HeaderButtons/ChangeAccountButtonPill'
import { DescSortIconHeaderButton } from '../HeaderButtons/DescSortIconHeaderButton'
import { EditIconHeaderButton } from '../HeaderButtons/EditIconHeaderButton'
import { PlusIconHeaderButton } from '../HeaderButtons/PlusIconHeaderButton'
import { ReorderIconHeaderButton } from '../HeaderButtons/ReorderIconHeaderButton'
import { BackButtonHeader } from '../Headers/BackButtonHeader'
import { CenteredHeader } from '../Headers/CenteredHeader'
import { CloseModalButton } from '../Headers/CloseModalButton'
import { SelectedNetworkViewer } from '../SelectedNetworkViewer/SelectedNetworkViewer'

/**
 * Returns `undefined` and ignores its arguments, so it fits each handler here.
 */
const nothing = () => undefined
/**
 * The order here is the order in the row. `Button.name` becomes the React key, so an entry needs a
 * name that differs from the others'.
 */
const buttons = [
  EditIconHeaderButton,
  PlusIconHeaderButton,
  DescSortIconHeaderButton,
  ReorderIconHeaderButton,
  AddTabHeaderButton,
  ChangeAccountButtonPill,
  AnimatedSaveHeaderButton,
]

export function HeaderSection() {
  return (
    <Section title="Headers">
      <BackButtonHeader title="Wallet" rightElement={<EditIconHeaderButton action={nothing} />} />
      <BackButtonHeader title="A title that is far too long for one line" hasBottomSpacer={false} />
      <CenteredHeader title="Centred" rightElement={<PlusIconHeaderButton action={nothing} />} />
      <CloseModalButton onPress={nothing} />
      <BaseView flexDirection="row" gap={8}>
        {buttons.map(Button => (
          <Button key={Button.name} action={nothing} />
        ))}
      </BaseView>
      <BaseView flexDirection="row" gap={8}>
        <SelectedNetworkViewer />
      </BaseView>
    </Section>
  )
}
