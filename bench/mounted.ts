/*
 * Opens four screens on a phone that runs the release bundle, and counts what React has mounted in
 * each when its first content is committed. Each screen is opened twice from the same starting
 * screen, and only the second visit is counted. Between the two, the navigation state from before
 * the first tap is put back. The session takes one commit listener for its whole life, so it calls
 * through `look`, which each opening sets and clears.
 */
import { putInCart } from '../service/world/payments/seed';
import type { RouteName } from '../src/routes/names';
import type { Fiber, View } from '../test/phones/native/fabric';
import { findNavigator, startSession } from '../test/phones/walk/session';
import type { ReleaseBundle } from './modules';

type Way = {
  route: RouteName;
  /** The screen on which the tap falls. */
  from: { name: RouteName; params?: object };
  tap: RegExp;
  content: RegExp;
};

const WAYS: Readonly<Record<string, Way>> = {
  Cart: { route: 'VirtualCloset', from: { name: 'More' }, tap: /^Cart/, content: /^ClosetRow-/ },
  Shop: { route: 'NewDiscover', from: { name: 'More' }, tap: /^Shop$/, content: /^Dresses$/ },
  Profile: {
    route: 'Profile',
    from: { name: 'More' },
    tap: /^ProfileMyProfile$/,
    content: /^ProfileFollowers$/,
  },
  Product: {
    route: 'Product',
    from: { name: 'DiscoverMoreProducts', params: { label: 'Newest', query: { sort: 'new' } } },
    tap: /^ProductContainer$/,
    content: /^ProductTitle$/,
  },
};

/** By its test id, its label or its text. */
const find = (views: readonly View[], name: RegExp) =>
  ['testID', 'accessibilityLabel', 'text']
    .map(key => views.findLast(({ props }) => name.test(String(props[key]))))
    .find(view => view !== undefined);

const getRouteName = ({ memoizedProps }: Fiber) => Object(memoizedProps?.['route']).name;

/** What React has mounted for the route in which the view lies. */
const count = (view: View, route: RouteName) => {
  // Climbs to the nearest fiber that was given this route. A view outside the screen ends at the
  // root and gives undefined.
  let screen = view.fiber;
  while (getRouteName(screen) !== route) {
    if (!screen.return) {
      return undefined;
    }
    screen = screen.return;
  }
  const mounted = [screen];
  // The list grows while the loop runs, so this reaches the whole tree below the screen, level by
  // level.
  for (const fiber of mounted) {
    for (let child = fiber.child; child; child = child.sibling) {
      mounted.push(child);
    }
  }
  // A string type is a native view; everything else counts as a component.
  const views = mounted.filter(({ type }) => typeof type === 'string');
  return { components: mounted.length - views.length, views: views.length };
};

/** The components that a phone mounts between a tap and a screen's first content, and the views. */
export const countMounted = async (app: ReleaseBundle) => {
  let look: ((views: readonly View[]) => void) | undefined;
  const session = await startSession({ ...app, customer: 'signed-in' }, undefined, views =>
    look?.(views),
  );
  const { phone, scene, service, until, settle, navigate, getRoute } = session;
  for (const family of ['tilda-wrap-dress', 'isla-pleated-dress']) {
    putInCart(service.world, scene.account, family);
  }
  await until('the Feed', () => phone.find('PostContainer'));

  const open = async ({ route, from, tap, content }: Way) => {
    let counted: ReturnType<typeof count>;
    await until(`${from.name} to open`, () => getRoute() === from.name);
    const target = await until(`${tap}`, () => find(phone.views(), tap));
    await settle();
    // Set before the press, so that no commit is missed. The first count stays; a match outside
    // the route leaves it undefined, and the next commit is tried.
    look = views => {
      const view = counted ? undefined : find(views, content);
      counted ??= view && count(view, route);
    };
    phone.press(target);
    const found = await until(`${content}`, () => counted);
    look = undefined;
    await settle();
    return found;
  };

  const counts: ({ name: string } & NonNullable<ReturnType<typeof count>>)[] = [];
  for (const [name, way] of Object.entries(WAYS)) {
    navigate(way.from);
    await until(`${way.from.name} to open`, () => getRoute() === way.from.name);
    // Taken before the tap, while the starting screen is still the current one.
    const kept = JSON.stringify(findNavigator(phone)?.getRootState());
    // The first visit loads the data. A tab gets a new key: it is then built anew.
    await open(way);
    // Every entry with the route's name is cut down to a name and a new key, which drops its
    // params and nested state too.
    const state = JSON.parse(kept, (_, value) =>
      value?.name === way.route ? { name: way.route, key: `${way.route}-again` } : value,
    );
    findNavigator(phone)?.resetRoot(Object(phone.adopt(state)));
    counts.push({ name, ...(await open(way)) });
  }
  await session.close();
  return counts;
};
