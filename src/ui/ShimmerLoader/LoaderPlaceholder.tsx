import { type ReactNode, useContext, useRef, useState } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { Animated } from '@/platform/animated';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { LoaderContext } from './loaderContext';
import { ShimmerStrip } from './ShimmerStrip';

type Props = {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  marginTop?: number;
  marginBottom?: number;
  marginHorizontal?: number;
  /** Styles the block, never what takes its place. */
  style?: StyleProp<ViewStyle>;
  /** Of what stands around the children once they are there. */
  wrapperStyles?: StyleProp<ViewStyle>;
  /** False draws the block without the band of light. */
  withAnimation?: boolean;
  children?: ReactNode;
};

/** A block in the size of what is still to come. It gives way to its children once that is there. */
export function LoaderPlaceholder({
  width = '100%',
  height = 40,
  borderRadius = 0,
  marginTop = 0,
  marginBottom = 10,
  marginHorizontal = 0,
  style,
  wrapperStyles,
  withAnimation = true,
  children,
}: Props) {
  const styles = useStyles();
  const { isLoading, container, animatedPosition } = useContext(LoaderContext);
  const block = useRef<ViewInstance>(null);
  const [left, setLeft] = useState<number>();
  const measure = () => {
    if (container?.current) {
      block.current?.measureLayout(container.current, setLeft);
    }
  };
  if (!isLoading) {
    return children ? <View style={[styles.loaded, wrapperStyles]}>{children}</View> : null;
  }
  return (
    <View
      ref={block}
      aria-hidden
      onLayout={measure}
      style={[
        styles.block,
        { width, height, borderRadius, marginTop, marginBottom, marginHorizontal },
        style,
      ]}
    >
      {withAnimation && animatedPosition && left !== undefined && (
        // Set back by the block's place in the container, the bands of all blocks are one.
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { marginLeft: -left, transform: [{ translateX: animatedPosition }] },
          ]}
        >
          <ShimmerStrip />
        </Animated.View>
      )}
    </View>
  );
}

/** A `LoaderPlaceholder` whose children fill the width. */
export function StretchLoaderPlaceholder(props: Props) {
  return <LoaderPlaceholder wrapperStyles={{ alignItems: 'stretch' }} {...props} />;
}

const useStyles = createStyles({
  loaded: { flex: 1, alignSelf: 'stretch', alignItems: 'center' },
  block: {
    overflow: 'hidden',
    backgroundColor: setTheme(COLORS.placeholderBg, COLORS.darkPlaceholderBg),
  },
});
