// Walks through the app in the phones' real bundles. README.md beside this file says how.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { ROUTES } from '../routes/routes';
import { BUILDS, type Build, compileToBytecode, exportBundles } from './bundles';
import { PLATFORMS } from './native/device';
import type { Outcome, Plan } from './walk/main';
import { CUSTOMERS } from './walk/session';

const MOST_LINES_OF_A_FAULT = 10;

/**
 * parseArgs is strict by default: an option that is not listed here throws before anything is
 * bundled.
 */
const { values } = parseArgs({
  options: {
    platform: { type: 'string' },
    build: { type: 'string' },
    as: { type: 'string' },
    routes: { type: 'string' },
    seeds: { type: 'string' },
    keep: { type: 'boolean' },
  },
});

/**
 * Takes a list such as "ios,android" and keeps its order. A name that is not known ends the
 * process with status 1, before any bundle is written. Without the option, the fallback is
 * returned, which is the whole list unless the caller narrows it.
 */
const choose = <Name extends string>(
  option: 'platform' | 'build' | 'as' | 'routes',
  known: readonly Name[],
  otherwise = known,
) =>
  values[option]?.split(',').map(wanted => {
    const found = known.find(name => name === wanted);
    if (!found) {
      console.error(`--${option} knows no "${wanted}", only: ${known.join(', ')}`);
      process.exit(1);
    }
    return found;
  }) ?? otherwise;

/** The browser goes the Android way, so iOS has more code that meets bad answers only here. */
const DAMAGED_OS = 'ios';

const { seeds } = values;
/**
 * Naming a platform, a build, a customer, routes or seeds makes the run quick; --keep does not
 * count.
 */
const isQuick = Boolean(values.platform ?? values.build ?? values.as ?? values.routes ?? seeds);
/**
 * In a quick run, what was not named shrinks to its first entry. With only --build release, that
 * is one platform and one customer, but still all routes, which are not narrowed below.
 */
const narrow = <Name>(all: readonly Name[]) => (isQuick ? all.slice(0, 1) : all);
const platforms = choose('platform', PLATFORMS, seeds ? [DAMAGED_OS] : narrow(PLATFORMS));
const builds = choose('build', BUILDS, narrow(BUILDS));
const customers = choose('as', CUSTOMERS, seeds ? CUSTOMERS : narrow(CUSTOMERS));
const routes = choose('routes', ROUTES);

const shorten = (fault: string) =>
  fault
    .split('\n')
    .slice(0, MOST_LINES_OF_A_FAULT)
    .map(line => `    ${line.slice(0, 400)}`)
    .join('\n');

/**
 * Each walk gets a process of its own, so several can go on at once. The plan travels as a JSON
 * argument, so it can hold plain data only.
 */
const walk = async (build: Build, plan: Plan) => {
  const title = `${plan.os}, ${build}, ${plan.customer}${plan.seed === undefined ? '' : `, seed ${plan.seed}`}`;
  const child = fork(path.join(__dirname, 'walk/main.ts'), [JSON.stringify(plan)]);
  const outcomes: Outcome[] = [];
  child.on('message', (outcome: Outcome) => {
    outcomes.push(outcome);
    if (outcome.faults.length > 0) {
      console.log(`FAILED  ${title}: ${outcome.step}\n${outcome.faults.map(shorten).join('\n')}`);
    }
  });
  // The status is null when a signal ended the child, which counts as a failure below. If the
  // child cannot be started, once rejects and the error reaches the catch at the end.
  const [status] = await once(child, 'close');
  const failed = outcomes.filter(({ faults }) => faults.length > 0).map(({ step }) => step);
  if (status !== 0) {
    failed.push('the walk itself');
  } else if (outcomes.length === 0) {
    // A walk without a single step ends with status 0 too, and would otherwise be reported as
    // passed.
    failed.push('nothing to walk: these routes need --as guest');
  }
  return { title, failed, count: outcomes.length };
};

type Result = Awaited<ReturnType<typeof walk>>;

/** One after the other: there may be many. */
const walkSeeds = async (build: Build, plan: Plan) => {
  // "--seeds 3,7" gives two walks, the second starting when the first has ended. Without the
  // option, the one seed is 1.
  const results: Result[] = [];
  for (const seed of (seeds ?? '1').split(',')) {
    results.push(await walk(build, { ...plan, seed: Number(seed), withBasics: false }));
  }
  return results;
};

const check = async (folder: string) => {
  // Walks are collected without being awaited, so those of one build already run while the next
  // build is being bundled.
  const walks: Promise<Result | Result[]>[] = [];
  for (const build of builds) {
    const bundles = await exportBundles({ build, platforms, folder: path.join(folder, build) });
    if (build === 'release' && !isQuick) {
      await Promise.all(bundles.map(({ bundle }) => compileToBytecode(bundle)));
    }
    // A release differs from development in the same way on both platforms: one is walked.
    for (const { os, bundle } of build === 'release' && !isQuick ? bundles.slice(0, 1) : bundles) {
      for (const customer of customers) {
        const plan = { os, bundle, customer, routes, withBasics: !values.routes };
        if (!seeds) {
          walks.push(walk(build, plan));
        }
        // With --seeds, the damaged walks replace the plain ones. A full run adds them to the
        // plain ones, for the development build on one platform.
        if (seeds || (!isQuick && build === 'development' && os === DAMAGED_OS)) {
          walks.push(walkSeeds(build, plan));
        }
      }
    }
  }
  for (const { title, failed, count } of (await Promise.all(walks)).flat()) {
    if (failed.length > 0) {
      console.log(`FAILED  ${title}: ${failed.join(', ')}`);
      // Sets the code instead of exiting, so the remaining results are still printed and the
      // folder is still cleaned up.
      process.exitCode = 1;
    } else {
      console.log(`passed  ${title} (${count} steps)`);
    }
  }
};

const folder = mkdtempSync(path.join(tmpdir(), 'ostivan-phones-'));
check(folder)
  .catch(error => {
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  })
  .finally(() =>
    values.keep ? console.log(`The bundles are in ${folder}`) : rmSync(folder, { recursive: true }),
  );
