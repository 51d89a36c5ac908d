import { useEffect, useLayoutEffect } from 'react';
import { useActions, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';

/** Loads the show, and fills an empty item list with its products. */
export const useEditScheduledLive = (liveId: string) => {
  const getState = useGetState();
  const hasProducts = useSelectorFor(live.selectors.selectHasProducts, liveId);
  const [fetch, editItemsOf, setItems] = useActions([
    live.creators.fetch,
    streamWizard.creators.editItemsOf,
    streamWizard.creators.setItemsToStream,
  ]);

  useEffect(() => {
    if (liveId) {
      fetch({ data: liveId });
    }
  }, [liveId]);

  // Before the first paint, which would else tick the items of another show.
  const fill = useEvent(() => {
    editItemsOf(liveId);
    if (hasProducts && !streamWizard.selectors.selectHasItems(getState())) {
      setItems(live.selectors.selectProductsIds(getState(), liveId));
    }
  });
  useLayoutEffect(fill, [liveId, hasProducts]);
};
