/**
 * react-native-web's `Animated` without its list components, to keep those out of the entry bundle.
 */
const { default: Animated } =
  require('react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation') as {
    default: typeof import('react-native').Animated;
  };

export { Animated };
