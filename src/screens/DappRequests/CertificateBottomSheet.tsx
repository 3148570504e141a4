/*
 * Shows a dApp's request to sign a certificate and carries it through to the signature.
 * useRequestSheet supplies the request, useCertificate builds and signs the certificate, and
 * useReadFirst follows the reading of a long text. Accounts on a Ledger leave this path: the
 * finished certificate goes to a screen of its own. The user can change the account until
 * confirming, as the signer is only filled in at that moment.
 */
import { useNavigation } from '@react-navigation/native'
import { useWindowDimensions } from 'react-native'
import { addSignCertificateActivity } from '@/chain/activities/recordActivities'
import { Certificate } from '@/chainkit/certificate'
import { blake2b256 } from '@/chainkit/hash'
import { bytesToHex } from '@/chainkit/hex'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import { SelectAccountBottomSheet } from '@/components/Pickers/SelectAccountBottomSheet'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { Routes } from '@/constants/routes'
import type { CertificateRequest, DAppRequest } from '@/dapps/DAppRequest'
import { requestLine } from '@/dapps/RequestLine'
import { useRequestSheet } from '@/dapps/useRequestSheet'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import {
  selectSelectedAccountOrNull,
  selectVisibleAccountsWithoutObserved,
} from '@/store/selectors/accountSelectors'
import { useSignMessage } from '@/transactions/signing/useSignMessage'
import { type AccountWithDevice, AnalyticsEvent, DEVICE_TYPE, RequestMethods } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AccountSelector } from './AccountSelector'
import { AskedText, useAskedText } from './AskedText'
import { DappWithDetails } from './DappWithDetails'
import { LongText } from './LongText'
import { RequestSheet } from './RequestSheet'
import { useReadFirst } from './useReadFirst'
import { useSignature } from './useSignature'
import { isVerified } from './verdict'

const events = {
  success: AnalyticsEvent.DAPP_CERTIFICATE_SUCCESS,
  failed: AnalyticsEvent.DAPP_CERTIFICATE_FAILED,
  rejected: AnalyticsEvent.DAPP_CERTIFICATE_REJECTED,
}

/**
 * Narrows the requests for useRequestSheet, so that this sheet deals with certificates only.
 */
const isCertificate = (request: DAppRequest): request is CertificateRequest =>
  request.method === RequestMethods.SIGN_CERTIFICATE

const certify = ({ message, appUrl }: CertificateRequest, signer: string): Certificate => ({
  ...message,
  timestamp: Math.round(Date.now() / 1000),
  domain: new URL(appUrl).hostname,
  signer,
})

function useCertificate(request: CertificateRequest | undefined, account: AccountWithDevice | undefined) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { signMessage } = useSignMessage()
  return useSignature({
    request,
    events,
    // Returns the signature with its annex, or undefined when the Ledger screen takes over. The
    // empty signer is only a fallback for the types, since the confirm button is disabled without
    // an account.
    sign: async (asked, pin) => {
      const certificate = certify(asked, account?.address ?? '')
      if (account?.device?.type === DEVICE_TYPE.LEDGER) {
        // Set before navigating: the dismissal of this sheet then finds a step other than "sign"
        // and isn't counted as a rejection.
        requestLine.setStep(asked.key, 'hardware')
        navigation.navigate(Routes.LEDGER_SIGN_CERTIFICATE, {
          dappRequest: asked,
          accountWithDevice: account,
          certificate,
        })
        return undefined
      }
      // What gets signed is the BLAKE2b-256 hash of the encoded certificate, not the text itself.
      const signature = await signMessage(blake2b256(Certificate.encode(certificate)), pin)
      if (!signature) throw new Error('Signature is empty')
      // The dApp doesn't know these three values, yet the signature covers them. It needs them
      // back to rebuild the certificate and check it.
      const { domain, timestamp, signer } = certificate
      return { signature: bytesToHex(signature), annex: { domain, timestamp, signer } }
    },
    onSigned: ({ appName, message }, { annex }) =>
      dispatch(addSignCertificateActivity(appName, annex.domain, message.payload.content, message.purpose)),
  })
}

