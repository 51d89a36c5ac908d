import { useRef } from 'react';
import { searchSource } from '@/components/search/SearchResult/result';
import { SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useMountEffect, useOnChange, useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction } from '@/hooks/core/store';
import { useSearchQuery, useSearchResults } from '@/hooks/search/useSearchResults';
import { _liveType, _userType } from '@/state/discover/constants';
import {
  type SearchBoxSlice,
  searchBoxBrands,
  searchBoxCollections,
  searchBoxLives,
  searchBoxPosts,
  searchBoxProducts,
  searchBoxUsers,
} from '@/state/search/searchBox';
import { filtersToRequestPayload, listFilters } from '@/state/search/searchBoxFilters';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SearchBoxFiltersButton, ViewMoreTitle } from './header';
import { useChosenFilters, useResultType } from './params';
import { ViewMoreList } from './ViewMoreList';

const TYPE_TO_MODULE = new Map([
  ['brand', searchBoxBrands],
  ['collection', searchBoxCollections],
  ['liveShoppingShow', searchBoxLives],
  ['post', searchBoxPosts],
  ['product', searchBoxProducts],
  ['user', searchBoxUsers],
]);

function Results({ type, slice }: { type: string; slice: SearchBoxSlice }) {
  const [filters] = useChosenFilters();
  const { query, gender } = useSearchQuery();
  const { fetchFirstPage, fetchNextPage, ...results } = useSearchResults(slice, {
    ...filtersToRequestPayload(filters),
    query,
    gender: type === _liveType || type === _userType ? null : gender,
  });
  useMountEffect(fetchFirstPage);
  useOnChange(filters, fetchFirstPage);

  const reset = useAction(slice.creators.reset);
  // Stays true when the filters are removed: until the next answer the results are filtered ones.
  const hasBeenFiltered = useRef(false);
  hasBeenFiltered.current ||= listFilters(filters).length > 0;
  useUnmountEffect(() => {
    // SearchBoxPreview shows the results of this slice, also when the search box opens it.
    if (hasBeenFiltered.current) {
      reset();
    }
  });
  return (
    <SourceContextProvider value={searchSource}>
      <ViewMoreList type={type} {...results} hasQuery={query !== ''} onEndReached={fetchNextPage} />
    </SourceContextProvider>
  );
}

/** All results of one type. The page stays empty for a type that can't be searched by itself. */
export default function SearchBoxViewMore() {
  const type = useResultType();
  const slice = TYPE_TO_MODULE.get(type);
  return (
    <ScreenHeader
      noBorder
      title={<ViewMoreTitle />}
      headerLeft={BackButton}
      headerRight={SearchBoxFiltersButton}
    >
      {slice && <Results key={type} type={type} slice={slice} />}
    </ScreenHeader>
  );
}
