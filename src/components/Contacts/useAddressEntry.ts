import { useCallback, useLayoutEffect, useRef } from 'react'
import { ZERO_ADDRESS } from '@/chain/names/nameService'
import { useQns } from '@/chain/names/useQns'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'

const isName = (text: string) => text.includes('.qsk')

type Field = { address: string; setAddress: (text: string) => void }

/** An address field that also takes names: the address of a name replaces it. */
export function useAddressEntry({ address, setAddress }: Field) {
  const { LL } = useI18nContext()
  const { getQnsAddress } = useQns()
  const held = useRef<string | undefined>(address)
  useLayoutEffect(() => {
    held.current = address
  })
  useLayoutEffect(
    () => () => {
      held.current = undefined
    },
    [],
  )

  /** Resolves to whether the name is registered, or to nothing when nobody waits for it any more. */
  const resolve = useCallback(
    async (name: string): Promise<boolean | undefined> => {
      const asked = held.current
      const found = await getQnsAddress(name)
      // A late answer would put another person's address into the field.
      if (asked === undefined || held.current !== asked) return undefined
      if (found === ZERO_ADDRESS) return false
      setAddress(found ?? '')
      return true
    },
    [getQnsAddress, setAddress],
  )

  const typeAddress = useCallback(
    async (text: string) => {
      held.current = text
      setAddress(text)
      if (!isName(text)) return
      if ((await resolve(text)) === false)
        showWarningToast({ text1: LL.NOTIFICATION_DOMAIN_NAME_NOT_FOUND() })
    },
    [LL, resolve, setAddress],
  )
  const scanAddress = useCallback(
    async (text: string) => {
      if (isName(text)) await resolve(text)
      else setAddress(text)
    },
    [resolve, setAddress],
  )
  return { typeAddress, scanAddress }
}
