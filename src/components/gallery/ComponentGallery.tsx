import { StackActions, useNavigation } from '@react-navigation/native'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { Section } from '@/design/gallery/Section'
import { AccountSection } from './AccountSection'
import { CodeSection } from './CodeSection'
import { GalleryFrame } from './GalleryFrame'
import { HeaderSection } from './HeaderSection'
import { KeypadSection } from './KeypadSection'
import { FloatingButtonPage, LongPage, ShortPage, SigningPage } from './LayoutPages'
import { NoticeSection } from './NoticeSection'
import { NoticeSheetSection } from './NoticeSheetSection'

const pages = { ShortPage, LongPage, SigningPage, FloatingButtonPage }

function Overview() {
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
        <KeypadSection />
      </BaseScrollView>
    </BaseSafeArea>
  )
}

/** For development: the shared components on one page. */
export const ComponentGallery = () => <GalleryFrame screens={{ Overview, ...pages }} />
