import { readFileSync } from 'node:fs';
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { toEvent } from './ownLinks';
import type { LinkEvent } from './types';

// Around the real JavaScript of react-native-branch, a model of its iOS side. React Native makes
// `RNBranch` when a script first asks for it, and drops an event that nobody listens for.

const source = readFileSync('node_modules/react-native-branch/ios/RNBranch.m', 'utf8');
/** With its patch, Branch's answer is kept where it arrives, before the module is told. */
const isAnswerKeptAtOnce =
  source.indexOf('initSessionWithLaunchOptionsResult = ') < source.indexOf('postNotificationName:');

/** JavaScript is busy while the app starts, and hears of things in their order. */
const tellScript = (tell: () => void) => setTimeout(tell, 10);

const link = toEvent('https://mivo.test/confirm-email/abc');
let kept: LinkEvent | null;
let isModuleMade: boolean;
let listeners: number;
const native = {
  INIT_SESSION_START: 'start',
  INIT_SESSION_SUCCESS: 'success',
  INIT_SESSION_ERROR: 'error',
  notifyNativeToInit() {},
  redeemInitSessionResult() {
    const answer = kept;
    return new Promise(resolve => tellScript(() => resolve(answer)));
  },
};
Object.defineProperty(NativeModules, 'RNBranch', {
  get() {
    isModuleMade = true;
    return native;
  },
});
NativeModules['RNBranchEventEmitter'] = {
  addListener() {
    listeners += 1;
  },
  removeListeners(count: number) {
    listeners -= count;
  },
};

const answerFromBranch = () => {
  if (isModuleMade || isAnswerKeptAtOnce) {
    kept = link;
  }
  if (isModuleMade && listeners > 0) {
    tellScript(() => DeviceEventEmitter.emit('success', link));
  }
};

beforeEach(() => {
  jest.resetModules();
  jest.spyOn(console, 'info').mockImplementation();
  kept = null;
  isModuleMade = false;
  listeners = 0;
});

const pause = () => new Promise(resolve => setTimeout(resolve, 50));

test.each(['before the app asks', 'while it asks', 'once it listens'])(
  'the link that starts the app is told once if Branch answers %s',
  async moment => {
    const answerIf = (name: string) => name === moment && answerFromBranch();
    const { linkService } = require('./linkService') as typeof import('./linkService');
    const events: LinkEvent[] = [];

    answerIf('before the app asks');
    linkService.subscribe(event => events.push(event));
    answerIf('while it asks');
    await pause();
    answerIf('once it listens');
    await pause();
    expect(events).toMatchObject([link]);
  },
);
