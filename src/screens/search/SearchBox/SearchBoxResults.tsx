import { useEffect } from 'react';
import { searchSource } from '@/components/search/SearchResult/result';
import { SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useSearchQuery } from '@/hooks/search/useSearchResults';
import { shopGroupsSearch } from '@/state/search/shopGroupsSearch';
import { SearchBoxNoResults } from './SearchBoxNoResults';
import { SearchBoxPlaceholder, SearchResultSection } from './SearchResultSection';

const { creators, selectors } = shopGroupsSearch;

/** Searches at every key. The last answer stays until the next one is there. */
export function SearchBoxResults() {
  const { query, gender } = useSearchQuery();
  const fetch = useAction(creators.fetch);
  const search = useEvent((text: string) => fetch({ data: { query: text, gender } }));
  useEffect(() => search(query), [query]);

  const sections = useAppSelector(selectors.selectSections);
  const isUnfetched = useAppSelector(selectors.selectUnfetched);
  const hasFailed = useAppSelector(selectors.selectShowNoResults);
  if (isUnfetched) {
    return <SearchBoxPlaceholder />;
  }
  if (hasFailed) {
    return <SearchBoxNoResults />;
  }
  return (
    <SourceContextProvider value={searchSource}>
      {sections.map(section => (
        <SearchResultSection key={section.type} {...section} />
      ))}
    </SourceContextProvider>
  );
}
