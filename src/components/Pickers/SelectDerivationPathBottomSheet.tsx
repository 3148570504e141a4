/*
 * Offers two derivation paths, QSK and ETH, in a sheet and marks one of them. A tap runs `choose`,
 * which moves the mark, reports the choice to analytics, writes it to the cache slice and, after a
 * short wait, hands it to the host through `onClose`. The mark is local state and the store learns
 * of a path only from a tap, so the path marked at first is not yet a stored choice.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch } from '@/store/hooks'
import { setDerivedPath } from '@/store/slices/cacheSlice'
import { AnalyticsEvent, DerivationPath } from '@/types'

type Props = {
  /** Gets the choice, once the user has seen it marked. */
  onClose: (path: DerivationPath) => void
  ref?: Ref<BottomSheetModal>
}

/**
 * Leaves time for the border and the check mark to be seen on the new row before the host acts on
 * the choice.
 */
const SHOW_CHOICE_MS = 200

export function SelectDerivationPathBottomSheet({ onClose, ref }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const [selectedPath, setSelectedPath] = useState(DerivationPath.QSK)
  // Built inside the component because the titles follow the current language. `path` also serves
  // as key, test ID and caption, so the rows need different ones.
  const rows = [
    { path: DerivationPath.QSK, title: LL.BTN_SELECT_DERIVATION_PATH_QSK() },
    { path: DerivationPath.ETH, title: LL.BTN_SELECT_DERIVATION_PATH_ETH() },
  ]
  // The path is dispatched at once and `onClose` follows 200 ms later, so a host that reads the
  // cache slice there finds the new path. Tapping the row that is already marked takes the same
  // steps, which is how the first mark gets confirmed.
  const choose = (path: DerivationPath) => {
    setSelectedPath(path)
    track(AnalyticsEvent.WALLET_ADD_DERIVATION_PATH_TYPE, { path })
    dispatch(setDerivedPath(path))
    setTimeout(() => onClose(path), SHOW_CHOICE_MS)
  }
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      title={LL.BTN_CREATE_WALLET_ADVANCED_SETUP()}
      contentStyle={{ gap: 16 }}
    >
      <BaseText typographyFont="body">{LL.BTN_SELECT_DERIVATION_PATH()}</BaseText>
      {rows.map(({ path, title }) => (
        <BaseTouchableBox
          key={path}
          testID={`derivation-path-${path}`}
          haptics="Medium"
          action={() => choose(path)}
          aria-selected={path === selectedPath}
          justifyContent="space-between"
          innerContainerStyle={{
            borderWidth: 1,
            borderColor: path === selectedPath ? colors.text : colors.transparent,
          }}
        >
          <BaseView flex={1} gap={4}>
            <BaseText typographyFont="subSubTitleMedium">{title}</BaseText>
            <BaseText typographyFont="captionRegular">{path}</BaseText>
          </BaseView>
          {path === selectedPath ? <BaseIcon name="icon-check" size={24} color={colors.text} /> : null}
        </BaseTouchableBox>
      ))}
    </BaseBottomSheet>
  )
}
