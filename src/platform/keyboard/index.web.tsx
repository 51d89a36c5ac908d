import { ScrollView, View } from 'react-native';
import type { KeyboardAvoidingViewProps, KeyboardAwareScrollViewProps } from './types';

// A browser keeps the focused field above its keyboard by itself.

export const KeyboardAvoidingView = ({
  enabled: _enabled,
  bottomInset: _bottomInset,
  ...view
}: KeyboardAvoidingViewProps) => <View {...view} />;

export const KeyboardAwareScrollView = ({
  bottomOffset: _bottomOffset,
  ...scrollView
}: KeyboardAwareScrollViewProps) => <ScrollView {...scrollView} />;
