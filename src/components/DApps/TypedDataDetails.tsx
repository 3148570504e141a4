import { useMemo } from 'react'
import { BaseView } from '@/design/components/BaseView'
import { cutValue } from '@/utils/cutContent'
import { JsonViewer } from './JsonViewer'
import { TypedDataHeading } from './TypedDataHeading'
import { typedDataSchema } from './typedDataDomain'

type Props = { typedData: unknown; origin: string }

/** What was signed, as the history stored it. */
export function TypedDataDetails({ typedData, origin }: Props) {
  // Earlier versions stored requests of any size whole.
  const { domain, value } = useMemo(() => {
    const stored = typedDataSchema.parse(typedData)
    return { ...stored, value: cutValue(stored.value) }
  }, [typedData])
  return (
    <BaseView gap={12} testID="TypedDataDetails">
      <TypedDataHeading domain={domain} origin={origin} />
      <JsonViewer data={value} />
    </BaseView>
  )
}
