import type { Ref } from 'react';
import type { ScrollViewInstance, ScrollViewProps, ViewProps } from 'react-native';

export type KeyboardAvoidingViewProps = ViewProps & {
  enabled?: boolean;
  /** Points at the bottom of the screen that the keyboard may cover, such as the safe area's. */
  bottomInset?: number;
};

export type KeyboardAwareScrollViewProps = ScrollViewProps & {
  ref?: Ref<ScrollViewInstance>;
  /** Points kept between the keyboard and the caret. */
  bottomOffset?: number;
};
