import { useMemo } from 'react'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { TypedDataLine } from './TypedDataLine'
import { typedDataRows } from './typedDataRows'

type Props = { data: unknown }

/** Everything that a JSON value holds, as a tree that can't be folded. It draws all at once: for small values. */
export function JsonViewer({ data }: Props) {
  const { colors } = useTheme()
  const rows = useMemo(() => typedDataRows(data), [data])
  return (
    <BaseView bg={colors.card} borderRadius={8} p={12} gap={6} testID="JsonViewer">
      {rows.map((row, index) => (
        <TypedDataLine key={index} row={row} />
      ))}
    </BaseView>
  )
}
