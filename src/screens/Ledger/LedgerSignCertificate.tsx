/*
 * Takes a dApp's certificate from the route, has the Ledger sign it through useLedgerSigning and
 * shows the steps on LedgerSigningPage. The signature stays in the signing state until the user
 * confirms; only then does useAnswer pass it on to the request. Leaving while the request still
 * waits at the hardware step hands it back to the step before.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { Certificate } from '@/chainkit/certificate'
import { blake2b256 } from '@/chainkit/hash'
import { bytesToHex } from '@/chainkit/hex'
import type { Routes } from '@/constants/routes'
import { requestLine } from '@/dapps/RequestLine'
import { useI18nContext } from '@/i18n'
import { LedgerUtils } from '@/ledger/LedgerUtils'
import { useLedgerSigning } from '@/ledger/useLedgerSigning'
import type { Device } from '@/types'
import { LedgerSigningPage } from './LedgerSigningPage'
import type { LedgerRouteParams } from './routeParams'
import { useAnswer } from './useAnswer'

const PROGRESS = { CONNECTING: 25, SIGNING: 75 }
const SIGNING_DELAY = 1000

/** Has a dApp's certificate signed on the account's Ledger. */
export function LedgerSignCertificate() {
  const { accountWithDevice, dappRequest, certificate } =
    useRoute<RouteProp<LedgerRouteParams, typeof Routes.LEDGER_SIGN_CERTIFICATE>>().params
  const { LL } = useI18nContext()
  const { isBusy, answer } = useAnswer()
  // The device gets the certificate itself, while the hash is taken over its encoded form. Both
  // start from the same object, so they can't describe different contents.
  const signing = useLedgerSigning(accountWithDevice, {
    sign: (withTransport, onAwaiting) =>
      LedgerUtils.signCertificate(
        accountWithDevice.index,
        certificate,
        accountWithDevice.device as Device,
        withTransport,
        onAwaiting,
      ),
    hash: blake2b256(Certificate.encode(certificate)),
    delay: SIGNING_DELAY,
  })

  // The sheet that asked has made room. Left without an answer, the request goes back to it.
  useEffect(
    () => () => {
      // Read at unmount, not at render, because the line may have moved on since. If another
      // request is on view, or this one is at another step, nothing is touched.
      const onView = requestLine.getOnView()
      if (onView?.request === dappRequest && onView.step === 'hardware') {
        requestLine.setStep(dappRequest.key, 'sign')
      }
    },
    [dappRequest],
  )

  const confirm = () => {
    const { signature } = signing
    // The signature is missing until the device has signed, and then a confirmation does nothing.
    if (!signature) return
    // These three fields come from the very certificate that was signed, so the annex agrees with
    // what the signature was made for.
    const { domain, timestamp, signer } = certificate
    void answer(() =>
      requestLine.succeed(dappRequest, {
        signature: bytesToHex(signature),
        annex: { domain, timestamp, signer },
      }),
    )
  }
  return (
    <LedgerSigningPage
      testID="LedgerSignCertificate"
      title={LL.SEND_LEDGER_TITLE()}
      subtitle={LL.LEDGER_CERT_TITLE_SB()}
      signing={signing}
      progress={PROGRESS}
      texts={{
        signing: { title: LL.CERT_LEDGER_SIGN_DATA(), text: LL.CERT_LEDGER_SIGN_DATA_SB() },
        rejected: { title: LL.CERT_LEDGER_REJECTED(), text: LL.CERT_LEDGER_REJECTED_SB() },
        done: { title: LL.LEDGER_CERTIFICATE_READ(), text: LL.LEDGER_CERTIFICATE_READ_SB() },
      }}
      isBusy={isBusy}
      onConfirm={confirm}
    />
  )
}
