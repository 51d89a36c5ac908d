import { useEffect } from 'react';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { checkUsername } from '@/state/account/checkUsername';
import type { FormField } from '@/ui/Form/createForm';
import { FormTextField, type FormTextFieldProps } from '@/ui/Form/FormTextField';
import { useField } from '@/ui/Form/useForm';

const { selectAvailable, selectIsProfane, selectLoading } = checkUsername.selectors;

type Props = Omit<FormTextFieldProps, 'field'> & {
  field: FormField<string>;
  /** Its status tells in `isInvalid` that the name is refused, or still being checked. */
  form: { setStatus(changes: { isInvalid: boolean }): void };
};

/**
 * A username, which the server checks while it is typed. The form's initial value is the customer's
 * own, and not checked.
 */
export function UsernameInput({ field, form, ...input }: Props) {
  const { value, initialValue, error } = useField(field);
  const isChecking = useAppSelector(selectLoading) ?? false;
  const isProfane = useAppSelector(selectIsProfane);
  // Without an answer the name counts as available.
  const isTaken = useAppSelector(selectAvailable) === false;
  const check = useAction(checkUsername.creators.fetch);

  const isWorthChecking = value !== initialValue && !error;
  useEffect(() => {
    if (isWorthChecking) {
      check({ data: { username: value } });
    }
  }, [value, isWorthChecking]);

  const getRefusal = () => {
    if (!isWorthChecking || isChecking) {
      return undefined;
    }
    if (isProfane) {
      return t('form.usernameContainObsceneWords');
    }
    return isTaken ? t('form.usernameNotAvailable') : undefined;
  };
  const refusal = getRefusal();
  const isInvalid = !!refusal || isChecking;
  useEffect(() => form.setStatus({ isInvalid }), [form, isInvalid]);

  return (
    <FormTextField
      autoComplete="username"
      // Keyboards put a blank behind each word that they complete.
      onChangeText={text => {
        field.set(text.trim());
        field.touch();
      }}
      {...input}
      field={field}
      subError={refusal}
      hasLoader={!error && isChecking}
    />
  );
}
