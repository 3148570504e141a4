/*
 * Lays out a caption above a token's logo and a line of text, as one shared look for the
 * conversion's cards and sheets.
 */
import { TokenImage } from '@/components/Tokens/TokenImage'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { FungibleToken } from '@/types'

/**
 * The caller chooses the text: the entry cards pass the token's name, the other views its symbol.
 */
type Props = { token: FungibleToken; caption: string; text: string; iconSize?: number }

/** A side of a conversion: "From" or "To", and the token with its logo. */
export const ConvertedToken = ({ token, caption, text, iconSize = 24 }: Props) => (
  <BaseView gap={8}>
    <BaseText typographyFont="captionMedium">{caption}</BaseText>
    <BaseView flexDirection="row" alignItems="center" gap={8}>
      <TokenImage icon={token.icon} symbol={token.symbol} iconSize={iconSize} />
      <BaseText typographyFont="bodySemiBold">{text}</BaseText>
    </BaseView>
  </BaseView>
)
