import { configure, waitFor } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { api, refreshApi } from '@/api/client';
import type { CurrentUserAnswer } from '@/api/records/account';
import type { Storage } from '@/platform/storage';
import { auth } from '@/state/account/auth';
import { bindApiTransformers } from '@/state/account/bindApiTransformers';
import { credentials } from '@/state/account/credentials';
import { keychain } from '@/state/account/keychain';
import { allSlices } from '@/state/allSlices';
import { SIGN_OUT } from '@/state/kit';
import { createAppStore } from '@/state/store';
import type { CustomerRecord } from '../service/builders/aCustomer';
import { startService } from '../service/startService';
import { setControlsUpdates } from './actEnvironment';
import { issueCredentials } from './credentials';
import { memoryStorage } from './memoryStorage';
import { noticeOf } from './notice';

type Secret = Parameters<typeof keychain.creators.setKeychain>[0];

/** Starts the app's state as the phone does: what was stored, then what the keychain holds. */
const open = async (storage: Storage, secret: Secret) => {
  let isAlive = true;
  const store = createAppStore({
    slices: allSlices,
    storage: {
      readAll: storage.readAll,
      write: async (key, value) => {
        if (isAlive) {
          await storage.write(key, value);
        }
      },
    },
  });
  bindApiTransformers(store);
  await store.restored;
  store.dispatch(keychain.creators.setKeychain(secret));
  return {
    store,
    /** As when the phone ends the app: nothing more is sent or stored. */
    kill() {
      isAlive = false;
      store.dispatch({ type: SIGN_OUT });
    },
  };
};

const closers = new Set<() => Promise<void>>();

afterEach(async () => {
  await Promise.all([...closers].map(close => close()));
});

type Options = {
  /** Has an account at the service, and was signed in when the app was last closed. */
  signedInAs?: CustomerRecord;
  /** The persisted state from earlier runs. */
  storage?: Storage;
};

/**
 * The app without its screens: a fresh store and the real client, against a local service of its
 * own. Everything is closed after the test.
 */
export const startApp = async ({ signedInAs, storage = memoryStorage() }: Options = {}) => {
  setControlsUpdates(false);
  const service = await startService();
  api.setBaseURL(service.url);
  refreshApi.setBaseURL(service.url);

  let app = await open(
    storage,
    signedInAs
      ? { email: signedInAs.email, credentials: issueCredentials(service, signedInAs) }
      : {},
  );
  if (signedInAs) {
    const answer: CurrentUserAnswer = { user: signedInAs };
    app.store.dispatch({ type: auth.types.SET_DATA, payload: { data: answer } });
  }

  const close = async () => {
    closers.delete(close);
    app.kill();
    await service.close();
  };
  closers.add(close);

  return {
    store: app.store,
    service,
    bodiesOf: service.bodiesOf,
    /** The title of the latest notice. */
    getNotice: () => noticeOf(app.store)?.title,
    /** For `render`: gives the components this store. */
    wrapper: ({ children }: { children: ReactNode }) =>
      createElement(Provider, { store: app.store, children }),
    /** Kills the app and opens it again over the persisted state. Gives the new store. */
    restart: async () => {
      // What was dispatched last is still on its way to the storage.
      await new Promise(resolve => setTimeout(resolve));
      const state = app.store.getState();
      const secret = {
        email: auth.selectors.selectEmail(state),
        credentials: credentials.selectors.selectState(state),
      };
      app.kill();
      app = await open(storage, secret.email ? secret : {});
      return app.store;
    },
    close,
  };
};

/** Milliseconds. Only a failing test, or a very busy machine, takes this long. */
const PATIENCE = 40_000;
configure({ asyncUtilTimeout: PATIENCE });

/** Waits until the assertion holds: for what takes a request or a moment. */
export const eventually = (assertion: () => void | Promise<void>) =>
  waitFor(assertion, { timeout: PATIENCE, interval: 10 });
