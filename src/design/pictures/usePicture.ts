/*
 * Returns the wallet's own pictures as they are and sends other addresses through one PictureStore
 * for the whole module, so that views of the same address share a load. The effect takes hold of
 * the picture and its cleanup gives it back.
 */
import { useEffect, useState } from 'react'
import { releasePicture } from '@/platform/pictureFiles'
import { isOwnPicture } from '@/utils/ownPicture'
import { loadPicture } from './loadPicture'
import { PictureStore } from './PictureStore'

const pictures = new PictureStore(loadPicture, releasePicture)

type Outcome = { address: string; uri?: string; error?: string }

/** Where a view may load a picture from; neither an address nor an error while that is found out. */
export function usePicture(address?: string): { uri?: string; error?: string } {
  const isOwn = !address || isOwnPicture(address)
  const [outcome, setOutcome] = useState<Outcome>()
  useEffect(() => {
    if (isOwn) return
    const { loading, giveBack } = pictures.hold(address)
    let isWanted = true
    const tell = (result: Outcome) => {
      if (isWanted) setOutcome(result)
    }
    loading.then(
      uri => tell({ address, uri }),
      cause => tell({ address, error: String(cause) }),
    )
    return () => {
      isWanted = false
      giveBack()
    }
  }, [address, isOwn])
  if (isOwn) return { uri: address }
  // An outcome of the previous address doesn't count; until the new one settles, peek supplies
  // what the store still keeps.
  return outcome?.address === address ? outcome : { uri: pictures.peek(address) }
}
