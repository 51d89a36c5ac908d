import { ScrollView, View } from 'react-native';
import type { KeyboardAvoidingViewProps, KeyboardAwareScrollViewProps } from './types';

// A browser keeps the focused field above its keyboard by itself.

export function KeyboardAvoidingView({
  enabled: _enabled,
  bottomInset: _bottomInset,
  ...view
}: KeyboardAvoidingViewProps) {
  return <View {...view} />;
}

export function KeyboardAwareScrollView({
  bottomOffset: _bottomOffset,
  ...scrollView
}: KeyboardAwareScrollViewProps) {
  return <ScrollView {...scrollView} />;
}
