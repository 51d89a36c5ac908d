export { actionType, SIGN_OUT, stateActionType } from './actionTypes';
export { batch, batchType } from './batch';
export { createFetchSlice, createTableSlice } from './createFetchSlice';
export { createLocalSlice, signal } from './createLocalSlice';
export { createFetchEpics } from './fetchEpics';
export type {
  ErrorAction,
  FetchAction,
  Outcome,
  ResultAction,
  UpdateAction,
} from './fetchState';
export { makeApiDuck } from './makeApiDuck';
export { getIsReplayed } from './network';
export type { Schema } from './normalize';
export { makeRefusedEpic } from './refusedEpic';
export { defaultRetryStrategy, noRetryStrategy, readRetryStrategy } from './requests';
export type { RecordKey, Replaceable, Subject } from './traffic';
export type { Action, AppState, Epic, Handlers, Slice } from './types';
