import { useState } from 'react';
import { InputView, type InputViewProps } from '@/ui/TextInput/InputView';
import type { Mask } from '@/utils/masks';
import { extractFromMask, findCursor, formatWithMask } from './maskText';

type Props = InputViewProps & {
  /** Without one the text stays as it is typed. A card number's depends on how the text begins. */
  mask: Mask | ((text: string) => Mask);
  /** The form keeps the text as it is shown, instead of its digits alone. */
  useMaskedValue?: boolean;
  /** Changes a typed, pasted or filled-in text before the mask is applied to it. */
  clean?: (text: string) => string;
};

/** For the `Component` of a text field: adds the mask's own characters between the typed digits. */
export function InputMask({
  mask,
  value = '',
  onChangeText,
  useMaskedValue = false,
  clean = text => text,
  onSelectionChange,
  ...input
}: Props) {
  const [cursor, setCursor] = useState<number>();
  if (!mask) {
    return <InputView {...input} value={value} onChangeText={onChangeText} />;
  }
  const getMask = typeof mask === 'string' ? () => mask : mask;
  const shown = formatWithMask(getMask(value), value);
  return (
    <InputView
      {...input}
      value={shown}
      selection={cursor === undefined ? undefined : { start: cursor, end: cursor }}
      onSelectionChange={event => {
        setCursor(undefined);
        onSelectionChange?.(event);
      }}
      onChangeText={text => {
        const typed = clean(text);
        const next = formatWithMask(getMask(typed), typed);
        setCursor(findCursor(shown, typed, next));
        onChangeText?.(useMaskedValue ? next : extractFromMask(getMask(typed), typed));
      }}
    />
  );
}
