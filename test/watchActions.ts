import type { Action } from '@/state/kit';
import type { Notice } from '@/state/shell/notifications';

/** Notes what is dispatched on the store from now on, and the notices among it. Both lists grow. */
export const watchActions = (store: { dispatch: (action: Action) => unknown }) => {
  const actions: Action[] = [];
  const notices: Notice[] = [];
  const { dispatch } = store;
  store.dispatch = action => {
    actions.push(action);
    if (action.type === '@STATE/NOTIFICATIONS_SHOW') {
      notices.push(action.payload as Notice);
    }
    return dispatch(action);
  };
  return { actions, notices };
};
