import {
  itemLoadedStatistics as sendProducts,
  trackBrandSeen,
  trackCollectionSeen,
} from '@/api/endpoints/shell';
import { createFetchEpics, createFetchSlice } from '../kit';

// Each tells the server what the customer has seen of one kind.

export const itemLoadedStatistics = createFetchSlice('itemLoadedStatistics', {
  createEpics: types => createFetchEpics({ types, endpoint: sendProducts }),
});

export const brandLoadedStatistics = createFetchSlice('brandLoadedStatistics', {
  createEpics: types => createFetchEpics({ types, endpoint: trackBrandSeen }),
});

export const collectionLoadedStatistics = createFetchSlice('collectionLoadedStatistics', {
  createEpics: types => createFetchEpics({ types, endpoint: trackCollectionSeen }),
});
