import { Keyboard } from 'react-native';
import { useDebounceCallback } from '@/hooks/core/timing';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import type { Form } from './createForm';
import { useFormState } from './useForm';

type Props<Values extends object> = Omit<ButtonProps, 'onPress'> & { form: Form<Values> };

/** Submits the form, once for a double tap, and waits with it. */
export function SubmitButton<Values extends object>({ form, ...button }: Props<Values>) {
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  const submit = useDebounceCallback(() => {
    Keyboard.dismiss();
    form.submit();
  }, [form]);
  return <Button size="large" isLoading={isSubmitting} {...button} onPress={submit} />;
}
