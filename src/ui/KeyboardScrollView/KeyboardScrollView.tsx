import { Keyboard } from 'react-native';
import { IS_ANDROID } from '@/config/build';
import { DEFAULT_KEYBOARD_OFFSET } from '@/config/constants';
import { useAppReopened } from '@/hooks/core/appState';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import type { KeyboardAwareScrollViewProps } from '@/platform/keyboard/types';

/** From the caret, where react-native-keyboard-controller measures, to the field's lower edge. */
const CARET_TO_EDGE = 16;

export type KeyboardScrollViewProps = Omit<KeyboardAwareScrollViewProps, 'bottomOffset'> & {
  /** Points kept between the keyboard and the focused field. */
  keyboardOffset?: number;
};

const dismissOnAndroid = () => {
  if (IS_ANDROID) {
    Keyboard.dismiss();
  }
};

/** A page of fields. It ends above the keyboard, and keeps the focused field in sight. */
export function KeyboardScrollView({
  keyboardOffset = DEFAULT_KEYBOARD_OFFSET,
  ...props
}: KeyboardScrollViewProps) {
  useAppReopened(dismissOnAndroid);
  return (
    <KeyboardAwareScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={keyboardOffset + CARET_TO_EDGE}
      {...props}
    />
  );
}
