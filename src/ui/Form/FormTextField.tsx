import { type Ref, useCallback } from 'react';
import type { TextInputInstance } from 'react-native';
import { Input, type InputProps } from '@/ui/TextInput/Input';
import type { FormField } from './createForm';
import { useFormPlace, useReturnKeyType } from './Form';
import { KeyboardAccessoryBar } from './KeyboardAccessoryBar';
import { useField } from './useForm';

export type FormTextFieldProps = Omit<InputProps, 'name' | 'inputRef' | 'onSubmitEditing'> & {
  field: FormField<string | null | undefined>;
  /** Gets the text field, beside the form itself. */
  innerRef?: Ref<TextInputInstance>;
  /** Shown in place of the field's own error, such as a server's answer. */
  subError?: string | null;
  /** Errors don't wait until the field is left. */
  touchOnChange?: boolean;
  onSubmitEditing?: () => void;
  /** The return key leaves the focus where it is. */
  notHandleSubmitEditing?: boolean;
  /** iOS: a bar above the keyboard leads through the fields. */
  enableAccessory?: boolean;
  /** How many of the fields before this one the bar leaves out. */
  inputDiff?: number;
};

/** A text field of a form. Its other properties override what the form would set. */
export function FormTextField({
  field,
  innerRef,
  subError,
  touchOnChange = false,
  onSubmitEditing,
  notHandleSubmitEditing = false,
  enableAccessory = false,
  inputDiff = 0,
  ...input
}: FormTextFieldProps) {
  const { name } = field;
  const { value, error, touched } = useField(field);
  const order = useFormPlace(name, input.keyboardType);
  const returnKeyType = useReturnKeyType(order, name);
  const isLocked = input.disabled || input.readOnly;
  const inputRef = useCallback(
    (textInput: TextInputInstance | null) => {
      order.setInput(name, isLocked ? null : textInput);
      if (typeof innerRef === 'function') {
        innerRef(textInput);
      } else if (innerRef) {
        innerRef.current = textInput;
      }
    },
    [order, name, innerRef, isLocked],
  );
  return (
    <>
      <Input
        hasError={touched ? subError || error : undefined}
        touched={touched}
        returnKeyType={returnKeyType}
        value={value ?? ''}
        onChangeText={text => {
          field.set(text);
          if (touchOnChange) {
            field.touch();
          }
        }}
        onBlur={field.touch}
        {...input}
        name={name}
        inputRef={inputRef}
        onSubmitEditing={() => {
          if (!notHandleSubmitEditing) {
            order.handleSubmitEditing(name);
          }
          onSubmitEditing?.();
        }}
        inputAccessoryViewID={name}
        onResetField={() => order.handleInputFocusByName(name)}
      />
      {enableAccessory && (
        <KeyboardAccessoryBar
          name={name}
          inputPosition={order.getInputPosition(name) - inputDiff}
          returnKeyType={returnKeyType}
          onBackSubmit={order.handleBackSubmit}
          onFieldSubmit={order.handleSubmitEditing}
        />
      )}
    </>
  );
}
