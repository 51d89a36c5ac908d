import { FormTextField, type FormTextFieldProps } from '@/ui/Form/FormTextField';

const NOT_OF_A_NAME = /([0-9]+)|^([^A-Za-z])+/g;

/** For a city: takes no digits, and nothing but a letter at the start. */
export function LettersOnlyInput(props: FormTextFieldProps) {
  return (
    <FormTextField
      autoCapitalize="words"
      {...props}
      onChangeText={text => props.field.set(text.replace(NOT_OF_A_NAME, ''))}
    />
  );
}
