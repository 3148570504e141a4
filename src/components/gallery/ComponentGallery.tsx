/*
 * Builds a scrolling index of the shared components and hands it to `GalleryFrame` together with
 * the full-page samples. Sections are drawn in place, while the pages are separate routes that
 * buttons push onto the stack. `GalleryFrame` supplies the navigation, store and sheet providers
 * that the sections rely on, so `Overview` has to be rendered inside it.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { Section } from '@/design/gallery/Section'
import { AccountSection } from './AccountSection'
import { CodeSection } from './CodeSection'
import { GalleryFrame } from './GalleryFrame'
import { HeaderSection } from './HeaderSection'
import { InputSection } from './InputSection'
import { KeypadSection } from './KeypadSection'
import { FloatingButtonPage, LongPage, ShortPage, SigningPage } from './LayoutPages'
import { ListSection } from './ListSection'
import { NoticeSection } from './NoticeSection'
import { NoticeSheetSection } from './NoticeSheetSection'
import { ProgressSection } from './ProgressSection'

/**
 * The keys serve as route name, button title and test id: `ShortPage` gives the button
 * `open-ShortPage`. A page added here gets both its button and its route.
 */
const pages = { ShortPage, LongPage, SigningPage, FloatingButtonPage }

function Overview() {
  // `push` adds a new entry even if that page is already on the stack.
  const { dispatch } = useNavigation()
  return (
    <BaseSafeArea grow={1}>
      <BaseScrollView contentContainerStyle={{ padding: 20, gap: 32 }} testID="gallery">
        <Section title="Pages">
          {Object.keys(pages).map(name => (
            <BaseButton
              key={name}
              testID={`open-${name}`}
              title={name}
              action={() => dispatch(StackActions.push(name))}
            />
          ))}
        </Section>
        <HeaderSection />
        <AccountSection />
        <NoticeSection />
        <NoticeSheetSection />
        <CodeSection />
        <InputSection />
        <ListSection />
        <ProgressSection />
        <KeypadSection />
      </BaseScrollView>
    </BaseSafeArea>
  )
}

/** For development: the shared components on one page. */
export const ComponentGallery = () => <GalleryFrame screens={{ Overview, ...pages }} />
