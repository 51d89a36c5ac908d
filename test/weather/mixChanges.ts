import { render } from '@testing-library/react-native';
import { createElement } from 'react';
import { NetworkProvider } from '@/app/NetworkProvider';
import type { Action } from '@/state/kit';
import type { FetchPayload } from '@/state/kit/fetchState';
import { network } from '@/state/shell/network';
import { isEquals } from '@/utils/equality';
import { settle } from '../settle';
import { eventually } from '../startApp';
import { createRandom, type Random } from '../storm/random';
import { wait } from '../storm/runStorm';
import { getWaitsForNetwork, openWorld } from './openWorld';
import type { Row } from './weather';

/** What may happen to the request of a change. */
const MISHAPS = {
  'is slow': { delay: 60 },
  breaks: { status: 503, body: 'Busy' },
  'is lost': { connection: 'lost' },
  'is heard, but not its answer': { connection: 'answerLost' },
} as const;
const NAMES = Object.keys(MISHAPS) as (keyof typeof MISHAPS)[];

type Step = { name: string; row: Row; act: Row['act'] };

/** A step that was taken, and what the customer was told of it. */
type Deed = Step & {
  types: readonly string[];
  /** It failed, and the service has not done it. */
  isUndone?: boolean;
  /** A later one took its place. */
  isDropped?: boolean;
};

/** The rows that can be mixed: they share what the service has before. */
export const listWorlds = (rows: readonly Row[]) =>
  [...new Set(rows.map(({ prepare }) => prepare))]
    .map(prepare => rows.filter(row => row.prepare === prepare))
    .filter(({ length }) => length > 1);

/** Each row's change, in any order, and its second one somewhere behind it. */
const mix = (rows: readonly Row[], random: Random) => {
  const left = rows.map(row =>
    [row.act, row.next].flatMap((act, index): Step[] =>
      act ? [{ name: `${row.name} (${index + 1})`, row, act }] : [],
    ),
  );
  const steps: Step[] = [];
  while (left.some(list => list.length > 0)) {
    steps.push(...random.pick(left.filter(list => list.length > 0)).splice(0, 1));
  }
  return steps;
};

const getTypes = (actions: readonly Action[]) => actions.map(({ type }) => type);

/** What a row only reads is asked for again in any case. */
const getIsChange = ({ read }: Row, { type }: Action) =>
  type.endsWith('_FETCH') && !getTypes(read).includes(type);

const listen = (action: Action, onOutcome: FetchPayload<unknown>['onOutcome']): Action => {
  const payload = Array.isArray(action.payload)
    ? [...action.payload]
    : { ...Object(action.payload) };
  return { ...action, payload: Object.assign(payload, { onOutcome }) };
};

/** Takes the steps on a bad network that is gone for a while. Tells what came of them. */
const takeInStorm = async (rows: readonly Row[], steps: readonly Step[], random: Random) => {
  const { app, send } = await openWorld(rows);
  const { service, store, wrapper } = app;
  const { unmount } = render(createElement(NetworkProvider), { wrapper });
  const deeds: Deed[] = [];
  const diary: string[] = [];
  let running = 0;

  const getIsCalm = () => {
    const { selectIsConnected, selectIsQueueEmpty } = network.selectors;
    return (
      running === 0 && selectIsConnected(store.getState()) && selectIsQueueEmpty(store.getState())
    );
  };
  const calmDown = async () => {
    await eventually(() => expect(getIsCalm()).toBe(true));
    await settle(app);
  };

  const take = ({ name, row, act }: Step, mishap?: keyof typeof MISHAPS) => {
    service.clearAnswers();
    if (mishap) {
      service.answer(row.route, { ...MISHAPS[mishap], times: 1 });
    }
    diary.push(mishap ? `${name} ${mishap}` : name);
    const actions = act(app);
    const deed: Deed = { name, row, act, types: getTypes(actions) };
    deeds.push(deed);
    const isDoneInAnyCase =
      mishap === 'is heard, but not its answer' || actions.some(getWaitsForNetwork);
    const changes = actions.filter(action => getIsChange(row, action));
    running += changes.length;
    send(
      actions.map(action =>
        changes.includes(action)
          ? listen(action, ({ kind }) => {
              running -= 1;
              diary.push(`  ${name}: ${kind}`);
              deed.isDropped ||= kind === 'dropped';
              deed.isUndone ||= kind === 'failed' && !isDoneInAnyCase;
            })
          : action,
      ),
    );
  };

  const start = random.upTo(steps.length - 1);
  const end = Math.min(start + 1 + random.upTo(5), steps.length);
  for (const [index, step] of steps.entries()) {
    if (index === start) {
      // With nothing on its way, whatever fails in the tunnel has not arrived.
      await calmDown();
      await service.vanish();
      diary.push('The network is gone');
    }
    const mishap = random.happens(0.8) ? random.pick(NAMES) : undefined;
    // One at a time, so that it's known which change it struck.
    take(step, getIsCalm() && (index < start || index >= end) ? mishap : undefined);
    await wait(random.pick([0, 300, 900, 3000]));
    if (index === end - 1) {
      await service.comeBack();
      diary.push('The network is back');
    }
  }
  await calmDown();
  const held = rows.map(row => row.held(app));
  const seen = rows.map((row, index) => (row.seen ? row.seen(store.getState()) : held[index]));
  unmount();
  await app.close();
  return { deeds, diary, held, seen };
};

/**
 * What the service holds after the same changes in calm weather, without those that failed. Nothing if
 * nobody can tell: a failed change may have thrown out an older one, or led the customer to another.
 */
const takeInCalm = async (rows: readonly Row[], deeds: readonly Deed[]) => {
  const done = deeds.filter(({ isUndone }) => !isUndone);
  const hasFailures = done.length < deeds.length;
  let isSame = !hasFailures || !deeds.some(({ isDropped }) => isDropped);
  const { app, send } = await openWorld(rows);
  for (const { act, types } of done) {
    const actions = act(app);
    isSame &&= !hasFailures || isEquals(getTypes(actions), types);
    send(actions);
    await settle(app);
  }
  const held = rows.map(row => row.held(app));
  await app.close();
  return isSame ? held : undefined;
};

/**
 * A customer changes many things of one world, one soon after the other, on a bad network. In the end the
 * service holds what was meant, and the customer sees it.
 */
export const mixChanges = async (worlds: readonly (readonly Row[])[], seed: number) => {
  const random = createRandom(seed);
  const rows = random.pick(worlds).filter((_, index) => index === 0 || random.happens(0.7));
  const { deeds, diary, held, seen } = await takeInStorm(rows, mix(rows, random), random);
  const meant = (await takeInCalm(rows, deeds)) ?? held;
  // The app may keep what has failed, and go on showing it.
  const mayDiffer = rows.some(({ kept }) => kept) && deeds.some(({ isUndone }) => isUndone);
  const faults = rows.flatMap(({ name }, index) => {
    const values = { seen: seen[index], held: held[index], meant: meant[index] };
    const isRight =
      isEquals(values.held, values.meant) && (mayDiffer || isEquals(values.seen, values.held));
    return isRight ? [] : [`${name}: ${JSON.stringify(values)}`];
  });
  return { faults, diary };
};
