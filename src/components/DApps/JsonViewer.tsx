import { CopyToClipboardAddress } from '@/components/Accounts/CopyToClipboardAddress'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { AddressUtils } from '@/utils/AddressUtils'

type Props = { data: unknown }

const isBranch = (value: unknown): value is object => typeof value === 'object' && value !== null

function Leaf({ value }: { value: unknown }) {
  const text = String(value)
  const bare = text.replaceAll('"', '')
  return typeof value === 'string' && AddressUtils.regexPattern().test(bare) ? (
    <CopyToClipboardAddress address={bare} />
  ) : (
    <BaseText typographyFont="body" flexShrink={1} style={{ opacity: 0.7 }}>
      {text}
    </BaseText>
  )
}

function Branch({ value }: { value: object }) {
  return Object.entries(value).map(([key, item]) => {
    const isNested = isBranch(item)
    return (
      <BaseView
        key={key}
        flexDirection={isNested ? 'column' : 'row'}
        alignItems={isNested ? 'stretch' : 'flex-start'}
        gap={6}
      >
        <BaseText typographyFont="bodyBold">{`${key}:`}</BaseText>
        {isNested ? (
          <BaseView pl={16} gap={6}>
            <Branch value={item} />
          </BaseView>
        ) : (
          <Leaf value={item} />
        )}
      </BaseView>
    )
  })
}

/** Everything that a JSON value holds, as a tree that can't be folded. */
export function JsonViewer({ data }: Props) {
  const { colors } = useTheme()
  return (
    <BaseView bg={colors.card} borderRadius={8} p={12} gap={6} testID="JsonViewer">
      {isBranch(data) ? <Branch value={data} /> : <Leaf value={data} />}
    </BaseView>
  )
}
