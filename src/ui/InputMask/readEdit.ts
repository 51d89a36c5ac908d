import type { TextInputChangeEvent } from 'react-native';

export type Edit = {
  /** Where the cursor stands in the edited text. */
  caret: number;
  /** What stood behind the cursor was deleted. */
  isForward?: boolean;
};

/** The end counts: Android may still report what was typed over a selection as selected. */
export const readEdit = ({ nativeEvent: { selection, text } }: TextInputChangeEvent): Edit => ({
  caret: selection?.end ?? text.length,
});
