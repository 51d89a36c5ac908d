import { setReportDetails } from '@/platform/errorReporting/prepareReport';
import { addSentryInfo } from '@/platform/errorReporting/report';
import { type Action, type AppState, stateActionType } from './kit';
import { isBatch } from './kit/batch';

/** Comes every second while a video plays. */
const VIDEO_PROGRESS = stateActionType('video', 'setProgress');

const REPORTED_SLICES = ['@state/app', '@state/camera', '@state/streamRecorder', 'network'];

/** Such as `postId` and `sizelessSku`. A plain `id` may be made of a contact's name and number. */
const isIdName = /[a-z](Ids?|Sku)$/;

/**
 * The action's type, and the ids of what it is about. Anything else in it may be what somebody has
 * written, or tell who somebody is.
 */
const describe = (action: Action): object => {
  if (isBatch(action)) {
    return { type: action.type, payload: action.payload.map(({ type }) => type) };
  }
  const payload = Object(action.payload);
  const ids = Object.entries({ ...payload.data, ...payload }).filter(([name]) =>
    isIdName.test(name),
  );
  return { type: action.type, ...Object.fromEntries(ids) };
};

/**
 * Lets crash reports tell what led to them: a breadcrumb for each action, the last action, and the
 * slices that say in which condition the app was. Gives the function that is told of each action.
 */
export const reportActions = (getState: () => AppState) => {
  let lastAction: Action | undefined;
  setReportDetails(() => {
    const state = getState();
    return {
      lastAction: lastAction && describe(lastAction),
      state: Object.fromEntries(REPORTED_SLICES.map(slice => [slice, state[slice]])),
    };
  });
  return (action: Action) => {
    lastAction = action;
    if (action.type !== VIDEO_PROGRESS) {
      addSentryInfo('store', action.type);
    }
  };
};