/** In a lower window, such as half a screen, no line of a long text would fit between the dApp and the buttons. */
const LEAST_HEIGHT = 600

/** Asks for a signature under a text that names the dApp's domain, the time and the account. */
export function CertificateBottomSheet() {
  const { LL } = useI18nContext()
  const track = useAnalyticTracking()
  const account = useAppSelector(selectSelectedAccountOrNull)
  const accounts = useAppSelector(selectVisibleAccountsWithoutObserved)
  const { onSetSelectedAccount } = useSetSelectedAccount()
  const picker = useBottomSheetModal()
  const { ref, request, onDismiss } = useRequestSheet('sign', isCertificate)
  const { identity, confirm, reject, isSigning, isBusy } = useCertificate(request, account)

  const parts = useAskedText(request?.message.payload.content ?? '')
  // A text of one part is shown whole and can be confirmed directly. With more parts it becomes a
  // list, and confirming goes through reading.confirm.
  const isLong = parts.length > 1
  const { height, fontScale } = useWindowDimensions()
  // The limit grows with the font: at a scale of 1.5 it is 900, so a window 844 high counts as
  // low. A long text then takes the dApp's details into its list as a header, where they scroll
  // along.
  const isLow = height < LEAST_HEIGHT * fontScale
  // Changes with the request and with the layout. Either one mounts LongText anew, and
  // useReadFirst gets the same key, so the list and the record of its reading stay in step.
  const key = `${request?.key} ${isLow}`
  const reading = useReadFirst<string>({ asked: parts, key })

  const changeAccount = () => {
    track(AnalyticsEvent.DAPP_CERTIFICATE_CHANGE_ACCOUNT_CLICKED)
    picker.onOpen()
  }
  // Closing the sheet counts as a rejection only while this very request is on view and still
  // waits for a signature. A request that has moved on, or been replaced by another, isn't
  // tracked. onDismiss runs in either case.
  const dismiss = () => {
    const onView = requestLine.getOnView()
    if (request && onView?.request === request && onView.step === 'sign') track(events.rejected)
    onDismiss()
  }
  // The selected account may be missing or merely observed, and neither can sign. The request has
  // to pass isVerified as well; otherwise it can be read but not confirmed.
  const canSign = account && !AccountUtils.isObservedAccount(account) && request && isVerified(request)
  return (
    <>
      <RequestSheet
        ref={ref}
        testID="CertificateBottomSheet"
        title={LL.SIGN_CERTIFICATE_REQUEST_TITLE()}
        confirmTitle={LL.SIGN_CERTIFICATE_REQUEST_CTA()}
        onConfirm={() => (isLong ? reading.confirm(confirm) : confirm())}
        onCancel={reject}
        onDismiss={dismiss}
        onArrived={reading.onArrived}
        isLong={isLong}
        request={request}
        isConfirmDisabled={!canSign || isBusy}
        isConfirmLoading={isSigning}
        headerRight={account ? <AccountSelector account={account} onPress={changeAccount} /> : null}
      >
        {request && isLong && isLow ? (
          <BaseView flex={1}>
            <LongText
              key={key}
              parts={parts}
              reading={reading}
              header={<DappWithDetails request={request} />}
            />
          </BaseView>
        ) : request ? (
          <DappWithDetails request={request} isDefaultVisible isLong={isLong}>
            {isLong ? (
              <LongText key={key} parts={parts} reading={reading} />
            ) : (
              <AskedText part={parts[0] ?? ''} testID="certificate-content" />
            )}
          </DappWithDetails>
        ) : null}
      </RequestSheet>
      <SelectAccountBottomSheet
        ref={picker.ref}
        accounts={accounts}
        selectedAccount={account}
        setSelectedAccount={onSetSelectedAccount}
        closeBottomSheet={picker.onClose}
        cardVersion="v2"
      />
      <IdentityPrompt check={identity} />
    </>
  )
}
