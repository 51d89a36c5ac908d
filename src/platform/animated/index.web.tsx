import { type Ref, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { StyleSheet, View, type ViewInstance, type ViewProps } from 'react-native';
import { Animated as BaseAnimated } from './base';
import { withDriver } from './driver';

export { Easing } from 'react-native';
export { useAnimatedValue } from './useAnimatedValue';

type Transform = Readonly<Record<string, number | string>>;
type AnimatedStyle = Readonly<Record<string, number | string | readonly Transform[]>>;
type StyleNode = {
  __attach(): void;
  __detach(): void;
  __getAnimatedValue(): { style?: AnimatedStyle };
};

/** react-native-web's `AnimatedProps` node, which listens to every animated value in a style. */
const { default: StyleNode } =
  require('react-native-web/dist/vendor/react-native/Animated/nodes/AnimatedProps') as {
    default: new (props: { style: unknown }, onChange: () => void) => StyleNode;
  };

const UNITLESS = new Set(['opacity', 'zIndex', 'scale', 'scaleX', 'scaleY']);

const toCss = (name: string, value: number | string) =>
  typeof value === 'number' && !UNITLESS.has(name) ? `${value}px` : String(value);

const write = (element: HTMLElement, style: AnimatedStyle) => {
  for (const name in style) {
    const value = style[name] as AnimatedStyle[string];
    element.style[name as 'opacity'] =
      typeof value === 'object'
        ? value
            .flatMap(Object.entries<number | string>)
            .map(([kind, amount]) => `${kind}(${toCss(kind, amount)})`)
            .join(' ')
        : toCss(name, value);
  }
};

const isAnimated = (value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  ('__getValue' in value ||
    (Array.isArray(value) && value.some(item => Object.values(item ?? {}).some(isAnimated))));

type Props = Omit<ViewProps, 'style'> & { style?: unknown; ref?: Ref<ViewInstance> };

/**
 * A view that writes its animated styles straight to the DOM. react-native-web's `Animated.View`
 * would re-render on each frame, which drops frames during a gesture.
 */
const AnimatedView = ({ style, ref, ...props }: Props) => {
  const element = useRef<HTMLElement | null>(null);
  const [still, moving] = useMemo(() => {
    const all = Object.entries((StyleSheet.flatten(style as ViewProps['style']) ?? {}) as object);
    return [
      Object.fromEntries(all.filter(([, value]) => !isAnimated(value))),
      Object.fromEntries(all.filter(([, value]) => isAnimated(value))),
    ];
  }, [style]);

  const attached = useRef<StyleNode>(undefined);
  useLayoutEffect(() => {
    const update = () => {
      if (element.current) {
        write(element.current, node.__getAnimatedValue().style ?? {});
      }
    };
    const node: StyleNode = new StyleNode({ style: moving }, update);
    node.__attach();
    // In this order: a value stops moving as soon as nothing listens to it.
    attached.current?.__detach();
    attached.current = node;
    update();
  }, [moving]);
  useLayoutEffect(() => () => attached.current?.__detach(), []);

  const setElement = useCallback(
    (view: ViewInstance | null) => {
      element.current = view as unknown as HTMLElement | null;
      if (typeof ref === 'function') {
        ref(view);
      } else if (ref) {
        ref.current = view;
      }
    },
    [ref],
  );
  return <View {...props} ref={setElement} style={still} />;
};

export const Animated = {
  ...BaseAnimated,
  View: AnimatedView as unknown as typeof BaseAnimated.View,
};
export const { timing, spring } = withDriver(false);
