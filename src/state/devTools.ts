import type { StoreEnhancer } from 'redux';
import type { Action, AppState } from './kit';
import { makeStateMountPoint } from './kit/actionTypes';
import { isBatch } from './kit/batch';
import { SECRET_ACTIONS } from './reportActions';
import { PUT } from './rootReducer';

/** What the secret actions leave in the store. */
const SECRET_SLICES = ['credentials', 'signIn', 'phoneCredentials', 'referral'].map(
  makeStateMountPoint,
);

const hideStates = (states: AppState): AppState =>
  Object.fromEntries(
    Object.entries(states).map(([mountPoint, state]) => [
      mountPoint,
      SECRET_SLICES.includes(mountPoint) ? 'hidden' : state,
    ]),
  );

const hideSecrets = (action: Action): Action => {
  if (SECRET_ACTIONS.includes(action.type)) {
    return { type: action.type };
  }
  if (action.type === PUT) {
    return { ...action, payload: hideStates(action.payload as AppState) };
  }
  return isBatch(action) ? { ...action, payload: action.payload.map(hideSecrets) } : action;
};

type Extension = (options: {
  actionSanitizer: typeof hideSecrets;
  stateSanitizer: typeof hideStates;
}) => StoreEnhancer;

/** Shows the store in Redux DevTools, if the developer's browser has that extension. */
export const getDevTools = () =>
  (globalThis as { __REDUX_DEVTOOLS_EXTENSION__?: Extension }).__REDUX_DEVTOOLS_EXTENSION__?.({
    actionSanitizer: hideSecrets,
    stateSanitizer: hideStates,
  });
