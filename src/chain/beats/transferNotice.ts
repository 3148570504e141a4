import { defaultMainNetwork } from '@/constants/networks'
import { detectLocale, i18n } from '@/i18n'
import { openLink } from '@/platform/links'
import { showSuccessToast } from '@/platform/toast'
import { ERROR_EVENTS, type Network } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { warn } from '@/utils/logger'
import { tokenText } from '@/utils/tokenText'
import type { IndexerTransferEvent } from './blockTransfers'

const VISIBLE_TIME = 7000

interface TransferNotice {
  transfer: IndexerTransferEvent
  token: { symbol: string; decimals: number }
  isReceiver: boolean
  network: Network
}

/** Tells the user of coins or tokens that came or went; a press opens the explorer. */
export function showTransferNotice({ transfer, token, isReceiver, network }: TransferNotice): void {
  const texts = i18n()[detectLocale()]
  const amount = tokenText(BigNutils(transfer.value).toHuman(token.decimals))
  const title = isReceiver
    ? texts.NOTIFICATION_received_token_transfer
    : texts.NOTIFICATION_sent_token_transfer
  const explorer = network.explorerUrl || defaultMainNetwork.explorerUrl
  showSuccessToast({
    text1: title({ amount, token: token.symbol }),
    textLink: texts.NOTIFICATION_SEE_TRANSACTION_DETAILS_ACTION(),
    onPress: () => {
      openLink(`${explorer}/transactions/${transfer.txId}`).catch(cause =>
        warn(ERROR_EVENTS.TOKENS, 'Explorer not opened', cause),
      )
    },
    visibilityTime: VISIBLE_TIME,
    addresses: { sender: transfer.from, recipient: transfer.to },
  })
}
