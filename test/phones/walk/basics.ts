import assert from 'node:assert/strict';
import { setTimeout as rest } from 'node:timers/promises';
import type { postPhoto } from '@/api/endpoints/posts';
import { TEST_IDS } from '@/theme/ids';
import { getLineage, type View } from '../native/fabric';
import type { Session } from './session';

export type Step = {
  name: string;
  run: (session: Session) => Promise<unknown>;
  /** Gives the step a start of the app of its own, with this persisted state. */
  stored?: object;
  /** It does not end at the Feed, so the next step needs a new start. */
  staysOpen?: boolean;
};

export const waitForFeed = ({ phone, until }: Session) =>
  until('the Feed', () => phone.find('upvoteButton') && !phone.find('Splash'));

/** For a phone that has just been started. */
export const SLOW_START: Step = {
  name: 'the tab bar and the services do not wait for the feed',
  async run({ phone, service, until, getRoute }) {
    service.delay(60_000);
    await until('the navigator', getRoute);
    const hasTabBar = phone.views().some(({ props }) => props['role'] === 'tablist');
    assert(hasTabBar, 'The tab bar did not come with the navigator');
    await until('the services', () => service.requestsTo('GET /api/v1/post/vote-policy').length);
    assert(!phone.find('PostContainer'), 'The feed was not held back');
  },
};

/** For a signed-in customer's phone that has started the app behind the lock, for an upload's end. */
export const LOCKED_START: Step = {
  name: 'a start behind the lock waits, and signs nobody out',
  async run(session) {
    const { phone, service, until, getRoute } = session;
    // Longer than the app's own tries to read the keychain.
    await rest(1500);
    assert(!getRoute(), 'The app did not wait');
    phone.unlock();
    await waitForFeed(session);
    await until('the customer', () => service.requestsTo('GET /api/user/me/v2').length);
  },
};

/** The commands that turned the deck's page. */
const getTurns = ({ phone }: Session) =>
  phone.calls.filter(({ target, args }) => target === TEST_IDS.swiper && args[2] === true);

/** Does something to the vote button of the card in front, and expects a vote of it. */
const vote = async (session: Session, act: (button: View) => void) => {
  const { phone, service, isGuest, until, settle } = session;
  const countVotes = () => service.requestsTo('PUT /api/v1/post/vote').length;
  const [votes, turns] = [countVotes(), getTurns(session).length];
  await settle();
  act(await until('a card', () => phone.findAll('upvoteButton')[turns]));
  await until('the page to turn', () => getTurns(session).length > turns);
  await until('the vote to reach the service', () => isGuest || countVotes() > votes);
};

const openSheet = async ({ phone, isGuest, navigate, until, settle }: Session) => {
  const findSheet = () => phone.views().findLast(({ props }) => props['role'] === 'dialog');
  navigate({ name: isGuest ? 'ForgotPassword' : 'ChangeEmail' });
  await until('the sheet', findSheet);
  await settle();
  return findSheet;
};

/** What every customer does, whichever screens there are. Each begins and ends at the Feed. */
export const BASICS: readonly Step[] = [
  {
    name: 'a swipe votes',
    run: session =>
      vote(session, button => {
        assert(session.phone.drag(button, { x: 240 }), 'No pan lies over the card');
      }),
  },
  { name: 'a vote button votes', run: session => vote(session, session.phone.press) },
  {
    name: 'a sheet is pulled away',
    async run(session) {
      const { phone, until, getRoute } = session;
      const findSheet = await openSheet(session);
      const sheet = await until('the sheet', findSheet);
      const content = phone.views().findLast(view => getLineage(view).includes(sheet));
      assert(content && phone.drag(content, { y: 300 }), 'No pan lies over the sheet');
      await until('the sheet to go', () => getRoute() === 'Feed' && !findSheet());
    },
  },
  {
    name: 'going back closes a sheet',
    async run(session) {
      const findSheet = await openSheet(session);
      session.goBack();
      await session.until('the sheet to go', () => session.getRoute() === 'Feed' && !findSheet());
    },
  },
  {
    name: 'an event comes over the socket',
    async run({ phone, service, until }) {
      const message = 'That was too long.';
      service.tell('messageError', { error: { message } });
      await until('its notice', () => phone.getTexts().includes(message));
    },
  },
  {
    name: 'a tapped notification opens its link',
    async run({ tapNotification, markPlace, until, settle, getRoute }) {
      const returnToFeed = markPlace();
      tapNotification({ type: 'deeplink', url: 'ostivan://shop/brands' });
      await until('the Shop', () => getRoute() === 'NewDiscover');
      returnToFeed();
      await settle();
    },
  },
  {
    name: 'a form carries a picked file',
    async run({ phone, service }) {
      const photo = { uri: 'file:///photos/1.jpg', name: 'look.jpg', type: 'image/jpeg' };
      phone.files.set(photo.uri, Buffer.from('pixels'));
      service.answer('POST /api/v2/post', { posts: [] });
      const answer = await phone.findExport<typeof postPhoto>('postPhoto')({ photo, items: [] });
      assert(answer.ok, `It was not sent: ${!answer.ok && answer.originalError}`);
      const { photo: sent } = Object(service.requestsTo('POST /api/v2/post')[0]?.body);
      assert(sent instanceof File, 'The service got no file');
      assert.deepEqual(
        [sent.name, sent.type, await sent.text()],
        [photo.name, photo.type, 'pixels'],
      );
      service.clearAnswers();
    },
  },
];
