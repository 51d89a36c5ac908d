/*
 * Creates the store with the start slices alone, binds the API transformers to it, and registers a
 * preparation that imports all slices and joins them later.
 */
import { setPreparation } from '@/hooks/core/firstLook';
import { bindApiTransformers } from '@/state/account/bindApiTransformers';
import { watchMadeSlices } from '@/state/kit/madeSlices';
import { startSlices } from '@/state/startSlices';
import { createAppStore } from '@/state/store';

export const store = createAppStore({ slices: startSlices, watchLateSlices: watchMadeSlices });

bindApiTransformers(store);

setPreparation(async () => {
  const { allSlices } = await import('@/state/allSlices');
  await store.join(allSlices);
});
