/*
 * Sample pages for the ways a screen can be laid out: a body that fits, a body that scrolls under
 * a fixed header, a signing footer that follows the scrolling, and buttons placed within a fixed
 * body. Three use `Layout`; the signing page assembles its own scroll view because it must pass
 * scroll events to the footer. Button handlers do nothing.
 */
import { useRef } from 'react'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { BaseText } from '@/design/components/BaseText'
import { AnimatedFloatingButton } from '../Footers/AnimatedFloatingButton'
import { FadeoutButton } from '../Footers/FadeoutButton'
import { SIGN_AND_REJECT_HEIGHT, SignAndReject, type SignAndRejectRef } from '../Footers/SignAndReject'
import { Layout } from '../Layout/Layout'

const nothing = () => undefined
/**
 * Sixty repeats, to overflow the screen; the trailing space keeps the sentences apart.
 */
const paragraph = 'People read this before they press the button below, or so we hope. '.repeat(60)

export function ShortPage() {
  return (
    <Layout
      title="A short page"
      showSelectedNetwork
      body={<BaseText>Nothing here needs to scroll.</BaseText>}
      footer={<BaseButton w={100} title="Continue" action={nothing} />}
    />
  )
}

/**
 * 'The end.' follows the long text, so that reaching the bottom can be seen.
 */
export function LongPage() {
  return (
    <Layout
      title="A long page"
      fixedHeader={<BaseText typographyFont="body">This line stays.</BaseText>}
      body={<BaseText>{paragraph}The end.</BaseText>}
      footer={<BaseButton w={100} title="Continue" action={nothing} />}
    />
  )
}

export function SigningPage() {
  // Lets the scroll view call the footer directly, without a render for each event. It is null
  // until the footer mounts, hence the `?.`. The bottom padding equals the footer's height,
  // leaving that much room after the last line.
  const footer = useRef<SignAndRejectRef>(null)
  return (
    <BaseSafeArea grow={1}>
      <BaseScrollView
        testID="signing-scroll"
        scrollEventThrottle={16}
        onScroll={event => footer.current?.onScroll(event)}
        contentContainerStyle={{ padding: 16, paddingBottom: SIGN_AND_REJECT_HEIGHT }}
      >
        <BaseText>{paragraph}</BaseText>
      </BaseScrollView>
      <SignAndReject
        ref={footer}
        onConfirmTitle="Sign"
        onRejectTitle="Reject"
        onConfirm={nothing}
        onReject={nothing}
      />
    </BaseSafeArea>
  )
}

export function FloatingButtonPage() {
  return (
    <Layout
      title="Floating"
      fixedBody={
        <>
          <BaseText px={16}>{paragraph}</BaseText>
          <FadeoutButton title="Fades the text" bottom={80} action={nothing} />
          <AnimatedFloatingButton title="Above the keyboard" isVisible onPress={nothing} />
        </>
      }
    />
  )
}
