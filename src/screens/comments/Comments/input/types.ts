import type { Ref } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';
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
  /** What the nodes spell. */
  text: string;
  nodes: readonly InputNode[];
  /** Answers whether the edit was taken. If not, the field goes back to `text`. */
  onEdit: (text: string) => boolean;
};
