import { useEffect, useState } from 'react';
import { trackSearched } from '@/hooks/camera/chooseItemsTracking';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useThrottleCallback } from '@/hooks/core/timing';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { SearchField } from './SearchField';

const SEARCH_INTERVAL = 300;

/** Searches the kept items. The result is in the store, for every list of them. */
export function KeptItemsSearchBox() {
  const isLoading = !!useAppSelector(searchKeptItems.selectors.selectLoading);
  const [text, setText] = useState('');
  const fetch = useAction(searchKeptItems.creators.fetch);
  const search = useThrottleCallback(
    (data: string) => {
      trackSearched(data);
      fetch({ data });
    },
    [],
    SEARCH_INTERVAL,
  );
  useEffect(() => search(text), [search, text]);
  return <SearchField value={text} onChangeText={setText} isLoading={isLoading} />;
}
