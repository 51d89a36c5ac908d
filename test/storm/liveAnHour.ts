import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { guestVotes } from '@/state/feed/guestVotes';
import { votesQueue } from '@/state/feed/votesQueue';
import type { AppState } from '@/state/kit';
import { aCustomer } from '../../service/builders/aCustomer';
import type { Service } from '../../service/startService';
import { eventually, startApp } from '../startApp';
import { createLedger } from './ledger';
import { openPhone } from './phone';
import { createRandom, type Random } from './random';

const VOTE = 'PUT /api/v1/post/vote';
const ROUTES = [VOTE, VOTE, 'GET /api/user/me/v2', 'POST /api/auth/token'] as const;
const PASSWORD = 'welcome1';
const EMAILS = ['ann@shop.test', 'bea@shop.test'];
const LOOKS = 8;
const STEPS = 150;

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

const REPLIES = {
  refuses: { status: 400, body: {} },
  breaks: { status: 503, body: 'Busy' },
  isLost: { connection: 'lost' },
  forgetsToAnswer: { connection: 'answerLost' },
  speaksNoJson: { body: '<html>Welcome to our hotel</html>' },
  saysNothing: { status: 200 },
} as const;

/** Something happens to the service, or between it and the phone. */
const changeWeather = (service: Service, random: Random, steps: { left: number }) => {
  const weather = random.weigh({ clears: 3, slows: 2, fails: 5, cuts: 1, vanishes: 1, expires: 2 });
  switch (weather) {
    case 'clears':
      service.clearAnswers();
      service.delay(0);
      return weather;
    case 'slows':
      service.delay(random.upTo(60));
      return weather;
    case 'fails': {
      const how = random.pick(Object.keys(REPLIES) as (keyof typeof REPLIES)[]);
      const route = random.pick(ROUTES);
      service.answer(route, { ...REPLIES[how], times: 1 + random.upTo(3) });
      return `${how}: ${route}`;
    }
    case 'cuts':
      service.loseConnections();
      return weather;
    case 'vanishes':
      steps.left = 1 + random.upTo(5);
      return weather;
    case 'expires':
      service.world.accounts.expireTokens();
      return weather;
  }
};

const getUnsent = (state: AppState): ReadonlySet<string> =>
  new Set([
    ...Object.keys(votesQueue.selectors.selectState(state).data),
    ...Object.values(guestVotes.selectors.selectVotesAndSkipped(state)).flat(),
  ]);

const getAccount = (state: AppState) => auth.selectors.selectEmail(state) ?? undefined;

/**
 * A customer's random hour: votes, changed votes and skips, as a guest and in two accounts, while the
 * connection and the service do their worst. In the end the sky clears and the app is opened anew.
 * Gives what went wrong, and the diary of the hour.
 */
