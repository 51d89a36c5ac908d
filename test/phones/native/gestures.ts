import type { Device } from './device';
import type { Engine } from './engine';
import { type Fabric, getLineage, type View } from './fabric';
import type { Worklets } from './worklets';

type Config = {
  enabled?: boolean;
  manualActivation?: boolean;
  needsPointerData?: boolean;
  activeOffsetXStart?: number;
  activeOffsetXEnd?: number;
  activeOffsetYStart?: number;
  activeOffsetYEnd?: number;
};
type Handler = { kind: string; tag: number; config: Config; viewTag?: number; isOnUI?: boolean };

const STATE = { undetermined: 0, began: 2, active: 4, end: 5 };
const TOUCH = { down: 1, move: 2, up: 3 };
const REANIMATED_WORKLET = 1;
const STEPS = 8;
const START = { x: 100, y: 120 };

/** A pan that waits for a distance along one axis only leaves the other axis to its neighbours. */
const followsAxis = ({ config }: Handler, isSideways: boolean) => {
  const waitsForX = (config.activeOffsetXStart ?? config.activeOffsetXEnd) !== undefined;
  const waitsForY = (config.activeOffsetYStart ?? config.activeOffsetYEnd) !== undefined;
  return waitsForX === waitsForY || waitsForX === isSideways;
};

/** The native side of Gesture Handler, and a finger. */
export const installGestures = (
  { os, faults }: Device,
  engine: Engine,
  fabric: Fabric,
  worklets: Worklets,
) => {
  const handlers = new Map<number, Handler>();

  const change = (tag: number, fields: Partial<Handler>) =>
    Object.assign(handlers.get(tag) ?? {}, fields);

  /** On Android a modal is a window of its own, and needs a root of its own. */
  const checkRoot = (viewTag: number) => {
    const view = fabric.views().find(({ tag }) => tag === viewTag);
    const window = getLineage(view).find(({ name }) => /HandlerRootView|ModalHostView/.test(name));
    if (os === 'android' && view && window?.name !== 'RNGestureHandlerRootView') {
      faults.push('a gesture has no GestureHandlerRootView over it');
    }
  };

  const RNGestureHandlerModule = {
    installUIRuntimeBindings: () => true,
    createGestureHandler: (kind: string, tag: number, config: Config) =>
      handlers.set(tag, { kind, tag, config }),
    setGestureHandlerConfig: (tag: number, config: Config) => change(tag, { config }),
    attachGestureHandler(tag: number, viewTag: number, action: number) {
      change(tag, { viewTag, isOnUI: action === REANIMATED_WORKLET });
      checkRoot(viewTag);
    },
    dropGestureHandler: (tag: number) => handlers.delete(tag),
  };

  const send = ({ tag, viewTag = 0, isOnUI }: Handler, name: string, event: object) =>
    isOnUI
      ? worklets.emit(viewTag, name, { handlerTag: tag, ...event })
      : engine.emitDeviceEvent(name, { handlerTag: tag, ...event });

  const findPan = (view: View, isSideways: boolean) =>
    getLineage(view)
      .flatMap(({ tag }) => [...handlers.values()].filter(({ viewTag }) => viewTag === tag))
      .filter(({ kind, config }) => kind === 'PanGestureHandler' && config.enabled !== false)
      .find(handler => followsAxis(handler, isSideways));

  /** Plays the nearest pan at or over a view. False when none is there to take the finger. */
  const drag = (view: View, { x = 0, y = 0 }) => {
    const pan = findPan(view, Math.abs(x) > Math.abs(y));
    if (!pan) {
      return false;
    }
    let state = STATE.undetermined;
    let finger = {};
    let isWanted = !pan.config.manualActivation;
    worklets.onGestureState((tag, wanted) => {
      isWanted = tag === pan.tag ? wanted === STATE.active : isWanted;
    });
    const enter = (next: number) => {
      send(pan, 'onGestureHandlerStateChange', { ...finger, oldState: state, state: next });
      state = next;
    };
    const touch = (eventType: number, share: number) => {
      const [translationX, translationY] = [x * share, y * share];
      const at = { x: START.x + translationX, y: START.y + translationY };
      const point = { id: 0, ...at, absoluteX: at.x, absoluteY: at.y };
      finger = { ...point, translationX, translationY, velocityX: 0, velocityY: 0 };
      if (pan.config.needsPointerData) {
        const touches = { numberOfTouches: 1, allTouches: [point], changedTouches: [point] };
        send(pan, 'onGestureHandlerEvent', { eventType, state, ...touches });
      }
    };

    touch(TOUCH.down, 0);
    enter(STATE.began);
    for (let step = 1; step <= STEPS; step += 1) {
      touch(TOUCH.move, step / STEPS);
      if (isWanted && state === STATE.began) {
        enter(STATE.active);
      }
      if (state === STATE.active) {
        send(pan, 'onGestureHandlerEvent', { ...finger, state });
      }
    }
    touch(TOUCH.up, 1);
    enter(STATE.end);
    return true;
  };

  /** A tap, as React Native's own responder system gets it. */
  const press = (view: View) => {
    const finger = {
      ...{ identifier: 0, target: view.tag, timestamp: performance.now() },
      ...{ pageX: START.x, pageY: START.y, locationX: 1, locationY: 1 },
    };
    fabric.emit(view, 'topTouchStart', { ...finger, changedTouches: [finger], touches: [finger] });
    fabric.emit(view, 'topTouchEnd', { ...finger, changedTouches: [finger], touches: [] });
  };

  return { modules: { RNGestureHandlerModule }, drag, press };
};
