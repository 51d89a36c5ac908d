/*
 * Draws a stack in the browser as layered cards that slide or fade in and out. Scenes come from
 * useScenes, which keeps a popped route until its card reports rest; that report then removes it.
 * Cards that rest while open are remembered in state, and this decides which layers below can go
 * undrawn.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { screenWidth } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { Layer, Layers } from '@/ui/Layer/Layer';
import { useScenes } from './useScenes';

const DURATION = 260;

type Options = NativeStackNavigationOptions;

type CardProps = {
  options: Options;
  isFirst: boolean;
  isOpen: boolean;
  /** The card came to rest: it covers all below it, or is out of sight. */
  onRest: () => void;
  children: ReactNode;
};

function Card({ options, isFirst, isOpen, onRest, children }: CardProps) {
  const { animation, contentStyle } = options;
  // A still card starts at its final value and runs with duration 0, so it doesn't move on entry
  // but still reports rest.
  const isStill = isFirst || animation === 'none';
  const shown = useAnimatedValue(isStill ? 1 : 0);
  const rest = useEvent(onRest);
  useEffect(() => {
    const toValue = isOpen ? 1 : 0;
    const duration = isStill ? 0 : DURATION;
    // An interrupted run ends with finished false, so a card closed halfway through its entry is
    // not reported as resting by that entry.
    timing(shown, { toValue, duration, easing: Easing.out(Easing.cubic) }).start(
      ({ finished }) => finished && rest(),
    );
  }, [isOpen, isStill, shown]);

  // Chosen once, at mount: a later change of the animation option does not alter a card's motion.
  // For a slide, 0 puts it one screen width to the right and 1 in place.
  const [motion] = useState(() =>
    animation === 'fade'
      ? { opacity: shown }
      : {
          transform: [
            {
              translateX: shown.interpolate({ inputRange: [0, 1], outputRange: [screenWidth, 0] }),
            },
          ],
        },
  );
  return (
    <Animated.View style={[StyleSheet.absoluteFill, contentStyle as ViewStyle, motion]}>
      {children}
    </Animated.View>
  );
}

type Props = {
  state: { routes: readonly { key: string; name: string }[] };
  descriptors: Readonly<Record<string, { options: Options; render(): ReactNode }>>;
};

/** The phones' stack for a browser. What a screen covers stays as it was left, but is not drawn. */
export function StackView({ state, descriptors }: Props) {
  const { scenes, remove } = useScenes(state.routes, descriptors);
  const [resting, setResting] = useState<readonly string[]>([]);
  const front = state.routes.at(-1)?.key;
  // With a, b and c open and at rest this is 2, so a and b are hidden. Once c starts to leave it
  // is 1, and b is drawn again beneath it. With no card at rest it is -1 and nothing is hidden.
  const lowest = scenes.findLastIndex(({ key, isLeaving }) => !isLeaving && resting.includes(key));
  return (
    <Layers>
      {scenes.map(({ key, options, content, isLeaving }, position) => (
        <Layer key={key} place={key === front ? 'front' : position < lowest ? 'hidden' : 'behind'}>
          <Card
            options={options}
            isFirst={position === 0}
            isOpen={!isLeaving}
            onRest={() => {
              if (isLeaving) {
                remove(key);
              }
              // Keys without a scene are dropped, so the list cannot grow with each visit, and
              // taking the key out first prevents duplicates.
              setResting(keys => [
                ...keys.filter(other => other !== key && scenes.some(scene => scene.key === other)),
                ...(isLeaving ? [] : [key]),
              ]);
            }}
          >
            {content}
          </Card>
        </Layer>
      ))}
    </Layers>
  );
}
