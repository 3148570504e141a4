/*
 * Lists the DAO's apps in a row that scrolls sideways, with a skeleton, live or built-in entries
 * depending on how the query stands. Each card reads its own metadata and reports a press through
 * onDAppPress.
 */
import { FlatList } from 'react-native'
import { useMossbayDaoDapps } from '@/chain/dao/useMossbayDaoDapps'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { localDaoDApps, localDaoDAppsPlaceholder } from './localDaoDApps'
import { MossbayDaoDAppCard } from './MossbayDaoDAppCard'

/** The DAO's apps, by their banners. */
export function MossbayDAODApps({ onDAppPress }: { onDAppPress: (dapp: { href: string }) => void }) {
  const { LL } = useI18nContext()
  const { data, isPlaceholderData, isFetching } = useMossbayDaoDapps()
  // Placeholder data alone doesn't mean loading: when nothing is being fetched, the built-in apps
  // are shown instead of skeletons that would never end.
  const isLoading = isPlaceholderData && isFetching
  // Placeholder data is dropped here, so that it can't pass for the DAO's answer.
  const apps = isPlaceholderData ? undefined : data
  return (
    <BaseView gap={12}>
      <BaseText typographyFont="title" px={16} role="heading">
        {LL.DISCOVER_DAPPS_TITLE()}
      </BaseText>
      <FlatList
        horizontal
        data={isLoading ? localDaoDAppsPlaceholder : (apps ?? localDaoDApps)}
        keyExtractor={({ id }, index) => id || String(index)}
        renderItem={({ item }) => (
          <MossbayDaoDAppCard item={item} onPress={onDAppPress} areDappsLoading={isLoading} />
        )}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: 16, gap: 24 }}
      />
    </BaseView>
  )
}
