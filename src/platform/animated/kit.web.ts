/** The kit's motion without its animated lists, which would load with the first look. */
const { default: Animated } =
  require('react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation') as {
    default: typeof import('react-native').Animated;
  };

export { Animated };
