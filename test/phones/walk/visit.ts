import type { RouteName } from '@/routes/names';
import { findTarget, getExample } from '../../routes/builtRoutes';
import type { Session } from './session';

/** A screen may have opened another over itself, or go back step by step. */
const MOST_STEPS_BACK = 5;

const open = async (session: Session, name: RouteName) => {
  const { scene, isGuest, navigate, getRoute, until, settle } = session;
  const { leadsTo, startsWith } = getExample(name);
  const welcome = [name, leadsTo, isGuest && !startsWith && 'SignIn'];
  if (!startsWith) {
    navigate(findTarget(name, scene));
  }
  await until(`${name} to open`, () => {
    const route = getRoute();
    return route && welcome.includes(route);
  });
  await settle();
};

const close = async ({ phone, goBack, leave, getRoute, until, settle }: Session) => {
  for (let step = 0; step < MOST_STEPS_BACK && getRoute() !== 'Feed'; step += 1) {
    // Some screens keep Android's back button from closing them.
    (step === 0 ? goBack : leave)();
    await settle();
  }
  await until(
    'the way back to the Feed',
    () => getRoute() === 'Feed' && !phone.views().some(({ props }) => props['role'] === 'dialog'),
  );
};

/** Opens a route with its example and closes it again. A guest may be asked to sign in instead. */
export const visit = async (session: Session, name: RouteName) => {
  await open(session, name);
  if (!getExample(name).startsWith) {
    await close(session);
  }
};