export const liveAnHour = async (seed: number) => {
  const random = createRandom(seed);
  const app = await startApp();
  const { service, wrapper } = app;
  const { accounts, looks: allLooks, votes } = service.world;
  for (const email of EMAILS) {
    accounts.add(aCustomer({ email }), PASSWORD);
  }
  const looks = allLooks.slice(0, LOOKS).map(({ _id }) => _id);
  const diary: string[] = [];

  let { store } = app;
  const ledger = createLedger({
    getIsUnsent: look => getUnsent(store.getState()).has(look),
    getHeld: (email, look) => {
      const account = accounts.find(email);
      return account && votes.of(account).get(look);
    },
  });

  /** Sign-ins and sign-outs are the customer's, the service's, or an accident. */
  const follow = () => {
    let before = store.getState();
    return store.subscribe(() => {
      const now = store.getState();
      const getToken = credentials.selectors.selectAccessToken;
      const [was, is] = [getAccount(before), getAccount(now)];
      if (getToken(before) && !getToken(now)) {
        diary.push(`${was ?? 'nobody yet'} is signed out`);
        ledger.signOut(was, getUnsent(before));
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
  };
  const move = async (to: number) => {
    const left = looks[position];
    if (to === position || !left) {
      return;
    }
    position = to;
    // Going back to the first look is no skip.
    if (position !== 0) {
      ledger.vote(getAccount(store.getState()), left, 'skipped');
    }
    await phone.hand.showPage(position);
  };
  const vote = () => {
    const id = looks[position] as string;
    const direction = random.pick(['right', 'left'] as const);
    const kind = direction === 'right' ? 'recommended' : 'disapproved';
    ledger.vote(getAccount(store.getState()), id, kind);
    phone.hand.vote({ id, direction, interaction: 'swipe' });
    return `${direction} on ${id}`;
  };

  /** From another app: the customer's record is fetched anew. */
  const comeBack = () =>
    new Promise<unknown>(resolve => {
      const unsubscribe = store.subscribe(() => {
        if (!auth.selectors.selectLoading(store.getState())) {
          unsubscribe();
          resolve(undefined);
        }
      });
      store.dispatch(auth.creators.fetch());
    });

  const vanished = { left: 0 };
  for (let step = 0; step < STEPS; step++) {
    const act = random.weigh({
      vote: 10,
      moveOn: 12,
      goBack: 3,
      comeOrGo: 2,
      comeBack: 1,
      restart: 1,
      weather: 6,
    });
    switch (act) {
      case 'vote':
        diary.push(vote());
        break;
      case 'moveOn':
        await move((position + 1) % LOOKS);
        diary.push(`on to ${looks[position]}`);
        break;
      case 'goBack':
        await move(random.upTo(position));
        diary.push(`back to ${looks[position]}`);
        break;
      case 'comeOrGo':
        if (getAccount(store.getState())) {
          diary.push('signs out');
          phone.hand.signOut();
        } else {
          const email = random.pick(EMAILS);
          diary.push(`signs in as ${email}`);
          await phone.hand.signIn(email, PASSWORD);
        }
        break;
      case 'comeBack':
        if (getAccount(store.getState())) {
          diary.push('comes back from another app');
          void comeBack();
        }
        break;
      case 'restart':
        diary.push('restarts');
        await restart();
        break;
      case 'weather': {
        if (vanished.left === 0) {
          diary.push(`the service ${changeWeather(service, random, vanished)}`);
          if (vanished.left > 0) {
            await service.vanish();
          }
        }
        break;
      }
    }
    if (vanished.left > 0) {
      vanished.left -= 1;
      if (vanished.left === 0) {
        await service.comeBack();
      }
    }
    await wait(random.happens(0.5) ? 0 : random.upTo(2000));
  }

  service.clearAnswers();
  service.delay(0);
  if (vanished.left > 0) {
    await service.comeBack();
  }
  diary.push('the sky clears');
  if (getAccount(store.getState())) {
    // What finds the token expired is refused, and only the next request gets a new one.
    await comeBack();
  } else {
    await phone.hand.signIn(random.pick(EMAILS), PASSWORD);
  }
  await service.vanish();
  diary.push(`${vote()} in a tunnel`);
  await service.comeBack();
  // Healthy, but not always the first to be asked is the first to answer.
  for (const route of ROUTES) {
    service.answer(route, () => ({ delay: random.upTo(50) }));
  }
  diary.push('opens the app anew');
  await restart();

  let faults: string[] = [];
  try {
    await eventually(() => {
      expect([...getUnsent(store.getState())]).toEqual([]);
      expect(auth.selectors.selectLoading(store.getState())).toBe(false);
    });
    const account = accounts.find(getAccount(store.getState()) ?? '');
    await eventually(() =>
      expect(auth.selectors.selectUserTotalCredits(store.getState())).toBe(
        account?.user.totalCredits?.toFixed(2),
      ),
    );
  } catch (error) {
    faults = [String(error)];
  }
  unfollow();
  phone.close();
  await app.close();
  return { faults: [...faults, ...ledger.audit()], diary };
};
