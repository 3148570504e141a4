/*
 * Connects `SelectAccountBottomSheet` to the store: the visible accounts, the selected one and the
 * balance preference go in, and a choice goes out through `onSetSelectedAccount`. It holds no
 * state itself.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount, selectVisibleAccounts } from '@/store/selectors/accountSelectors'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { useSetSelectedAccount } from '../hooks/useSetSelectedAccount'
import { SelectAccountBottomSheet } from './SelectAccountBottomSheet'

type Props = { ref: Ref<BottomSheetModal>; onClose: () => void }

/** Selects another account, for the whole application. */
export function SwitchAccountBottomSheet({ ref, onClose }: Props) {
  const { onSetSelectedAccount } = useSetSelectedAccount()
  // The selectors are hooks called inside the props, so no conditional return may be put before
  // this point: React needs the same hooks in the same order on every drawing.
  return (
    <SelectAccountBottomSheet
      ref={ref}
      accounts={useAppSelector(selectVisibleAccounts)}
      selectedAccount={useAppSelector(selectSelectedAccount)}
      isBalanceVisible={useAppSelector(selectBalanceVisible)}
      closeBottomSheet={onClose}
      setSelectedAccount={onSetSelectedAccount}
    />
  )
}
