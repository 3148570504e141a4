/*
 * Draws the Ledger logo on a small rounded label, with a spoken name because the logo itself holds
 * no text.
 */
import { LedgerLogo } from '@/design/artwork/partnerLogos'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

type Props = { bg?: string; mr?: number; logoStyle?: { color?: string } }

/** Marks an account whose keys are on a Ledger. */
export function LedgerBadge({ bg, mr, logoStyle }: Props) {
  // The background defaults to the text colour and the logo to its reverse, so they contrast in
  // either theme.
  const { colors } = useTheme()
  return (
    <BaseView
      testID="LedgerBadge"
      role="img"
      aria-label="Ledger"
      bg={bg ?? colors.text}
      borderRadius={6}
      px={5}
      py={3.5}
      mr={mr}
      alignSelf="flex-start"
    >
      <LedgerLogo width={35} height={12.5} color={logoStyle?.color ?? colors.textReversed} />
    </BaseView>
  )
}
