import dayjs from 'dayjs'
import { memo } from 'react'
import { useNFTInfo } from '@/chain/nfts/useNFTInfo'
import { NFTMedia } from '@/components/NFT/NFTMedia'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { type Activity, ActivityType } from '@/types'
import { ActivityIcon } from './ActivityIcon'
import { ActivityStatusIndicator } from './ActivityStatusIndicator'
import { type ActivityRow, activityRow, type RowContext } from './activityRow'
import { CounterpartyLine } from './CounterpartyLine'

type Press = (activity: Activity, row: ActivityRow) => void
type Props = { activity: Activity; context: RowContext; onPress: Press }
type BaseProps = { activity: Activity; row: ActivityRow; nftImage?: string; onPress: Press }

const PICTURE = { width: 40, height: 40, borderRadius: 4 }

/** One entry of the history. Draws nothing for a kind that it doesn't know. */
export const ActivityBox = memo(function ActivityBox({ activity, context, onPress }: Props) {
  const row = activityRow(activity, context)
  if (!row) return null
  const Box = activity.type === ActivityType.TRANSFER_NFT ? NFTActivityBox : BaseActivityBox
  return <Box activity={activity} row={row} onPress={onPress} />
})

/** Its contract and its maker say what it is. */
function NFTActivityBox({ activity, row, onPress }: BaseProps) {
  const { collectionName, tokenMetadata } = useNFTInfo(activity.tokenId, activity.contractAddress)
  const described = { ...row, description: collectionName ?? row.description }
  return (
    <BaseActivityBox activity={activity} row={described} nftImage={tokenMetadata?.image} onPress={onPress} />
  )
}

function BaseActivityBox({ activity, row, nftImage, onPress }: BaseProps) {
  const { activityCard } = useTheme().colors
  const strong = { typographyFont: 'bodySemiBold', color: activityCard.title } as const
  const plain = { typographyFont: 'body', color: activityCard.subtitleBold } as const
  const { isInverted, description, counterparty, amount, amountDescription } = row
  return (
    <BaseCard
      testID={row.testID}
      onPress={() => onPress(activity, row)}
      style={{ alignItems: 'center', gap: 12 }}
    >
      <ActivityIcon name={row.icon} ground={row.ground} />
      <BaseView flex={1}>
        <BaseText typographyFont="captionRegular" color={activityCard.time}>
          {dayjs(activity.timestamp).format('HH:mm')}
        </BaseText>
        <BaseView flexDirection="row" gap={8}>
          <BaseText {...(isInverted ? plain : strong)} numberOfLines={1} flexShrink={1}>
            {row.title}
          </BaseText>
          {activity.status ? <ActivityStatusIndicator activityStatus={activity.status} /> : null}
        </BaseView>
        {counterparty ? <CounterpartyLine {...counterparty} /> : null}
        {description ? (
          <BaseText {...(isInverted ? strong : plain)} numberOfLines={1}>
            {description}
          </BaseText>
        ) : null}
      </BaseView>
      {nftImage ? <NFTMedia uri={nftImage} styles={PICTURE} testID="nft-media" /> : null}
      {amount || amountDescription ? (
        <BaseView alignItems="flex-end">
          <BaseText {...strong} numberOfLines={1}>
            {amount}
          </BaseText>
          <BaseText
            typographyFont="smallCaptionMedium"
            color={row.isSwap ? activityCard.swap : activityCard.subtitleLight}
            numberOfLines={1}
          >
            {amountDescription}
          </BaseText>
        </BaseView>
      ) : null}
    </BaseCard>
  )
}
