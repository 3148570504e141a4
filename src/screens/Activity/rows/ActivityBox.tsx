/*
 * Draws one entry of the history as a card that can be tapped. activityRow first turns the
 * activity into texts, icon and amounts, and an entry without a row ends there. NFT transfers take
 * a detour through a component that looks up the collection and the picture, and then meet the
 * others in BaseActivityBox. A tap returns the activity with the row that was drawn, so the caller
 * needn't build it again.
 */
import dayjs from 'dayjs'
import { memo } from 'react'
import { Text, TouchableOpacity, View } from 'react-native'
import { useNFTInfo } from '@/chain/nfts/useNFTInfo'
import { NFTMedia } from '@/components/NFT/NFTMedia'
import { type Activity, ActivityStatus, ActivityType } from '@/types'
import { ActivityIcon } from './ActivityIcon'
import { ActivityStatusIndicator } from './ActivityStatusIndicator'
import { type ActivityRow, activityRow, type RowContext } from './activityRow'
import { CounterpartyLine } from './CounterpartyLine'
import type { RowStyles } from './useRowStyles'

type Press = (activity: Activity, row: ActivityRow) => void
type Props = { activity: Activity; context: RowContext; styles: RowStyles; onPress: Press }
/**
 * The context has done its work once the row exists, so the row takes its place.
 */
type BaseProps = Omit<Props, 'context'> & { row: ActivityRow; nftImage?: string }

const PICTURE = { width: 40, height: 40, borderRadius: 4 }

/** One entry of the history. Draws nothing for a kind that it doesn't know. */
export const ActivityBox = memo(function ActivityBox({ context, ...props }: Props) {
  const row = activityRow(props.activity, context)
  if (!row) return null
  // The NFT lookup is a hook and can't be called conditionally. A component of its own keeps it
  // away from entries that have no NFT.
  const Box = props.activity.type === ActivityType.TRANSFER_NFT ? NFTActivityBox : BaseActivityBox
  return <Box row={row} {...props} />
})

/** Its contract and its maker say what it is. */
function NFTActivityBox({ row, ...props }: BaseProps) {
  const { tokenId, contractAddress } = props.activity
  const { collectionName, tokenMetadata } = useNFTInfo(tokenId, contractAddress)
  // Until a collection name is known, the row's own text for an unknown collection stays. The row
  // is copied, not changed, so a tap passes on the description as shown.
  const described = { ...row, description: collectionName ?? row.description }
  return <BaseActivityBox row={described} nftImage={tokenMetadata?.image} {...props} />
}

/**
 * The amounts appear when either of them is there: a transfer of a known token without an amount
 * still shows its symbol.
 */
function BaseActivityBox({ activity, row, nftImage, styles, onPress }: BaseProps) {
  // An inverted row swaps the two text styles: the title turns plain and the description strong.
  const { isInverted, description, counterparty, amount, amountDescription } = row
  // A record without a status counts as done and gets no mark.
  const { status = ActivityStatus.SUCCESS } = activity
  const title = (
    <Text style={[isInverted ? styles.plain : styles.strong, styles.shrinking]} numberOfLines={1}>
      {row.title}
    </Text>
  )
  return (
    <TouchableOpacity
      testID={row.testID}
      role="button"
      activeOpacity={0.2}
      onPress={() => onPress(activity, row)}
      style={styles.card}
    >
      <ActivityIcon name={row.icon} ground={row.ground} />
      <View style={styles.middle}>
        <Text style={styles.time}>{dayjs(activity.timestamp).format('HH:mm')}</Text>
        {status === ActivityStatus.SUCCESS ? (
          title
        ) : (
          <View style={styles.heading}>
            {title}
            <ActivityStatusIndicator activityStatus={status} />
          </View>
        )}
        {counterparty ? <CounterpartyLine counterparty={counterparty} styles={styles} /> : null}
        {description ? (
          <Text style={isInverted ? styles.strong : styles.plain} numberOfLines={1}>
            {description}
          </Text>
        ) : null}
      </View>
      {nftImage ? <NFTMedia uri={nftImage} styles={PICTURE} testID="nft-media" /> : null}
      {amount || amountDescription ? (
        <View style={styles.amounts}>
          <Text style={styles.strong} numberOfLines={1}>
            {amount}
          </Text>
          <Text style={row.isSwap ? styles.swapDetail : styles.detail} numberOfLines={1}>
            {amountDescription}
          </Text>
        </View>
      ) : null}
    </TouchableOpacity>
  )
}
