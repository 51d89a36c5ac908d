// One walk: one bundle, one kind of customer. It is a process of its own, started by ../run.ts.
import type { RouteName } from '@/routes/names';
import { getExample } from '../../routes/routes';
import { listDamagedSteps, startDamaged } from './badAnswers';
import { BASICS, LOCKED_START, SLOW_START, type Step, waitForFeed } from './basics';
import { SIGN_IN_AT_THE_WALL } from './intro';
import { LINK_WITHOUT_CONNECTION, listLinkSteps } from './links';
import { CAMERA_STEPS } from './review';
import { type Session, type Setting, startSession } from './session';
import { HOST_A_SHOW } from './show';
import { visit } from './visit';

export type Plan = Setting & { routes: readonly RouteName[]; withBasics: boolean };
export type Outcome = { step: string; faults: readonly string[] };

const plan: Plan = JSON.parse(process.argv[2] ?? '');
process.once('disconnect', () => process.exit(1));

/** Runs a step and reports it. What the app itself complained of says more than a wait in vain. */
const take = async (session: Session, { name, run }: Step) => {
  const failures = await run(session).then(
    () => [],
    (error: unknown) => [String(error)],
  );
  const complaints = [...new Set(session.phone.faults.splice(0))];
  const outcome: Outcome = { step: name, faults: complaints.length > 0 ? complaints : failures };
  await new Promise(sent => process.send?.(outcome, sent));
  return outcome.faults.length === 0;
};

const isGuest = plan.customer === 'guest';

const listSteps = (): Step[] => {
  const basics = isGuest
    ? [...BASICS, LINK_WITHOUT_CONNECTION, SIGN_IN_AT_THE_WALL]
    : [...BASICS, LINK_WITHOUT_CONNECTION, ...CAMERA_STEPS, HOST_A_SHOW];
  const visits = plan.routes
    .filter(name => isGuest || !getExample(name).isForGuests)
    .map(
      (name): Step => ({
        name,
        run: session => visit(session, name),
        stored: getExample(name).startsWith,
        staysOpen: getExample(name).staysOpen,
      }),
    );
  return [...(plan.withBasics ? basics : []), ...visits, ...listLinkSteps(plan.routes)];
};

const walk = async () => {
  const { seed, routes, withBasics } = plan;
  if (withBasics) {
    const slow = await startSession(plan);
    await take(slow, SLOW_START);
    await slow.close();
    if (!isGuest) {
      const locked = await startSession({ ...plan, isLocked: true });
      await take(locked, LOCKED_START);
      await locked.close();
    }
  }

  // The app starts anew after a failure, so that one fault does not fail all that follows.
  let session: Session | undefined;
  for (const step of seed === undefined ? listSteps() : listDamagedSteps(seed, routes, isGuest)) {
    if (!session || step.stored) {
      await session?.close();
      session = await startSession(plan, step.stored);
      const start =
        seed === undefined ? { name: 'start', run: waitForFeed } : startDamaged(seed, step.name);
      if (!step.stored && !(await take(session, start))) {
        return;
      }
    }
    if (!(await take(session, step)) || step.stored || step.staysOpen) {
      await session.close();
      session = undefined;
    }
  }
};

walk().then(
  () => process.exit(0),
  error => {
    console.error(error);
    process.exit(1);
  },
);
