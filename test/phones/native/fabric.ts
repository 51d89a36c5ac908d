import type { Device } from './device';
import { FRAME } from './runtime';

type Props = Readonly<Record<string, unknown>>;
export type Fiber = {
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  /** A text for a native view. */
  type: unknown;
  ref: unknown;
  memoizedProps: Props | null;
};
type ShadowNode = { tag: number; name: string; props: Props; fiber: Fiber; children: ShadowNode[] };

/** A native view that is on the screen. */
export type View = Omit<ShadowNode, 'children'> & { parent?: View };

/** The view, and then all that it lies in. */
export const getLineage = (view?: View): View[] => (view ? [view, ...getLineage(view.parent)] : []);

/** As in the DOM: where the other node is, seen from the first. */
const CONTAINS = 8;
const CONTAINED_BY = 16;

const BOX = [FRAME.x, FRAME.y, FRAME.width, FRAME.height];
const INSETS = { top: 47, bottom: 34, left: 0, right: 0 };

type Tell = (...values: number[]) => void;
type Place = { x: number; y: number };

/** Milliseconds, on Android. */
const SCROLL_DURATION = 250;

/** There is no layout: every view fills the screen. */
const measures = {
  measure: (_node: unknown, tell: Tell) => tell(...BOX, 0, 0),
  measureInWindow: (_node: unknown, tell: Tell) => tell(...BOX),
  measureLayout: (_node: unknown, _other: unknown, _fail: unknown, tell: Tell) => tell(...BOX),
  getBoundingClientRect: () => BOX,
};

const flatten = (nodes: readonly ShadowNode[], parent?: View, views: View[] = []) => {
  for (const { children, ...node } of nodes) {
    const view = { ...node, parent };
    views.push(view);
    flatten(children, view, views);
  }
  return views;
};

const clone = (node: ShadowNode, children: ShadowNode[], props?: Props): ShadowNode => ({
  ...node,
  children: [...children],
  props: { ...node.props, ...props },
});

/** The tree of native views that React's renderer writes to. */
export const installFabric = (device: Device, onCommit?: (views: readonly View[]) => void) => {
  const { os, realm, faults, calls, guard, later, adopt, lenient } = device;
  const mounted = new Set<number>();
  /** Where the content of each scroll view stands. */
  const places = new Map<number, Place>();
  let views: readonly View[] = [];
  let lastMount = performance.now();
  let dispatch: ((fiber: Fiber, type: string, event: unknown) => void) | undefined;

  const emit = guard(({ fiber, tag }: View, type: string, event: object) =>
    dispatch?.(fiber, type, adopt({ target: tag, ...event })),
  );

  const mount = (view: View) => {
    mounted.add(view.tag);
    lastMount = performance.now();
    if (view.name === 'RCTRawText' && !view.parent?.name.includes('Text')) {
      faults.push(`text outside <Text>: "${view.props['text']}"`);
    }
    if (view.props['onLayout']) {
      later(() => emit(view, 'topLayout', { layout: FRAME }));
    }
    if (view.name === 'RNCSafeAreaProvider') {
      later(() => emit(view, 'topInsetsChange', { frame: FRAME, insets: INSETS }));
    }
  };

  /** Tells of a way as a phone does: not of one to where the content stands already. */
  const scrollTo = (view: View, to: Place, isAnimated: boolean) => {
    const from = places.get(view.tag) ?? { x: 0, y: 0 };
    if (from.x === to.x && from.y === to.y) {
      return;
    }
    places.set(view.tag, to);
    const tell = (type: string, contentOffset: Place) =>
      emit(view, type, { contentOffset, contentSize: FRAME, layoutMeasurement: FRAME });
    const arrive = () => {
      tell('topScroll', to);
      // Android has an end only for what took its time.
      if (isAnimated || os === 'ios') {
        tell('topMomentumScrollEnd', to);
      }
    };
    if (isAnimated) {
      later(() => tell('topScroll', { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }));
    }
    later(arrive, isAnimated ? SCROLL_DURATION : 0);
  };

  const dispatchCommand = (view: View, method: string, args: unknown[]) => {
    calls.push({ target: String(view.props['testID'] ?? view.name), method, args });
    if (method === 'scrollTo') {
      const [x, y, isAnimated] = args;
      scrollTo(view, { x: Number(x), y: Number(y) }, isAnimated === true);
    }
  };

  realm['nativeFabricUIManager'] = lenient('Fabric', {
    ...measures,
    createNode: (tag: number, name: string, _root: number, props: Props, fiber: Fiber) => ({
      // With this key worklets take a node as the native side's own, and do not copy it.
      REANIMATED_MAGIC_KEY: true,
      ...{ tag, name, fiber, props: { ...props }, children: [] },
    }),
    cloneNodeWithNewChildren: (node: ShadowNode, children = []) => clone(node, children),
    cloneNodeWithNewProps: (node: ShadowNode, props: Props) => clone(node, node.children, props),
    cloneNodeWithNewChildrenAndProps: (node: ShadowNode, props: Props) => clone(node, [], props),
    createChildSet: () => [],
    appendChild: (parent: ShadowNode, child: ShadowNode) => parent.children.push(child),
    appendChildToSet: (set: ShadowNode[], child: ShadowNode) => set.push(child),
    registerEventHandler: (handler: typeof dispatch) => {
      dispatch = handler;
    },
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
    dispatchCommand,
    completeRoot(_root: number, set: ShadowNode[]) {
      views = flatten(set);
      views.filter(({ tag }) => !mounted.has(tag)).forEach(mount);
      onCommit?.(views);
    },
  });

  const findView = (node: ShadowNode) => views.find(({ tag }) => tag === node.tag);
  const getIsWithin = (node: ShadowNode, other: ShadowNode) =>
    getLineage(findView(node)).some(({ tag }) => tag === other.tag);

  /** Touches look for the view that answers them by these. */
  const NativeDOMCxx = {
    ...measures,
    isConnected: (node: ShadowNode) => !!findView(node),
    getParentNode: (node: ShadowNode) => findView(node)?.parent?.fiber,
    compareDocumentPosition: (node: ShadowNode, other: ShadowNode) =>
      node.tag === other.tag
        ? 0
        : (getIsWithin(node, other) ? CONTAINS : 0) | (getIsWithin(other, node) ? CONTAINED_BY : 0),
    getScrollPosition: () => [0, 0],
    getChildNodes: () => [],
    linkRootNode: () => ({}),
  };

  return {
    modules: { NativeDOMCxx },
    views: () => views,
    /** When a view last came onto the screen. */
    getLastMount: () => lastMount,
    /** Sends a view's native event, such as "topScroll". */
    emit,
    dispatchCommand,
  };
};

export type Fabric = ReturnType<typeof installFabric>;
