/*
 * Takes a dApp's message from the route, has the Ledger sign its bytes through useLedgerSigning
 * and shows the steps on LedgerSigningPage. The signature waits in the signing state until the
 * user confirms, and then goes to the dApp as hexadecimal text through useAnswer.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { bytesToHex, hexToBytes } from '@/chainkit/hex'
import type { Routes } from '@/constants/routes'
import { requestLine } from '@/dapps/RequestLine'
import { useI18nContext } from '@/i18n'
import { LedgerUtils } from '@/ledger/LedgerUtils'
import { useLedgerSigning } from '@/ledger/useLedgerSigning'
import type { Device } from '@/types'
import { SignMessageUtils } from '@/utils/SignMessageUtils'
import { LedgerSigningPage } from './LedgerSigningPage'
import type { LedgerRouteParams } from './routeParams'
import { useAnswer } from './useAnswer'

/**
 * Without a CHECKING entry the page leaves that step out, so the bar has two steps here.
 */
const PROGRESS = { CONNECTING: 25, SIGNING: 75 }

/** Has a dApp's message signed on the account's Ledger, byte for byte as it came. */
export function LedgerSignMessage() {
  const { accountWithDevice, dappRequest, message } =
    useRoute<RouteProp<LedgerRouteParams, typeof Routes.LEDGER_SIGN_MESSAGE>>().params
  const { LL } = useI18nContext()
  const { isBusy, answer } = useAnswer()
  // The message arrives as hexadecimal digits, two for a byte: '4869' is the two bytes 0x48 and
  // 0x69. The device and the hash below both get this one array; signing the digits as text would
  // give a signature for other content.
  const bytes = hexToBytes(message)
  const signing = useLedgerSigning(accountWithDevice, {
    sign: (withTransport, onAwaiting) =>
      LedgerUtils.signMessage({
        index: accountWithDevice.index,
        message: bytes,
        device: accountWithDevice.device as Device,
        withTransport,
        onAwaiting,
      }),
    hash: SignMessageUtils.hashMessage(bytes, 'oskane'),
    delay: 0,
  })

  const confirm = () => {
    const { signature } = signing
    // Does nothing before there is a signature. The dApp gets the signature alone, with no annex
    // as a certificate has.
    if (signature) void answer(() => requestLine.succeed(dappRequest, bytesToHex(signature)))
  }
  return (
    <LedgerSigningPage
      testID="LedgerSignMessage"
      subtitle={LL.LEDGER_MESSAGE_TITLE_SB()}
      signing={signing}
      progress={PROGRESS}
      texts={{
        signing: { title: LL.MESSAGE_LEDGER_SIGN_DATA(), text: LL.MESSAGE_LEDGER_SIGN_DATA_SB() },
        rejected: { title: LL.MESSAGE_LEDGER_REJECTED(), text: LL.MESSAGE_LEDGER_REJECTED_SB() },
        done: { title: LL.LEDGER_MESSAGE_READY(), text: LL.LEDGER_MESSAGE_READ_SB() },
      }}
      isBusy={isBusy}
      onConfirm={confirm}
    />
  )
}
