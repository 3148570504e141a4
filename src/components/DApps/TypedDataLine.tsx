/*
 * Draws one row made by `typedDataRows`: indented by its depth, with the bold name first, then an
 * address to copy or plain text.
 */
import { memo } from 'react'
import { CopyToClipboardAddress } from '@/components/Accounts/CopyToClipboardAddress'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { indentation, type TypedDataRow } from './typedDataRows'

/** One line of typed data. */
export const TypedDataLine = memo(function TypedDataLine({ row }: { row: TypedDataRow }) {
  const { depth, name, value, address } = row
  // Tested against undefined, not for truth: an empty name still gets its colon, while the rows
  // that carry on a long text get none.
  const label = name === undefined ? null : <BaseText typographyFont="bodyBold">{`${name}:`}</BaseText>
  return (
    <BaseView flexDirection="row" flexWrap="wrap" gap={6} style={{ paddingLeft: indentation(depth) }}>
      {label}
      {address ? <CopyToClipboardAddress address={address} /> : null}
      {value === undefined ? null : (
        <BaseText typographyFont="body" flexShrink={1} style={{ opacity: 0.7 }}>
          {value}
        </BaseText>
      )}
    </BaseView>
  )
})
