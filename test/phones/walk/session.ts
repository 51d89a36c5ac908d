import { setTimeout as rest } from 'node:timers/promises';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { Store } from 'redux';
import { startService } from '../../../service/startService';
import { aGuestCart, getEmailFor } from '../../badAnswers/plan';
import { issueCredentials } from '../../credentials';
import { createScene, STRAIGHT_TO_FEED } from '../../routes/scene';
import type { Platform } from '../native/device';
import type { Fiber } from '../native/fabric';
import { type Phone, type PhoneOptions, startPhone } from '../startPhone';

export const CUSTOMERS = ['signed-in', 'guest'] as const;
export type Setting = {
  os: Platform;
  bundle: string;
  customer: (typeof CUSTOMERS)[number];
  /** With one, the service's answers are going to be damaged. */
  seed?: number;
  isLocked?: boolean;
};

/** Milliseconds. Only a fault, or a very busy machine, takes this long. */
const PATIENCE = 20_000;
/** A screen has settled when no request is open and no view has appeared for so long. */
const QUIET = 200;

type Navigator = NavigationContainerRef<ParamListBase>;

const isNavigator = (ref: unknown): ref is Navigator =>
  typeof ref === 'object' && ref !== null && 'getRootState' in ref;

const isStore = (value: unknown): value is Store =>
  typeof value === 'object' && value !== null && 'dispatch' in value;

/** The components over the app's first screen, from there up to the root. */
const listFibers = (phone: Phone) => {
  const fibers: Fiber[] = [];
  const screen = phone.views().find(({ name }) => name.startsWith('RNSScreen'));
  for (let fiber = screen?.fiber ?? null; fiber; fiber = fiber.return) {
    fibers.push(fiber);
  }
  return fibers;
};

export const findNavigator = (phone: Phone) =>
  listFibers(phone)
    .map(({ ref }) => ref)
    .find(isNavigator);

const findStore = (phone: Phone) =>
  listFibers(phone)
    .map(({ memoizedProps }) => memoizedProps?.['store'])
    .find(isStore);

/** The app on a phone, against a local service of its own. */
export const startSession = async (
  { os, bundle, customer, seed, isLocked }: Setting,
  stored?: object,
  onCommit?: PhoneOptions['onCommit'],
) => {
  const isDamaged = seed !== undefined;
  const service = await startService({
    // A damaged id leads to any path.
    onUnknown: ({ method, path }) =>
      isDamaged || phone.faults.push(`the service has no ${method} ${path}`),
  });
  const scene = createScene(service, isDamaged ? getEmailFor(seed) : undefined);
  const isGuest = customer === 'guest';
  const credentials = issueCredentials(service, scene.account.user);
  const phone: Phone = startPhone({
    os,
    bundle,
    isLocked,
    onCommit,
    serviceUrl: service.url,
    stored: { ...STRAIGHT_TO_FEED, ...(isDamaged && isGuest && aGuestCart(scene)), ...stored },
    secret: isGuest ? undefined : { email: scene.account.user.email, credentials },
  });

  const getRoute = () => findNavigator(phone)?.getCurrentRoute()?.name;
  const leave = () => findNavigator(phone)?.goBack();

  /** Polls until there is a value, and gives it. A fault of the app's ends the wait at once. */
  const until = async <Value>(awaited: string, find: () => Value) => {
    const deadline = Date.now() + PATIENCE;
    while (phone.faults.length === 0 && Date.now() < deadline) {
      const value = find();
      if (value) {
        return value;
      }
      await rest(20);
    }
    const texts = phone.getTexts().slice(-12).join(' | ');
    throw new Error(`Waited in vain for ${awaited}. The app is at ${getRoute()}: ${texts}`);
  };

  return {
    ...{ phone, service, scene, isGuest, getRoute, leave, until },
    async settle() {
      const start = performance.now();
      await until(
        'the screen to settle',
        () => Math.min(phone.getQuietTime(), performance.now() - start) > QUIET,
      );
    },
    dispatch: (action: object) => findStore(phone)?.dispatch(Object(phone.adopt(action))),
    navigate: ({ name, params }: { name: string; params?: object }) =>
      findNavigator(phone)?.navigate(name, Object(phone.adopt(params))),
    /** Gives the way back to what is open now, whatever the screens do about going back. */
    markPlace() {
      const state = findNavigator(phone)?.getRootState();
      return () => findNavigator(phone)?.resetRoot(state);
    },
    /** The customer taps a push notification with these fields. */
    tapNotification: (fields: unknown) =>
      phone.emitExpoEvent('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', {
        notification: {
          request: {
            content: {},
            trigger: {
              type: 'push',
              ...(os === 'ios' ? { payload: fields } : { remoteMessage: { data: fields } }),
            },
          },
        },
      }),
    /** By Android's back button, or as iOS's swipe from the edge ends. */
    goBack: () => (os === 'android' ? phone.emitDeviceEvent('hardwareBackPress') : leave()),
    async close() {
      phone.close();
      await service.close();
    },
  };
};

export type Session = Awaited<ReturnType<typeof startSession>>;
