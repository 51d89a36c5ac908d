import * as endpoints from '@/api/endpoints/orders';
import { orderSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

/** Says what the customer keeps of a box. The answer is the order with its new figures. */
export const sendFeedback = createFetchSlice('sendFeedback', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: endpoints.giveFeedback, schema: { data: orderSchema } }),
});

/** Ends a box of which nothing goes back. */
export const orderKeepAll = createFetchSlice('orderKeepAll', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.orderKeepAll }),
});

export const requestPickUp = createFetchSlice('requestPickUp', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.requestPickUp }),
});

const report = createFetchSlice('pickupMissed', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.pickupMissed }),
});

/** Reports that the courier did not come. */
export const pickupMissed = {
  ...report,
  selectors: {
    ...report.selectors,
    selectSuccess: (state: AppState) => report.selectors.selectData(state)?.success === true,
  },
};
