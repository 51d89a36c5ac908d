import { useEffect, useLayoutEffect } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { liveUpdate } from '@/state/live/hostRequests';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';

/** Loads the show, and fills an empty item list with its products. */
export const useEditScheduledLive = (liveId: string) => {
  const getState = useGetState();
  const hasProducts = useSelectorFor(live.selectors.selectHasProducts, liveId);
  const isUpdating = !!useAppSelector(liveUpdate.selectors.selectLoading);
  const [fetch, editItemsOf, setItems] = useActions([
    live.creators.fetch,
    streamWizard.creators.editItemsOf,
    streamWizard.creators.setItemsToStream,
  ]);

  const load = useEvent(() => liveId && fetch({ data: liveId }));
  useEffect(() => void load(), [liveId]);
  useOnChange(isUpdating, () => {
    if (!isUpdating && !liveUpdate.selectors.selectError(getState())) {
      load();
    }
  });

  // Before the first paint, which would else tick the items of another show.
  const fill = useEvent(() => {
    editItemsOf(liveId);
    if (hasProducts && !streamWizard.selectors.selectHasItems(getState())) {
      setItems(live.selectors.selectProductsIds(getState(), liveId));
    }
  });
  useLayoutEffect(fill, [liveId, hasProducts]);
};
