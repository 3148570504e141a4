/*
 * One sentence of small print with two links in it, to the terms and to the privacy policy. Each
 * link opens outside this component, and a failure to open goes to the log only.
 */
import { Text } from 'react-native'
import { PRIVACY_POLICY_URL, WEBSITE_URL } from '@/constants/settings'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { openLink } from '@/platform/links'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

/**
 * Called during render, it only makes the press handler; the link opens when that handler runs.
 */
const open = (url: string) => () => {
  openLink(url).catch(cause => warn(ERROR_EVENTS.APP, 'No browser opened', cause))
}

/** Whoever creates a wallet accepts what is linked here. */
export function ConsentLine() {
  const { LL } = useI18nContext()
  // Text nested in text flows and wraps with the sentence around it, which a separate view would
  // not.
  const link = (testID: string, title: string, url: string) => (
    <Text testID={testID} role="link" onPress={open(url)} style={{ textDecorationLine: 'underline' }}>
      {title}
    </Text>
  )
  return (
    <BaseText typographyFont="captionRegular" flex={1}>
      {LL.BD_CREATE_WALLET_TYPE_USER_ACCEPTS()}{' '}
      {link('terms-link', LL.COMMON_LBL_TERMS_AND_CONDITIONS(), `${WEBSITE_URL}/terms-of-service`)}
      {` ${LL.COMMON_LBL_AND()} `}
      {link('privacy-link', LL.COMMON_LBL_PRIVACY_POLICY(), PRIVACY_POLICY_URL)}
    </BaseText>
  )
}
