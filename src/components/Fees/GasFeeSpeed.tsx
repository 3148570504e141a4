/*
 * Puts together the fee card: the estimate, the speed row, the caller's children and the two
 * bottom sheets. Presses on the card open a sheet through its modal hook, and a choice made there
 * goes back through the setters in the props, so the applied speed and token live with the caller.
 * The countdown to the next refresh is kept here and decides when the dynamic estimate blinks.
 */
import { type ReactNode, useState } from 'react'
import Animated, { LinearTransition } from 'react-native-reanimated'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useInterval } from '@/design/hooks/useInterval'
import { useTheme } from '@/design/theme/useTheme'
import type { FeeOptions } from '@/transactions/fees/FeeOption'
import type { GasPriceCoefficient } from '@/types'
import { EditSpeedSection } from './EditSpeedSection'
import { LegacyEstimation, PelagonEstimation } from './FeeEstimation'
import { secondsToRefresh } from './feeFigures'
import { GasFeeSpeedBottomSheet } from './GasFeeSpeedBottomSheet'
import { GasFeeTokenBottomSheet } from './GasFeeTokenBottomSheet'

/** As `useTransactionScreen` gives them. */
type Props = {
  /** In the fee token. */
  options: FeeOptions
  selectedFeeOption: GasPriceCoefficient
  setSelectedFeeOption: (speed: GasPriceCoefficient) => void
  /** Milliseconds since the epoch. */
  gasUpdatedAt: number
  /**
   * Picks the estimate variant; the speed row is shown only when this is true, whatever
   * speedChangeEnabled says.
   */
  isPelagon: boolean
  isBaseFeeRampingUp: boolean
  speedChangeEnabled: boolean
  /** Symbol of the fee token. */
  delegationToken: string
  setDelegationToken: (symbol: string) => void
  availableDelegationTokens: readonly string[]
  isEnoughBalance: boolean
  hasEnoughBalanceOnAny: boolean
  hasEnoughBalanceOnToken: Partial<Record<string, boolean>>
  isFirstTimeLoadingFees: boolean
  /** Below the estimate. */
  children?: ReactNode
}

const layoutChange = LinearTransition.duration(300)

/**
 * Works the seconds out from the clock on each tick instead of subtracting, so late or skipped
 * ticks do not add up to an error.
 */
function useSecondsToRefresh(updatedAt: number): number {
  // Holds until the interval first fires; 10 is above the blinking limit of 3, so the amount does
  // not blink on mount.
  const [seconds, setSeconds] = useState(10)
  useInterval({
    // A delay of 200 gives about five ticks a second, and setting a value equal to the last one
    // changes nothing on screen.
    callback: () => setSeconds(secondsToRefresh(updatedAt, Date.now())),
    delay: 200,
    enabled: true,
  })
  return seconds
}

/** What the transaction will cost, with the choice of speed and fee token. */
export function GasFeeSpeed({
  options,
  selectedFeeOption,
  setSelectedFeeOption,
  gasUpdatedAt,
  isPelagon,
  isBaseFeeRampingUp,
  speedChangeEnabled,
  delegationToken,
  setDelegationToken,
  availableDelegationTokens,
  isEnoughBalance,
  hasEnoughBalanceOnAny,
  hasEnoughBalanceOnToken,
  isFirstTimeLoadingFees,
  children,
}: Props) {
  const { colors } = useTheme()
  const secondsRemaining = useSecondsToRefresh(gasUpdatedAt)
  const speedSheet = useBottomSheetModal()
  const tokenSheet = useBottomSheetModal()
  // Shared by both variants, so that they differ only in what is added at the call: the dynamic
  // one also gets secondsRemaining.
  const estimation = {
    options,
    selectedFeeOption,
    selectedDelegationToken: delegationToken,
    onDelegationTokenClicked: tokenSheet.onOpen,
    isEnoughBalance,
    hasEnoughBalanceOnAny,
    isFirstTimeLoadingFees,
  }
  return (
    <Animated.View layout={layoutChange} testID="GAS_FEE_CARD">
      <BaseView bg={colors.card} borderRadius={12} p={16} gap={16}>
        {isPelagon ? (
          <>
            <PelagonEstimation {...estimation} secondsRemaining={secondsRemaining} />
            <EditSpeedSection {...{ speedChangeEnabled, selectedFeeOption }} onOpen={speedSheet.onOpen} />
          </>
        ) : (
          <LegacyEstimation {...estimation} />
        )}
        {children}
      </BaseView>
      <GasFeeSpeedBottomSheet
        ref={speedSheet.ref}
        onClose={speedSheet.onClose}
        selectedDelegationToken={delegationToken}
        {...{ options, selectedFeeOption, setSelectedFeeOption, isBaseFeeRampingUp }}
      />
      <GasFeeTokenBottomSheet
        ref={tokenSheet.ref}
        onClose={tokenSheet.onClose}
        availableTokens={availableDelegationTokens}
        selectedToken={delegationToken}
        setSelectedToken={setDelegationToken}
        hasEnoughBalanceOnToken={hasEnoughBalanceOnToken}
      />
    </Animated.View>
  )
}
