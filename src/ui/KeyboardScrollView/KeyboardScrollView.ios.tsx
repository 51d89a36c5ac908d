import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import type { KeyboardAvoidingProps, KeyboardScrollViewProps } from './types';

/** A page of fields, of which the focused one stays above the keyboard. */
export function KeyboardScrollView({
  style,
  enabled = false,
  keyboardVerticalOffset,
  keyboardDismissMode = 'none',
  onRef,
  contentContainerStyle,
  showsVerticalScrollIndicator,
  scrollEnabled,
  testID,
  children,
}: KeyboardScrollViewProps) {
  return (
    <View style={[styles.fill, style]} testID={testID}>
      <KeyboardAvoidingContainer
        style={styles.fill}
        enabled={enabled}
        keyboardVerticalOffset={keyboardVerticalOffset}
      >
        <ScrollView
          ref={onRef}
          automaticallyAdjustKeyboardInsets={!enabled}
          contentContainerStyle={contentContainerStyle}
          showsVerticalScrollIndicator={showsVerticalScrollIndicator}
          scrollEnabled={scrollEnabled}
          keyboardDismissMode={keyboardDismissMode}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
      </KeyboardAvoidingContainer>
    </View>
  );
}

export function KeyboardAvoidingContainer({
  enabled = false,
  keyboardVerticalOffset,
  pointerEvents,
  style,
  contentContainerStyle,
  children,
}: KeyboardAvoidingProps) {
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={enabled}
      keyboardVerticalOffset={keyboardVerticalOffset}
      style={[style, contentContainerStyle, { pointerEvents }]}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
