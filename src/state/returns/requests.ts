import * as endpoints from '@/api/endpoints/orders';
import { orderSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const send = createFetchSlice('sendFeedback', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: endpoints.giveFeedback,
      schema: { data: orderSchema },
      // An older send must neither be tried again nor answer last: its quantities would be paid for.
      switchMap: true,
    }),
});

/** Says what the customer keeps of a box. The answer is the order with its new figures. */
export const sendFeedback = {
  ...send,
  selectors: {
    ...send.selectors,
    /** The stored order is the one that the latest send brought back. */
    selectIsAnswered: (state: AppState) => {
      const { data, loading, error } = send.selectors.selectState(state) ?? {};
      return !!data?.data && !loading && !error;
    },
  },
};

/** Ends a box of which nothing goes back. */
export const orderKeepAll = createFetchSlice('orderKeepAll', {
  // Once the customer has changed their mind, a new try would pay for what they send back.
  createEpics: types =>
    createFetchEpics({ types, endpoint: endpoints.orderKeepAll, droppedBy: [send.types.FETCH] }),
  extendReducer: () => ({ [send.types.FETCH]: () => ({ loading: false }) }),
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
