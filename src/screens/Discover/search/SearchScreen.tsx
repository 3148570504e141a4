/*
 * Joins the search field to the list below it. The text is kept here and goes two ways: each
 * change runs through `useBrowserSearch` for the list, and submitting tries it as an address. What
 * `navigateToBrowser` returns becomes `error`, and undefined after a success clears it.
 */
import { useState } from 'react'
import { BackButtonGenericHeader } from '@/components/Headers/BackButtonGenericHeader'
import { Layout } from '@/components/Layout/Layout'
import { SearchBar } from './SearchBar'
import { SearchResults } from './SearchResults'
import { type SearchError, useBrowserNavigation } from './useBrowserNavigation'
import { useBrowserSearch } from './useBrowserSearch'

export function SearchScreen() {
  const [filteredSearch, setFilteredSearch] = useState('')
  const [error, setError] = useState<SearchError>()
  const { navigateToBrowser } = useBrowserNavigation()

  // An error belongs to the text that was submitted, so the next change removes it and the list
  // comes back.
  const change = (text: string) => {
    setError(undefined)
    setFilteredSearch(text)
  }
  return (
    <Layout
      noBackButton
      safeAreaTestID="SearchScreen"
      fixedHeader={
        <BackButtonGenericHeader
          hasBottomSpacer={false}
          rightElement={
            <SearchBar
              filteredSearch={filteredSearch}
              onTextChange={change}
              onSubmit={async text => setError(await navigateToBrowser(text))}
            />
          }
        />
      }
      fixedBody={<SearchResults error={error} {...useBrowserSearch(filteredSearch)} />}
    />
  )
}
