import { type ComponentType, useState } from 'react';
import { useTheme } from '@/theme/theme';
import { type InputDrawingProps, InputView, type InputViewProps } from './InputView';

export type InputProps = InputDrawingProps & {
  /** Draws the field in place of `InputView`. */
  Component?: ComponentType<InputViewProps>;
  /** Formats the value for display. `onChangeText` gets the edited text unformatted. */
  normalize?: (value: string) => string;
  /** The customer has left the field before. */
  touched?: boolean;
  /** A green tick for a good value. */
  hasValidTick?: boolean;
  hasResetButton?: boolean;
  /** Shows a loader while the value is being checked. */
  hasLoader?: boolean;
  /** Called before the reset button empties the text. */
  onResetField?: () => void;
};

/** The app's text field. */
export function Input({
  Component = InputView,
  value,
  onChangeText = () => {},
  normalize,
  touched = false,
  hasValidTick = false,
  hasResetButton = false,
  hasLoader = false,
  onResetField,
  onFocus,
  onBlur,
  ...drawing
}: InputProps) {
  const [isFocused, setIsFocused] = useState(drawing.autoFocus ?? false);
  const { keyboardType, hasError } = drawing;
  const isWaiting = !value || hasLoader;
  const showValidTick = !isWaiting && hasValidTick && touched && !hasError;
  return (
    <Component
      keyboardAppearance={useTheme('light', 'dark')}
      {...drawing}
      value={value != null && normalize ? normalize(value) : value}
      onChangeText={usePeriodsInsteadOfCommas({ onChangeText, keyboardType })}
      isFocused={isFocused}
      onFocus={event => {
        setIsFocused(true);
        onFocus?.(event);
      }}
      onBlur={event => {
        setIsFocused(false);
        onBlur?.(event);
      }}
      showValidTick={showValidTick}
      showResetButton={!isWaiting && hasResetButton && !showValidTick}
      showLoader={hasLoader}
      onResetField={() => {
        onResetField?.();
        onChangeText('');
      }}
    />
  );
}

type Typing = Pick<InputProps, 'keyboardType'> & { onChangeText: (text: string) => void };

/** Some decimal keyboards have only a comma, which no number of ours may hold. */
function usePeriodsInsteadOfCommas({ onChangeText, keyboardType }: Typing) {
  const isDecimal = keyboardType === 'decimal-pad' || keyboardType === 'numeric';
  return (text: string) => onChangeText(isDecimal ? text.replace(',', '.') : text);
}
