import { FormTextField, type FormTextFieldProps } from '@/ui/Form/FormTextField';

/** A form's e-mail address. Keyboards put a blank behind an address that they fill in: it is dropped. */
export function EmailField({ field, ...input }: FormTextFieldProps) {
  return (
    <FormTextField
      keyboardType="email-address"
      autoComplete="email"
      hasResetButton
      {...input}
      field={field}
      onChangeText={text => field.set(text.trim())}
    />
  );
}
