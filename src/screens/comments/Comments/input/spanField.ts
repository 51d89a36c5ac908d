import type { Ref } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { createStyles, setTheme } from '@/theme/theme';
import type { InputNode } from '../composer/inputState';

export type SpanInputProps = Pick<
  TextInputProps,
  | 'accessibilityLabel'
  | 'maxLength'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'selectionColor'
  | 'testID'
> & {
  ref: Ref<TextInputInstance>;
  /** The text of all nodes together. */
  text: string;
  nodes: readonly InputNode[];
  /** Answers whether the edit was taken. If not, the field goes back to `text`. */
  onEdit: (text: string) => boolean;
};

export const useFieldStyles = createStyles({
  frame: { flex: 1, maxHeight: 58, marginVertical: 8 },
  text: {
    paddingHorizontal: 0,
    paddingTop: 4,
    paddingBottom: 4,
    fontFamily: FONTS.regular,
    fontSize: 14,
    lineHeight: 18,
    color: setTheme(COLORS.dark, COLORS.light),
  },
});
