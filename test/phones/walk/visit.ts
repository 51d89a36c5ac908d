import type { RouteName } from '@/routes/names';
import { stateActionType } from '@/state/kit/actionTypes';
import { getExample, openExample } from '../../routes/routes';
import type { Session } from './session';

/** A screen may have opened another over itself, or go back step by step. */
const MOST_STEPS_BACK = 5;

const hasDialog = ({ phone }: Session) =>
  phone.views().some(({ props }) => props['role'] === 'dialog');

const seeCard = async (session: Session, name: RouteName) => {
  // It may do its work and close by itself.
  await session.until(`the card ${name}`, () => hasDialog(session));
  await session.settle();
  session.dispatch({ type: stateActionType('modal', 'close') });
};

const seeRoute = async (session: Session, name: RouteName) => {
  const { isGuest, getRoute, until, settle } = session;
  const { leadsTo, startsWith } = getExample(name);
  const welcome = [name, leadsTo, isGuest && !startsWith && 'SignIn'];
  await until(`${name} to open`, () => {
    const route = getRoute();
    return route && welcome.includes(route);
  });
  await settle();
};

export const returnToFeed = async (session: Session) => {
  const { goBack, leave, getRoute, until, settle } = session;
  for (let step = 0; step < MOST_STEPS_BACK && getRoute() !== 'Feed'; step += 1) {
    // Some screens keep Android's back button from closing them.
    (step === 0 ? goBack : leave)();
    await settle();
  }
  await until('the way back to the Feed', () => getRoute() === 'Feed' && !hasDialog(session));
};

/** Opens a route with its example and closes it again. A guest may be asked to sign in instead. */
export const visit = async (session: Session, name: RouteName) => {
  const { card, startsWith, staysOpen } = getExample(name);
  await openExample(name, session.scene, session);
  await (card ? seeCard : seeRoute)(session, name);
  if (!startsWith && !staysOpen) {
    await returnToFeed(session);
  }
};
