/**
 * Walks React's fiber tree in the page and turns a drawn screen into plain elements. `findAll`
 * searches the whole tree for the place to start, and `copyAll` then copies that fiber and its
 * later siblings, going down through components until it meets something that draws. The copies
 * hold values only, so they can be drawn again without the app's state or handlers.
 */
export type Fiber = {
  tag: number;
  elementType: Component | string | null;
  memoizedProps: { children?: unknown } | string | null;
  child: Fiber | null;
  sibling: Fiber | null;
};
type Component = { displayName?: string; prefetch?: unknown };

/**
 * Runs in the page: finds what React has drawn there, and copies its views, texts and pictures as
 * constants, without the components around them.
 */
export const makeCopier = () => {
  const TEXT = 6;
  // React keeps its root on the container element, under a key with a random ending.
  const root = Object.entries(Object(document.getElementById('root'))).find(([key]) =>
    key.startsWith('__reactContainer$'),
  )?.[1] as { stateNode: { current: Fiber } };

  const findAll = <Found>(look: (fiber: Fiber) => Found | undefined) => {
    // Read anew at each call, since React swaps `current` with each commit.
    const waiting = [root.stateNode.current];
    const found: Found[] = [];
    for (const fiber of waiting) {
      found.push(...[look(fiber)].flatMap(one => one ?? []));
      waiting.push(...[fiber.sibling, fiber.child].flatMap(next => next ?? []));
    }
    return found;
  };

  const draw = (type: unknown, given: unknown, children: unknown) => {
    // Without functions, no handler or render callback of the app gets into the copy.
    const constants = Object.entries(Object(given)).filter(
      ([, value]) => typeof value !== 'function',
    );
    // React accepts an object as an element by this symbol.
    return {
      $$typeof: Symbol.for('react.transitional.element'),
      type,
      key: null,
      props: { ...Object.fromEntries(constants), ref: undefined, children },
    };
  };
  const copyAll = (first: Fiber | null) => {
    const copies: unknown[] = [];
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      copies.push(...copy(fiber));
    }
    return copies;
  };
  const copy = (fiber: Fiber): unknown[] => {
    const { tag, elementType: type, memoizedProps: given } = fiber;
    if (tag === TEXT) {
      return [given];
    }
    const { displayName = '', prefetch } = Object(type) as Component;
    // Kept whole with its own props, not taken apart into the views below it.
    if (prefetch) {
      return [draw(type, given, undefined)];
    }
    if (typeof type !== 'string' && !['View', 'Text'].includes(displayName)) {
      return copyAll(fiber.child);
    }
    let element = fiber;
    // Goes down to the native element, whose children are what was really drawn.
    while (typeof element.elementType !== 'string' && element.child) {
      element = element.child;
    }
    // React keeps no fiber for a text that is alone in its element.
    const children = element.child
      ? copyAll(element.child)
      : Object(element.memoizedProps).children;
    return [draw(type, given, children)];
  };

  return { findAll, copyAll };
};

export type Copier = ReturnType<typeof makeCopier>;
