// The walk on damaged answers. No step knows what it will see: it fails on the app's own complaints.
import type { RouteName } from '@/routes/names';
import { stateActionType } from '@/state/kit/actionTypes';
import { createDamage } from '../../badAnswers/damage';
import { sendEvents } from '../../badAnswers/events';
import { listWalked, ROUTES_PER_START } from '../../badAnswers/plan';
import { openExample } from '../../routes/routes';
import type { Step } from './basics';
import { isLinked, makeLink } from './links';
import type { Session } from './session';
import { signIn } from './signIn';

const TAPS = 100;

/**
 * The text for the damage holds the name of the step that follows, so the starts within one walk
 * do not share the same text. Only the navigator and the end of the splash are awaited, since
 * damaged answers may leave the Feed without cards.
 */
export const startDamaged = (seed: number, before: string): Step => ({
  name: `the start before ${before}`,
  async run({ phone, service, until, settle, getRoute }) {
    service.distort(createDamage(`${seed} before ${before}`));
    await until('the splash to go', () => getRoute() && !phone.find('Splash'));
    await settle();
  },
});

export const listDamagedSteps = (seed: number, routes: readonly RouteName[], isGuest: boolean) => {
  // Wraps an act so that it begins and ends at the same place. The place is marked before the act
  // can navigate, and an open modal is closed before going back.
  const step = (name: string, act: (session: Session) => unknown): Step => ({
    name,
    async run(session) {
      const returnToFeed = session.markPlace();
      session.service.distort(createDamage(`${seed} ${name}`));
      await act(session);
      await session.settle();
      session.dispatch({ type: stateActionType('modal', 'close') });
      returnToFeed();
    },
  });

  const visits = listWalked(routes, isGuest).map(name =>
    step(name, async session => {
      await openExample(name, session.scene, session);
      // The screen gets its first answers before the events arrive; the wrapper settles again
      // after them.
      await session.settle();
      sendEvents(session.scene, name);
    }),
  );
  const links = listWalked(routes, isGuest)
    .filter(isLinked)
    .map(name =>
      step(`the link to ${name}`, ({ scene, tapNotification }) =>
        tapNotification({ type: 'deeplink', url: makeLink(name, scene) }),
      ),
    );
  const pushes = step('damaged push notifications', ({ scene, tapNotification }) => {
    // Made once, outside the loop: the taps share one damage function instead of each beginning
    // again from the same text.
    const damage = createDamage(`${seed}`);
    for (let tap = 0; tap < TAPS; tap += 1) {
      tapNotification(damage({ type: 'deeplink', url: makeLink('VirtualCloset', scene) }, 'push'));
    }
  });
  const signingIn = step('signing in', session => {
    session.navigate({ name: 'SignIn' });
    return signIn(session, 'SignInWithEmailButton', session.scene.account);
  });

  // Signing in comes last, because after it the customer is no longer a guest. If ROUTES_PER_START
  // were 10, the steps at index 9 and 19 would be marked, and the app started anew after them.
  return [...visits, ...links, pushes, ...(isGuest ? [signingIn] : [])].map((one, index) => ({
    ...one,
    staysOpen: (index + 1) % ROUTES_PER_START === 0,
  }));
};
