/**
 * Checks how the browser's links turn the page's address into a first event and clear it from the
 * address bar. Each test builds a fake window, which load makes global before it requires a fresh
 * copy of the module and collects what a subscriber is told. The phone's window is put back after
 * each test.
 */
type Door = typeof import('./index.web');

const makeWindow = (href: string) => {
  const { pathname, search } = new URL(href);
  const view = {
    location: { href, pathname, search },
    history: { state: { kept: true }, replaceState: jest.fn() },
  };
  // The loose type lets a test put another page, or one that throws, around the frame.
  return { ...view, parent: view as object };
};

/** Opens the page at this address; in a wide window it stands in a frame of another. */
const load = (view: ReturnType<typeof makeWindow>) => {
  Object.assign(globalThis, { window: view });
  let door: Door | undefined;
  // The module remembers that the start was told. Sharing one copy would leave later tests without
  // a first event.
  jest.isolateModules(() => {
    door = require('./index.web');
  });
  const events: unknown[] = [];
  const { links } = door as Door;
  const stop = links.subscribe(event => events.push(event));
  return { links, events, stop };
};

const { window: phoneWindow } = globalThis;
afterEach(() => Object.assign(globalThis, { window: phoneWindow }));

test('the first address is a link, told once, and leaves the address bar', () => {
  const href = 'https://mivo.test/user/new-password/tok123?a=b';
  const page = makeWindow(href);
  // Both windows have the same address, which is what lets the frame clear the bar of the page
  // around it.
  const frame = { ...makeWindow(href), parent: page };
  const { links, events } = load(frame);
  const link = 'ostivan://user/new-password/tok123?a=b';
  expect(events).toEqual([{ params: { '+non_branch_link': link }, uri: link }]);
  for (const { history } of [page, frame]) {
    expect(history.replaceState).toHaveBeenCalledWith({ kept: true }, '', '/');
  }
  const again = jest.fn();
  links.subscribe(again);
  expect(again).not.toHaveBeenCalled();
});

test("a page around the frame that is somebody else's keeps its address", () => {
  const frame = makeWindow('https://mivo.test/chat');
  // Reading the location throws, as browsers do across origins; the frame's own address must go
  // all the same.
  frame.parent = {
    get location() {
      throw new Error('another origin');
    },
  };
  expect(load(frame).events).toHaveLength(1);
  expect(frame.history.replaceState).toHaveBeenCalled();
});

test('a plain start has no link; links from within the app are told until the end', () => {
  // The path is '/', so the query alone makes no link and the event is empty.
  const { links, events, stop } = load(makeWindow('https://mivo.test/?debug=1'));
  expect(events).toEqual([{}]);
  links.open('ostivan://chat');
  expect(events[1]).toMatchObject({ uri: 'ostivan://chat' });
  stop();
  links.open('ostivan://chat');
  expect(events).toHaveLength(2);
});
