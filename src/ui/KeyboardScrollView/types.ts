import type { ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps, StyleProp, ViewStyle } from 'react-native';

export type KeyboardScrollViewProps = Pick<
  ScrollViewProps,
  'contentContainerStyle' | 'showsVerticalScrollIndicator' | 'testID'
> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Android: added to where the content scrolls once the keyboard is open. */
  keyboardOffset?: number;
  /** Android: false leaves the content where it is when the keyboard opens. */
  enableScrollToInput?: boolean;
  /**
   * iOS: the whole view shrinks above the keyboard, so that what stands at its bottom stays in sight.
   * Otherwise only its content scrolls to the focused field.
   */
  enabled?: boolean;
  /** iOS: where the view begins, from the top of the screen. */
  keyboardVerticalOffset?: number;
  /** iOS. */
  scrollEnabled?: boolean;
  /** iOS. */
  keyboardDismissMode?: ScrollViewProps['keyboardDismissMode'];
  /** iOS. */
  onRef?: Ref<ScrollView>;
};

export type KeyboardAvoidingProps = Pick<
  KeyboardScrollViewProps,
  | 'style'
  | 'contentContainerStyle'
  | 'enabled'
  | 'keyboardVerticalOffset'
  | 'keyboardOffset'
  | 'children'
> & { pointerEvents?: ViewStyle['pointerEvents'] };
