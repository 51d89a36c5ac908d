/*
 * Checks that a link handed to the running app opens the screen it names. A table holds, for each
 * linked route, how to build its path from the scene, which text proves the right content, and
 * whether a guest may see it. The steps made from it begin at the Feed, emit the link as a device
 * event, sign a guest in where needed, and go back to the Feed. One more step opens a link while
 * the service is away. The walk on damaged answers builds its links from the same table.
 */
import assert from 'node:assert/strict';
import { LINKING, type LinkedRoute } from '@/navigation/links/paths';
import type { RouteName } from '@/routes/names';
import { SIGN_OUT } from '@/state/kit/actionTypes';
import { hashOf } from '../../../service/builders/ids';
import { putInCart } from '../../../service/world/payments/seed';
import { getExample } from '../../routes/routes';
import type { Scene } from '../../routes/scene';
import { aBoxAtHome } from '../../routes/situations';
import { type Step, waitForFeed } from './basics';
import type { Session } from './session';
import { signIn } from './signIn';
import { returnToFeed } from './visit';

/**
 * An empty entry stands for the strictest defaults: the pattern serves as the path, no text is
 * checked, and a guest has to sign in.
 */
type Link = Pick<Step, 'stored'> & {
  /** Without one, the route's pattern is a path as it stands. */
  path?: (scene: Scene) => string;
  /** A text of the screen, which proves that it found what the path names. */
  shows?: (scene: Scene) => string | null | undefined;
  /** A guest gets there without signing in. */
  isPublic?: boolean;
};

/** The Feed has not drawn it yet. */
const lastLook = ({ world }: Scene) => world.looks.findLast(({ item }) => item);
const brandName = ({ world }: Scene) => world.shop.brands.at(-1)?.name;

/**
 * The Record type demands an entry for every linked route, so a new one does not compile until it
 * is described here. isLinked relies on that when it looks a name up in this table.
 */
const LINKS: Record<LinkedRoute, Link> = {
  Feed: {
    // Two hashes follow each other without a separator: first the look, then the user.
    path: scene => `feed/${hashOf(lastLook(scene)?._id ?? '')}${hashOf(scene.userId ?? '')}`,
    shows: scene => lastLook(scene)?.item?.description,
    isPublic: true,
  },
  PhotoStack: {},
  More: {},
  Brand: { path: scene => `brand/${brandName(scene)}`, shows: brandName, isPublic: true },
  CustomBox: { path: () => 'get-my-box/summer', shows: () => 'Long summer evenings' },
  NewDiscover: { path: () => 'shop/brands', isPublic: true },
  VirtualCloset: { isPublic: true },
  ConfirmOrderSummary: {
    // Making this link changes the world: the cart is filled when makeLink is called, not when the
    // table is read, and again with each further call.
    path: ({ world, account }) => {
      putInCart(world, account);
      return 'checkout';
    },
    // An app that knows the cart as empty leaves the checkout at once.
    stored: {},
  },
  Wizard: {},
  Chat: {},
  MyCredits: { isPublic: true },
  ForgotPassword: { path: () => 'user/new-password/code', isPublic: true },
  UserProfile: {
    // The path and the text below must pick the same person, here the last one, or the check would
    // wait for somebody else's description.
    path: ({ world }) => `user/${hashOf(world.people.at(-1)?._id ?? '')}`,
    shows: ({ world }) => world.people.at(-1)?.bioDescription,
    isPublic: true,
  },
  PaymentInformation: {},
  GiftCard: { path: () => 'redeem-card/GIFT10', shows: () => 'GIFT10' },
  Shipping: {},
  BodyMeasurements: {},
  HowOthersWearIt: {
    path: ({ postId }) => `how-others-wear-it/${hashOf(postId)}`,
    isPublic: true,
  },
  Profile: { path: () => 'profile' },
  Collection: {
    path: ({ world }) => `collection/${world.shop.collections[0]?.id}`,
    shows: ({ world }) => world.shop.collections[0]?.name,
    isPublic: true,
  },
  SignIn: { isPublic: true },
  DiscoverMoreLives: { isPublic: true },
  Invite: {},
  NotificationCenter: {},
  PayoutModal: {},
  MyCreditsEarnings: {},
  Feedback: { path: scene => `order/${aBoxAtHome(scene).orderId}` },
};

export const isLinked = (name: RouteName): name is LinkedRoute => name in LINKS;

export const makeLink = (name: LinkedRoute, scene: Scene) =>
  `ostivan://${LINKS[name].path?.(scene) ?? LINKING[name]}`;

export const LINK_WITHOUT_CONNECTION: Step = {
  name: 'a link that finds no connection opens when the customer tries again',
  async run({ phone, service, scene, until, settle, getRoute }) {
    // The service has to be gone before the link is emitted, or the look could load and the
    // failure would not appear.
    await service.vanish();
    await until('the navigator', getRoute);
    phone.emitDeviceEvent('url', { url: makeLink('Feed', scene) });
    await until('the failure', () => phone.find('feedError'));
    await settle();
    phone.press(await until('the button', () => phone.find('feedErrorButton')));
    await service.comeBack();
    const text = LINKS.Feed.shows?.(scene) ?? '';
    await until(`"${text}"`, () => phone.getTexts().includes(text));
  },
  stored: {},
};

/**
 * Follows one link from the Feed and back. The order matters: the link is emitted while a guest is
 * still signed out, and it is not sent again after signing in, so the app itself has to remember
 * where it led.
 */
const follow = async (session: Session, name: LinkedRoute) => {
  const { phone, scene, isGuest, dispatch, getRoute, until, settle } = session;
  const { shows, isPublic } = LINKS[name];
  const { leadsTo, isForGuests } = getExample(name);
  await waitForFeed(session);
  phone.emitDeviceEvent('url', { url: makeLink(name, scene) });

  // A screen meant for guests must not open for a signed-in customer. The phone is still at the
  // Feed then, so there is nothing to go back from.
  if (isForGuests && !isGuest) {
    await settle();
    return assert.equal(getRoute(), 'Feed');
  }
  const mustSignIn = isGuest && !isPublic;
  if (mustSignIn) {
    await signIn(session, 'SignInWithEmailButton', scene.account);
  }
  // Some routes pass the customer on to another one, and either counts as open. Without leadsTo,
  // both entries are the same name.
  const isOpen = () => [name, leadsTo ?? name].some(route => route === getRoute());
  await until(`${name} to open`, isOpen);
  await settle();
  if (shows) {
    const text = shows(scene);
    // A missing text does not satisfy the condition, so a scene that lacks the item cannot pass
    // unnoticed.
    await until(`"${text}"`, () => text && phone.getTexts().includes(text));
  }
  // Asked a second time, because a screen can open and then be replaced while the app settles.
  assert(isOpen(), `${name} gave way to ${getRoute()}`);
  await returnToFeed(session);
  // The next step expects a guest again, so the sign-in is undone once the phone is back at the
  // Feed.
  if (mustSignIn) {
    dispatch({ type: SIGN_OUT });
    await settle();
  }
};

/** For each route that has a link: the phone hands it over, and a guest signs in where they must. */
export const listLinkSteps = (routes: readonly RouteName[]) =>
  routes.filter(isLinked).map(
    (name): Step => ({
      name: `the link to ${name}`,
      run: session => follow(session, name),
      stored: LINKS[name].stored,
    }),
  );
