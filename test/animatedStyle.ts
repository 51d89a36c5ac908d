import type { ViewStyle } from 'react-native';
import { getAnimatedStyle as read } from 'react-native-reanimated';
import type { ReactTestInstance } from 'react-test-renderer';

/** What a view of Reanimated shows now. The library's types describe its browser version here. */
export const getAnimatedStyle = read as unknown as (view: ReactTestInstance) => ViewStyle;
