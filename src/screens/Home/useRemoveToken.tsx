/*
 * Puts a confirmation between the wish to remove a token and its removal from the store. The
 * screen renders `removeSheet` and calls `askToRemove` with a token, which is remembered and shown
 * in the sheet. Confirming removes that token's balance for the selected network and account, then
 * closes the sheet.
 */
import { useCallback, useState } from 'react'
import { DeleteConfirmationBottomSheet } from '@/components/Sheets/DeleteConfirmationBottomSheet'
import { CustomTokenCard } from '@/components/Tokens/CustomTokenCard'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { removeTokenBalance } from '@/store/slices/balanceSlice'
import type { TokenWithBalance } from '@/types'

/** Asks before a token leaves the list. `removeSheet` is an element: the screen places it once. */
export function useRemoveToken() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const { type: network } = useAppSelector(selectSelectedNetwork)
  const { address: accountAddress } = useAppSelector(selectSelectedAccount)
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // Undefined until the first question. It isn't cleared on closing, so the card keeps its token
  // while the sheet goes away; the next question replaces it.
  const [token, setToken] = useState<TokenWithBalance>()

  const askToRemove = useCallback(
    (chosen: TokenWithBalance) => {
      setToken(chosen)
      onOpen()
    },
    [onOpen],
  )
  const remove = () => {
    // The sheet is rendered before any token has been chosen, hence the check.
    if (token) dispatch(removeTokenBalance({ network, accountAddress, tokenAddress: token.address }))
    onClose()
  }
  const removeSheet = (
    <DeleteConfirmationBottomSheet
      ref={ref}
      title={LL.MANAGE_CUSTOM_TOKENS_DELETE_TITLE()}
      description={LL.MANAGE_CUSTOM_TOKENS_DELETE_DESC()}
      deletingElement={<CustomTokenCard token={token} />}
      onConfirm={remove}
      onClose={onClose}
    />
  )
  return { askToRemove, removeSheet }
}
