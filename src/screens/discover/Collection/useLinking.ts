import { useEffect } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useLeave } from '@/hooks/discover/useLeave';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { collection } from '@/state/discover/collection';
import { collectionsSearch } from '@/state/discover/collectionsSearch';
import { getGroupKey } from '@/state/discover/query';

/**
 * Whether the collection's record is there. No endpoint gives one by its id, so a missing one is
 * looked for among all; if it isn't among them, the screen closes with a notice.
 */
export const useLinking = (collectionId: string) => {
  const isFetched = useSelectorFor(collection.selectors.selectIsFetched, collectionId);
  const isLooking = useAppSelector(
    state => !!collectionsSearch.selectors.selectLoading(state, getGroupKey()),
  );
  const fetch = useAction(collectionsSearch.creators.fetch);
  useEffect(() => {
    if (!isFetched) {
      fetch({ data: {} });
    }
  }, [isFetched]);

  const leave = useLeave();
  const { show } = useNotification();
  useOnChange(isLooking, () => {
    if (!isLooking && !isFetched) {
      leave();
      show({ title: t('discover.collectionError') });
    }
  });
  return isFetched;
};
