import { Animated } from 'react-native';

// Apart from the rest, since the browser loads them only with the screens that scroll.
export const { FlatList: AnimatedFlatList } = Animated;
