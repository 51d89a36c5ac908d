import { useEffect, useRef, useState } from 'react';
import { trackSearched } from '@/hooks/camera/chooseItemsTracking';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useThrottleCallback } from '@/hooks/core/timing';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { SearchField } from './SearchField';

const SEARCH_INTERVAL = 300;

/**
 * Searches the kept items. The result is in the store, also for the camera and for the guard that lets
 * only customers with items into it: so all of them are fetched again when the search is closed.
 */
export function KeptItemsSearchBox() {
  const isLoading = !!useAppSelector(searchKeptItems.selectors.selectLoading);
  const [text, setText] = useState('');
  const fetch = useAction(searchKeptItems.creators.fetch);
  const isClosed = useRef(false);
  const isNarrowed = useRef(false);
  const search = useThrottleCallback(
    (data: string) => {
      // The last text may have been held back until now.
      if (!isClosed.current) {
        trackSearched(data);
        fetch({ data });
        isNarrowed.current = data !== '';
      }
    },
    [],
    SEARCH_INTERVAL,
  );
  useEffect(() => search(text), [search, text]);
  useUnmountEffect(() => {
    isClosed.current = true;
    if (isNarrowed.current) {
      fetch();
    }
  });
  return <SearchField value={text} onChangeText={setText} isLoading={isLoading} />;
}
