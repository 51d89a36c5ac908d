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
  isDone?: boolean;
  /** It failed, and the service has not done it. */
  isUndone?: boolean;
  /** It was dropped, or waits for the network: a later one may have taken its place. */
  isReplaceable?: boolean;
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

/** Says where a row shows or holds something else than it should. */
const compare = (
  rows: readonly Row[],
  what: string,
  found: (row: Row) => unknown,
  expected: (row: Row) => unknown,
) =>
  rows.flatMap(row => {
    const [is, should] = [found(row), expected(row)];
    return isEquals(is, should)
      ? []
      : [`${row.name}: ${what} ${JSON.stringify(is)} instead of ${JSON.stringify(should)}`];
  });

/** Takes the steps on a bad network that is gone for a while. Tells what came of them. */
const takeInStorm = async (rows: readonly Row[], steps: readonly Step[], random: Random) => {
  const { app, send } = await openWorld(rows);
  const { service, store, wrapper } = app;
  const { unmount } = render(createElement(NetworkProvider), { wrapper });
  const deeds: Deed[] = [];
  const diary: string[] = [];
  const faults: string[] = [];
  let running = 0;

  const getIsCalm = () => {
    const { selectIsConnected, selectIsQueueEmpty } = network.selectors;
    return (
      running === 0 && selectIsConnected(store.getState()) && selectIsQueueEmpty(store.getState())
    );
  };
  /** Waits until all is well. The customer then sees what the service holds, or does soon. */
  const calmDown = async () => {
    await eventually(() => expect(getIsCalm()).toBe(true));
    const isAllShown = !rows.some(({ kept }) => kept) || !deeds.some(({ isUndone }) => isUndone);
    const shown = rows.filter(({ seen }) => seen && isAllShown);
    let differences: string[] = [];
    for (let turn = 0; turn === 0 || (turn < 20 && differences.length > 0); turn++) {
      await settle(app);
      differences = compare(
        shown,
        'the customer sees',
        ({ seen }) => seen?.(store.getState()),
        ({ held }) => held(app),
      );
    }
    faults.push(...differences);
    diary.push('All is well');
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
    // A slow one too, also if a newer one takes its place and then fails for both.
    const hasArrived = mishap === 'is heard, but not its answer' || mishap === 'is slow';
    const isWaiting = actions.some(getWaitsForNetwork);
    const changes = actions.filter(action => getIsChange(row, action));
    running += changes.length;
    send(
      actions.map(action =>
        changes.includes(action)
          ? listen(action, ({ kind }) => {
              running -= 1;
              diary.push(`  ${name}: ${kind}`);
              deed.isDone ||= kind === 'done';
              deed.isReplaceable ||= kind === 'dropped' || (kind === 'failed' && isWaiting);
              deed.isUndone ||= kind === 'failed' && !isWaiting && !hasArrived;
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
    await wait(random.pick([0, 300, 900, 4000]));
    if (random.happens(0.3)) {
      diary.push('All is looked at again');
      send(rows.flatMap(({ read }) => read));
    }
    if (index === end - 1) {
      await service.comeBack();
      diary.push('The network is back');
      if (random.happens(0.5)) {
        await calmDown();
      }
    }
  }
  await calmDown();
  const held = new Map(rows.map(row => [row, row.held(app)]));
  unmount();
  await app.close();
  return { deeds, diary, faults, held };
};

/** What the service holds after the same changes in calm weather, without those that failed. */
const takeInCalm = async (rows: readonly Row[], deeds: readonly Deed[]) => {
  const { app, send } = await openWorld(rows);
  const done = deeds.filter(({ isUndone }) => !isUndone);
  // Nobody can say what is meant when a failed change has thrown out an older one, or led to another.
  let isClear = !deeds.some(
    ({ isUndone }, index) =>
      isUndone && deeds.slice(0, index).some(({ isReplaceable }) => isReplaceable),
  );
  for (const { row, act, types, isDone } of done) {
    const actions = act(app);
    isClear &&= done.length === deeds.length || isEquals(getTypes(actions), types);
    send(
      actions.map(action =>
        getIsChange(row, action)
          ? listen(action, ({ kind }) => {
              // Only what the storm threw out stood in its way.
              isClear &&= !isDone || kind !== 'failed';
            })
          : action,
      ),
    );
    await settle(app);
  }
  const held = new Map(rows.map(row => [row, row.held(app)]));
  await app.close();
  return isClear ? held : undefined;
};

/**
 * A customer changes many things of one world, one soon after the other, on a bad network. In the end the
 * service holds what was meant, and the customer sees it.
 */
export const mixChanges = async (worlds: readonly (readonly Row[])[], seed: number) => {
  const random = createRandom(seed);
  const rows = random.pick(worlds).filter((_, index) => index === 0 || random.happens(0.7));
  const { deeds, diary, faults, held } = await takeInStorm(rows, mix(rows, random), random);
  const meant = (await takeInCalm(rows, deeds)) ?? held;
  faults.push(
    ...compare(
      rows,
      'the service holds',
      row => held.get(row),
      row => meant.get(row),
    ),
  );
  return { faults, diary };
};
