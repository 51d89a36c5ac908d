import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { CHUNK_SIZE, guestVotes } from '@/state/feed/guestVotes';
import { votesQueue } from '@/state/feed/votesQueue';
import type { AppState } from '@/state/kit';
import { aCustomer } from '../../../service/builders/aCustomer';
import { aPost } from '../../../service/builders/aPost';
import { eventually, startApp } from '../../startApp';
import { createRandom } from '../random';
import { wait } from '../runStorm';
import { createWeather } from '../weather';
import { createLedger } from './ledger';
import { openPhone } from './phone';

const PASSWORD = 'welcome1';
const EMAILS = ['ann@shop.test', 'bea@shop.test'];
/** Few, so that votes, changed votes and skips meet on the same look. */
const LOOKS = 8;
/** More than fit into one request when a guest signs in. */
const SPREE = Array.from({ length: CHUNK_SIZE + 20 }, (_, i) => `spree-${i}`);
const FRESH_LOOK = 'fresh';
const STEPS = 150;
const VOTE = 'PUT /api/v1/post/vote';
const CUSTOMER = 'GET /api/user/me/v2';

const { selectAccessToken } = credentials.selectors;
const selectAccount = (state: AppState) => auth.selectors.selectEmail(state) ?? undefined;
const selectUnsent = (state: AppState): ReadonlySet<string> =>
  new Set([
    ...Object.keys(votesQueue.selectors.selectState(state).data),
    ...Object.values(guestVotes.selectors.selectVotesAndSkipped(state)).flat(),
  ]);

/**
 * A customer's random hour: votes, changed votes and skips, as a guest and in two accounts, while the
 * connection and the service do their worst. In the end the sky clears and the app is opened anew.
 * Gives what is wrong then, and the diary of the hour.
 */
export const liveAnHour = async (seed: number) => {
  const random = createRandom(seed);
  const app = await startApp();
  const { service, wrapper } = app;
  const { accounts, votes } = service.world;
  for (const email of EMAILS) {
    accounts.add(aCustomer({ email }), PASSWORD);
  }
  const looks = service.world.looks.slice(0, LOOKS).map(({ _id }) => _id);
  service.world.looks.push(...[...SPREE, FRESH_LOOK].map(_id => aPost({ _id })));
  const weather = createWeather(service, random, [VOTE, VOTE, CUSTOMER, 'POST /api/auth/token']);
  const diary: string[] = [];

  let { store } = app;
  const getAccount = () => selectAccount(store.getState());
  const ledger = createLedger({
    getIsUnsent: look => selectUnsent(store.getState()).has(look),
    getHeld: (email, look) => {
      const account = accounts.find(email);
      return account && votes.of(account).get(look);
    },
  });

  /** Sign-ins and sign-outs are the customer's doing, the service's, or an accident. */
  const follow = () => {
    let before = store.getState();
    return store.subscribe(() => {
      const now = store.getState();
      const [was, is] = [selectAccount(before), selectAccount(now)];
      // A guest whose sign-in fails halfway loses the tokens, and nothing else.
      if (was && selectAccessToken(before) && !selectAccessToken(now)) {
        diary.push(`${was} is signed out`);
        ledger.signOut(was, selectUnsent(before));
      } else if (is && !was) {
        diary.push(`${is} is signed in`);
        ledger.signIn(is);
      }
      before = now;
    });
  };
  let unfollow = follow();
  let phone = openPhone(wrapper, looks);
  let position = 0;

  const restart = async () => {
    phone.close();
    unfollow();
    store = await app.restart();
    unfollow = follow();
    phone = openPhone(wrapper, looks);
    position = 0;
    return 'opens the app anew';
  };
  const moveTo = async (to: number) => {
    const left = looks[position];
    if (left && to !== position) {
      position = to;
      // Going back to the first look is no skip.
      if (to !== 0) {
        ledger.give(getAccount(), left, 'skipped');
      }
      await phone.hand.showPage(to);
    }
    return `looks at ${looks[position]}`;
  };
  const voteOn = (id: string) => {
    const direction = random.pick(['right', 'left'] as const);
    ledger.give(getAccount(), id, direction === 'right' ? 'recommended' : 'disapproved');
    phone.hand.vote({ id, direction, interaction: 'swipe' });
    return `swipes ${id} to the ${direction}`;
  };
  const vote = () => voteOn(looks[position] ?? '');
  const goOnSpree = () => {
    SPREE.forEach(voteOn);
    return `swipes ${SPREE.length} looks in a row`;
  };
  const signIn = async () => {
    const email = random.pick(EMAILS);
    await phone.hand.signIn(email, PASSWORD);
    return `has tried to sign in as ${email}`;
  };
  const signOut = () => {
    phone.hand.signOut();
    return 'signs out';
  };
  /** From another app: the customer's record is refetched. */
  const comeBack = (onEnd?: () => void) => {
    if (getAccount()) {
      store.dispatch(auth.creators.fetch({ onSuccess: onEnd, onError: onEnd }));
    }
    return 'comes back to the app';
  };

  const steps = {
    vote,
    spree: () => (getAccount() ? vote() : goOnSpree()),
    moveOn: () => moveTo((position + 1) % LOOKS),
    goBack: () => moveTo(random.upTo(position)),
    comeOrGo: () => (getAccount() ? signOut() : signIn()),
    comeBack: () => comeBack(),
    restart,
    change: weather.change,
  };
  for (let step = 0; step < STEPS; step++) {
    const name = random.weigh({
      vote: 10,
      spree: 1,
      moveOn: 12,
      goBack: 3,
      comeOrGo: 2,
      comeBack: 1,
      restart: 1,
      change: 6,
    });
    diary.push(await steps[name]());
    await weather.pass();
    await wait(random.happens(0.5) ? 0 : random.upTo(2000));
  }

  diary.push(await weather.clear());
  // Whatever is still on its way ends.
  await wait(10_000);
  if (getAccount()) {
    // A request that finds its token expired is refused: only the next one refreshes it.
    await new Promise<void>(resolve => comeBack(resolve));
  } else {
    diary.push(await signIn());
  }
  diary.push(await weather.inTunnel(vote));
  weather.mixUpAnswers();
  diary.push(await restart());

  const getCreditsHeld = () => accounts.find(getAccount() ?? '')?.user.totalCredits ?? 0;
  const expectAgreement = () => {
    const state = store.getState();
    expect([...selectUnsent(state)]).toEqual([]);
    expect(votesQueue.selectors.selectIsSending(state)).toBe(false);
    expect(auth.selectors.selectLoading(state)).toBeFalsy();
    expect(auth.selectors.selectUserTotalCredits(state)).toBe(getCreditsHeld().toFixed(2));
  };

  const faults: string[] = [];
  try {
    await eventually(expectAgreement);
    // Those credits came with the customer's record. These the app has to add up itself.
    const credits = getCreditsHeld();
    const fetches = service.requestsTo(CUSTOMER).length;
    diary.push(voteOn(FRESH_LOOK));
    await eventually(expectAgreement);
    expect(getCreditsHeld()).toBeGreaterThan(credits);
    expect(service.requestsTo(CUSTOMER)).toHaveLength(fetches);
  } catch (error) {
    faults.push(String(error));
  }
  unfollow();
  phone.close();
  await app.close();
  return { faults: [...faults, ...ledger.audit()], diary };
};
